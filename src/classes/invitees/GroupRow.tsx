import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { studentCountText } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { layout, PersonAvatar, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import type { InvitedStudent } from '../records';
import type { InvitedGroup } from './api';
import { membersOf } from './invitees';
import { ShareInvite } from './ShareInvite';
import { StudentName } from './StudentName';

type Props = {
  group: InvitedGroup;
  /** In a class that is not saved yet the list of members is lower, and marks closed accounts. */
  isNewClass?: boolean;
  besideMember?: (student: InvitedStudent) => ReactNode;
  /** Buttons, at the right. */
  children?: ReactNode;
};

export function GroupRow({ group, isNewClass, besideMember, children }: Props) {
  const [isUnfolded, setUnfolded] = useState(false);
  const members = membersOf(group);
  return (
    <View>
      <View style={layout.listRow}>
        <PersonAvatar isBatch imageUrl={group.batchColour} />
        <View style={layout.fill}>
          <TextBolder variant="body">{group.batchName}</TextBolder>
          <Text variant="note" tone="muted">
            {group.courseName}
          </Text>
          <Touchable
            aria-expanded={isUnfolded}
            onPress={() => setUnfolded(!isUnfolded)}
            style={[touchLine, styles.count]}
          >
            <TextBolder variant="note" tone="link">
              {studentCountText(group.studentCount ?? members.length)}
            </TextBolder>
            <Icon name={isUnfolded ? 'chevron-up' : 'chevron-down'} size={16} color={Theme.SECONDARY_COLOR} />
          </Touchable>
        </View>
        <View style={styles.buttons}>{children}</View>
      </View>
      {isUnfolded ? (
        <ScrollView
          nestedScrollEnabled
          persistentScrollbar
          keyboardShouldPersistTaps="handled"
          style={[styles.members, isNewClass && styles.lower]}
        >
          {members.map(({ name, isClosed, student }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a member may be no more than a name
            <View key={place} style={[layout.row, styles.member]}>
              <View style={layout.fill}>
                <StudentName name={name} isClosed={isNewClass && isClosed} isPlain />
                <ShareInvite name={name} link={student?.attendeeUrl} />
              </View>
              {student && besideMember?.(student)}
            </View>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    alignSelf: 'flex-start',
    gap: Theme.SPACE_SMALL,
  },
  buttons: { flexDirection: 'row' },
  members: {
    flexGrow: 0,
    maxHeight: 340,
    marginBottom: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  lower: { maxHeight: 160 },
  member: {
    paddingVertical: Theme.SPACE_MEDIUM,
    paddingLeft: Theme.SPACE_LARGE,
    paddingRight: Theme.SPACE_SMALL,
  },
});
