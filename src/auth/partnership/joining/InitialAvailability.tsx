import { useState } from 'react';
import {
  AboutDemos,
  type AvailabilityRequest,
  AvailabilitySwitch,
  checkAvailability,
  DemoCapacity,
  SaveFooter,
  SlotRows,
  StudentsField,
  saveAvailability,
  useMaxDemos,
  useSlotRows,
  type Validity,
  ValidityChoice,
  weeklyDemos,
} from '@/calendar';
import { refreshUser } from '@/services/account/refreshUser';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { ArticleLink, FormPage, TextBigBolder } from '@/widgets';

const MOST_STUDENTS = 5;
const MINUTES_PER_DEMO = 60;

export function InitialAvailability() {
  const [isOn, setOn] = useState(true);
  const [students, setStudents] = useState('');
  const rows = useSlotRows();
  const [validity, setValidity] = useState<Validity>({ expires: false });
  const [error, setError] = useState('');
  const entries = { slots: rows.slots, students, validity };
  const maxDemos = useMaxDemos(weeklyDemos(entries, MINUTES_PER_DEMO));

  const [send, isSaving] = useSubmitOnce(async (request: AvailabilityRequest) => {
    await saveAvailability(request);
    setError('');
    // Home asks again, should this be lost.
    inBackground(refreshUser(), 'Refreshing the user');
    navigate('CalendlyScreenForAuth', { isFromOnboardingFlow: true });
  }, useTellRefusalBy(setError));

  function saveAvailableTime() {
    if (!isOn) return send({ enableDemoAvailable: false });
    const { problem, fields } = checkAvailability(entries, { acceptsZero: true });
    if (!fields) return setError(problem);
    if (fields.numberOfStudents <= MOST_STUDENTS) send({ ...fields, enableDemoAvailable: true });
  }

  const learnMore = <ArticleLink url={settings.GROUP_DEMO_ARTICLE}>Learn More</ArticleLink>;
  return (
    <FormPage>
      <TextBigBolder role="heading" variant="title">
        Welcome to Brivolo Partnership! Let's get you started by setting up your Demo Availability.
      </TextBigBolder>
      <AboutDemos />
      <AvailabilitySwitch isOn={isOn} onChange={setOn} link={learnMore}>
        <StudentsField value={students} most={MOST_STUDENTS} onChange={setStudents} />
        <SlotRows rows={rows} label="Enter the days and hours when you are available to take Demo Classes" />
        <DemoCapacity maxDemos={maxDemos} />
        <ValidityChoice value={validity} onChange={setValidity} />
      </AvailabilitySwitch>
      <SaveFooter error={error} isSaving={isSaving} onSave={saveAvailableTime} />
    </FormPage>
  );
}
