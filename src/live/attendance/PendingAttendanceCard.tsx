import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { screenSize } from '@/platform/device';
import { clock } from '@/services/clock';
import { accountText } from '@/services/dates/accountClock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { Known } from '@/services/network/Known';
import { Refusal } from '@/services/network/RequestError';
import { onSessionChange } from '@/services/session/sessionNumber';
import { Shadows, Theme } from '@/theme';
import { Button, CheckBox, layout, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { isPending, markConducted, markNotConducted, type PendingAttendanceItem } from './api';

/** By class. They outlast the card, which goes when it is scrolled far away, reloaded, or opened anew by a notification. */
const absentees = new Map<Id, Id[]>();
onSessionChange(() => absentees.clear());

type Props = {
  item: PendingAttendanceItem;
  isHighlighted: boolean;
  /** The list of its students shows. */
  isOpen: boolean;
  onOpen: () => void;
  /** The server has taken the answer. `onRemove` follows once the card has slid away. */
  onMarked: () => void;
  onRemove: () => void;
};

const SLIDE_TIME = 250;
const FADE_TIME = 500;

const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: false }).start();

export function PendingAttendanceCard(props: Props) {
  const { item, isHighlighted, isOpen, onOpen, onMarked, onRemove } = props;
  const [absentIds, setAbsentIds] = useState(absentees.get(item.session_id) ?? []);
  const [translateX] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(isOpen ? 1 : 0));

  const [known] = useState(() => new Known().add(true));
  const [answer, isAnswering] = useSubmitOnce(async (send: () => Promise<unknown>) => {
    // Another phone may have answered since the list was loaded, and this answer would replace its marks.
    if (known.isNews(await isPending(item.session_id), false)) {
      onRemove();
      throw new Refusal('The attendance of this class has been marked already.');
    }
    await send();
    onMarked();
    animate(translateX, screenSize().width, SLIDE_TIME);
    // Still part of the press, so that a card on its way out takes no second answer.
    // No timer of the card's own: a reload may have replaced the card while its answer was under way.
    await new Promise<void>((resolve) => clock.session.after(SLIDE_TIME, resolve));
    onRemove();
  });

  function askWhoWasPresent() {
    onOpen();
    animate(opacity, 1, FADE_TIME);
  }

  function flip(id: Id) {
    const ids = absentIds.includes(id) ? absentIds.filter((other) => other !== id) : [...absentIds, id];
    absentees.set(item.session_id, ids);
    setAbsentIds(ids);
  }

  const title = titleOf(item);
  return (
    <Animated.View
      role="group"
      aria-label={title}
      style={[styles.card, isHighlighted && styles.highlighted, { transform: [{ translateX }] }]}
    >
      <TextBolder variant="lead">{title}</TextBolder>
      <Text variant="note" tone="muted">
        {`${accountText(item.startTime, 'D MMM YYYY, dddd hh:mm a')} - ${accountText(item.endTime, 'hh:mm a')}`}
      </Text>
      {isOpen ? (
        <Animated.View style={[styles.checklist, { opacity }]}>
          <TextBolder variant="body">Who all were present?</TextBolder>
          {item.attendees?.map(({ attendeeId, firstName = '', lastName = '' }) => (
            <CheckBox
              key={attendeeId}
              checked={!absentIds.includes(attendeeId)}
              onPress={() => flip(attendeeId)}
            >
              {`${firstName} ${lastName}`.trim()}
            </CheckBox>
          ))}
          <Button isSubmitting={isAnswering} onPress={() => answer(() => markConducted(item, absentIds))}>
            Submit
          </Button>
        </Animated.View>
      ) : (
        <View style={styles.question}>
          <Text variant="body" style={layout.fill}>
            Class conducted?
          </Text>
          {isAnswering ? (
            <Spinner />
          ) : (
            <>
              <Answer onPress={askWhoWasPresent}>Yes</Answer>
              <Answer onPress={() => answer(() => markNotConducted(item.session_id))}>No</Answer>
            </>
          )}
        </View>
      )}
    </Animated.View>
  );
}

function Answer({ onPress, children }: { onPress: () => void; children: string }) {
  return (
    <Touchable onPress={onPress} style={styles.answer}>
      <TextBolder variant="lead" tone="link">
        {children}
      </TextBolder>
    </Touchable>
  );
}

export function titleOf({ title = '', attendees = [] }: PendingAttendanceItem) {
  if (attendees.length === 0) return title;
  return `${title} with ${attendees.length === 1 ? (attendees[0]?.firstName ?? '') : `${attendees.length} students`}`;
}

const divided = { marginTop: Theme.SPACE_MEDIUM, borderTopWidth: 1, borderColor: Theme.HAIRLINE_COLOR };

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingTop: Theme.SPACE_LARGE,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: Theme.WHITE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.card,
  },
  highlighted: { borderColor: Theme.PRIMARY_COLOR },
  question: { ...divided, minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  checklist: { ...divided, paddingVertical: Theme.SPACE_LARGE, gap: Theme.SPACE_SMALL },
  answer: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
