const FIGURE = /^\d*\.?\d*$/;
/** In threes, or the Indian way. */
const GROUPED = /^\d{1,3}(,\d{2,3})*,\d{3}(\.\d*)?$/;

/** "₹ 1,00,000 " as it may be pasted is "100000". Nothing for what is no figure: "1,5" is not 15. */
export function readFigure(typed: string): string | undefined {
  const bare = typed.trim().replace(/^(₹|INR|Rs\.?)\s*/i, '');
  const figure = GROUPED.test(bare) ? bare.replaceAll(',', '') : bare;
  return FIGURE.test(figure) ? figure : undefined;
}

/** The props of an input for a figure, which stays as it was when anything else is typed. */
export const figureField = (value: string, onChange: (figure: string) => void) =>
  ({
    value,
    keyboardType: 'decimal-pad',
    maxLength: 10,
    // Typed before a 0 that stands there, "500" would be 5000.
    selectTextOnFocus: value === '0',
    onChangeText: (typed: string) => {
      const figure = readFigure(typed);
      if (figure !== undefined) onChange(figure);
    },
  }) as const;
