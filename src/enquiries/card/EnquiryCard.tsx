import { memo } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { AppIcon, Fonts, Theme } from '@/theme';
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
  const tone = isUnread ? styles.unreadText : styles.readText;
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
      <EnquiryCardAvatar enquiryItem={item} random={random} />

      <View style={styles.infoContainer}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={[styles.name, isUnread ? styles.unreadName : styles.readText]}>
            {item.name}
          </Text>
          {item.isDemoPaid ? <PaidTag /> : isUnread ? <Text style={styles.newTag}>NEW</Text> : null}
        </View>
        <View style={styles.categoryLine}>
          <Text style={[styles.line, tone]}>{item.categoryName}</Text>
          {item.enquiryType === 'MASTER_CLASS' && <Text style={styles.masterClass}>Master Class</Text>}
        </View>
        <ClassLocationLine
          code={item.classLocPref}
          providerType={providerType}
          style={styles.classLocation}
          textStyle={[styles.line, tone]}
        />
        {item.location ? <Text style={[styles.line, tone]}>{item.location}</Text> : null}
        <FollowUpLines item={item} variant={variant} isInternationalTutor={isInternationalTutor} />
      </View>

      <View style={styles.actionsContainer}>
        <Text maxFontSizeMultiplier={1.3} style={[styles.postedOn, tone]}>
          {item.postedOn}
        </Text>
        <RowButtons isStarred={item.isStarred} onStar={star} onCall={canCall ? call : undefined} />
      </View>
    </Touchable>
  );
});

type RowButtonsProps = { isStarred?: boolean; onStar: () => void; onCall?: () => void };

const RowButtons = memo(function RowButtons({ isStarred, onStar, onCall }: RowButtonsProps) {
  return (
    <View>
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
    paddingLeft: Theme.INPUT_PADDING,
    paddingRight: Theme.SPACE_SMALL,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  infoContainer: { flex: 1, paddingVertical: Theme.SPACE_LARGE, paddingLeft: Theme.INPUT_PADDING },
  actionsContainer: {
    maxWidth: '25%',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingTop: Theme.SPACE_LARGE,
    paddingBottom: 2,
  },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 2, zIndex: 1 },
  categoryLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  classLocation: { marginBottom: 0 },
  name: { flexShrink: 1, marginBottom: 0, fontSize: Theme.FONT_SIZE_LARGE },
  line: { flexShrink: 1, marginBottom: 0, lineHeight: 20 },
  unreadName: { fontFamily: Fonts.medium },
  unreadText: { color: Theme.DARK_TXT_COLOR },
  readText: { color: Theme.MEDIUM_TXT_COLOR },
  newTag: {
    marginBottom: 0,
    fontFamily: Fonts.bold,
    fontSize: Theme.FONT_SIZE_XSMALL,
    letterSpacing: 0.4,
    color: Theme.ORANGE_COLOR,
  },
  masterClass: {
    marginBottom: 0,
    paddingHorizontal: Theme.SPACE_SMALL,
    borderWidth: 1,
    borderColor: Theme.MEDIUM_TXT_COLOR,
    borderRadius: Theme.BORDER_RADIUS,
    fontSize: Theme.FONT_SIZE_XSMALL,
    lineHeight: 14,
  },
  postedOn: {
    marginBottom: 0,
    paddingLeft: 6,
    paddingRight: 10,
    fontSize: Theme.FONT_SIZE_SMALL,
    textAlign: 'right',
  },
});
