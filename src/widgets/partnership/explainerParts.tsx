import { Image, StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { getVideoUrl } from '@/services/network/mediaAddresses';
import { Icon, Palette, Pictures, shade, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { NumberedPoint } from '../text/NumberedPoint';
import { Text, TextBolder } from '../text/Text';

const TESTIMONIALS = [
  { picture: Pictures.testimonialThumb1, video: 'howBrivoloWorks/testimonial1.mp4' },
  { picture: Pictures.testimonialThumb2, video: 'howBrivoloWorks/testimonial2.mp4' },
  { picture: Pictures.testimonialThumb3, video: 'howBrivoloWorks/testimonial3.mp4' },
];

const play = (video: string) => navigate('FullScreenVideoView', { url: getVideoUrl(video) });

/** Reaches from edge to edge of a `FormPage`. */
export function VideoBlock({ video, label }: { video: string; label: string }) {
  return (
    <Touchable onPress={() => play(video)} style={styles.video}>
      <Icon name="play-circle" size={72} color={Theme.WHITE_COLOR} />
      <TextBolder variant="subtitle" style={styles.caption}>
        {label}
      </TextBolder>
    </Touchable>
  );
}

export type Point = { heading: string; text: string };

export function NumberedPoints({ points }: { points: Point[] }) {
  return points.map(({ heading, text }, place) => (
    <NumberedPoint key={heading} number={place + 1} headline={heading}>
      <Text variant="body" tone="muted">
        {text}
      </Text>
    </NumberedPoint>
  ));
}

export function TestimonialRow() {
  return (
    <View style={styles.testimonials}>
      <TextBolder role="heading" variant="subtitle" style={styles.centred}>
        Listen to what Tutor Partners are saying
      </TextBolder>
      <View style={styles.row}>
        {TESTIMONIALS.map(({ picture, video }, place) => (
          <Touchable
            key={video}
            label={`Play testimonial ${place + 1}`}
            onPress={() => play(video)}
            style={styles.thumbnail}
          >
            <Image source={picture} style={styles.picture} />
            <View style={styles.playMark}>
              <Icon name="play-filled" size={14} color={Theme.WHITE_COLOR} />
            </View>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  caption: { textAlign: 'center', color: Theme.WHITE_COLOR },
  video: {
    height: 200,
    marginHorizontal: -Theme.SPACE_XLARGE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_XLARGE,
    backgroundColor: Palette.darkTeal,
  },
  testimonials: { gap: Theme.SPACE_LARGE, marginTop: Theme.SPACE_MEDIUM },
  row: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  thumbnail: { flex: 1, aspectRatio: 1, overflow: 'hidden', borderRadius: 10 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  playMark: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    padding: 7,
    borderRadius: 14,
    backgroundColor: shade(0.7),
  },
});
