import { useEffect, useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { EmptyState } from '@/widgets';
import { loadReducedPage } from '../api';
import { CARD_VARIANTS } from '../card/cardFacts';
import { AccountWatch } from '../list/AccountWatch';
import { ViewedStrip } from '../list/EnquiryListHeader';
import { EnquiryRows } from '../list/EnquiryRows';
import { ListIntroduction } from '../list/ListIntroduction';
import { AllEnquiryList, type ListSettings } from '../list/listSettings';
import { rowParamsOf } from '../list/openEnquiry';
import { useEnquiryList } from '../list/useEnquiryList';
import { useViewedOption } from './useViewedOption';
import { viewedLabelOf } from './viewedLabel';

function settingsOf(isNewForm: boolean): ListSettings {
  return {
    ...AllEnquiryList,
    type: 'REDUCED',
    loadPage: loadReducedPage,
    card: isNewForm ? CARD_VARIANTS.newDashboard : CARD_VARIANTS.reduced,
    open(item, opener) {
      if (!opener.isTransactionTutor) return AllEnquiryList.open(item, opener);
      navigate('TransactionEnquiryPage', {
        ...rowParamsOf(item, opener),
        from: 'all',
        type: 'REDUCED',
        newEquiryPage: isNewForm,
      });
    },
  };
}

/** The list as a screen of its own. Once rows have come, its title counts those. */
export function ReducedEnquiryPage({ params }: ScreenProps<'ReducedEnquiryList'>) {
  const [loadedCount, setLoadedCount] = useState<number>();
  useHeader({ title: `Reduced Coins Enquiries (${loadedCount ?? params.enqCount ?? 0})` });
  return <Reduced onCount={setLoadedCount} />;
}

/** The list as a tab of the newer dashboard. */
export const ReducedEnquiryList = () => <Reduced />;

const NONE = 'No Reduced Coins Enquiries!';
const CHEAPER = 'These enquiries have reduced coins pricing than normal.';

function Reduced({ onCount }: { onCount?: (count: number) => void }) {
  const { user } = useAccount();
  const [isNewForm] = useState(user?.toShowNewDashboard2 === true);
  const [settings] = useState(() => settingsOf(isNewForm));
  const enquiries = useEnquiryList(settings);
  const { rows, option, onOptionChange, hasEnded } = useViewedOption(enquiries);
  const { list } = enquiries;

  useEffect(() => {
    if (list.hasLoaded) onCount?.(list.rows.length);
  }, [list.hasLoaded, list.rows.length, onCount]);

  const header = isNewForm ? (
    <ViewedStrip selectedOptionForEnquiry={option} onOptionChange={onOptionChange} />
  ) : (
    <ListIntroduction>{`${CHEAPER} Respond now at lower cost.`}</ListIntroduction>
  );
  const empty =
    option === 'All' ? (
      <EmptyState title={NONE} text={isNewForm ? CHEAPER : undefined} />
    ) : (
      <EmptyState icon="check-circle" text="You have Viewed all Reduced Coins enquiries!" />
    );

  return (
    <>
      <EnquiryRows
        enquiries={enquiries}
        rows={rows}
        cornerOf={isNewForm ? viewedLabelOf : undefined}
        header={header}
        empty={hasEnded ? empty : null}
      />
      <AccountWatch flags={list.extra} />
    </>
  );
}
