import { isRun, plainText, readHtml, splitAtMatches } from './readHtml';

test.each([
  ['R&amp;D &#8377;500 &#x1F600; &amp;lt; &unknown; &#9999999;', 'R&D ₹500 😀 &lt; &unknown; &#9999999;'],
  ['&lt;b&gt;typed&lt;/b&gt;', '<b>typed</b>'],
  ['2 < 3 and 5 > 4 <3', '2 < 3 and 5 > 4 <3'],
  ['write to <me@example.com>', 'write to <me@example.com>'],
  ['first\nsecond', 'first\nsecond'],
  ['<p>One</p>\n <p>Two<br>three<br/></p>', 'One\n\nTwo\nthree'],
  ['<ol><li><p>Greet</p></li><li>Offer</ol><ul><li>Smile</li></ul>', '1. Greet\n\n2. Offer\n• Smile'],
  ['<span title="a > b" onclick="steal()">kept</span>', 'kept'],
  ['a<SCRIPT>alert("<b>")</script >b<style>*{}</style>c<!-- <b> -->d', 'abcd'],
  ['a<script>never closed', 'a'],
  ['if a<b and c>d, use vector<int>', 'if a<b and c>d, use vector<int>'],
  ['<td nowrap>a</td><br>b<wbr />', 'a\nb'],
  ['<table><tr><th>Fee</th><td>&frac12; &pi;r&sup2; &le; &Omega;</td></tr></table>', 'Fee ½ πr² ≤ Ω'],
  ['<constructor>a</constructor></__proto__>&constructor;', 'a</__proto__>&constructor;'],
])('%s reads as text', (html, text) => {
  expect(plainText(html)).toBe(text);
});

test.each<string[]>([
  ['If a<b and b=c then c>a.'],
  ['Put it in the <head> of the page'],
  ['<!DOCTYPE html> comes first, <p> opens, </div> closes, <!-- hides'],
  ['a<b and c>d is <b>true</b><br>so<!-- x -->', 'a<b and c>d is true\nso'],
  ['<script>steal()</script><a href="/x">link</a>', 'link'],
])('typed by a person, %s loses only what is closed', (...[html = '', text = html]) => {
  expect(plainText(html, { isTyped: true })).toBe(text);
});

test('emphasis nests, and survives tags that are closed out of order', () => {
  expect(readHtml('<b>a<i>b</b>c</i></u>d')).toEqual([
    { text: 'a', bold: true },
    { text: 'b', bold: true, italic: true },
    { text: 'c', italic: true },
    { text: 'd' },
  ]);
});

test.each([
  ['href="https://example.com/?a=1&amp;b=2"', 'https://example.com/?a=1&b=2'],
  ["class=x HREF='http://example.com'", 'http://example.com'],
  ['href=/call?msgId=7', '/call?msgId=7'],
  ['title="href=https://evil.example"', undefined],
  ['href="javascript:alert(1)//https://example.com"', undefined],
  ['href=" JaVa\tScript:alert(1)"', undefined],
  ['href="&#106;avascript&#58;alert(1)"', undefined],
  ['href="data:text/html,x"', undefined],
  ['href="intent://scan/#Intent;end"', undefined],
])('the target of <a %s>', (attributes, href) => {
  expect(readHtml(`<a ${attributes}>link</a>`)).toEqual([{ text: 'link', href }]);
});

test('only pictures from the web are kept, and nothing of them but address and description', () => {
  const html = '<img src="file:///etc/x"><img onerror="steal()" src="https://example.com/a.png" alt="A">';
  expect(readHtml(html).filter((piece) => !isRun(piece))).toEqual([
    { src: 'https://example.com/a.png', alt: 'A' },
  ]);
});

test.each(['<a ', '<a "', '<b>x', '<!--', '<!', '&#', '<ol><li>', `<a ${' '.repeat(500)}`])(
  'a flood of %j cannot freeze the app',
  (unit) => {
    const start = performance.now();
    for (const isTyped of [false, true]) readHtml(unit.repeat(200_000 / unit.length), { isTyped });
    expect(performance.now() - start).toBeLessThan(3000);
  },
);

test.each([
  ['C++ and c++', 'c++', ['', 'C++', ' and ', 'c++', '']],
  ['a.b acb', 'a.b', ['', 'a.b', ' acb']],
  ['plain', '(', ['plain']],
  ['plain', '', ['plain']],
])('%s is cut at %j, taken literally', (text, sought, parts) => {
  expect(splitAtMatches(text, sought)).toEqual(parts);
});
