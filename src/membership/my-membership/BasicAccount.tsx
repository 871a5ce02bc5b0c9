import { StyleSheet } from 'react-native';
import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { BulletList, Button, layout, Text, TextBolder } from '@/widgets';
import { NumberedPoints, type Point, TestimonialRow, VideoBlock } from '@/widgets/partnership/explainerParts';

const STEPS: Point[] = [
  {
    heading: 'Conduct Free Demo Classes with Students',
    text: 'Students book demo classes in your available timings. You can also respond to enquiries and schedule demos.',
  },
  {
    heading: 'Student pays to start regular classes',
    text: "The Student's payment is collected through Brivolo and held in an escrow account. You earn Brivolo Coins as a bonus for every student payment.",
  },
  {
    heading: 'Start your Classes with the student - either 1-on-1 or in a batch',
    text: 'Schedule classes with the Brivolo calendar and hold them on the Brivolo LIVE platform. You can also bring your own Students.',
  },
  {
    heading: 'Receive weekly payments for Classes completed',
    text: 'Attendance is marked automatically for classes on Brivolo LIVE, and completed classes are paid every week.',
  },
];

/** A free tutor's membership, and the invitation to become a partner. */
export function BasicAccount() {
  const apply = (
    <Button onPress={() => navigate('BuyMoreCoinsPage')} containerStyle={styles.apply}>
      {APPLY_FOR_PARTNERSHIP}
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
      <VideoBlock
        video="howBrivoloWorks/What+is+Brivolo+Partnership+new+end.mp4"
        label="How Partnership Works?"
      />
      <NumberedPoints points={STEPS} />
      <TestimonialRow />
      <TextBolder variant="body" style={[styles.heading, layout.centred]}>
        Become a Tutor Partner today and start earning!
      </TextBolder>
      {apply}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: Theme.SPACE_MEDIUM },
  apply: { minWidth: 250, alignSelf: 'center' },
});
