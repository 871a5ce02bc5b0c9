import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { AppIcon, Pictures, Theme } from '@/theme';
import { InfoPopover } from '../modals/InfoPopover';
import { RemoteImage } from '../pictures/RemoteImage';
import { Text } from '../text/Text';
import { successStyles } from './SuccessCardLayout';

type Props = {
  tier: string | undefined;
  /** A press on the tier's badge opens a tooltip. */
  explainsTier?: boolean;
  isVerified?: boolean;
  isCertified: boolean;
  /** Stand at the end of the line. */
  children?: ReactNode;
};

export function TutorBadges({ tier, explainsTier, isVerified, isCertified, children }: Props) {
  const badge = tierBadge(tier);
  const tierMark = badge && <Mark {...badge} />;
  return (
    <View style={styles.line}>
      {badge && explainsTier ? (
        <InfoPopover label={badge.text} text={badge.text} icon={null} style={styles.tooltip}>
          {tierMark}
        </InfoPopover>
      ) : (
        tierMark
      )}
      {isVerified ? (
        <View style={styles.mark}>
          <AppIcon name="verified" size={16} color={Theme.SECONDARY_COLOR} />
          <Text style={successStyles.text}>Verified</Text>
        </View>
      ) : null}
      {isCertified ? <Mark picture={Pictures.cerfitifed2} text="Certified" /> : null}
      {children}
    </View>
  );
}

function tierBadge(tier: string | undefined) {
  if (tier === 'SUPER_TUTOR') return { picture: Pictures.super_tutor_icon, text: 'Super Tutor' };
  return tier === 'ASSURED' ? { picture: getImageUrl('topTutor'), text: 'Top Tutor' } : undefined;
}

function Mark({ picture, text }: { picture: string | ImageSourcePropType; text: string }) {
  return (
    <View style={styles.mark}>
      <RemoteImage source={picture} resizeMode="contain" placeholder={null} style={styles.markPicture} />
      <Text style={successStyles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.SPACE_MEDIUM },
  tooltip: { minHeight: 28 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 2 },
  markPicture: { width: 18, height: 18 },
});
