import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Path, Svg } from '@/platform/media/drawing';
import iconPaths from './iconPaths.json';
import { Theme } from './Theme';

/** To add one: name it in scripts/art/standardIcons.ts and run `npm run art icons`. */
export type IconName = keyof typeof iconPaths;

type Props = { name: IconName; size?: number; color?: string; style?: StyleProp<ViewStyle> };

/** A standard icon. It is decoration: the control around it carries the label. */
export const Icon = memo(function Icon({ name, size = 20, color = Theme.DARK_TXT_COLOR, style }: Props) {
  const isFilled = name.endsWith('-filled');
  return (
    <View aria-hidden style={style}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path
          d={iconPaths[name]}
          fill={isFilled ? color : 'none'}
          stroke={isFilled ? 'none' : color}
          strokeWidth={1.8}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
});

/** For names that come from the server. */
export function hasStandardIcon(name: string): name is IconName {
  return Object.hasOwn(iconPaths, name);
}
