import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { layout, PersonAvatar, Text, Touchable } from '@/widgets';
import { openStudentOrEnquiry } from '../invitees/openStudent';
import { StudentName } from '../invitees/StudentName';
import type { HeldAttendee } from './api';

type Props = {
  attendee: HeldAttendee;
  isDemo: boolean | undefined;
  /** See `PersonAvatar`. */
  stamp: number;
  /** For a student who is in no group. */
  showsCourse?: boolean;
  children?: ReactNode;
};

/** A student of a held class, who is opened by a press. */
export function AttendeeLink({ attendee, isDemo, stamp, showsCourse, children }: Props) {
  const { name, imageUrl, batchName, batchColour, courseName } = attendee;
  const secondLine = batchName || (showsCourse && courseName);
  const color = (batchName && batchColour) || Theme.MEDIUM_TXT_COLOR;
  return (
    <Touchable role="link" onPress={() => openStudentOrEnquiry(attendee, isDemo)} style={styles.link}>
      <PersonAvatar name={name} imageUrl={imageUrl} stamp={stamp} fallbackInitial="" />
      <View style={styles.texts}>
        <StudentName name={name} isUnlimited={attendee.isUnlimitedPaidStudent === 1} />
        {secondLine ? (
          <Text variant="note" numberOfLines={1} style={[layout.shrink, { color }]}>
            {secondLine}
          </Text>
        ) : null}
        {children}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Beside a switch it keeps room for a name; with large letters the switch goes under it.
  link: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 140,
    minHeight: 44,
    flexDirection: 'row',
    gap: Theme.SPACE_LARGE,
  },
  texts: { flex: 1, justifyContent: 'center' },
});
