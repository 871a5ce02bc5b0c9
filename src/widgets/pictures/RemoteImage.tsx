import { type ReactNode, useState } from 'react';
import { Image, type ImageProps, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';

type RemoteImageProps = Omit<ImageProps, 'source'> & {
  /** An address, or a picture that ships with the app. */
  source: string | ImageSourcePropType | null | undefined;
  /** What the picture shows; without it screen readers pass it over. */
  label?: string;
  /** Stands in the picture's place when there is none or it cannot be loaded. */
  placeholder?: ReactNode;
};

export function RemoteImage({ source, label, placeholder, onError, ...props }: RemoteImageProps) {
  // Remembered by address, because a recycled list row gets another picture.
  const [failed, setFailed] = useState<string>();
  const address = typeof source === 'string' ? source : JSON.stringify(source);

  if (!source || failed === address) {
    if (placeholder !== undefined) return placeholder;
    return (
      <View style={[styles.placeholder, props.style]}>
        <Icon name="image" size={24} color={Theme.BORDER_COLOR} />
      </View>
    );
  }
  return (
    <Image
      source={typeof source === 'string' ? { uri: source } : source}
      // Android would decode a photo of 48 megapixels whole, and then cannot draw it.
      resizeMethod={typeof source === 'string' ? 'resize' : 'auto'}
      accessible={Boolean(label)}
      aria-label={label}
      onError={(event) => {
        setFailed(address);
        onError?.(event);
      }}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
