import { useState } from 'react';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen, useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { settings } from '@/services/settings';
import { ArticleLink, FormPage, TextBolder } from '@/widgets';
import { openCalendarTab } from '../ways';
import { saveAvailability } from './api';
import { AvailabilitySwitch, StudentsField } from './availabilityFields';
import { checkAvailability } from './availabilityRules';
import { SaveFooter } from './SaveFooter';
import { SlotRows, useSlotRows } from './SlotRows';

/** The short availability form, for the first time. */
export function AvailableInitial() {
  useHeader({ title: 'Calendar' });
  const isInFront = useIsInFront();
  const close = useCloseScreen();
  const [isOn, setOn] = useState(true);
  const [students, setStudents] = useState('');
  const rows = useSlotRows();
  const [error, setError] = useState('');

  const [save, isSaving] = useSubmitOnce(async () => {
    const { problem, fields } = checkAvailability({ slots: rows.slots, students });
    setError(problem ?? '');
    if (!fields) return;
    await saveAvailability({ ...fields, enableDemoAvailable: isOn });
    if (isInFront()) openCalendarTab();
    else close();
  }, useTellRefusalBy(setError));

  function switchTo(isNowOn: boolean) {
    setOn(isNowOn);
    if (isNowOn) rows.blankAll();
  }

  const learnMore = <ArticleLink url={settings.GROUP_DEMO_ARTICLE}>Learn More</ArticleLink>;

  return (
    <FormPage>
      <TextBolder role="heading" variant="title">
        Lets first setup your Demo Availability
      </TextBolder>
      <AvailabilitySwitch isOn={isOn} onChange={switchTo} link={learnMore}>
        <StudentsField value={students} most={10} onChange={setStudents} />
        <SlotRows rows={rows} label="Enter the days and hours when you are available to take Demo Classes" />
      </AvailabilitySwitch>
      <SaveFooter error={error} isSaving={isSaving} onSave={save} />
    </FormPage>
  );
}
