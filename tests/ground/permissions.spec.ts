/*
 * Checks that the explanation of the camera's use shows while the file chooser is open, and goes
 * once a picture has been chosen.
 */
import { expect, test } from '../app'

test('what the camera is for stands on the screen while the phone asks', async ({ app }) => {
  await app.open('/gallery?section=feedback')
  const chooser = app.page.waitForEvent('filechooser')
  await app.tap('相机权限说明')
  await app.sees('用于拍摄照片上传至头像或更改头像')
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await expect(app.page.getByText('相机权限使用说明：')).toBeHidden()
})
