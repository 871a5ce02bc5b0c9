export interface Markup {
  text: string;
}

type Value = string | number | Markup | Markup[];

/** Escapes every value that is not itself markup. */
export function html(parts: TemplateStringsArray, ...values: Value[]): Markup {
  return { text: String.raw({ raw: parts }, ...values.map(toText)) };
}

function toText(value: Value): string {
  if (Array.isArray(value)) return value.map(toText).join('');
  if (typeof value === 'object') return value.text;
  return String(value).replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}

/** "/provider/makePayment" is titled "Make payment". */
export function titleOf(path: string): string {
  const name = path.split('/').findLast((step) => /[a-z]/i.test(step)) ?? 'Your account';
  const words = name.replace(/([a-z])([A-Z])/g, '$1 $2').replace(/[-_]/g, ' ');
  return words.charAt(0).toUpperCase() + words.slice(1).toLowerCase();
}

/** The browser's web view is a frame, which cannot be watched: the page reports to it, and asks before it leaves. */
const WEB_VIEW_REPORTS: Markup = {
  text: `if (parent !== window) {
  let goOn;
  parent.postMessage({ shows: location.href }, '*');
  addEventListener('message', ({ source, data }) => source === parent && data === 'go on' && goOn?.());
  const ask = (event, address, then) => {
    event.preventDefault();
    goOn = then;
    parent.postMessage({ asks: address }, '*');
  };
  addEventListener('submit', (event) => ask(event, event.target.action, () => event.target.submit()));
  addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (link) ask(event, link.href, () => location.assign(link.href));
  });
}`,
};

export function page(title: string, content: Markup): Markup {
  return html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${title} · Brivolo</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; background: #f4f6fa; color: #1d2533; font: 16px/1.5 system-ui, sans-serif }
  header { display: flex; justify-content: space-between; align-items: baseline; padding: 14px 20px;
    background: #fff; border-bottom: 1px solid #e2e7ef; color: #5b6678; font-size: 13px }
  header b { color: #0a6fd1; font-size: 22px; letter-spacing: -0.02em }
  main { width: min(100% - 32px, 520px); margin: 24px auto; padding: 24px; background: #fff;
    border: 1px solid #e2e7ef; border-radius: 16px; overflow-wrap: anywhere }
  h1 { margin: 0 0 16px; font-size: 24px; line-height: 1.2 }
  p { margin: 16px 0 0; color: #5b6678 }
  dt { margin-top: 12px; color: #5b6678; font-size: 13px }
  dd { margin: 0; font-weight: 600 }
  button { width: 100%; min-height: 48px; margin-top: 8px; border: 0; border-radius: 10px;
    background: #0a6fd1; color: #fff; font: inherit; font-weight: 600; cursor: pointer }
  [role=status] { padding: 12px 16px; border-radius: 10px; background: #e3f8f0; color: #06654a }
</style>
<header><b>Brivolo</b> Local marketplace</header>
<main><h1>${title}</h1>${content}</main>
<script>${WEB_VIEW_REPORTS}</script>
</html>`;
}
