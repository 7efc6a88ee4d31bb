import type { DiyFormField, DiyFormRecord, DiyPictures } from '@/api/legacy/forms'

const isPictures = ({ data_type }: DiyFormField) => Number(data_type) === 15

/** Every picture field needs one, whether it is marked as required or not. */
export const lacksPictures = ({ fields, f_data }: DiyFormRecord) =>
  fields.filter(isPictures).some(({ diy_type }) => !(f_data[diy_type] as DiyPictures | undefined)?.images?.length)

/** A section's form as the backend takes it: the values twice, and each picture's address also as `path`. */
export function asSaved(form: DiyFormRecord) {
  const f_data = { ...form.f_data }
  for (const { diy_type } of form.fields.filter(isPictures)) {
    const pictures = f_data[diy_type] as DiyPictures
    f_data[diy_type] = { ...pictures, images: pictures.images?.map(image => ({ ...image, path: image.url })) }
  }
  return { f_data, fields: { ...form, f_data } }
}
