import type { PhoneSystem } from '../../scripts/lib/phoneBuild';
import type { Engine } from '../engine';
import { createLayout } from './layout';
import { type Drawn, type Family, isInput, isModal, isText, textOf, type View } from './views';

const MODAL_FADES_FOR = 300;

export type Rules = ReturnType<typeof createRules>;
type OpenModal = { name: string; host?: Family };

const nameOf = (view: Drawn) =>
  `"${textOf(view)
    .replace(/[^ -~]/g, '')
    .slice(0, 40)}"`;

/** What a browser forgives and a phone does not. */
export function createRules(system: PhoneSystem, { complain, now }: Engine) {
  const fonts = new Set<string>();
  const checked = new WeakSet<Drawn>();
  let open = new Map<Family, OpenModal>();
  let closing: { name: string; until: number } | undefined;

  function checkText(view: Drawn) {
    const { fontFamily, fontStyle, color } = view.props;
    // A phone sets a text once, and not again when its font arrives.
    if ((isText(view) || isInput(view)) && fontFamily && !fonts.has(fontFamily)) {
      complain(`Set before ${fontFamily} had loaded: ${nameOf(view)}`);
    }
    if (fontStyle === 'italic')
      complain(`A phone does not slant a font; take an italic face: ${nameOf(view)}`);
    if (isInput(view) && color === undefined) complain('An input has no colour, so the system picks one');
  }

  /** A browser names the page around a frame by itself. */
  function checkWebView({ name, props }: Drawn) {
    const { uri, headers } = props.newSource ?? {};
    const isNamed = JSON.stringify(headers)?.includes('"https://com.example.brivolo"');
    if (name === 'RNCWebView' && uri && !isNamed) complain(`The page ${uri} is not told who shows it`);
  }

  /** For whatever an iPhone presents: a modal, the browser, a sheet. */
  function presenting(what: string) {
    if (system === 'ios' && closing && now() < closing.until) {
      complain(`An iPhone cannot show ${what} while ${closing.name} is closing`);
    }
  }

  return {
    presenting,
    fontLoaded: (family: string) => void fonts.add(family),
    drawn(root: Drawn) {
      const modals = new Map<Family, OpenModal>();
      (function visit(view: Drawn, host?: Family) {
        if (!checked.has(view)) {
          checkText(view);
          checkWebView(view);
        }
        checked.add(view);
        if (isModal(view)) modals.set(view.family, { name: nameOf(view), host });
        for (const child of view.children) visit(child, isModal(view) ? view.family : host);
      })(root);

      for (const [family, modal] of open) {
        if (!modals.has(family)) closing = { name: modal.name, until: now() + MODAL_FADES_FOR };
      }
      for (const [family, modal] of modals) {
        if (open.has(family)) continue;
        const beside = [...modals.values()].find((other) => other !== modal && other.host === modal.host);
        if (system === 'ios' && beside) complain(`An iPhone cannot show ${modal.name} beside ${beside.name}`);
        presenting(modal.name);
      }
      open = modals;
    },
  };
}

/** The outermost views to which a browser gives another size: a scroll view that grows, above all. */
export function unlikeBrowser(layer: View): string[] {
  const inBrowser = createLayout('browser', () => {})(layer);
  const sizeOf = ({ width, height }: View) => `${Math.round(width)} by ${Math.round(height)}`;
  function compare(view: View): string[] {
    const other = inBrowser.get(view.family.tag);
    if (view.isHidden || !other) return [];
    const isAlike = Math.abs(other.width - view.width) + Math.abs(other.height - view.height) <= 2;
    return isAlike
      ? view.placed.flatMap(compare)
      : [`${nameOf(view)} is ${sizeOf(view)}, in a browser ${sizeOf(other)}`];
  }
  return compare(layer);
}
