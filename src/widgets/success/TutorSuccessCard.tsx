import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { textOf } from '@/services/textFormats';
import { Pictures, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { RemoteImage } from '../pictures/RemoteImage';
import { Text, TextBolder } from '../text/Text';
import { RatingStars } from './RatingStars';
import { SuccessCardLayout, successStyles } from './SuccessCardLayout';
import { type PartnerSuccessItem, paymentTitle, reviewCount } from './successTexts';

export type TutorSuccessCardProps = {
  data?: PartnerSuccessItem;
  /** The compact form. */
  onDashboard?: boolean;
  limitTitleLength?: boolean;
};

const VIEW_MORE = { text: 'View more', onPress: () => navigate('TutorPartnerSuccessPage') };

/** A student paid a partner tutor through the platform. */
export function TutorSuccessCard({ data, onDashboard, limitTitleLength }: TutorSuccessCardProps) {
  const item = data ?? {};
  const name = textOf(item.tutorName);
  return (
    <SuccessCardLayout
      date={item.date}
      kind={onDashboard ? 'Student Payment' : undefined}
      title={paymentTitle(item, limitTitleLength)}
      picture={
        <ProfileLink url={item.tutorSeoUrl} label={`Profile of ${name || 'the tutor'}`}>
          <RemoteImage
            source={textOf(item.imageUrl)}
            resizeMode="cover"
            style={[successStyles.picture, !onDashboard && styles.largePicture]}
          />
        </ProfileLink>
      }
      link={onDashboard ? VIEW_MORE : undefined}
      hasDivider={!onDashboard}
    >
      <ProfileLink url={item.tutorSeoUrl}>
        <TextBolder variant="body">{name}</TextBolder>
      </ProfileLink>
      {onDashboard ? null : (
        <View style={styles.line}>
          {item.partnershipTier === 'SUPER_TUTOR' && (
            <Mark picture={Pictures.super_tutor_icon} text="Super Tutor" />
          )}
          {item.partnershipTier === 'ASSURED' && <Mark picture={getImageUrl('topTutor')} text="Top Tutor" />}
          {(item.isCertified === 1 || item.isCertified === true) && (
            <Mark picture={Pictures.cerfitifed2} text="Certified" />
          )}
        </View>
      )}
      <View style={styles.line}>
        <RatingStars rating={item.ratings} size={onDashboard ? 18 : 16} />
        <Text style={successStyles.text}>{reviewCount(item.reviews)}</Text>
      </View>
    </SuccessCardLayout>
  );
}

function ProfileLink({ url, label, children }: { url?: string; label?: string; children: ReactNode }) {
  if (!url) return children;
  return (
    <Touchable role="link" label={label} hitSlop={11} onPress={() => void openDirectLink(url)}>
      {children}
    </Touchable>
  );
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
  largePicture: { width: 85, height: 85, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.INPUT_PADDING },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 2 },
  markPicture: { width: 18, height: 18 },
});
