import { html, type Markup, page, titleOf } from './layout';

const ARTICLES = ['how-enquiries-reach-you', 'how-coins-work', 'collecting-fees'];

/** Who is asking stands after the "#", which only the page itself can read. */
const FILL_IN_VISITOR: Markup = {
  text: `for (const [key, value] of new URLSearchParams(location.hash.slice(1))) {
  document.getElementById(key)?.replaceChildren(value);
}`,
};

export const helpdeskPages: Record<string, Markup> = {
  '/helpdesk': page(
    'Help centre',
    html`${ARTICLES.map((name) => html`<p><a href="/help/${name}">${titleOf(name)}</a></p>`)}`,
  ),
  '/helpdesk/chat': page(
    'Support chat',
    html`<dl>
        <dt>Name</dt><dd id="name"></dd>
        <dt>Email</dt><dd id="email"></dd>
        <dt>Phone</dt><dd id="phone"></dd>
      </dl>
      <p>This is where a member of the support team would join you.</p>
      <script>${FILL_IN_VISITOR}</script>`,
  ),
};
