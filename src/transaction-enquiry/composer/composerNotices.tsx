import { StyleSheet, View } from 'react-native';
import { SafetyCard } from '@/messaging';
import { openUrl } from '@/services/links/InAppBrowser';
import { Theme } from '@/theme';
import { BulletList, LinkText, layout, Text, TextBolder } from '@/widgets';

/** `onLeave` closes the composer, over which an iPhone would not open the browser. */
export function PayingStudentTips({ onLeave }: { onLeave: () => void }) {
  function inviteReviews() {
    onLeave();
    void openUrl('/invitation/newInvitation');
  }
  return (
    <>
      <View style={[styles.box, styles.tips]}>
        <TextBolder variant="body">Tips for getting a Paying Student</TextBolder>
        <Text variant="note" style={layout.evenFigures}>
          {'1. Build a Strong profile on Brivolo with at least '}
          <LinkText inline onPress={inviteReviews}>
            5 positive reviews.
          </LinkText>
        </Text>
        <Text variant="note" style={layout.evenFigures}>
          2. Contact lots of enquiries. Top Tutors convert 1 in 25 enquiries.
        </Text>
        <Text variant="note" style={layout.evenFigures}>
          3. Follow-up multiple times for each enquiry via both calls and messages.
        </Text>
      </View>
      <SafetyCard variant="brief" style={styles.safety} />
    </>
  );
}

export function OneClickExplanation() {
  const howToSet = (
    <>
      Set your default message here - it will be used every time you tap{' '}
      <TextBolder variant="note">"One Click Contact"</TextBolder>.
    </>
  );
  return (
    <View style={styles.box}>
      <TextBolder variant="body">What is One Click Contact?</TextBolder>
      <Text variant="note">
        This feature lets you respond to student enquiries instantly with a single tap.
      </Text>
      <BulletList
        variant="note"
        lines={[
          howToSet,
          'You can save this message and update it anytime. Once saved, just tap and go - no typing needed each time!',
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: Theme.SPACE_SMALL,
    padding: Theme.SPACE_LARGE,
    borderRadius: 12,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  tips: { backgroundColor: Theme.PALE_YELLOW_COLOR },
  safety: { marginTop: Theme.SPACE_MEDIUM, backgroundColor: Theme.LIST_BACKGROUND_COLOR },
});
