import { useState } from 'react';
import { View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import {
  Button,
  IconButton,
  InfoPopover,
  LabelledInput,
  LinkText,
  layout,
  Text,
  TextBolder,
} from '@/widgets';
import { saveClassTitle } from '../api';

export function AddTitlePrompt({ onPress }: { onPress: () => void }) {
  return (
    <View style={layout.wrappingRow}>
      <LinkText onPress={onPress}>Click to Add Title</LinkText>
      <InfoPopover
        label="About class titles"
        icon="question"
        text="A Class Title helps the Student remember what a class was about, when searching for Class Recordings."
      />
    </View>
  );
}

type Props = {
  sessionId: Id;
  savedTitle: string | undefined;
  /** What the editor holds. */
  title: string;
  onChange: (title: string) => void;
  onSaved: (title: string) => void;
  onCancel?: () => void;
};

/** The title of a class that exists. It is saved at once, apart from everything else on the screen. */
export function ClassTitleLine({ sessionId, savedTitle, title, onChange, onSaved, onCancel }: Props) {
  const [isEditing, setEditing] = useState(false);
  const [save, isSaving] = useSubmitOnce(async () => {
    await saveClassTitle(sessionId, title);
    setEditing(false);
    onSaved(title);
  });

  function cancel() {
    setEditing(false);
    onCancel?.();
  }

  if (isEditing) {
    return (
      <View style={{ gap: Theme.SPACE_MEDIUM }}>
        <LabelledInput label="Class Title" autoFocus value={title} onChangeText={onChange} />
        <View style={[layout.row, { gap: Theme.SPACE_XLARGE }]}>
          <Button onPress={save} isSubmitting={isSaving}>
            Save
          </Button>
          <LinkText onPress={cancel} disabled={isSaving}>
            Cancel
          </LinkText>
        </View>
      </View>
    );
  }
  if (!savedTitle) return <AddTitlePrompt onPress={() => setEditing(true)} />;
  return (
    <View>
      <TextBolder variant="body">Class Title</TextBolder>
      <View style={layout.row}>
        <Text variant="body" tone="muted" style={layout.shrink}>
          {savedTitle}
        </Text>
        <IconButton
          icon="edit"
          label="Edit title"
          size={18}
          color={Theme.SECONDARY_COLOR}
          onPress={() => setEditing(true)}
        />
      </View>
    </View>
  );
}
