import { fakeServer, signIn } from '@test/fakeServer';
import { loadHeader, loadPaymentsOf } from './api';
import { nextTransferOf, studentIdOf } from './summaryRules';

const server = fakeServer();

test.each([
  [4950, 550, true, false, { ready: 5500, tcs: 55, earnings: 4895 }],
  [100, 50, true, false, { ready: 150, tcs: 2, earnings: 98 }],
  [4950, 550, false, false, { tcs: undefined, earnings: 4950 }],
  [4950, 550, true, true, { tcs: undefined, earnings: 4950 }],
])(
  'shares %d and %d, GST number %s, abroad %s',
  (totalTrainer, totalMoravent, gstInAdded, isAbroad, figures) => {
    expect(
      nextTransferOf({ gstInAdded, pendingWeekData: { totalTrainer, totalMoravent } }, isAbroad),
    ).toMatchObject(figures);
  },
);

test.each([
  ['/student?id=42&y=1', '42'],
  ['/student?courseid=7&id=42', '42'],
  ['/student/id=42', undefined],
])('the student of %s is %s', (link, id) => expect(studentIdOf(link)).toBe(id));

test('totals that the server sends in its list are not wiped out by its own empty fields', async () => {
  await signIn();
  server.answerWith = () => ({ myEarnings: null, studentPayment: '700', result: [{ myEarnings: '4,950' }] });
  expect(await loadHeader({})).toEqual({ myEarnings: 4950, studentPayment: 700 });
});

test('one transaction may pay several instalments or courses, and each has its own row', async () => {
  await signIn();
  const paid = { refId: 'P1', link: '/student?id=42', topicName: 'Physics' };
  const second = { ...paid, instalmentData: { instalmentString: 'Installment 2 of 2' } };
  server.answerWith = () => ({ dataList: [paid, second, { ...paid, topicName: 'Chemistry' }] });
  const { rows } = await loadPaymentsOf({})({ offset: 0, pageNumber: 0 });
  expect(new Set(rows.map(({ id }) => id)).size).toBe(3);
});
