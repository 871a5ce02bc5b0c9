import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { clock } from '@/services/clock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { Button, FormFooter, layout, Switch, TextBolder } from '@/widgets';
import { AttendeeLink } from './AttendeeLink';
import {
  type Attendance,
  type AttendanceReply,
  type ConductedClassDetails,
  type HeldAttendee,
  saveAttendance,
} from './api';

type Props = {
  sessionId: Id;
  details: ConductedClassDetails;
  isDemo: boolean | undefined;
  /** Stands over the students. */
  heading: string;
  submitLabel: string;
  /** Not called after a refusal, which is told here. */
  onSaved: (reply: AttendanceReply, attendance: Attendance) => void;
};

/** Whether a class took place and who was there. Its button goes to the foot of the `FormPage` around it. */
export function AttendanceEditor({ sessionId, details, isDemo, heading, submitLabel, onSaved }: Props) {
  const { attendeeData = [] } = details;
  const [stamp] = useState(clock.now);
  const [classConducted, setConducted] = useState(Boolean(details.classConducted));
  const [switched, setSwitched] = useState<Record<Id, boolean>>({});
  useTyping(JSON.stringify([classConducted, switched]));
  const isPresent = (attendee: HeldAttendee) => switched[attendee.attendeeId] ?? Boolean(attendee.isPresent);

  const [submit, isSubmitting] = useSubmitOnce(async () => {
    const attendees = attendeeData.map((each) => ({
      attendeeId: each.attendeeId,
      isPresent: isPresent(each),
    }));
    const attendance = { classConducted, ...(classConducted && { attendees }) };
    const reply = await saveAttendance(sessionId, attendance);
    onSaved(reply, attendance);
  });

  function changeConducted(isOn: boolean) {
    setConducted(isOn);
    setSwitched({});
  }

  return (
    <View style={{ gap: Theme.SPACE_MEDIUM }}>
      <View style={layout.row}>
        <TextBolder variant="body" style={layout.fill}>
          Was this class conducted?
        </TextBolder>
        <View style={styles.switch}>
          <Switch
            label="Was this class conducted?"
            value={classConducted}
            onValueChange={changeConducted}
            onText="Yes"
            offText="No"
          />
        </View>
      </View>
      <TextBolder role="heading" variant="subtitle">
        {heading}
      </TextBolder>
      <View>
        {attendeeData.map((attendee) => (
          <View key={attendee.attendeeId} style={[layout.listRow, styles.attendee]}>
            <AttendeeLink attendee={attendee} isDemo={isDemo} stamp={stamp} />
            {classConducted ? (
              <View style={styles.switch}>
                <Switch
                  label={`${attendee.name ?? ''} was present`}
                  value={isPresent(attendee)}
                  onValueChange={(isOn) => setSwitched({ ...switched, [attendee.attendeeId]: isOn })}
                  onText="Present"
                  offText="Absent"
                />
              </View>
            ) : null}
          </View>
        ))}
      </View>
      <FormFooter>
        <Button onPress={submit} isSubmitting={isSubmitting}>
          {submitLabel}
        </Button>
      </FormFooter>
    </View>
  );
}

// Wide enough for either word, so that a switch does not move under the finger.
const styles = StyleSheet.create({ switch: { minWidth: 102 }, attendee: { flexWrap: 'wrap' } });
