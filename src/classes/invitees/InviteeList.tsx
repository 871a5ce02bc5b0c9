import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { IconButton, layout, PersonAvatar, Spinner, Text, useSettling } from '@/widgets';
import { type InvitedGroup, loadGroupMembers } from './api';
import { GroupRow } from './GroupRow';
import { HoursLine } from './HoursLine';
import { type Invitee, identityOf, isGroup, without } from './invitees';
import { StudentName } from './StudentName';

type Change = (next: (invitees: Invitee[]) => Invitee[]) => void;

type Props = {
  invitees: Invitee[];
  change: Change;
  /** Groups cannot be taken out. */
  keepsGroups?: boolean;
  /** The class exists already. */
  isScheduled?: boolean;
  /** Called in place of taking a student out. */
  refuseRemoval?: () => void;
};

/** Those chosen in a class form. */
export function InviteeList({ invitees, change, keepsGroups, isScheduled, refuseRemoval }: Props) {
  const [stamp] = useState(clock.now);
  const settling = useSettling(invitees);
  if (invitees.length === 0) return null;
  const identities = invitees.map(identityOf);

  function drawRow(invitee: Invitee, place: number) {
    const identity = identityOf(invitee);
    // The same student can stand in the list twice.
    const key = `${identity} ${identities.slice(0, place).filter((other) => other === identity).length}`;
    const remove = () => change((before) => without(before, invitee));
    if (isGroup(invitee)) {
      return (
        <GroupRow key={key} group={invitee} isNewClass={!isScheduled}>
          <ExpandButton group={invitee} change={change} />
          {keepsGroups ? null : <RemoveButton name={invitee.batchName} onPress={remove} />}
        </GroupRow>
      );
    }
    const name = invitee.attendeeName;
    return (
      <View key={key} style={layout.listRow}>
        <PersonAvatar name={name} imageUrl={invitee.imageUrl} stamp={stamp} fallbackInitial="" />
        <View style={layout.fill}>
          <View style={layout.topRow}>
            <View style={layout.fill}>
              <StudentName
                name={name}
                isUnlimited={isScheduled && invitee.isUnlimitedPaidStudent === 1}
                isClosed={!isScheduled && invitee.isStudentDeleted}
              />
              <Text variant="note" tone="muted">
                {invitee.courseName}
              </Text>
            </View>
            {invitee.hideDelete ? (
              <View style={styles.button} />
            ) : (
              <RemoveButton name={name} onPress={refuseRemoval ?? remove} />
            )}
          </View>
          <HoursLine student={invitee} />
        </View>
      </View>
    );
  }

  return <View style={settling}>{invitees.map(drawRow)}</View>;
}

function RemoveButton({ name = '', onPress }: { name: string | undefined; onPress: () => void }) {
  return <IconButton icon="trash" size={20} label={`Remove ${name}`} onPress={onPress} />;
}

/** Puts the members in the group's place, once they are known. */
function ExpandButton({ group, change }: { group: InvitedGroup; change: Change }) {
  const [expand, isLoading] = useSubmitOnce(async () => {
    const members = await loadGroupMembers(group.batchId);
    change((invitees) => without(invitees, group, members));
  });
  if (isLoading) return <Spinner style={styles.button} />;
  return <IconButton icon="expand" size={20} label={`Expand ${group.batchName ?? ''}`} onPress={expand} />;
}

const styles = StyleSheet.create({ button: { flexGrow: 0, width: 44, height: 44 } });
