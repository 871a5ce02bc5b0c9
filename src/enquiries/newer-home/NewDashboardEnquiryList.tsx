import { memo, useMemo, useState } from 'react';
import { loadMembership } from '@/services/account/api';
import { useAccount } from '@/services/account/storedAccount';
import { EmptyState } from '@/widgets';
import { extraOnDemand } from '@/widgets/status/onDemand';
import { EnquiryListHeader } from '../list/EnquiryListHeader';
import { EnquiryRows } from '../list/EnquiryRows';
import { useEnquiryList } from '../list/useEnquiryList';
import { Banners } from '../notices/Banners';
import { newerBannersOf } from '../notices/bannerRules';
import { useNotice, useWarningBars } from '../notices/useWarningBars';
import type { NewerTab } from './newerLists';
import { useViewedOption } from './useViewedOption';
import { viewedLabelOf } from './viewedLabel';

const SuccessCards = memo(extraOnDemand(() => import('../notices/SuccessCards').then((m) => m.SuccessCards)));

/** The tabs New, Inbound, Free and Ignored; `settings` say which. */
export const NewDashboardEnquiryList = memo(function NewDashboardEnquiryList({
  settings,
}: {
  settings: NewerTab;
}) {
  const isNewTab = settings.type === 'NEW_ENQUIRY';
  const { isTransactionTutor } = useAccount();
  // The other tabs show notices from their first refresh on.
  const [showsNotices, setShowsNotices] = useState(isNewTab);
  const bars = useWarningBars(showsNotices);
  const MembershipType = useNotice(loadMembershipType, showsNotices);
  const [refreshCount, setRefreshCount] = useState(0);
  const [covered, setCovered] = useState(0);
  const enquiries = useEnquiryList(settings, () => {
    setShowsNotices(true);
    setRefreshCount((count) => count + 1);
  });
  const { rows, option, onOptionChange, hasEnded } = useViewedOption(enquiries);
  const { extra: flags, hasLoaded } = enquiries.list;

  // Each page brings new flags; the header is drawn again only when one that it shows has changed.
  const { demoAvailabilityStatus, isAccountDeactivated, deactivationDetails } = flags ?? {};
  const banners = useMemo(
    () => newerBannersOf({ bars, MembershipType, demoAvailabilityStatus, isTransactionTutor, isNewTab }),
    [bars, MembershipType, demoAvailabilityStatus, isTransactionTutor, isNewTab],
  );
  const header = useMemo(
    () => (
      <>
        <Banners names={banners} />
        {settings.allViewed ? (
          <EnquiryListHeader
            tab="NewEquiry"
            selectedOptionForEnquiry={option}
            onOptionChange={onOptionChange}
            isAccountDeactivated={isAccountDeactivated}
            deactivationDetails={deactivationDetails}
          />
        ) : null}
      </>
    ),
    [banners, settings, option, onOptionChange, isAccountDeactivated, deactivationDetails],
  );
  const empty =
    option === 'All' ? settings.empty : <EmptyState icon="check-circle" text={settings.allViewed} />;

  return (
    <>
      <EnquiryRows
        enquiries={enquiries}
        rows={rows}
        cornerOf={viewedLabelOf}
        header={header}
        empty={hasEnded ? empty : null}
        covered={covered}
      />
      {isNewTab && hasLoaded ? <SuccessCards refreshCount={refreshCount} onCover={setCovered} /> : null}
    </>
  );
});

const loadMembershipType = async () => (await loadMembership.recent()).MembershipType;
