import { View } from 'react-native';
import type { AccountZone } from '@/services/dates/accountClock';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { Labelled, layout } from '@/widgets';
import { DateTimeField, TimeField } from '@/widgets/choices/DateTimeField';
import { ClassDuration } from '../parts/ClassDuration';
import { FORM_DATE } from './repeat';
import { TimezoneField } from './TimezoneField';
import type { ClassFormState, FormChoices } from './useClassForm';

const EDGES = [
  { name: 'Start', date: 'startDate', time: 'startTime' },
  { name: 'End', date: 'endDate', time: 'endTime' },
] as const;

/** Start and end, the time zone that they are meant in, and what they count for. */
type Props = {
  state: ClassFormState;
  choices: FormChoices;
  /** For a class that exists already: it stays when it is, and is read by the new zone's clock. */
  onZoneChange?: () => void;
};

export function WhenFields({ state, choices, onZoneChange }: Props) {
  const { form, changeTimes, changeClock, hours } = state;

  function follow(zoneBefore: AccountZone) {
    if (!onZoneChange) return;
    changeClock(zoneBefore);
    onZoneChange();
  }

  return (
    <>
      {EDGES.map(({ name, date, time }) => (
        <Labelled key={name} label={`${name} Time`}>
          <View style={layout.row}>
            <DateTimeField
              mode="date"
              label={`${name} date`}
              pattern={FORM_DATE}
              value={parseDate(form[date], FORM_DATE)}
              onChange={(day) => changeTimes({ [date]: formatDate(day, FORM_DATE) })}
              style={layout.fill}
            />
            <TimeField
              label={`${name} time`}
              time={form[time]}
              onChange={(picked) => changeTimes({ [time]: picked })}
              style={layout.fill}
            />
          </View>
        </Labelled>
      ))}
      <View>
        <TimezoneField choices={choices} onChange={follow} />
        <ClassDuration hours={hours} />
      </View>
    </>
  );
}
