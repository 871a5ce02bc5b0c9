/** The layout's own signs. The joiners U+200C and U+200D stay: Indian scripts and emoji are spelt with them. */
const UNSEEN = /[\u00ad\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g;

/** What a keyboard, a suggestion or a copy brought into a field of one line, in the characters that were meant. */
export const plainLine = (typed: string) =>
  typed.replace(UNSEEN, '').replace(/[‘’]/g, "'").replace(/\s/g, ' ').trim();

/** The zero of each script that phones write figures in. Its other digits follow it. */
const ZEROS = [...'٠۰०০੦૦୦௦౦೦൦０'].map((zero) => zero.charCodeAt(0));

/** A phone in Hindi, Bengali or Arabic may type and write digits of its own. */
export const latinDigits = (text: string) =>
  text.replace(/[^ -~]/g, (sign) => {
    const digits = ZEROS.map((zero) => sign.charCodeAt(0) - zero);
    return String(digits.find((digit) => digit >= 0 && digit <= 9) ?? sign);
  });
