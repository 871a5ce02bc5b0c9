import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Input, layout, PersonAvatar, type PopupButton, PopupCard, Text, TextBolder } from '@/widgets';
import { deleteGroup, type GroupDetailsReply, removeStudents, renameGroup } from './api';
import { TickedRow, useTicks } from './studentChoices';

// Each is mounted while it shows, so its text and ticks start afresh whenever it opens.
type Props = {
  group: GroupDetailsReply;
  random: number;
  send: (request: () => Promise<unknown>) => void;
  isSending: boolean;
  onClose: () => void;
};

export function RenamePopup(props: Props) {
  const { group, send } = props;
  const [name, setName] = useState(group.groupName ?? '');
  const save = () => send(() => renameGroup(group.groupId, name));
  return (
    <GroupPopup {...props} title="Rename Group" button={{ label: 'Save', onPress: save }}>
      <Input aria-label="Group name" value={name} onChangeText={setName} onSubmitEditing={save} />
    </GroupPopup>
  );
}

export function RemovePopup(props: Props) {
  const { group, random, send } = props;
  const ticks = useTicks();
  const { attendeeList: members = [] } = group;
  // After a lost answer some may have left already.
  const ids = ticks.ids.filter((id) => members.some((member) => member.id === id));
  const remove = () => send(() => removeStudents(group.groupId, ids));
  return (
    <GroupPopup
      {...props}
      title="Remove Student"
      button={{ label: 'Remove', onPress: remove, disabled: ids.length === 0 }}
    >
      <Text variant="body" tone="muted" style={layout.centred}>
        Select the students that you want to remove
      </Text>
      {members.map((member) => (
        <TickedRow key={member.id} isInDialog student={member} random={random} ticks={ticks} />
      ))}
    </GroupPopup>
  );
}

export function DeletePopup(props: Props) {
  const { group, send } = props;
  return (
    <GroupPopup
      {...props}
      title="Are you sure you want to delete this group?"
      button={{ label: 'Yes, Delete', onPress: () => send(() => deleteGroup(group.groupId)) }}
    >
      <View style={layout.row}>
        <PersonAvatar isBatch imageUrl={group.groupColour} />
        <View style={layout.fill}>
          <TextBolder variant="lead">{group.groupName}</TextBolder>
          <Text variant="caption" tone="muted">
            {group.topic}
          </Text>
        </View>
      </View>
    </GroupPopup>
  );
}

type FrameProps = Props & { title: string; button: PopupButton; children: ReactNode };

/** Only its cross closes it: neither Back nor a tap beside it. */
function GroupPopup({ title, button, isSending, onClose, children }: FrameProps) {
  return (
    <PopupCard
      visible
      title={title}
      closeIcon
      onCloseIcon={onClose}
      buttons={[{ ...button, isSubmitting: isSending }]}
    >
      {children}
    </PopupCard>
  );
}
