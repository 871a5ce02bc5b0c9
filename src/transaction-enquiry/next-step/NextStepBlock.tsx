import type { ComponentType } from 'react';
import {
  ArchiveOrReportLine,
  AutoAppliedBlock,
  BuyCoinsBlock,
  ClosedEnquiryBlock,
  COIN_PURCHASE_PAGE,
  CONTACT_THIS_STUDENT,
  ContactBlock,
  HiredBlock,
  NextStepFrame,
  StartedClassesBlock,
  VerifyEmailBlock,
  VerifyIdBlock,
} from '@/enquiry-detail';
import {
  AddInformation,
  AttendTraining,
  BecomePartner,
  BookTraining,
  BuildProfile,
  Upgrade,
} from './accountBlocks';
import { AcceptDemo, AttendDemo } from './demoBlocks';
import {
  CallStudent,
  FollowUpMessage,
  FollowUpPayment,
  RequestPayment,
  RescheduleDemo,
} from './followUpBlocks';
import type { StepName } from './nextSteps';
import type { StepProps } from './stepProps';

export function NextStepBlock({ step, ...props }: StepProps & { step: StepName }) {
  const { title, Block, offersWaysOut } = LOOKS[step];
  if (!title) return <Block {...props} />;
  const lead =
    props.header.tag === 'Payment'
      ? 'If the Student is not willing to pay, you can'
      : 'If Student is not interested, you can';
  return (
    <NextStepFrame title={title}>
      <Block {...props} />
      {offersWaysOut ? <ArchiveOrReportLine {...props} lead={lead} /> : null}
    </NextStepFrame>
  );
}

/** A step without a title stands without the frame. */
type Look = { title?: string; Block: ComponentType<StepProps>; offersWaysOut?: true };

const LOOKS: Record<StepName, Look> = {
  buildProfile: { Block: BuildProfile },
  becomePartner: { Block: BecomePartner },
  addInformation: { Block: AddInformation },
  verifyId: { title: CONTACT_THIS_STUDENT, Block: VerifyIdBlock },
  bookTraining: { title: CONTACT_THIS_STUDENT, Block: BookTraining },
  attendTraining: { title: CONTACT_THIS_STUDENT, Block: AttendTraining },
  acceptDemo: { title: 'Accept Demo Class', Block: AcceptDemo },
  startTeaching: { title: 'Start Teaching', Block: HiredBlock },
  attendDemo: { title: 'Attend the Demo Class', Block: AttendDemo },
  requestPayment: { title: 'Send a Payment Link', Block: RequestPayment, offersWaysOut: true },
  followUpPayment: { title: 'Follow up', Block: FollowUpPayment, offersWaysOut: true },
  rescheduleDemo: { title: 'Contact to Reschedule', Block: RescheduleDemo, offersWaysOut: true },
  call: { title: CONTACT_THIS_STUDENT, Block: CallStudent, offersWaysOut: true },
  followUpMessage: { title: CONTACT_THIS_STUDENT, Block: FollowUpMessage, offersWaysOut: true },
  verifyEmail: { title: CONTACT_THIS_STUDENT, Block: VerifyEmailBlock },
  upgrade: { Block: Upgrade },
  contact: { title: CONTACT_THIS_STUDENT, Block: ContactBlock },
  buyCoins: { title: CONTACT_THIS_STUDENT, Block: BuyCoinsBlock },
  confirmCall: { Block: ConfirmCall },
  startedElsewhere: { Block: StartedClassesBlock },
  closed: { Block: Closed },
};

function ConfirmCall(props: StepProps) {
  return <AutoAppliedBlock {...props} onContact={props.onConfirmCall} />;
}

function Closed({ header, detail }: StepProps) {
  return (
    <ClosedEnquiryBlock offersCoins={header.coinBalance === 0 && detail.buttonUrl !== COIN_PURCHASE_PAGE} />
  );
}
