import { Image, StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { getVideoUrl } from '@/services/network/mediaAddresses';
import { Icon, Pictures, Theme } from '@/theme';
import { BulletList, Button, Text, TextBolder, Touchable } from '@/widgets';

const STEPS = [
  [
    'Conduct Free Demo Classes with Students',
    'Students book demo classes in your available timings. You can also respond to enquiries and schedule demos.',
  ],
  [
    'Student pays to start regular classes',
    "The Student's payment is collected through Brivolo and held in an escrow account. You earn Brivolo Coins as a bonus for every student payment.",
  ],
  [
    'Start your Classes with the student - either 1-on-1 or in a batch',
    'Schedule classes with the Brivolo calendar and hold them on the Brivolo LIVE platform. You can also bring your own Students.',
  ],
  [
    'Receive weekly payments for Classes completed',
    'Attendance is marked automatically for classes on Brivolo LIVE, and completed classes are paid every week.',
  ],
];

const TESTIMONIALS = ['testimonialThumb1', 'testimonialThumb2', 'testimonialThumb3'] as const;

const play = (film: string) =>
  navigate('FullScreenVideoView', { url: getVideoUrl(`howBrivoloWorks/${film}.mp4`) });

/** A free tutor's membership, and the invitation to become a partner. */
export function BasicAccount() {
  const apply = (
    <Button onPress={() => navigate('BuyMoreCoinsPage')} containerStyle={styles.apply}>
      Apply for Tutor Partnership
    </Button>
  );
  return (
    <>
      <TextBolder role="heading" variant="title">
        My Membership
      </TextBolder>
      <Text variant="body">You currently have a basic Tutor account with the following benefits</Text>
      <BulletList
        mark="check"
        lines={[
          'Free Tools for teaching online',
          'Free Online Profile with tools to promote',
          'Training and Product support',
        ]}
      />
      <Text variant="body">
        To get full benefits out of your Brivolo account, you should become a Tutor Partner
      </Text>
      {apply}
      <TextBolder role="heading" variant="subtitle" style={styles.heading}>
        How Brivolo Partnership works?
      </TextBolder>
      <Text variant="body">
        Top Tutors earn ₹45,000 to ₹1,50,000 per month, depending on their profile, availability and student
        experience.
      </Text>
      <Touchable onPress={() => play('What+is+Brivolo+Partnership+new+end')} style={styles.film}>
        <Icon name="play-circle" size={72} color={Theme.WHITE_COLOR} />
        <TextBolder variant="title" tone="white">
          How Partnership Works?
        </TextBolder>
      </Touchable>
      {STEPS.map(([heading, text], place) => (
        <View key={heading} style={styles.step}>
          <View style={styles.number}>
            <TextBolder variant="note" tone="white">
              {place + 1}
            </TextBolder>
          </View>
          <View style={styles.words}>
            <TextBolder variant="body">{heading}</TextBolder>
            <Text variant="note" tone="muted">
              {text}
            </Text>
          </View>
        </View>
      ))}
      <TextBolder role="heading" variant="subtitle" style={styles.heading}>
        Listen to what Tutor Partners are saying
      </TextBolder>
      <View style={styles.testimonials}>
        {TESTIMONIALS.map((picture, place) => (
          <Touchable
            key={picture}
            label={`Play testimonial ${place + 1}`}
            onPress={() => play(`testimonial${place + 1}`)}
            style={styles.testimonial}
          >
            <Image source={Pictures[picture]} style={styles.thumbnail} />
            <Icon name="play-filled" size={14} color={Theme.WHITE_COLOR} style={styles.play} />
          </Touchable>
        ))}
      </View>
      <TextBolder variant="body" style={[styles.heading, styles.centred]}>
        Become a Tutor Partner today and start earning!
      </TextBolder>
      {apply}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: Theme.SPACE_MEDIUM },
  centred: { textAlign: 'center' },
  apply: { minWidth: 250, alignSelf: 'center' },
  film: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#42C4CB',
  },
  step: { flexDirection: 'row', gap: Theme.SPACE_LARGE },
  number: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: Theme.GREEN_TEXT,
  },
  words: { flex: 1, gap: 2 },
  testimonials: { flexDirection: 'row', justifyContent: 'center', gap: Theme.SPACE_MEDIUM },
  testimonial: { width: 100, flexShrink: 1 },
  thumbnail: { width: '100%', height: 80, borderRadius: 8 },
  play: { position: 'absolute', right: 4, bottom: 4, padding: 4, borderRadius: 11, backgroundColor: '#0009' },
});
