import type { StyleProp, ViewStyle } from 'react-native';
import NativeMap, { Marker } from 'react-native-maps';

export type MapViewProps = {
  latitude: number;
  longitude: number;
  /** Names the marker. */
  title?: string;
  /** How many degrees the map shows from edge to edge. */
  span?: number;
  style?: StyleProp<ViewStyle>;
};

/** A map with one marker in its middle. */
export function MapView({ latitude, longitude, title, span = 0.02, style }: MapViewProps) {
  return (
    <NativeMap
      style={[{ flex: 1 }, style]}
      region={{ latitude, longitude, latitudeDelta: span, longitudeDelta: span }}
    >
      <Marker coordinate={{ latitude, longitude }} title={title} />
    </NativeMap>
  );
}
