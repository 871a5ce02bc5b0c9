import { clock } from '@/services/clock';
import { accountZone, setAccountZone } from '@/services/dates/accountClock';
import { bandFault, firstFault } from './feeChecks';
import { type FeeForm, firstForm, netFeeOf, requestOf, TODAY } from './feeForm';

const row = (amount: string, instalmentHours: string, dueDate = '20/03/2030') => ({
  key: 0,
  amount,
  instalmentHours,
  dueDate,
});
const ticked = { hasDiscussedFee: true, acceptsTerms: true };
const formWith = (fields: Partial<FeeForm>): FeeForm => ({
  ...firstForm({ classType: { name: 'UNKNOWN' } }),
  ...ticked,
  chargeType: 'Course',
  hours: '10',
  price: '1000',
  ...fields,
});
const partial = (...instalments: FeeForm['instalments']) => ({ isPartialChosen: true, instalments });

beforeEach(() => jest.spyOn(clock, 'now').mockReturnValue(new Date(2030, 2, 4, 12).getTime()));
afterEach(() => jest.restoreAllMocks());

test.each<[Partial<FeeForm>, number, number, string]>([
  [{ chargeType: 'Hourly', price: '500', discount: '200' }, 4800, 5000, '200'],
  [{ chargeType: 'Monthly', price: '500', discount: '' }, 500, 500, '0'],
  [{ chargeType: 'Hourly', price: '4.35', hours: '100' }, 435, 435, '0'],
  [{ chargeType: 'Hourly', price: '500', hours: '' }, 0, 0, '0'],
  [{ price: '999.75', discount: '99.5' }, 900, 999, '99'],
  [{ price: '.' }, 0, 0, '0'],
])('%j shows the net fee %d, and sends %d less %s', (fields, net, amount, discount) => {
  const form = formWith(fields);
  expect(netFeeOf(form)).toBe(net);
  expect(requestOf(form)).toMatchObject({ amount, discount });
});

test.each<[Partial<FeeForm>, string | undefined]>([
  [{ hours: '', price: '' }, 'Please add number of hours'],
  [{ discount: '1001' }, 'The discount is higher than the fee'],
  [{ isGroupClass: true, groupSize: '0', hours: '1000' }, 'Please enter maximum students'],
  [{ hours: '1000', hasDiscussedFee: false }, "Number of hours can't be more than 999."],
  [partial(row('500', '5'), row('', '5')), 'Installment amount is lower than the Net Fee'],
  [partial(row('500', '5'), row('501', '5')), 'Installment amount is higher than the Net Fee'],
  [partial(row('499.50', '5'), row('500.50', '5')), 'Installment amount is lower than the Net Fee'],
  [partial(row('500', '5'), row('500', '4')), 'Total hours is lesser than Number of Hours specified'],
  [partial(row('500', '5', ''), row('500', '')), 'Please enter installment hours'],
  [partial(row('500', '4'), row('500', '6')), "Can't be more than INR 120 per hour"],
  [partial(row('1000', '9'), row('', '1')), 'Can’t be less than INR 80 per hour'],
  [{ hours: '7.5', ...partial(row('333', '2.5'), row('333', '2.5'), row('334', '2.5')) }, undefined],
  [{ price: '999.99', ...partial(row('333', '3'), row('333', '3'), row('333', '4')) }, undefined],
  [partial({ ...row('100', '2'), isPaid: true }, row('900', '8')), undefined],
  [{ ...partial(row('', '', '')), isPartialChosen: false }, undefined],
  [{ ...partial(row('', '', '')), chargeType: 'Monthly' }, undefined],
])('%j is stopped by %s', (fields, text) => {
  expect(firstFault(formWith(fields), 'INR')?.text).toBe(text);
});

test('the band is shown without stray decimals, and compared by whole parts', () => {
  const form = formWith({ hours: '3' });
  expect([265.9, 266.5, 399.999, 400].map((perHour) => bandFault(form, perHour, 'INR'))).toEqual([
    'Can’t be less than INR 266.664 per hour',
    undefined,
    undefined,
    "Can't be more than INR 399.996 per hour",
  ]);
});

test('a request that was part paid today can be sent again as it is, without its paid row', () => {
  const share = { amount: 500, hoursCommitted: 5, dueDate: '2030-03-04T00:00:00' };
  const form = firstForm({
    showProposal: true,
    classType: { name: 'ONE_ON_ONE' },
    proposalData: {
      paymentType: 'PARTIAL',
      duration: 10,
      perClassPricing: 1000,
      totalNetFee: 1000,
      instalmentlist: [
        { ...share, id: 1, paidDate: '2030-03-04T09:00:00' },
        { ...share, id: 2 },
      ],
    },
  });
  expect(firstFault({ ...form, ...ticked }, 'INR')).toBeUndefined();
  expect(requestOf(form).newInstalmentsList).toMatchObject([
    { id: 2, instalmentHours: '5', dueDate: '04/03/2030' },
  ]);
  expect(requestOf({ ...form, chargeType: 'Monthly' })).not.toHaveProperty('newInstalmentsList');
});

test("what is due today is due on the account's day, wherever the phone is", () => {
  setAccountZone('2030-03-05T01:00:00', clock.now());
  const form = formWith(partial(row('1000', '10', TODAY)));
  expect(requestOf(form).newInstalmentsList).toMatchObject([{ dueDate: '05/03/2030' }]);
  accountZone.replace({});
});

test('the instalments of a save whose answer was lost do not stay beside those sent again', () => {
  const known = { instalmentlist: [{ id: 7 }, { id: 8 }, { id: 9, paidDate: '2030-03-04T09:00:00' }] };
  const sentAgain = formWith(partial({ ...row('500', '5'), id: 7 }, row('500', '5')));
  expect(requestOf(sentAgain, known).deleteInstalmentIds).toEqual(['8']);
  expect(requestOf({ ...sentAgain, isPartialChosen: false }, known).deleteInstalmentIds).toEqual([]);
});
