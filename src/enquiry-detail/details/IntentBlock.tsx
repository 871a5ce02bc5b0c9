import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { DetailItem, LinkText, Pill, Text, TextBolder } from '@/widgets';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import { isPlanToStart } from './sections';

type Props = {
  detail: EnquiryDetail;
  /** The plans that show the answers, such as "Gold or Platinum". */
  plans: string;
};

/** How soon the student means to start and when they last signed in; masked on the lower plans. */
export function IntentBlock({ detail, plans }: Props) {
  if (!detail.showIntentBlock) return null;
  const isMasked = detail.hideIntentQuestionAnswers;
  const planToStart = detail.attributes?.find(isPlanToStart);
  const shown = (answer?: string) =>
    answer && isMasked ? <View role="img" aria-label="Hidden answer" style={styles.mask} /> : answer;

  return (
    <>
      {isMasked ? (
        <View style={styles.title}>
          <TextBolder variant="body">Additional Details</TextBolder>
          <Pill label={`Requires ${plans}`} />
        </View>
      ) : null}
      <DetailItem label={planToStart?.name}>{shown(planToStart?.value?.join(''))}</DetailItem>
      <DetailItem label="Last Login by Student">{shown(detail.userLastLogin)}</DetailItem>
      {isMasked ? (
        <Text variant="body" tone="muted" style={styles.offer}>
          {'To access above information, Please '}
          <LinkText inline onPress={openHigherPlans}>
            Upgrade to {plans}
          </LinkText>
        </Text>
      ) : null}
    </>
  );
}

function openHigherPlans() {
  navigate('UpgradePlanPage', { planType: 'UPGRADE_TO_HIGHER_PLAN', headerTitle: 'Upgrade Plan' });
}

const styles = StyleSheet.create({
  title: { marginTop: 15, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  mask: {
    width: 200,
    maxWidth: '100%',
    height: 15,
    marginVertical: Theme.SPACE_SMALL,
    borderRadius: Theme.BORDER_RADIUS,
    opacity: 0.3,
    backgroundColor: Theme.LIGHT_TXT_COLOR,
  },
  offer: { marginTop: Theme.SPACE_LARGE },
});
