import type { PhoneSystem } from '../../scripts/lib/phoneBuild';
import type { Engine } from '../engine';
import { createLayout } from './layout';
import { type Drawn, type Family, isInput, isModal, isText, textOf, type View } from './views';

const MODAL_FADES_FOR = 300;
const DRAWING_TAKES = 16;
export const PAGE_LEAVES_FOR = 500;

export type Rules = ReturnType<typeof createRules>;
type OpenModal = { name: string; host?: Family; isFading: boolean; since: number };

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
  let isPageOpen = false;

  function checkText(view: Drawn) {
    const { fontFamily, fontStyle, color, pointerEvents } = view.props;
    // A phone sets a text once, and not again when its font arrives.
    if ((isText(view) || isInput(view)) && fontFamily && !fonts.has(fontFamily)) {
      complain(`Set before ${fontFamily} had loaded: ${nameOf(view)}`);
    }
    if (fontStyle === 'italic')
      complain(`A phone does not slant a font; take an italic face: ${nameOf(view)}`);
    // React Native's RCTParagraphComponentView.mm has no view for a link: the whole text takes the press.
    if (isText(view) && pointerEvents === 'box-none')
      complain(`An iPhone lets nobody press a link in this text: ${nameOf(view)}`);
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
    if (system !== 'ios') return;
    if (isPageOpen) complain(`An iPhone cannot show ${what} under a web page`);
    if (closing && now() < closing.until) {
      complain(`An iPhone cannot show ${what} while ${closing.name} is closing`);
    }
  }

  return {
    presenting,
    pageOpens() {
      isPageOpen = true;
    },
    pageLeaves() {
      isPageOpen = false;
      closing = { name: 'the web page', until: performance.now() + PAGE_LEAVES_FOR };
    },
    fontLoaded: (family: string) => void fonts.add(family),
    drawn(root: Drawn) {
      const modals = new Map<Family, OpenModal>();
      (function visit(view: Drawn, host?: Family) {
        if (!checked.has(view)) {
          checkText(view);
          checkWebView(view);
        }
        checked.add(view);
        if (isModal(view)) {
          const isFading = view.props.animationType !== 'none';
          const { since } = open.get(view.family) ?? { since: now() };
          modals.set(view.family, { name: nameOf(view), host, isFading, since });
        }
        for (const child of view.children) visit(child, isModal(view) ? view.family : host);
      })(root);

      for (const [family, { name, isFading, since }] of open) {
        if (modals.has(family)) continue;
        // RCTModalHostViewComponentView.mm asks once, and the system does not hear it before the fade has ended.
        if (system === 'ios' && isFading && now() < since + MODAL_FADES_FOR) {
          complain(`An iPhone keeps ${name}, which closes while it still opens, and it takes every touch`);
        }
        closing = { name, until: now() + (isFading ? MODAL_FADES_FOR : DRAWING_TAKES) };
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
