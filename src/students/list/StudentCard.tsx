import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { relationText } from '@/services/textFormats';
import { Pictures } from '@/theme';
import { layout, PersonAvatar, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import { useInvitation } from '@/widgets/students/useInvitation';
import { rowStyles } from '../parts/rowStyles';
import { CompletedHours, DetailLine, GroupLine, NameLine } from '../parts/studentLines';
import { nextPaymentOf } from '../parts/studentTexts';
import type { StudentItem } from './api';
import { CardButtons, type CardProps } from './CardButtons';

type Props = CardProps & {
  /** Goes into the picture's address, so that a changed picture is fetched afresh. */
  random: number;
  /** From `useToday`: on the next day a payment can be late, though the row has not changed. */
  today: number;
  onPressItem: (item: StudentItem) => void;
};

/** One row of the student list. */
export const StudentCard = memo(function StudentCard(props: Props) {
  const { item, random, today, onPressItem, openDialog } = props;
  const open = () => onPressItem(item);
  return (
    // Not one thing to a screen reader, which would then never reach the buttons inside.
    <Touchable
      role="link"
      accessible={false}
      feedback="highlight"
      testID={`student-${item.attendeeId}`}
      onPress={open}
      style={[rowStyles.line, rowStyles.tall]}
    >
      <PersonAvatar name={item.name} imageUrl={item.imageUrl} stamp={random} style={rowStyles.avatar} />
      <View style={rowStyles.details}>
        <NameLine name={item.name} isClosed={item.isStudentDeletedOrClosed}>
          {item.platformTag ? MARKETPLACE_MARK : null}
        </NameLine>
        <DetailLine>{relationText(item)}</DetailLine>
        <DetailLine>{item.courseName}</DetailLine>
        <DetailLine>{item.customStudentId}</DetailLine>
        <DetailLine>{!item.hiredStatus && item.location}</DetailLine>
        <GroupLine name={item.batchName} color={item.courseBatchColour} />
        {item.studentMemberId === undefined ? (
          // Keyed, so that a recycled row hands no invitation under way to the next student.
          <NotJoinedLine key={item.attendeeId} attendeeId={item.attendeeId} />
        ) : (
          <HoursAndPayment item={item} today={today} />
        )}
      </View>
      <CardButtons item={item} openDialog={openDialog} />
    </Touchable>
  );
});

function HoursAndPayment({ item, today }: Pick<Props, 'item' | 'today'>) {
  const payment = nextPaymentOf(item.nextPaymentDue, today);
  return (
    <>
      <CompletedHours
        completed={item.completedClassses}
        paid={item.totalClasses}
        hasNoneLeft={item.zeroPaidHours}
      />
      {payment ? (
        <Text variant="note" tone={payment.isLate ? 'error' : 'muted'}>
          {payment.text}
        </Text>
      ) : null}
    </>
  );
}

function NotJoinedLine({ attendeeId }: { attendeeId: number }) {
  const invitation = useInvitation(attendeeId);
  return (
    <View style={[layout.wrappingRow, styles.notJoined]}>
      <Text variant="caption" tone="muted">
        {'Not joined, yet!  |  '}
      </Text>
      <Touchable onPress={invitation.invite} style={touchLine}>
        <TextBolder variant="caption" tone="link">
          Resend Invitation
        </TextBolder>
      </Touchable>
      {invitation.modal}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { width: 15, height: 15 },
  notJoined: { columnGap: 0 },
});

const MARKETPLACE_MARK = (
  <Image source={Pictures.brivolo_mark_outline} aria-label="From Brivolo" style={styles.mark} />
);
