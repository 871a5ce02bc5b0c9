import { useState } from 'react';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader } from '@/services/navigation/screenHooks';
import { Button, FormFooter, FormPage, LoadFrame, TextBolder } from '@/widgets';
import { addSchool, loadSchools, type SchoolItem } from './api';
import { NewSchoolForm } from './NewSchoolForm';
import { SavedSchools } from './SavedSchools';
import { SchoolSearch } from './SchoolSearch';

export function SchoolsPage() {
  const [isCreating, setCreating] = useState(false);
  const forgetTyping = useForgetTyping();
  useHeader({ title: isCreating ? 'Add a new School' : 'Schools that your Students are from' });
  const { data: schools = [], status, message, reload, update } = useLoaded(loadSchools);

  const [add, isSaving] = useSubmitOnce(async (school: SchoolItem) => {
    setCreating(false);
    forgetTyping();
    try {
      await addSchool(school);
      // Shown also when the reload fails.
      update((all) => [...all.filter(({ id }) => id !== school.id), school]);
    } finally {
      void reload();
    }
  });

  if (isCreating) return <NewSchoolForm onCreated={add} />;
  return (
    <LoadFrame status={isSaving ? 'loading' : status} message={message} onRetry={reload}>
      <FormPage>
        <TextBolder variant="subtitle">
          More Students can find you based on the Schools that you have experience with.
        </TextBolder>
        <SchoolSearch onPick={add} onAddNew={() => setCreating(true)}>
          <SavedSchools
            schools={schools}
            onDeleted={(gone) => update((all) => all.filter(({ id }) => id !== gone))}
          />
          <FormFooter>
            <Button onPress={() => navigate('ProfileInformationPage')}>Done</Button>
          </FormFooter>
        </SchoolSearch>
      </FormPage>
    </LoadFrame>
  );
}
