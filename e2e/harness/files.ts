import type { Locator, Page } from '@playwright/test';
import UPNG from 'upng-js';

type SampleFile = { name: string; mimeType: string; buffer: Buffer };

export function sampleFile(
  name: string,
  mimeType = 'text/plain',
  content: string | Buffer = name,
): SampleFile {
  return { name, mimeType, buffer: Buffer.from(content) };
}

/** Red on its left half, blue on its right. */
export function samplePhoto(name = 'photo.png', width = 1600, height = 800) {
  const pixels = new Uint32Array(width * height).map((_, at) =>
    at % width < width / 2 ? 0xff0000ff : 0xffff0000,
  );
  return sampleFile(name, 'image/png', Buffer.from(UPNG.encode([pixels.buffer], width, height, 0)));
}

/** Presses what opens the camera or a picker, and chooses these files there. None: cancels it. */
export async function pickWith(button: Locator, ...files: SampleFile[]) {
  const [dialog] = await Promise.all([button.page().waitForEvent('filechooser'), button.click()]);
  if (files.length > 0) await dialog.setFiles(files);
  else await dialog.element().dispatchEvent('cancel');
}

/** Accepts the square that the crop frame proposes. */
export async function confirmCrop(page: Page) {
  await page.getByRole('dialog', { name: 'Crop photo' }).getByRole('button', { name: 'Crop' }).click();
}
