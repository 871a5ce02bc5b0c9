import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import { IconButton, PopupCard, Text } from '@/widgets';
import { deleteSchool, type SchoolItem } from './api';
import { SchoolLine } from './SchoolLine';

const NO_SCHOOLS =
  'You have not added any Schools. Only add those Schools from where you have taught Students previously or are currently teaching.';

type Props = { schools: SchoolItem[]; onDeleted: (id: number) => void };

export function SavedSchools({ schools, onDeleted }: Props) {
  const [question, setQuestion] = useState<{ school: SchoolItem; isOpen: boolean }>();
  const close = () => setQuestion((asked) => asked && { ...asked, isOpen: false });

  const [remove, isRemoving] = useSubmitOnce(async ({ id }: SchoolItem) => {
    await deleteSchool(id);
    onDeleted(id);
    close();
  });

  return (
    <View>
      {schools.map((school) => (
        <View key={school.id} style={styles.row}>
          <SchoolLine school={school} />
          <IconButton
            icon="trash"
            label={`Delete ${school.name ?? 'the school'}`}
            onPress={() => setQuestion({ school, isOpen: true })}
          />
        </View>
      ))}
      {schools.length === 0 ? (
        <Text variant="body" tone="muted" style={styles.empty}>
          {NO_SCHOOLS}
        </Text>
      ) : null}
      {question ? (
        <PopupCard
          title="Are you sure?"
          visible={question.isOpen}
          onClose={close}
          buttons={[
            { label: 'Yes', isSubmitting: isRemoving, onPress: () => remove(question.school) },
            { label: 'No', outlined: true, onPress: close },
          ]}
        >
          <Text
            variant="lead"
            tone="muted"
          >{`Are you sure you want to delete ${question.school.name ?? 'this school'}?`}</Text>
        </PopupCard>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  empty: { paddingVertical: Theme.SPACE_XXLARGE, textAlign: 'center' },
});
