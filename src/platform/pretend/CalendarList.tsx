import { phone } from './phone';
import { usePhoneState } from './phoneState';

const START = new Intl.DateTimeFormat('en-IN', { dateStyle: 'medium', timeStyle: 'short' });

/** The phone's calendar app. As in the log, the style sheet draws the texts. */
export function CalendarList() {
  const events = usePhoneState((state) => state.calendarEvents);
  return (
    <ol className="panel-events">
      {events
        .toSorted((one, other) => one.startDate.localeCompare(other.startDate))
        .map(({ id, title, startDate }) => (
          <li key={id}>
            <span data-title={title} data-start={START.format(new Date(startDate))} />
            <button
              type="button"
              aria-label={`Delete event ${title}`}
              onClick={() => phone.deleteCalendarEvent(id)}
            />
          </li>
        ))}
    </ol>
  );
}
