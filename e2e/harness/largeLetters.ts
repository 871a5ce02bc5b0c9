import type { Page } from '@playwright/test';

/** Multiplies every letter on the page, as a phone's font size setting does. A text that is drawn later is not. */
export function enlargeLetters(page: Page, by: number) {
  return page.evaluate((by) => {
    const texts = [...document.querySelectorAll<HTMLElement>('#root [dir=auto]')].map((text) => {
      const { fontSize, lineHeight } = getComputedStyle(text);
      return { text, fontSize: Number.parseFloat(fontSize), lineHeight: Number.parseFloat(lineHeight) };
    });
    for (const { text, fontSize, lineHeight } of texts) {
      text.style.fontSize = `${fontSize * by}px`;
      text.style.lineHeight = `${lineHeight * by}px`;
    }
  }, by);
}
