import { render, screen } from '@testing-library/react-native';
import { AppIcon, hasIcon } from './AppIcon';
import { type GlyphName, glyphCodes } from './glyphCodes';

test('the style wins over size and colour, and screen readers skip the glyph', () => {
  render(<AppIcon name="coins" size={30} color="red" style={{ fontSize: 16, color: 'blue' }} />);
  expect(screen.queryByText('\ue811')).toBeNull();
  expect(screen.getByText('\ue811', { includeHiddenElements: true })).toHaveStyle({
    fontSize: 16,
    color: 'blue',
  });
});

test.each(['no-such-glyph', 'constructor'])('the unknown name "%s" draws nothing and warns', (name) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  render(<AppIcon name={name as GlyphName} />);
  expect(hasIcon(name)).toBe(false);
  expect(screen.toJSON()).toBeNull();
  expect(warn).toHaveBeenCalledWith(expect.stringContaining(name));
  warn.mockRestore();
});

test('no two glyphs share a code point', () => {
  const codes = Object.values(glyphCodes);
  expect(new Set(codes).size).toBe(codes.length);
});
