import { useState } from 'react';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { StoreActions, store } from '@/services/store/store';
import { WhiteButton } from '..';
import { DashboardHeaderBar } from '../header/DashboardHeaderBar';
import { InvitationPendingModal } from '../students/InvitationPendingModal';
import { ReferSuccessCard, TutorReferSuccessCard } from '../success/ReferSuccessCard';
import { TutorSuccessCard } from '../success/TutorSuccessCard';
import { Sample } from './Sample';

const PLANS = {
  'Coins and plan': { coins: 1250, buttonText: 'RENEW' },
  'Few coins': { coins: 5, buttonText: 'BUY COINS' },
  'No plan': { coins: 0, buttonText: 'UPGRADE' },
  'Free tutor': { tutorType: 'FREE_TUTOR' },
};

export function HeaderSamples() {
  const pretend = (plan: object) => {
    store.dispatch(StoreActions.updatePlanData({ paymentPlanType: 'RETAIL', ...plan }));
    store.dispatch(StoreActions.refreshFreeTutorComponent(true));
  };
  return (
    <>
      <Sample name="DashboardHeaderBar, of the signed-in account">
        <DashboardHeaderBar style={{ marginHorizontal: -16 }} />
      </Sample>
      <Sample name="Its other states; they last until the coins are refreshed" inRow>
        {Object.entries(PLANS).map(([name, plan]) => (
          <WhiteButton key={name} onPress={() => pretend(plan)}>
            {name}
          </WhiteButton>
        ))}
      </Sample>
    </>
  );
}

export function StudentSamples() {
  const [open, setOpen] = useState<'general' | 'payment' | 'scheduling'>();
  const [invitationStatus, setInvitationStatus] = useState('NOT_SENT');
  return (
    <Sample name="InvitationPendingModal" inRow>
      <WhiteButton onPress={() => setOpen('general')}>Not joined</WhiteButton>
      <WhiteButton onPress={() => setOpen('payment')}>Payment</WhiteButton>
      <WhiteButton onPress={() => setOpen('scheduling')}>Scheduling</WhiteButton>
      <InvitationPendingModal
        isVisible={open !== undefined}
        toggleVisibilty={() => setOpen(undefined)}
        resendInvite={() => setInvitationStatus('SENT')}
        invitationStatus={invitationStatus}
        inviteLink="https://brivolo.example/join/405056-ananya-iyer"
        isfromRequestPaymentPopup={open === 'payment'}
        isfromScheduleClassPopup={open === 'scheduling'}
      />
    </Sample>
  );
}

export function SuccessSamples() {
  const referral = {
    date: '2025-03-05T09:00:00Z',
    tutorName: 'Meera Krishnan',
    studentName: 'Aarav Mehta',
    imageUrl: getImageUrl('portrait-1'),
  };
  const payment = {
    ...referral,
    title: 'Class 10 Mathematics and Science',
    tutorSeoUrl: '/tutors/1003',
    partnershipTier: 'SUPER_TUTOR',
    isCertified: 1,
    ratings: 4.5,
    reviews: 28,
  };
  return (
    <>
      <Sample name="ReferSuccessCard, TutorReferSuccessCard">
        <ReferSuccessCard data={referral} referralMaxAmount={1000} />
        <TutorReferSuccessCard data={{ ...referral, imageUrl: undefined }} />
      </Sample>
      <Sample name="TutorSuccessCard, compact and full">
        <TutorSuccessCard data={payment} onDashboard limitTitleLength />
        <TutorSuccessCard data={payment} />
        <TutorSuccessCard
          data={{ ...payment, partnershipTier: 'ASSURED', isCertified: 0, ratings: 3, reviews: 1 }}
        />
      </Sample>
    </>
  );
}
