import { Text as PlatformText, StyleSheet, type TextProps } from 'react-native';
import { Fonts, Theme } from '@/theme';
import { keyboardPress } from '../buttons/keyboardPress';
import { Touchable } from '../buttons/Touchable';
import { TextBolder } from './Text';

export type LinkTextProps = Omit<TextProps, 'onPress'> & {
  onPress?: () => void;
  /** For a link inside a sentence: it takes the size of the text around it. */
  inline?: boolean;
};

/** A blue text that does something. Standing alone it has a full touch area. */
export function LinkText({ onPress, inline, disabled, style, ...props }: LinkTextProps) {
  if (inline) {
    const press = disabled ? undefined : () => onPress?.();
    return (
      <PlatformText
        role="link"
        onPress={press}
        {...keyboardPress('link', press)}
        {...props}
        style={[styles.link, style]}
      />
    );
  }
  return (
    <Touchable role="link" onPress={onPress} disabled={disabled} style={styles.area}>
      <TextBolder {...props} style={[styles.link, styles.alone, disabled && styles.disabled, style]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { color: Theme.SECONDARY_COLOR, fontFamily: Fonts.medium },
  alone: { marginBottom: 0 },
  disabled: { color: Theme.LIGHT_TXT_COLOR },
  area: { minHeight: 44, minWidth: 44, justifyContent: 'center' },
});
