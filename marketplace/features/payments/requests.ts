import { PRICING_TYPES } from '@/services/constants/EnquiryConstants';
import { HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  chargedOf,
  chargesOn,
  courseFor,
  courseOf,
  courses,
  enquiriesOf,
  FEE_TERMS,
  type FeeRequest,
  isInTouch,
  paymentsOfStudent,
  pendingRequestOf,
  requestFee,
  requestsOfStudent,
  studentFor,
  students,
  sumOf,
} from '../../tables';
import { currencyOf, paymentLinkOf, proposalDataOf } from './figures';
import { readTerms } from './terms';

export const requests = handlers({
  FETCH_PREVIOUS_PROPOSAL: signedIn((call) => {
    const { world, account } = call;
    const { student, course, pending, payments } = payerOf(call, 'attendee');
    const latest = pending ?? (student && requestsOfStudent(world, student).at(-1));
    const first = pending ? courseOf(world, pending) : course;
    const others = courses.of(world, account).filter((each) => each !== first);
    return {
      courseList: [first, ...others].map(({ name, topicId }) => ({ courseName: name, topicId })),
      tutorCurrencyCode: currencyOf(account).code,
      maxStudents: latest?.groupSize ?? 0,
      classType: { name: !latest ? 'UNKNOWN' : latest.groupSize ? 'GROUP_CLASS' : 'ONE_ON_ONE' },
      pricingType: latest && { name: latest.pricing },
      previousChargeType: payments.length > 0,
      showProposal: pending !== undefined,
      proposal: pending?.id,
      proposalData: pending && proposalDataOf(world, account, pending),
    };
  }),

  GET_BRVL_FEE: signedIn((call) => {
    const { pending, payments } = payerOf(call, 'attendeeId');
    // The amount is the whole request's, so what was paid of that is in it already.
    const earlier = payments.filter(({ request }) => request !== pending);
    const chargedBefore = chargedOf(earlier);
    const amount = Math.max(0, call.params.number('amount', 0));
    const { flatFee, flatFeeAmount, percentage } = FEE_TERMS;
    return {
      feeToCollected: chargesOn(amount, chargedBefore),
      totalFeeCollected: sumOf(earlier, ({ instalment }) => instalment.amount),
      flatFee,
      flatFeeAmount,
      feeCollectedAmount: Math.max(0, chargedBefore + amount - flatFeeAmount),
      processingPercentage: percentage,
    };
  }),

  SAVE_REQUEST_PAYMENT: signedIn((call) => {
    const { world, account, params } = call;
    const payer = payerOf(call, 'attendeeId');
    const { pending, payments } = payer;
    const edited = params.has('proposal') ? pending : undefined;
    if (params.has('proposal') && params.number('proposal') !== pending?.id) {
      return refuse('This request is no longer pending.');
    }
    if (!edited && pending?.instalments.some(({ payment }) => payment)) {
      return refuse('An earlier request to this student is partly paid. Please edit that one.');
    }
    if (payer.enquiry && !payer.student && !isInTouch(payer.enquiry))
      return refuse('Please contact the student first.');
    if (payer.student?.isAccountClosed) return refuse('This student has closed the account.');
    if (payer.student?.hasJoined === false)
      return refuse('This student has not accepted your invitation yet.');

    const terms = readTerms(call, edited);
    if (typeof terms === 'string') return refuse(terms);
    if (payments.some(({ request }) => request.pricing !== terms.pricing)) {
      return refuse('The charge type cannot be changed once a student has paid.');
    }
    const topicId = params.number('courseTopicId', payer.course.topicId);
    const course = courses.of(world, account).find((each) => each.topicId === topicId);
    if (!course) return refuse('Please choose one of your courses.');

    const student = payer.enrol();
    const request = edited ?? requestFee(world, student, terms);
    Object.assign(request, terms, { courseId: course.id });
    const result = {
      studentName: student.person.name,
      topicName: course.name,
      installmentString: instalmentsText(request, currencyOf(account).code),
      classString: `${request.hours} hours of classes (${PRICING_TYPES[request.pricing]})`,
      shortUrl: paymentLinkOf(world, request),
    };
    return { success: true, result };
  }),
});

const refuse = (errorMsg: string) => ({ success: false, errorMsg });

/** An enquiry has no student yet, and only a saved request makes one: `enrol`. */
function payerOf({ world, account, params }: MemberCall, idKey: string) {
  if (params.number(idKey) !== undefined) {
    const student = students.own(world, account, params.number(idKey));
    return { ...feesOf(student), enquiry: null, course: courseOf(world, student), enrol: () => student };
  }
  const enquiry = enquiriesOf(world, account).find(({ enqId }) => enqId === params.number('enquiryId'));
  if (!enquiry) throw new HttpError(404, 'No such student');
  return {
    ...feesOf(students.find(world, account, enquiry.attendeeId)),
    enquiry,
    course: courseFor(world, account, enquiry.topic),
    enrol: () => studentFor(world, enquiry),
  };

  function feesOf(student: ReturnType<typeof students.find>) {
    return {
      student,
      pending: student && pendingRequestOf(world, student),
      payments: student ? paymentsOfStudent(world, student) : [],
    };
  }
}

function instalmentsText({ amount, discount, instalments: { length } }: FeeRequest, currency: string) {
  const fee = `${currency} ${(amount - discount).toLocaleString('en-US')}`;
  return length > 1 ? `${fee} in ${length} installments` : `${fee} in one payment`;
}
