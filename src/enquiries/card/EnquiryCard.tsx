import { memo } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { AppIcon, Fonts, TextVariants, Theme } from '@/theme';
import { IconButton, Text, Touchable } from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';
import type { EnquiryListItem } from '../api';
import { StarButton, starLabel } from '../StarButton';
import { type CardVariant, isCallable } from './cardFacts';
import { EnquiryCardAvatar } from './EnquiryCardAvatar';
import { FollowUpLines } from './FollowUpLines';
import { PaidTag } from './PaidTag';

/** They take the row, not its position, which may have changed by the time of a press. */
export type RowOperations = Record<
  'onPressItem' | 'doMakeEnquiryFavourite' | 'doCallSeeker',
  (item: EnquiryListItem) => void
>;

type Props = RowOperations & {
  item: EnquiryListItem;
  variant: CardVariant;
  providerType?: string | null;
  isInternationalTutor?: boolean;
  /** Goes into the picture's address, so that a changed picture is fetched afresh. */
  random: number;
};

/** One row of an enquiry list. It decides nothing: every press goes back to the list. */
export const EnquiryCard = memo(function EnquiryCard({
  item,
  variant,
  providerType,
  isInternationalTutor,
  random,
  onPressItem,
  doMakeEnquiryFavourite,
  doCallSeeker,
}: Props) {
  const { isUnread } = item;
  const tone = isUnread ? TONES.unread : TONES.read;
  const canCall = isCallable(item);
  // Steady, so that a view that is given the next row need not draw its buttons again.
  const call = useStableCallback(() => doCallSeeker(item));
  const star = useStableCallback(() => doMakeEnquiryFavourite(item));

  // A phone's screen reader takes the row as one thing, and reaches its buttons as actions.
  const actions = [{ name: 'star', label: starLabel(item.isStarred) }, ...(canCall ? [CALL_ACTION] : [])];
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (actionName === 'star') star();
    if (actionName === 'call') call();
  };

  const category = <Text style={tone.category}>{item.categoryName}</Text>;
  return (
    <Touchable
      role="link"
      feedback="highlight"
      testID={`enquiry-${item.enqId}`}
      accessibilityActions={actions}
      onAccessibilityAction={act}
      onPress={() => onPressItem(item)}
      style={[styles.container, canCall && styles.withTwoButtons]}
    >
      <EnquiryCardAvatar enquiryItem={item} random={random} />

      <View style={styles.infoContainer}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={tone.name}>
            {item.name}
          </Text>
          {item.isDemoPaid ? <PaidTag /> : isUnread ? NEW_TAG : null}
          <Text maxFontSizeMultiplier={1.3} style={tone.postedOn}>
            {item.postedOn}
          </Text>
        </View>
        {item.enquiryType === 'MASTER_CLASS' ? (
          <View style={styles.categoryLine}>
            {category}
            <Text variant="tag" style={styles.masterClass}>
              Master Class
            </Text>
          </View>
        ) : (
          category
        )}
        <ClassLocationLine
          code={item.classLocPref}
          providerType={providerType}
          style={styles.classLocation}
          textStyle={tone.place}
        />
        {item.location ? <Text style={tone.place}>{item.location}</Text> : null}
        <FollowUpLines item={item} variant={variant} isInternationalTutor={isInternationalTutor} />
      </View>

      <RowButtons isStarred={item.isStarred} onStar={star} onCall={canCall ? call : undefined} />
    </Touchable>
  );
});

type RowButtonsProps = { isStarred?: boolean; onStar: () => void; onCall?: () => void };

const RowButtons = memo(function RowButtons({ isStarred, onStar, onCall }: RowButtonsProps) {
  return (
    <View style={styles.actionsContainer}>
      {onCall && <IconButton icon={CALL_ICON} label="Call" feedback="highlight" onPress={onCall} />}
      <StarButton isStarred={isStarred} onPress={onStar} />
    </View>
  );
});

const CALL_ACTION = { name: 'call', label: 'Call' };
const CALL_ICON = <AppIcon name="call-icon" size={22} color={Theme.POSITIVE_COLOR} />;

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    paddingLeft: Theme.SPACE_MEDIUM,
    paddingRight: Theme.SPACE_SMALL,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  withTwoButtons: { minHeight: 124 },
  infoContainer: { flex: 1, paddingVertical: Theme.SPACE_LARGE, paddingLeft: Theme.SPACE_MEDIUM },
  actionsContainer: { alignSelf: 'flex-end', paddingBottom: 2 },
  // It reaches over the buttons' column, so that the time takes no width from the lines below.
  nameLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginRight: -34,
    marginBottom: 1,
    zIndex: 1,
  },
  categoryLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  classLocation: { marginBottom: 0 },
  name: { ...TextVariants.subtitle, flexShrink: 1 },
  category: { flexShrink: 1, marginBottom: 2, lineHeight: 20 },
  place: { ...TextVariants.note },
  strong: { fontFamily: Fonts.medium },
  dark: { color: Theme.DARK_TXT_COLOR },
  grey: { color: Theme.MEDIUM_TXT_COLOR },
  newTag: { fontFamily: Fonts.bold, letterSpacing: 0.4, color: Theme.ORANGE_COLOR, lineHeight: 22 },
  masterClass: {
    paddingHorizontal: Theme.SPACE_SMALL,
    borderWidth: 1,
    borderColor: Theme.MEDIUM_TXT_COLOR,
    borderRadius: Theme.BORDER_RADIUS,
    lineHeight: 14,
  },
  postedOn: { ...TextVariants.caption, flexShrink: 0, marginLeft: 'auto', lineHeight: 22 },
});

const NEW_TAG = (
  <Text maxFontSizeMultiplier={1.3} variant="tag" style={styles.newTag}>
    NEW
  </Text>
);

/** Who asks and for what stands out while the enquiry is unread; where and when step back. */
const TONES = {
  unread: {
    name: [styles.name, styles.strong],
    category: [styles.category, styles.strong],
    place: [styles.place, styles.dark],
    postedOn: styles.postedOn,
  },
  read: {
    name: [styles.name, styles.grey],
    category: [styles.category, styles.grey],
    place: [styles.place, styles.grey],
    postedOn: [styles.postedOn, styles.grey],
  },
};
