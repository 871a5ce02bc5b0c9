import { Image, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import NativeMap, { Marker } from 'react-native-maps';

export type MapViewProps = {
  latitude: number;
  longitude: number;
  /** Names the marker. */
  title?: string;
  /** Stands on the spot in place of the pin. */
  markerPicture?: ImageSourcePropType;
  /** How many degrees the map shows from edge to edge. */
  span?: number;
  style?: StyleProp<ViewStyle>;
};

/** A map with one marker in its middle. */
export function MapView({ latitude, longitude, title, markerPicture, span = 0.02, style }: MapViewProps) {
  return (
    <NativeMap
      style={[{ flex: 1 }, style]}
      region={{ latitude, longitude, latitudeDelta: span, longitudeDelta: span }}
    >
      <Marker
        coordinate={{ latitude, longitude }}
        title={title}
        anchor={markerPicture ? { x: 0.5, y: 0.5 } : undefined}
      >
        {markerPicture ? <Image source={markerPicture} style={{ width: 40, height: 40 }} /> : null}
      </Marker>
    </NativeMap>
  );
}
