import { TUTOR_TYPE } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { FormPage, LoadFrame } from '@/widgets';
import { loadMembershipDetails, type MembershipPage } from './api';
import { BasicAccount } from './BasicAccount';
import { PartnerDashboard } from './partner/PartnerDashboard';
import { TierCards } from './tier/TierCards';

export function MyMembershipPage({ params }: ScreenProps<'MyMembershipPage'>) {
  const { status, data, message, reload } = useNews(useLoaded(loadMembershipDetails));
  const { tutorType, isTransactionTutor } = useAccount();
  useHeader({ title: 'Membership Details' });

  function getDetails(page: MembershipPage) {
    if (tutorType === TUTOR_TYPE.FREE_TUTOR) return <BasicAccount />;
    if (!isTransactionTutor) return <TierCards page={page} />;
    return (
      <PartnerDashboard
        page={page}
        tutorType={tutorType ?? ''}
        opensStreak={params.fromDashboardHeader}
        reload={reload}
      />
    );
  }

  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      {data ? <FormPage>{getDetails(data)}</FormPage> : null}
    </LoadFrame>
  );
}
