import { Text as PlatformText, StyleSheet } from 'react-native';
import { usePress } from '@/platform/controls/press';
import { Fonts, Theme } from '@/theme';
import { keyboardPress } from '../buttons/keyboardPress';
import { Touchable } from '../buttons/Touchable';
import { TextBolder, type TextProps } from './Text';

type LinkTextProps = Omit<TextProps, 'onPress' | 'tone'> & {
  onPress?: () => void;
  /** For a link inside a sentence: it takes the size of the text around it. */
  inline?: boolean;
};

/** A blue text that does something. Standing alone it has a full touch area. */
export function LinkText({ inline, ...link }: LinkTextProps) {
  return inline ? <InlineLink {...link} /> : <LinkLine {...link} />;
}

function InlineLink({ onPress, disabled, style, ...props }: LinkTextProps) {
  const press = disabled ? undefined : () => onPress?.();
  return (
    <PlatformText
      role="link"
      onPress={usePress(press)}
      {...keyboardPress('link', press)}
      {...props}
      style={[styles.link, style]}
    />
  );
}

function LinkLine({ onPress, disabled, variant = 'body', style, ...props }: LinkTextProps) {
  return (
    <Touchable role="link" onPress={onPress} disabled={disabled} style={styles.area}>
      <TextBolder variant={variant} {...props} style={[styles.link, disabled && styles.disabled, style]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { color: Theme.SECONDARY_COLOR, fontFamily: Fonts.medium },
  disabled: { color: Theme.LIGHT_TXT_COLOR },
  area: { minHeight: 44, minWidth: 44, maxWidth: '100%', justifyContent: 'center' },
});
