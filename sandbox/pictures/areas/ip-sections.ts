/*
 * Draws the section icons of a hub and its status marks as line icons, choosing a section's icon
 * by the number that ends the picture's name.
 */
import { type Drawings, line } from '../parts'
import { brand } from '../svg'

/** In the order of the hub's rows. */
const sectionIcons = [
  'panel-top',
  'phone',
  'id-card',
  'mail',
  'map-pin',
  'images',
  'circle-user-round',
  'file-user',
  'building',
  'award',
  'briefcase',
  'radio',
  'qr-code',
  'megaphone',
  'store',
  'square-play',
]

/**
 * Numbers start at 1: fillinicon3 takes index 2, id-card. Number 0, a number above 16 or a missing
 * one finds no entry and gives file.
 */
export default [
  [/ipmake\/fillinicon\d+\./, name => line(sectionIcons[Number(/\d+$/.exec(name)?.[0]) - 1] ?? 'file', brand.deep, 1.6)],
  [/ipmake\/starimg/, () => line('asterisk', '#f0643c', 3)],
  [/ipmake\/completeicon/, () => line('circle-check', '#1a7a3e', 2.2)],
  [/ipmake\/crossingicon/, () => line('circle-x', '#c9302c', 2.2)],
  [/ipmake\/fillinyouicon/, () => line('chevron-right', '#a3a9ae', 2.4)],
] satisfies Drawings
