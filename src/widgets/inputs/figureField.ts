const FIGURE = /^\d*\.?\d*$/;
/** In threes, or the Indian way. */
const GROUPED = /^\d{1,3}(,\d{2,3})*,\d{3}(\.\d*)?$/;
const LAST_COMMA = /,(?=[^,]*$)/;

/** "₹ 1,00,000" as it may be pasted is "100000". Nothing for what is no figure: "1,5" is not 15. */
export function readFigure(typed: string): string | undefined {
  const bare = withPoint(typed.replace(/^(₹|INR|Rs\.?)\s*/i, ''));
  const figure = GROUPED.test(bare) ? bare.replaceAll(',', '') : bare;
  return FIGURE.test(figure) ? figure : undefined;
}

/** Where a phone writes "0,5", its number pad has a comma and no point. An Arabic pad has a sign of its own. */
function withPoint(figure: string) {
  const writesComma = (0.5).toLocaleString().includes(',');
  return figure.replace(writesComma ? LAST_COMMA : '٫', '.');
}

/** The props of an input for a figure, which stays as it was when anything else is typed. */
export const figureField = (value: string, onChange: (figure: string) => void, mostSigns = 10) =>
  ({
    value,
    keyboardType: 'decimal-pad',
    // Typed before a 0 that stands there, "500" would be 5000.
    selectTextOnFocus: value === '0',
    onChangeText: (typed: string) => {
      const figure = readFigure(typed);
      if (figure !== undefined && figure.length <= Math.max(mostSigns, value.length)) onChange(figure);
    },
  }) as const;
