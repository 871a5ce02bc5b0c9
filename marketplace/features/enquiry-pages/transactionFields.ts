import type { EnquiryDetail } from '@/enquiry-detail/records/EnquiryDetail';
import type { EnquiryHeader, EnquiryHeaderReply } from '@/enquiry-detail/records/EnquiryHeader';
import {
  acceptanceDeadlineOf,
  demoStateOf,
  type Enquiry,
  FEE_TERMS,
  formatTime,
  isAnswered,
  nth,
  paymentsOfStudent,
  pendingRequestOf,
  priceOf,
  studentFor,
  students,
  termsOf,
  type Viewing,
} from '../../tables';
import { DAY } from '../../world/clock';
import { demoPriceOf } from '../calendar';
import { conversationOf } from '../chat';
import { deactivationEndOf, listItemOf } from '../enquiries';
import { hasAttendedTraining, trainee } from '../partnership/bookings';
import { gateStepsOf } from '../profile/progress';
import { transactor } from './transactionTerms';

const FEE_TEXTS = {
  nextProcessingPercentage: String(FEE_TERMS.percentage),
  flatFeeAmount: String(FEE_TERMS.flatFeeAmount),
  flatFee: String(FEE_TERMS.flatFee),
};

/** Adds what only the transaction page reads of the header. */
export function withTransactionHeader(reply: EnquiryHeaderReply, viewing: Viewing): EnquiryHeaderReply {
  const { world, enquiry } = viewing;
  const provider = transactor(viewing.account);
  const isPaymentOpen = provider.isTransactionTutor && enquiry.paymentRequestedAt !== null;
  return {
    ...reply,
    isStudentNumberIsInternational: conversationOf(world, enquiry).facts.isInternationalNumber,
    coinsToIgnoreEnquiry: ignoreChargeOf(viewing),
    data: {
      ...reply.data,
      ...(isPaymentOpen && { tag: 'Payment', proposalSentDate: dateTime(enquiry.paymentRequestedAt) }),
      demoTime: dateTime(enquiry.demo?.startsAt),
      coinsNeededToBookDemo: demoPriceOf(viewing.account, enquiry),
      ...followUpFields(viewing),
      ...lastCallFields(viewing),
      isDemoPaid: enquiry.isDemoPaid,
      isHotNeed: enquiry.featuredStatus === 'HOT',
      isIgnored: enquiry.isIgnored,
      showReportInvalid: isAnswered(enquiry) || enquiry.isArchived,
      isTrainingAttended: hasAttendedTraining(world, provider),
      trainingTimings: trainee(provider).trainingTimings,
      accountDeactivated: provider.isAccountDeactivated,
      violationCount: provider.isAccountDeactivated ? provider.violationCount : 0,
      violationDate: provider.isAccountDeactivated ? dateTime(deactivationEndOf(world)) : undefined,
      ...oneClickFlags(viewing),
      showGetPaymentFromStudentsCopy: provider.showGetPaymentFromStudentsCopy,
      policyScreen: provider.policyScreen,
    },
  };
}

/** Adds what only the transaction page reads of the detail. */
export function withTransactionDetail(detail: EnquiryDetail, viewing: Viewing): EnquiryDetail {
  const { world, enquiry } = viewing;
  const { demo, paymentRequestedAt } = enquiry;
  const provider = transactor(viewing.account);
  const awaitsAcceptance = demo && demoStateOf(enquiry) === 'DEMO_SCHEDULED' && !demo.isAccepted;
  return {
    ...detail,
    ...whoLearnsWhat(enquiry),
    enquiryType: enquiry.isJob ? 'JOB' : enquiry.enquiryType,
    enquiryNotes: termsOf(world, enquiry).notes ?? undefined,
    isNewAssuredFlowTest: provider.isNewAssuredFlowTest,
    showAutoAppliedTag: !isAnswered(enquiry) && enquiry.isExclusive && !provider.autoAppliedOn,
    ...oneClickFlags(viewing),
    v2RetentionData: gateStepsOf(world, viewing.account),

    attendeeId: enquiry.attendeeId ?? undefined,
    demoStatus: awaitsAcceptance ? 'DEMO_YET_TO_BE_ACCEPTED' : '',
    demoAcceptTimeLimit: awaitsAcceptance ? dateTime(acceptanceDeadlineOf(demo)) : undefined,
    trialClass: demo
      ? {
          ...detail.trialClass,
          demoTime: dateTime(demo.startsAt),
          liveClassId: String(demo.liveClassId),
        }
      : undefined,
    isPayReqHours: paymentRequestedAt !== null,
    ...(paymentRequestedAt !== null && {
      daysPayReq: (world.clock.now() - paymentRequestedAt) / DAY,
      transProposalID: pendingRequestOf(world, studentFor(world, enquiry))?.id,
    }),

    ...(provider.isTransactionTutor && feeFields(viewing)),
  };
}

