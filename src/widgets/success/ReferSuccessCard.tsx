import { navigate } from '@/services/navigation/NavigationService';
import { RemoteImage } from '../pictures/RemoteImage';
import { Text } from '../text/Text';
import { SuccessCardLayout, successStyles } from './SuccessCardLayout';
import { type ReferralEntry, referralTitle } from './successTexts';

type Entry = { data?: ReferralEntry };

/** A provider referred a student. `referralMaxAmount` is in rupees. */
export function ReferSuccessCard({ data, referralMaxAmount }: Entry & { referralMaxAmount?: number }) {
  const reward = `Earn up to ₹${referralMaxAmount ?? ''} for each \nStudent you refer!`;
  return <ReferralCard data={data} kind="Student Referral" reward={reward} />;
}

/** A provider referred another tutor. */
export function TutorReferSuccessCard({ data }: Entry) {
  const reward = 'Earn 800 Brivolo Coins for every\nTutor you refer!';
  return <ReferralCard data={data} kind="Tutor Referral" reward={reward} />;
}

function ReferralCard({ data, kind, reward }: Entry & { kind: string; reward: string }) {
  return (
    <SuccessCardLayout
      date={data?.date}
      kind={kind}
      title={referralTitle(data)}
      picture={<RemoteImage source={data?.imageUrl} resizeMode="cover" style={successStyles.picture} />}
      link={{ text: 'Refer & Earn', onPress: () => navigate('ReferStudentsandEarn') }}
    >
      <Text style={successStyles.text}>{reward}</Text>
    </SuccessCardLayout>
  );
}
