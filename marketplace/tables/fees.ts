import { type Account, defineAccountFields } from '../world/accounts';
import type { World } from '../world/world';
import { defineRows, type Owner, type Row, sumOf } from './rows';
import { convertToStudent, isEnrolled, type Student, students } from './students';
import { atHour, daysLater, formatTime } from './timeZone';

/** What a student is asked to pay. Its id travels as `proposal` and `proposalId`. Amounts are whole rupees. */
export interface FeeRequest extends Row {
  studentId: number;
  /** The student's own, unless the provider chose another. */
  courseId: number;
  pricing: 'PER_HOUR' | 'PER_MONTH' | 'PER_COURSE';
  hours: number;
  /** For all the hours, before the discount. */
  amount: number;
  discount: number;
  /** Null for one-to-one classes. */
  groupSize: number | null;
  createdAt: number;
  isReminderOn: boolean;
  /** They add up to the hours and to the amount less the discount. A full payment is one instalment. */
  instalments: Instalment[];
}

export interface Instalment {
  id: number;
  amount: number;
  hours: number;
  dueAt: number;
  payment: Payment | null;
}

/** The instalment's amount less `charges` is the provider's `earnings`; those less `tax` are transferred. */
interface Payment {
  paidAt: number;
  reference: string;
  /** The part of the request's `amount` on which the charges are taken: they know no discount. */
  chargedOn: number;
  charges: number;
  earnings: number;
  tax: number;
}

export const feeRequests = defineRows<FeeRequest>('fee request', 800_001);

/** The marketplace keeps a flat fee of a student's first rupees, and a share of all that follows. */
export const FEE_TERMS = { flatFee: 1200, flatFeeAmount: 6000, percentage: 24 };
const TAX_SHARE = 0.01;
const TRANSFER_WEEKDAY = 2;

export const bankAccount = { name: 'Deccan Savings Bank', number: '50100234567891', addedAt: 0 };

export const payee = defineAccountFields(
  { bankAccount: null as typeof bankAccount | null, hasGstNumber: false },
  {
    tutor: { bankAccount },
    partner: { bankAccount },
    newhome: { bankAccount },
    institute: { bankAccount, hasGstNumber: true },
  },
);

type Share = Pick<Instalment, 'amount' | 'hours' | 'dueAt'>;
type NewRequest = Pick<FeeRequest, 'pricing' | 'hours' | 'amount'> &
  Partial<Pick<FeeRequest, 'courseId' | 'discount' | 'groupSize' | 'createdAt'>> & { instalments?: Share[] };

export const newInstalment = (world: World, share: Share): Instalment => ({
  ...share,
  id: world.nextId('instalment', 1_200_001),
  payment: null,
});

/** Without instalments all is due at once. It replaces an earlier request of which nothing was paid. */
export function requestFee(
  world: World,
  student: Student,
  { instalments, ...fields }: NewRequest,
): FeeRequest {
  const { hours, amount, discount = 0, groupSize = null, createdAt = world.clock.now() } = fields;
  for (const earlier of requestsOfStudent(world, student)) {
    if (earlier.instalments.every(({ payment }) => !payment)) feeRequests.remove(world, earlier);
  }
  if (student.enquiry && !isEnrolled(student)) student.enquiry.paymentRequestedAt = createdAt;
  const shares = instalments ?? [{ amount: amount - discount, hours, dueAt: createdAt }];
  return feeRequests.add(world, student, {
    courseId: student.courseId,
    ...fields,
    studentId: student.id,
    discount,
    groupSize,
    createdAt,
    isReminderOn: true,
    instalments: shares.map((share) => newInstalment(world, share)),
  });
}

export const requestsOfStudent = (world: World, student: Student) =>
  feeRequests.of(world, student).filter(({ studentId }) => studentId === student.id);

/** The latest request of which something is still to be paid. */
export const pendingRequestOf = (world: World, student: Student) =>
  requestsOfStudent(world, student).findLast(({ instalments }) =>
    instalments.some(({ payment }) => !payment),
  );

/** The marketplace's charges on an amount, after those on `chargedBefore` from the same student. */
export function chargesOn(amount: number, chargedBefore: number): number {
  const { flatFee, flatFeeAmount, percentage } = FEE_TERMS;
  const onTotal = (total: number) =>
    Math.min(total, flatFee) + Math.round((Math.max(0, total - flatFeeAmount) * percentage) / 100);
  return onTotal(chargedBefore + amount) - onTotal(chargedBefore);
}

/** The student pays the first open instalment, if there is one. That converts an enquiry. */
export function payInstalment(
  world: World,
  account: Account,
  request: FeeRequest,
  paidAt = world.clock.now(),
) {
  const [instalment, ...later] = request.instalments.filter(({ payment }) => !payment);
  if (!instalment) return undefined;
  const student = students.own(world, account, request.studentId);
  const { amount, discount } = request;
  // The last payment takes the rest, so that all charges together are those that the provider was told.
  const chargedOn =
    later.length === 0
      ? amount - chargedOf(paymentsOn([request]))
      : Math.round((instalment.amount * amount) / (amount - discount));
  const charges = Math.min(
    instalment.amount,
    chargesOn(chargedOn, chargedOf(paymentsOfStudent(world, student))),
  );
  const earnings = instalment.amount - charges;
  const tax = payee(account).hasGstNumber ? Math.round(instalment.amount * TAX_SHARE) : 0;
  instalment.payment = { paidAt, reference: `P${instalment.id}`, chargedOn, charges, earnings, tax };

  student.hasJoined = true;
  if (student.enquiry) {
    convertToStudent(world, student.enquiry).confirmation = 'CONFIRMED';
    student.enquiry.paymentRequestedAt = null;
  }
  return instalment;
}

function paymentsOn(requests: FeeRequest[]) {
  return requests
    .flatMap((request) =>
      request.instalments.flatMap((instalment) =>
        instalment.payment ? [{ ...instalment.payment, request, instalment }] : [],
      ),
    )
    .sort((one, other) => other.paidAt - one.paidAt);
}

export const chargedOf = (payments: Payment[]) => sumOf(payments, ({ chargedOn }) => chargedOn);

/** The latest first, each with its request and instalment. */
export const paymentsOf = (world: World, owner: Owner) => paymentsOn(feeRequests.of(world, owner));

export const paymentsOfStudent = (world: World, student: Student) =>
  paymentsOn(requestsOfStudent(world, student));

/** Money goes out on the Tuesday after it came in. Without a bank account it waits, and `at` is null. */
export function transferOf(world: World, account: Account, { paidAt, reference, earnings, tax }: Payment) {
  const bank = payee(account).bankAccount;
  const at = bank && transferDayAfter(account, Math.max(paidAt, bank.addedAt));
  return {
    at,
    amount: earnings - tax,
    reference: `T${reference}`,
    isDone: at !== null && at <= world.clock.now(),
  };
}

export function transferDayAfter(account: Account, instant: number): number {
  const days = (TRANSFER_WEEKDAY + 7 - Number(formatTime(account, instant, 'd'))) % 7 || 7;
  return atHour(account, daysLater(account, instant, days), 10);
}
