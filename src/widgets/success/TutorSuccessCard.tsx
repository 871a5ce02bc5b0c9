import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { RemoteImage } from '../pictures/RemoteImage';
import { Text, TextBolder } from '../text/Text';
import { ProfileLink } from './ProfileLink';
import { RatingStars } from './RatingStars';
import { SuccessCardLayout, successStyles } from './SuccessCardLayout';
import { type PartnerSuccessItem, paymentTitle, reviewCount } from './successTexts';
import { TutorBadges } from './TutorBadges';

type TutorSuccessCardProps = {
  data?: PartnerSuccessItem;
  /** The compact form. */
  onDashboard?: boolean;
  limitTitleLength?: boolean;
};

const VIEW_MORE = { text: 'View more', onPress: () => navigate('TutorPartnerSuccessPage') };

/** A student paid a partner tutor through the platform. */
export function TutorSuccessCard({ data, onDashboard, limitTitleLength }: TutorSuccessCardProps) {
  const item = data ?? {};
  const name = item.tutorName;
  return (
    <SuccessCardLayout
      date={item.date}
      kind={onDashboard ? 'Student Payment' : undefined}
      title={paymentTitle(item, limitTitleLength)}
      picture={
        <ProfileLink url={item.tutorSeoUrl} label={`Profile of ${name || 'the tutor'}`}>
          <RemoteImage
            source={item.imageUrl}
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
        <TutorBadges
          tier={item.partnershipTier}
          isCertified={item.isCertified === 1 || item.isCertified === true}
        />
      )}
      <View style={styles.line}>
        <RatingStars rating={item.ratings} size={onDashboard ? 18 : 16} />
        <Text style={successStyles.text}>{reviewCount(item.reviews)}</Text>
      </View>
    </SuccessCardLayout>
  );
}

const styles = StyleSheet.create({
  largePicture: { width: 85, height: 85, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.INPUT_PADDING },
});
