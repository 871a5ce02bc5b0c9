import { Image, StyleSheet, View } from 'react-native';
import { Pictures, Theme } from '@/theme';
import { PersonAvatar, TextBolder } from '@/widgets';
import type { EnquiryListItem } from '../api';
import { badgeOf, type CardVariant, featuredMarkOf } from './cardFacts';
import { EnquiryTypeIcon } from './EnquiryTypeIcon';

const MARKS = {
  prime: { source: Pictures.primeIcondashboard, 'aria-label': 'Prime enquiry' },
  hot: { source: Pictures.activeIcon, 'aria-label': 'Hot enquiry' },
};

type Props = { enquiryItem: EnquiryListItem; variant: CardVariant; random: number };

/** A card's left column: the student, and under them what sets the enquiry apart. */
export function EnquiryCardAvatar({ enquiryItem, variant, random }: Props) {
  const mark = variant.isAdorned && featuredMarkOf(enquiryItem);
  const badge = badgeOf(enquiryItem, variant);
  return (
    <View style={styles.column}>
      {mark && FEATURED_PANEL}
      <PersonAvatar
        name={enquiryItem.name}
        imageUrl={variant.isAdorned ? enquiryItem.seekerImageUrl : undefined}
        stamp={random}
        colorId={enquiryItem.enqId}
        fallbackInitial=""
      />
      <EnquiryTypeIcon type={enquiryItem.enquiryType} />
      {mark && <Image {...MARKS[mark]} resizeMode="contain" style={styles.mark} />}
      {badge && (
        <TextBolder maxFontSizeMultiplier={1.1} numberOfLines={1} style={styles.badge}>
          {badge}
        </TextBolder>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: 56, alignItems: 'center', gap: 6, marginTop: 13, marginBottom: 10 },
  panel: {
    position: 'absolute',
    top: -3,
    left: 5,
    height: 76,
    borderRadius: 23,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  ring: {
    width: 46,
    height: 46,
    borderRadius: 23,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  mark: { width: 20, height: 20, marginBottom: 5 },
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

/** Lies behind the avatar and its mark, so that the many plain rows need no views for it. */
const FEATURED_PANEL = (
  <View style={styles.panel}>
    <View style={styles.ring} />
  </View>
);
