import type { ReactElement } from 'react';
import { Icon, type IconName } from '@/theme';

/** The name of a standard icon, or an element that is drawn as it is (an `AppIcon`, a picture). */
export type GlyphSource = IconName | ReactElement;

export function Glyph({ icon, size, color }: { icon: GlyphSource; size: number; color: string }) {
  return typeof icon === 'string' ? <Icon name={icon} size={size} color={color} /> : icon;
}
