import { StyleSheet, View } from 'react-native';
import { copyToClipboard } from '@/platform/outside/otherApps';
import { tellFailure } from '@/services/network/RequestError';
import { showToast } from '@/services/showToast';
import { Icon, type IconName, Theme } from '@/theme';
import { BulletList, Text, TextBolder } from '@/widgets';
import type { ReferAndEarnReply } from './api';

export type TabProps = { referralData: ReferAndEarnReply };

export const copy = (text: string) =>
  void copyToClipboard(text).then(() => showToast('Copied!'), tellFailure);

type StepsProps = { youGet: string; friend: string; friendGets: string };

/** You, the referral, and whom it reaches. */
export function ReferralSteps({ youGet, friend, friendGets }: StepsProps) {
  return (
    <View style={referralStyles.figures}>
      <Step icon="user" color={Theme.PRIMARY_COLOR} name="You" gain={youGet} />
      <Step icon="share" color={Theme.LIGHT_TXT_COLOR} name="Refer" />
      <Step icon="user" color={Theme.SECONDARY_COLOR} name={friend} gain={friendGets} />
    </View>
  );
}

function Step({ icon, color, name, gain }: { icon: IconName; color: string; name: string; gain?: string }) {
  return (
    <View style={referralStyles.figure}>
      <View style={[referralStyles.disc, { backgroundColor: color }]}>
        <Icon name={icon} size={28} color={Theme.WHITE_COLOR} />
      </View>
      <TextBolder variant="body">{name}</TextBolder>
      {gain ? (
        <Text variant="caption" tone="muted" style={referralStyles.centred}>
          {gain}
        </Text>
      ) : null}
    </View>
  );
}

export function Terms({ lines }: { lines: string[] }) {
  return (
    <View style={referralStyles.block}>
      <TextBolder role="heading" variant="note">
        *Terms & Conditions
      </TextBolder>
      <BulletList mark="number" variant="caption" tone="muted" lines={lines} />
    </View>
  );
}

export const referralStyles = StyleSheet.create({
  block: { gap: Theme.SPACE_MEDIUM },
  centred: { textAlign: 'center' },
  figures: { flexDirection: 'row', gap: Theme.SPACE_SMALL },
  figure: { flex: 1, alignItems: 'center', gap: 2 },
  disc: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 26 },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.SPACE_MEDIUM },
  inMiddle: { justifyContent: 'center' },
  card: {
    gap: Theme.SPACE_LARGE,
    padding: Theme.SPACE_XLARGE,
    borderRadius: 8,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  listRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    padding: Theme.SPACE_XLARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  // The amount stands under the texts where large letters would leave them a sliver beside it.
  sides: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 130, gap: 2 },
  amount: { marginLeft: 'auto', alignItems: 'flex-end' },
});
