import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { layout, PersonAvatar, Text, TextBolder } from '@/widgets';
import { ProfileLink } from '@/widgets/success/ProfileLink';
import { RatingStars } from '@/widgets/success/RatingStars';
import { TutorBadges } from '@/widgets/success/TutorBadges';
import { RankCircle } from '../shared/RankCircle';
import type { TopTutorItem } from './api';

export function TopTutorRow({ tutor }: { tutor: TopTutorItem }) {
  const { tutorName, tutorSeoUrl, rank, reviewsCount = 0 } = tutor;
  return (
    <View style={styles.row}>
      <ProfileLink url={tutorSeoUrl} label={`Profile of ${tutorName || 'the tutor'}`}>
        <PersonAvatar name={tutorName} imageUrl={tutor.imageUrl} size={56} />
      </ProfileLink>
      <View style={styles.texts}>
        <ProfileLink url={tutorSeoUrl}>
          <TextBolder variant="lead">{tutorName}</TextBolder>
        </ProfileLink>
        <TutorBadges tier={tutor.partnershipTier} isCertified={tutor.isTutorCertified === 1} />
        {reviewsCount > 0 && (
          <View style={layout.wrappingRow}>
            <RatingStars rating={tutor.ratings} size={14} />
            <Text variant="caption" tone="muted">{`${reviewsCount} reviews`}</Text>
          </View>
        )}
      </View>
      {rank !== undefined && <RankCircle rank={rank} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  texts: { flex: 1, gap: 2 },
});
