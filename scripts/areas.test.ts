/*
 * Compares the table of areas in the README with the folders on disk, in both directions.
 */
import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { areas, missingPlaces, places } from './areas.mjs'

/**
 * Folders that no row has to name.
 */
const shared = ['tests/screens', 'tests/webkit', 'tests/whole-app']

test.each(['src/pages', 'src/features', 'src/api', 'tests'])('the table in the README has each folder of %s once', folder => {
  // Keeps direct children only: any path with a slash left is deeper or elsewhere. Doubles stay
  // and fail the comparison.
  const named = places.flatMap(({ paths }) => paths.filter(path => /^[\w-]+$/.test(path.replace(`${folder}/`, ''))))
  const found = readdirSync(folder, { withFileTypes: true })
    .filter(entry => entry.isDirectory()).map(({ name }) => `${folder}/${name}`).filter(path => !shared.includes(path))
  expect(named.sort()).toEqual(found.sort())
})

test('every name in the table stands for something', () => {
  expect(areas.flatMap(missingPlaces)).toEqual([])
})
