import { StyleSheet, Text, View } from 'react-native';
import type { MapViewProps } from './MapView';

const SIDE_STREETS =
  'M0 70h400M0 135h400M0 265h400M0 330h400M55 0v400M125 0v400M275 0v400M345 0v400M125 100h150M200 265v135';
const MAIN_ROADS = 'M0 215C120 205 260 225 400 195M170 0c10 120-15 260-45 400';

/** A drawn town in place of a real map, which needs a key and the network. It says that it is one. */
export function MapView({ latitude, longitude, title, style }: MapViewProps) {
  const position = `${latitude.toFixed(4)}, ${longitude.toFixed(4)}`;
  return (
    <View role="img" aria-label={`Map of ${title ?? position}`} style={[styles.map, style]}>
      <svg
        aria-hidden="true"
        style={{ position: 'absolute' }}
        width="100%"
        height="100%"
        viewBox="0 0 400 400"
        preserveAspectRatio="xMidYMid slice"
      >
        <rect x={283} y={78} width={54} height={49} rx={8} fill="#c9e8cd" />
        <rect x={-8} y={143} width={55} height={52} rx={8} fill="#c9e8cd" />
        <rect x={208} y={273} width={59} height={49} rx={8} fill="#c9e8cd" />
        <g fill="none">
          <path d="M410 235C340 240 310 290 300 410" stroke="#b5d9f5" strokeWidth={26} />
          <path d={SIDE_STREETS} stroke="#ffffff" strokeWidth={6} />
          <path d={MAIN_ROADS} stroke="#f0cd7f" strokeWidth={12} />
          <path d={MAIN_ROADS} stroke="#fde9b4" strokeWidth={9} />
        </g>
        <ellipse cx={200} cy={201} rx={8} ry={3} fill="#10182833" />
        <path d="M200 200c-9-12-15-19-15-27a15 15 0 0 1 30 0c0 8-6 15-15 27z" fill="#e14642" />
        <circle cx={200} cy={173} r={5.5} fill="#ffffff" />
      </svg>
      <Text style={styles.caption}>Sketch map · {position}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', backgroundColor: '#eceff3' },
  caption: {
    alignSelf: 'flex-start',
    margin: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 6,
    fontSize: 11,
    color: '#475467',
    backgroundColor: '#ffffffe6',
  },
});