/** Free enquiries, and providers who are shown no such price, are not charged. */
export function ignoreChargeOf({ account, enquiry }: Viewing) {
  return enquiry.isFree || account.isUserPartOfRolloutTest ? 0 : transactor(account).coinsToIgnoreEnquiry;
}

function followUpFields({ world, account, enquiry }: Viewing): EnquiryHeader {
  const { reminderDate, reminderString } = listItemOf(enquiry, world);
  const student = students.find(world, account, enquiry.attendeeId);
  const [payment] = student && account.isTransactionTutor ? paymentsOfStudent(world, student) : [];
  const hasSpoken = conversationOf(world, enquiry).messages.some(
    ({ dailStatus }) => dailStatus === 'ANSWERED',
  );
  return {
    reminderDate: reminderDate ?? undefined,
    reminderString: reminderString ?? undefined,
    sessionId: enquiry.demo?.id,
    demoButton: demoStateOf(enquiry) === 'DEMO_SCHEDULED' ? 'Reschedule' : 'Schedule',
    demoCancelReason: termsOf(world, enquiry).demoCancelReason ?? undefined,
    allowRequestPayment:
      hasSpoken ||
      demoStateOf(enquiry) === 'DEMO_ATTENDED' ||
      enquiry.paymentRequestedAt !== null ||
      enquiry.status === 'HIRED',
    ...(payment && {
      tag: 'Payment Done',
      payDoneDate: formatTime(account, payment.paidAt, 'ddd, DD MMM YYYY'),
    }),
  };
}

function lastCallFields({ world, enquiry }: Viewing): EnquiryHeader {
  const last = conversationOf(world, enquiry).messages.findLast(({ itemType }) => itemType !== 'SYSTEM');
  if (last?.type !== 'CALL' && last?.type !== 'VIRTUAL_CALL') return {};
  const { type, dailStatus, itemType, callRecordingUrl, dialCallDuration, messageInfo } = last;
  return { type, dailStatus, itemType, callRecordingUrl, dialCallDuration, messageInfo };
}

function oneClickFlags({ account }: Viewing) {
  const { userPartOfOneClick, userActivatedOneClick } = transactor(account);
  return { userPartOfOneClick, userActivatedOneClick };
}

function whoLearnsWhat({ enqId, enquiryType, isTrialClass, topic, createdAt }: Enquiry): EnquiryDetail {
  return {
    preferrences:
      enqId % 3 ? [] : [nth(['Experience: 3 years or more', 'Language: English and Hindi'], enqId)],
    relation: { name: isTrialClass ? nth(['SON', 'DAUGHTER', 'MYSELF'], enqId) : 'MYSELF' },
    studentName: nth(['Advait', 'Myra', ''], enqId),
    ...(enquiryType === 'MASTER_CLASS' && {
      masterClassTitle: `Getting started with ${topic.topicName}`,
      masterClassDate: new Date(createdAt + 10 * DAY).toLocaleDateString('en-IN', { dateStyle: 'medium' }),
      masterClassStatus: 'Registered',
    }),
  };
}

function feeFields({ account, enquiry }: Viewing): EnquiryDetail {
  const isDeducted = isAnswered(enquiry) && priceOf(enquiry) > 0;
  return {
    coins: !enquiry.isFree,
    isDeducted,
    deductionReason: isDeducted ? 'These coins were deducted when you contacted this Student.' : undefined,
    isUserPartofNewMonthlyPlans: account.isUserPartofNewMonthlyPlans,
    isUserPartOfRolloutTest: account.isUserPartOfRolloutTest,
    processingPercentage: FEE_TERMS.percentage,
    popUpdata: FEE_TEXTS,
  };
}

const dateTime = (time: number | null | undefined) => (time ? new Date(time).toISOString() : undefined);
