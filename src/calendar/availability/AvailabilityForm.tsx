import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { useAccount } from '@/services/account/storedAccount';
import { accountDate } from '@/services/dates/accountClock';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Known } from '@/services/network/Known';
import { useScrollIntoView } from '@/widgets';
import { AdvancedOptions, type DemoOptions } from './AdvancedOptions';
import {
  type AvailabilityRequest,
  loadPresentAvailability,
  type PresentAvailability,
  saveAvailability,
} from './api';
import { AvailabilitySwitch, DemoCapacity, StudentsField, useMaxDemos } from './availabilityFields';
import {
  checkAvailability,
  eachDay,
  mostStudentsFor,
  slotsOf,
  USUAL_DEMO_MINUTES,
  weeklyDemos,
} from './availabilityRules';
import { SaveFooter } from './SaveFooter';
import { SlotRows, useSlotRows } from './SlotRows';
import { TurnedOffNotice, TurnOffQuestion } from './turnOffDialogs';

const CHANGED =
  'These times have been changed meanwhile. Press "Save Changes" again to put yours in their place.';

export function AvailabilityForm({ present }: { present: PresentAvailability }) {
  const close = useCloseScreen();
  const mostStudents = mostStudentsFor(useAccount().tutorType);
  const [isOn, setOn] = useState(Boolean(present.enableDemoAvailable));
  const [students, setStudents] = useState(String(present.numberOfStudents ?? 0));
  const rows = useSlotRows(slotsOf(present.availabilityData));
  const [options, setOptions] = useState(() => optionsOf(present));
  useTyping(JSON.stringify([isOn, options]));
  const [dialog, setDialog] = useState<'question' | 'turnedOff'>();
  const [error, setError] = useState('');
  const studentsField = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  const [known] = useState(() => new Known().add(timesOf(present)));

  const entries = { slots: rows.slots, students, validity: options.validity };
  const maxDemos = useMaxDemos(weeklyDemos(entries, options.demoMinutes));

  const [send, isSaving] = useSubmitOnce(async (request: AvailabilityRequest) => {
    // All slots are sent, and another phone may have saved others since these were loaded.
    if (request.enableDemoAvailable) {
      const latest = timesOf(await loadPresentAvailability(accountDate()));
      if (known.isNews(latest, eachDay(rows.slots))) return setError(CHANGED);
    }
    await saveAvailability(request).finally(() => setDialog(undefined));
    if (request.enableDemoAvailable) close();
    else setDialog('turnedOff');
  }, useTellRefusalBy(setError));

  function save() {
    if (!isOn) return setDialog('question');
    const { problem, fields } = checkAvailability(entries);
    if (!fields) return setError(problem);
    // The field says so itself.
    if (fields.numberOfStudents > mostStudents) return scrollIntoView(studentsField.current);
    send({
      ...fields,
      enableDemoAvailable: true,
      groupStudents: present.groupStudents,
      demoClassFor: options.demoClassFor,
      demoDurationOpted: options.demoMinutes,
    });
  }

  return (
    <>
      <AvailabilitySwitch isOn={isOn} onChange={setOn}>
        <View ref={studentsField} collapsable={false}>
          <StudentsField value={students} most={mostStudents} onChange={setStudents} />
        </View>
        <SlotRows rows={rows} label="Days and times when you can take Demo Classes" />
        <DemoCapacity maxDemos={maxDemos} />
        <AdvancedOptions options={options} onChange={setOptions} plan={present} />
      </AvailabilitySwitch>
      {dialog ? null : <SaveFooter error={error} isSaving={isSaving} onSave={save} />}
      <TurnOffQuestion
        visible={dialog === 'question'}
        isSaving={isSaving}
        onTurnOff={() => send({ enableDemoAvailable: false })}
        onClose={() => setDialog(undefined)}
      />
      <TurnedOffNotice visible={dialog === 'turnedOff'} onClose={close} />
    </>
  );
}

const timesOf = ({ availabilityData }: PresentAvailability) => eachDay(slotsOf(availabilityData));

function optionsOf({ validUntillDate, demoDuration, demoClassFor }: PresentAvailability): DemoOptions {
  const lastDay = parseDate(formatDate(validUntillDate, 'YYYY-MM-DD'), 'YYYY-MM-DD');
  return {
    validity: { expires: validUntillDate !== undefined, lastDay },
    demoMinutes: demoDuration || USUAL_DEMO_MINUTES,
    demoClassFor,
  };
}
