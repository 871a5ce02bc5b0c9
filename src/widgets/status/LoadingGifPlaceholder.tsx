import { Image } from 'react-native';
import { Pictures } from '@/theme';

/** The moving bars that stand in for a list while it loads. */
export function LoadingGifPlaceholder({ width = 50 }: { width?: number }) {
  return (
    <Image
      accessible
      aria-label="Loading"
      source={Pictures.vertical_loading_bar}
      resizeMode="contain"
      style={{ width, height: (width * 2) / 3 }}
    />
  );
}
