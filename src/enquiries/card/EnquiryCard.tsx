import { memo, type ReactNode } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { AppIcon, Fonts, TextVariants, Theme } from '@/theme';
import { IconButton, Text, Touchable } from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';
import type { EnquiryListItem } from '../api';
import { ReminderButton, reminderLabel } from '../reminder/ReminderButton';
import { StarButton, starLabel } from '../StarButton';
import { type CardVariant, isCallable, takesReminder } from './cardFacts';
import { EnquiryCardAvatar } from './EnquiryCardAvatar';
import { ExplainedTag } from './ExplainedTag';
import { FollowUpLines } from './FollowUpLines';

/** They take the row, not its position, which may have changed by the time of a press. */
export type RowOperations = Record<
  'onPressItem' | 'doMakeEnquiryFavourite' | 'doCallSeeker' | 'openReminder',
  (item: EnquiryListItem) => void
>;

/** What a list draws on its cards itself. */
export type CardParts = {
  /** Beside the name, in the place of "NEW". */
  tagOf?: (item: EnquiryListItem) => ReactNode;
  /** In the place of the call, the bell and the star. */
  cornerOf?: (item: EnquiryListItem) => ReactNode;
};

type Props = RowOperations &
  CardParts & {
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
  openReminder,
  tagOf,
  cornerOf,
}: Props) {
  const { isUnread } = item;
  const tone = isUnread ? TONES.unread : TONES.read;
  const canCall = variant.call && isCallable(item);
  const hasBell = variant.bell && takesReminder(item);
  const hasReminder = Boolean(item.reminderDate);
  // Steady, so that a view that is given the next row need not draw its buttons again.
  const call = useStableCallback(() => doCallSeeker(item));
  const star = useStableCallback(() => doMakeEnquiryFavourite(item));
  const remind = useStableCallback(() => openReminder(item));

  // A phone's screen reader takes the row as one thing, and reaches its buttons as actions.
  const actions = [
    ...(cornerOf ? [] : [{ name: 'star', label: starLabel(item.isStarred) }]),
    ...(canCall ? [CALL_ACTION] : []),
    ...(hasBell ? [{ name: 'remind', label: reminderLabel(hasReminder) }] : []),
  ];
  const act = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (actionName === 'star') star();
    if (actionName === 'call') call();
    if (actionName === 'remind') remind();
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
      style={styles.container}
    >
      <EnquiryCardAvatar enquiryItem={item} variant={variant} random={random} />

      <View style={styles.infoContainer}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={tone.name}>
            {item.name}
          </Text>
          {tagOf?.(item) ?? (variant.isAdorned && item.isDemoPaid ? PAID_TAG : isUnread ? NEW_TAG : null)}
          <Text maxFontSizeMultiplier={1.3} style={tone.postedOn}>
            {item[variant.dateField]}
          </Text>
        </View>
        <View style={styles.underName}>
          <View style={styles.lines}>
            {variant.masterClassLabel && item.enquiryType === 'MASTER_CLASS' ? (
              <View style={styles.categoryLine}>
                {category}
                <Text variant="tag" style={styles.masterClass}>
                  Master Class
                </Text>
              </View>
            ) : (
              category
            )}
            <ClassLocationLine code={item.classLocPref} providerType={providerType} textStyle={tone.place} />
            {item.location ? <Text style={tone.place}>{item.location}</Text> : null}
            <FollowUpLines item={item} variant={variant} isInternationalTutor={isInternationalTutor} />
          </View>
          <View style={styles.actionsContainer}>
            {cornerOf ? (
              cornerOf(item)
            ) : (
              <RowButtons
                isStarred={item.isStarred}
                hasReminder={hasReminder}
                onStar={star}
                onCall={canCall ? call : undefined}
                onRemind={hasBell ? remind : undefined}
              />
            )}
          </View>
        </View>
      </View>
    </Touchable>
  );
});

type RowButtonsProps = {
  isStarred?: boolean;
  hasReminder: boolean;
  onStar: () => void;
  onCall?: () => void;
  onRemind?: () => void;
};

const RowButtons = memo(function RowButtons({
  isStarred,
  hasReminder,
  onStar,
  onCall,
  onRemind,
}: RowButtonsProps) {
  return (
    <>
      {onCall && (
        <IconButton
          icon={CALL_ICON}
          label="Call"
          feedback="highlight"
          onPress={onCall}
          style={styles.rowButton}
        />
      )}
      {onRemind && <ReminderButton isSet={hasReminder} onPress={onRemind} style={styles.rowButton} />}
      <StarButton isStarred={isStarred} onPress={onStar} style={styles.rowButton} />
    </>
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
  infoContainer: { flex: 1, paddingTop: Theme.SPACE_LARGE, paddingLeft: Theme.SPACE_SMALL },
  underName: { flexGrow: 1, flexDirection: 'row' },
  lines: { flex: 1, paddingBottom: Theme.SPACE_LARGE },
  actionsContainer: { alignSelf: 'flex-end', paddingBottom: 2 },
  // Three of them under each other would else set the height of the row.
  rowButton: { minHeight: 36 },
  nameLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginRight: 10,
    marginBottom: 1,
    zIndex: 1,
  },
  categoryLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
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

const PAID_TAG = (
  <ExplainedTag label="Paid">
    <Text variant="body">Student has paid a Fee to attend the Demo Class.</Text>
  </ExplainedTag>
);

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
