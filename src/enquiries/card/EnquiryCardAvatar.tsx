import { Image, StyleSheet, View } from 'react-native';
import { Pictures, Theme } from '@/theme';
import { PersonAvatar, TextBolder } from '@/widgets';
import { EnquiryTypeIcon } from '@/widgets/enquiry/EnquiryTypeIcon';
import type { EnquiryListItem } from '../api';
import { badgeOf, featuredMarkOf } from './cardFacts';

const MARKS = {
  prime: { source: Pictures.primeIcondashboard, 'aria-label': 'Prime enquiry' },
  hot: { source: Pictures.activeIcon, 'aria-label': 'Hot enquiry' },
};

/** A card's left column: the student, and under them what sets the enquiry apart. */
export function EnquiryCardAvatar({ enquiryItem, random }: { enquiryItem: EnquiryListItem; random: number }) {
  const mark = featuredMarkOf(enquiryItem);
  const badge = badgeOf(enquiryItem);
  return (
    <View style={styles.column}>
      <View style={[styles.panel, mark && styles.featuredPanel]}>
        <View style={[styles.ring, mark && styles.featuredRing]}>
          <PersonAvatar
            name={enquiryItem.name}
            imageUrl={enquiryItem.seekerImageUrl}
            stamp={random}
            colorId={enquiryItem.enqId}
            fallbackInitial=""
          />
          <EnquiryTypeIcon type={enquiryItem.enquiryType} />
        </View>
        {mark && <Image {...MARKS[mark]} resizeMode="contain" style={styles.mark} />}
      </View>
      {badge && (
        <TextBolder maxFontSizeMultiplier={1.1} numberOfLines={1} style={styles.badge}>
          {badge}
        </TextBolder>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: 54, alignItems: 'center', gap: Theme.SPACE_SMALL, paddingVertical: 10 },
  panel: { alignItems: 'center', borderRadius: 23 },
  featuredPanel: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  ring: { padding: 2, borderRadius: 23, borderWidth: 1, borderColor: Theme.TRANSPARENT },
  featuredRing: { borderColor: Theme.HAIRLINE_COLOR, backgroundColor: Theme.WHITE_COLOR },
  mark: { width: 20, height: 20, marginTop: 3, marginBottom: 7 },
  badge: {
    minWidth: 40,
    marginBottom: 0,
    paddingHorizontal: 5,
    overflow: 'hidden',
    borderRadius: 8,
    fontSize: Theme.FONT_SIZE_XXSMALL,
    lineHeight: 16,
    textAlign: 'center',
    color: Theme.WHITE_COLOR,
    backgroundColor: Theme.LIGHT_TXT_COLOR,
  },
});
