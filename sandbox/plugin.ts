import type { Plugin } from 'vite'

/** Serves the stand-ins of the backend services below "/services" of the development server. */
export const sandbox = (): Plugin => ({
  name: 'sandbox',
  configureServer(server) {
    server.middlewares.use('/services', async (request, response) => {
      const { answer } = await server.ssrLoadModule('/sandbox/index.ts') as typeof import('.')
      await answer(request, response)
    })
  },
})
