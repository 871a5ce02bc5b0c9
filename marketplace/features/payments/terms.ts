import { PRICING_TYPES } from '@/services/constants/EnquiryConstants';
import type { MemberCall } from '../../core/feature';
import { Params } from '../../core/params';
import {
  atHour,
  daysLater,
  type FeeRequest,
  type Instalment,
  newInstalment,
  readTime,
  sumOf,
} from '../../tables';

const PRICINGS = Object.keys(PRICING_TYPES) as FeeRequest['pricing'][];
const MOST_HOURS = 999;

/** What a saved form asks for, or why it is refused. The paid instalments of an edited request stay. */
export function readTerms(call: MemberCall, edited: FeeRequest | undefined) {
  const { world, params } = call;
  const pricing = PRICINGS.find((name) => PRICING_TYPES[name] === params.text('chargeType'));
  const hours = params.number('duration', 0);
  const amount = Math.trunc(params.number('amount', 0));
  const discount = Math.trunc(params.number('discount', 0));
  const groupSize = params.text('classType') === 'GROUP_CLASS' ? params.number('maxStudents', 0) : null;
  if (!pricing) return 'Please choose how you charge.';
  if (hours <= 0 || Math.trunc(hours) > MOST_HOURS) return 'Please give a number of hours up to 999.';
  if (amount <= 0) return 'Please give a fee above 0.';
  if (discount < 0 || discount >= amount) return 'The discount must be less than the fee.';
  if (groupSize !== null && groupSize < 1) return 'Please give the size of the group.';

  const paid = edited?.instalments.filter(({ payment }) => payment) ?? [];
  const rest = {
    amount: amount - discount - sumOf(paid, (each) => each.amount),
    hours: hours - sumOf(paid, (each) => each.hours),
  };
  const open =
    params.text('paymentType') === 'PARTIAL'
      ? readInstalments(call, edited)
      : [newInstalment(world, { ...rest, dueAt: world.clock.now() })];
  if (typeof open === 'string') return open;
  if (open.some((each) => each.amount <= 0 || each.hours <= 0)) {
    return 'Every payment that is still due needs an amount and hours.';
  }
  const hoursOff = Math.abs(sumOf(open, (each) => each.hours) - rest.hours);
  if (sumOf(open, (each) => each.amount) !== rest.amount || hoursOff > 0.001) {
    return 'The installments must add up to the net fee and the hours. The student may have paid one meanwhile.';
  }
  return { pricing, hours, amount, discount, groupSize, instalments: [...paid, ...open] };
}

function readInstalments({ world, account, params }: MemberCall, edited: FeeRequest | undefined) {
  // The phone's "today" may be yesterday in the account's time zone.
  const earliest = atHour(account, daysLater(account, world.clock.now(), -1));
  const instalments: Instalment[] = [];
  for (const sent of [params.json<unknown[]>('newInstalmentsList') ?? []].flat()) {
    const row = new Params(sent);
    const known = edited?.instalments.find(({ id, payment }) => id === row.number('id') && !payment);
    const dueAt = readTime(account, row.text('dueDate'), 'DD/MM/YYYY');
    const isUnmoved = known && dueAt === atHour(account, known.dueAt);
    if (dueAt === undefined || (dueAt < earliest && !isUnmoved))
      return 'Please give due dates from today on.';
    const share = {
      amount: Math.trunc(row.number('amount', 0)),
      hours: row.number('instalmentHours', 0),
      dueAt,
    };
    instalments.push(known ? { ...known, ...share } : newInstalment(world, share));
  }
  return instalments;
}
