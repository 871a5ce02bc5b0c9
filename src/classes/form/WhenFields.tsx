import { View } from 'react-native';
import { formatDate, parseDate, readClock } from '@/services/dates/DateUtils';
import { DateTimeField } from '@/widgets/choices/DateTimeField';
import { ClassDuration } from '../parts/ClassDuration';
import { Labelled } from '../parts/fields';
import { layout } from '../parts/layout';
import { FORM_DATE, FORM_TIME } from './repeat';
import { TimezoneField } from './TimezoneField';
import type { ClassFormState, FormChoices } from './useClassForm';

const EDGES = [
  { name: 'Start', date: 'startDate', time: 'startTime' },
  { name: 'End', date: 'endDate', time: 'endTime' },
] as const;

/** Start and end, the time zone that they are meant in, and what they count for. */
export function WhenFields({ state, choices }: { state: ClassFormState; choices: FormChoices }) {
  const { form, changeTimes, hours } = state;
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
            <DateTimeField
              mode="time"
              label={`${name} time`}
              pattern={FORM_TIME}
              value={onPlainDay(form[time])}
              onChange={(picked) => changeTimes({ [time]: formatDate(picked, FORM_TIME) })}
              style={layout.fill}
            />
          </View>
        </Labelled>
      ))}
      <View>
        <TimezoneField choices={choices} />
        <ClassDuration hours={hours} />
      </View>
    </>
  );
}

/** Not today: on a day when the phone's clocks go forward, one hour could not be picked. */
function onPlainDay(time: string) {
  const read = readClock(time);
  return read && new Date(2024, 0, 15, read.hour, read.minute);
}
