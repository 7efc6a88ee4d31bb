/** The AI assistant's service: one function for each path, and its uploads. It toasts every refusal itself. */
export * from './account'
export * from './calls'
export * from './consultations'
export * from './directory'
export * from './file'
export * from './hot-topics'
export * from './merchants'
export * from './portal'
