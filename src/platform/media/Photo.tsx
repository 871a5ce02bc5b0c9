import { Image, StyleSheet } from 'react-native';

export type PhotoProps = { uri: string };

/** A picture that covers its parent. What lies under it shows until it has loaded, and if it never does. */
export function Photo({ uri }: PhotoProps) {
  // A view that is given another address keeps the old picture meanwhile: in a list, someone else's face.
  return <Image key={uri} source={{ uri }} style={StyleSheet.absoluteFill} />;
}
