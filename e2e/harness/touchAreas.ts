import type { Page } from '@playwright/test';

/** The pairs of controls whose touch areas overlap, so that a tap meant for one can go to the other. */
export function overlappingControls(page: Page) {
  return page.evaluate(() => {
    const roles = ['button', 'link', 'checkbox', 'radio', 'switch', 'tab', 'menuitem', 'slider'];
    const controls = [
      ...document.body.querySelectorAll<HTMLElement>(roles.map((role) => `[role=${role}]`).join()),
    ]
      .filter((control) => control.checkVisibility({ visibilityProperty: true }))
      .map((control) => {
        // What scrolls under a bar, or lies under a dialog, is no neighbour of it.
        let layer = control.parentElement;
        while (layer && !/auto|scroll/.test(getComputedStyle(layer).overflowY) && !layer.ariaModal) {
          layer = layer.parentElement;
        }
        const name = (control.ariaLabel ?? control.textContent).replace(/\s+/g, ' ').slice(0, 40);
        return { control, layer, name, boxes: [...control.getClientRects()] };
      });
    return controls.flatMap((one, place) =>
      controls
        .slice(place + 1)
        .filter((other) => other.layer === one.layer && !one.control.contains(other.control))
        .flatMap((other) =>
          one.boxes.flatMap((first) =>
            other.boxes.flatMap((second) => {
              const across = Math.min(first.right, second.right) - Math.max(first.left, second.left);
              const down = Math.min(first.bottom, second.bottom) - Math.max(first.top, second.top);
              const size = `${Math.round(across)} by ${Math.round(down)}`;
              return across > 1 && down > 1 ? [`"${one.name}" and "${other.name}" share ${size}`] : [];
            }),
          ),
        ),
    );
  });
}
