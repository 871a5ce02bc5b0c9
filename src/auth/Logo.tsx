import { Image, type ImageStyle } from 'react-native';
import { Pictures } from '@/theme';

type LogoProps = { isOnDark?: boolean; style?: ImageStyle };

export function Logo({ isOnDark, style }: LogoProps) {
  return (
    <Image
      source={isOnDark ? Pictures.brivolo_logo_white : Pictures.brivolo_logo}
      accessibilityLabel="Brivolo"
      resizeMode="contain"
      style={[{ width: 138, height: 44 }, style]}
    />
  );
}
