import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepText } from '@/enquiry-detail';
import { Icon, Theme } from '@/theme';
import { Input, LinkText, TextBolder } from '@/widgets';
import type { Notes } from './useNotes';

export function NotesTab({ notes }: { notes: Notes }) {
  const [beganEmpty] = useState(notes.text === undefined);
  if (notes.text !== undefined) {
    return (
      <Input
        multiline
        autoFocus={beganEmpty}
        aria-label="Notes"
        placeholder="Write something"
        value={notes.text}
        onChangeText={notes.edit}
        textInputStyle={styles.input}
      />
    );
  }
  return (
    <View style={styles.empty}>
      <Icon name="edit" size={32} color={Theme.LIGHT_TXT_COLOR} />
      <TextBolder variant="subtitle">No Notes Yet!</TextBolder>
      <StepText style={styles.hint}>{'Notes are private to you and are not\nshared with anyone.'}</StepText>
      <LinkText onPress={() => notes.edit('')}>Take Notes</LinkText>
    </View>
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 250 },
  empty: { alignItems: 'center', gap: Theme.SPACE_SMALL, paddingTop: 32, paddingBottom: Theme.SPACE_XLARGE },
  hint: { color: Theme.MEDIUM_TXT_COLOR },
});
