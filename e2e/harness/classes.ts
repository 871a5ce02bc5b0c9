import type { Page } from '@playwright/test';
import { enrolledStudents, formatTime, sessionsBetween } from '../../marketplace/tables';
import { startAt } from './clocks';
import type { Doors } from './doors';
import { appOf } from './remote';

/** A Monday, ten in the morning in India. */
const NOW = Date.parse('2027-03-01T10:00:00+05:30');

/** The tutor's classes, on the screen and in the marketplace. */
export function classesOf(page: Page, marketplace: Doors) {
  const app = appOf(page);
  const tutor = () => marketplace.state().accounts.named('tutor');
  const named = (role: Parameters<Page['getByRole']>[0]) => (name: string | RegExp) =>
    page.getByRole(role, { name, exact: true });
  const sessions = () => sessionsBetween(marketplace.state(), tutor());

  return {
    button: named('button'),
    link: named('link'),
    heading: named('heading'),
    input: named('textbox'),
    radio: named('radio'),
    toggle: named('switch'),
    text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }),
    picker: (label: string) => page.getByLabel(label, { exact: true }),
    search: page.getByRole('searchbox'),
    sessions,
    /** The seeded classes lie at other hours in every machine's zone. */
    cancelAll() {
      for (const session of sessions()) session.isCancelled = true;
    },
    students: () => enrolledStudents(marketplace.state(), tutor()),
    startsOf: (title: string) =>
      sessions()
        .filter((session) => session.title === title)
        .map(({ startsAt }) => formatTime(tutor(), startsAt, 'D MMM HH:mm')),
    lastBody: async (endpoint: Parameters<Doors['requests']>[0]) =>
      (await marketplace.requests(endpoint)).at(-1)?.body,

    /** Sets both clocks to `NOW`, lets `prepare` change the marketplace, and signs in. What it gives moves both on. */
    async start(prepare?: () => Promise<unknown>) {
      const wait = await startAt(page, marketplace, NOW);
      await marketplace.patchAccount('tutor', { timeZone: 'Asia/Kolkata' });
      await prepare?.();
      await app.signIn(await marketplace.startSession('tutor'));
      return wait;
    },
    openForm: (params: object = {}) =>
      app.navigate('NewClassScheduleModal', {
        selectedDate: new Date('2027-03-02T12:00:00+05:30'),
        eventStart: new Date('2027-03-02T09:00:00+05:30'),
        eventEnd: new Date('2027-03-02T10:00:00+05:30'),
        showInviteStudentsBlock: true,
        ...params,
      }),
    /** With the start as the live-class bar writes it. */
    openClass: (session: { id: number; startsAt: number } | undefined) =>
      app.navigate('NewClassScheduleEditModal', {
        courseSessionId: session?.id,
        startTime: formatTime(tutor(), session?.startsAt ?? 0, 'hh:mma'),
      }),
  };
}
