import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { Glyph, type GlyphSource } from '../pictures/Glyph';
import { Touchable, type TouchableProps } from './Touchable';

type IconButtonProps = Omit<TouchableProps, 'label'> & {
  icon: GlyphSource;
  label: string;
  size?: number;
  color?: string;
};

/** An icon with a name and a full touch area. `children` lie over it, for example a `Badge`. */
export function IconButton({
  icon,
  size = 22,
  color = Theme.MEDIUM_TXT_COLOR,
  style,
  children,
  ...props
}: IconButtonProps) {
  return (
    <Touchable {...props} style={[styles.area, style]}>
      <Glyph icon={icon} size={size} color={props.disabled ? Theme.DISABLE : color} />
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
