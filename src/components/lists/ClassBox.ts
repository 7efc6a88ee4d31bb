import { type FunctionalComponent, h } from 'vue'

/** A box for the class that a list or record is given, around all it shows; without a class there is no box. */
export const ClassBox: FunctionalComponent = (_, { attrs, slots }) =>
  attrs.class ? h('div', slots.default?.()) : slots.default?.()
