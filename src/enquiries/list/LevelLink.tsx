import { Image, PixelRatio, StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { TUTOR_TYPE } from '@/services/account/constants';
import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { Pictures, Theme } from '@/theme';
import { layout, TextBolder, Touchable } from '@/widgets';

type Level = {
  title: string;
  open: () => void;
  points?: { of: (counts: EnquiryCounts) => number | undefined; needed: number };
  /** For a title that needs two lines on a small phone: letters of the usual size break evenly in this width. */
  narrowWidth?: number;
};

const NEXT_LEVELS = new Map<string | null | undefined, Level>([
  [TUTOR_TYPE.FREE_TUTOR, { title: 'Be a Tutor Partner', open: () => navigate('BuyMoreCoinsPage') }],
  [
    TUTOR_TYPE.NEW_TUTOR,
    {
      title: 'Next Level: Tutor Partner',
      open: () => navigate('TutorPartnershipEligibility'),
      points: { of: (counts) => counts.completedPointsForTutorPartner, needed: 7 },
      narrowWidth: 90,
    },
  ],
  [
    TUTOR_TYPE.TUTOR_PARTNER,
    {
      title: 'Top Tutor Eligibility',
      open: () => void openUrl('/provider/eligibleForTopTutor'),
      points: { of: (counts) => counts.data.completedPointsForTopTutor, needed: 5 },
    },
  ],
]);

type Props = { tutorType: string | null | undefined; counts: EnquiryCounts; hasBar?: boolean };

/** Leads towards the provider's next level; nothing for those at the top. */
export function LevelLink({ tutorType, counts, hasBar }: Props) {
  const isNarrow = useScreenSize().width < 360;
  const level = NEXT_LEVELS.get(tutorType);
  if (!level) return null;
  const { title, open, points, narrowWidth } = level;
  const maxWidth = isNarrow && narrowWidth ? narrowWidth * PixelRatio.getFontScale() : undefined;
  const earned = points?.of(counts) ?? 0;
  return (
    <Touchable
      role="link"
      onPress={open}
      style={[styles.link, hasBar && points ? styles.stacked : styles.inLine]}
    >
      {!points && <Image source={Pictures.topTutor} resizeMode="contain" style={styles.picture} />}
      <TextBolder variant="caption" tone="link" style={[layout.shrink, { maxWidth }]}>
        {title}
      </TextBolder>
      {points && (
        <View style={styles.inLine}>
          {hasBar && (
            <View style={styles.track}>
              <View style={[styles.filled, { width: BAR_WIDTH * Math.max(0, earned / points.needed) }]} />
            </View>
          )}
          <TextBolder
            variant="caption"
            tone="link"
            style={layout.shrink}
          >{`${earned}/${points.needed}`}</TextBolder>
        </View>
      )}
    </Touchable>
  );
}

const BAR_WIDTH = 90;

const styles = StyleSheet.create({
  link: { minHeight: 44, flexShrink: 1 },
  stacked: { justifyContent: 'center' },
  inLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  picture: { width: 22, height: 22 },
  track: { width: BAR_WIDTH, height: 6, overflow: 'hidden', borderRadius: 3, backgroundColor: Theme.DISABLE },
  filled: { height: 6, borderRadius: 3, backgroundColor: Theme.SECONDARY_COLOR },
});
