import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import { EmptyState, LinkText, NoticeStrip } from '@/widgets';
import { UnderlinedTabs } from '@/widgets/frames/UnderlinedTabs';
import { EnquiryRows } from '../list/EnquiryRows';
import { introductionStyles, ListIntroduction } from '../list/ListIntroduction';
import { useEnquiryList } from '../list/useEnquiryList';
import type { TabListProps } from '../tabs/ListTabs';
import { DEMO_TABS, PAYMENTS, SCHEDULED, type SubTab } from './demoLists';

/** The enquiries with a demo, by what has become of it. */
export function DemoEnquiryList({ params }: TabListProps) {
  const tabs = params?.toShowNewDashboard2 ? DEMO_TABS : [...DEMO_TABS, PAYMENTS];
  const [{ label, presses }, setChoice] = useState({ label: params?.demoNav, presses: 0 });
  const selected = tabs.find((tab) => tab.label.toUpperCase() === label?.toUpperCase()) ?? SCHEDULED;
  return (
    <>
      <UnderlinedTabs
        label="Demos"
        tabs={tabs.map((tab) => tab.label)}
        selected={selected.label}
        onSelect={(pressed) => setChoice({ label: pressed, presses: presses + 1 })}
      />
      <Demos key={presses} tab={selected} />
    </>
  );
}

function Demos({ tab }: { tab: SubTab }) {
  const enquiries = useEnquiryList(tab.settings);
  const { rows, extra } = enquiries.list;

  const header = (
    <>
      {extra?.isUnderTrainingMode ? <TrainingModeBanner requiredDemoCount={extra.requiredDemoCount} /> : null}
      {tab.settings.type === 'DEMO_ATTENDED' && rows.length > 0 ? (
        <ListIntroduction tone="error">
          You have not yet sent a Payment Request to the following enquiries. Please do it now.
        </ListIntroduction>
      ) : null}
    </>
  );
  return (
    <EnquiryRows
      enquiries={enquiries}
      header={header}
      empty={tab.empty ? <EmptyState {...tab.empty} /> : null}
    />
  );
}

function TrainingModeBanner({ requiredDemoCount }: { requiredDemoCount?: number }) {
  const demos = requiredDemoCount === 1 ? '1 Demo Class' : '3 conseutive Demo classes';
  return (
    <NoticeStrip kind="plain" bold style={introductionStyles.band}>
      {`Your account is in the Training Mode. You will receive only one inbound Demo request at a time. Once you have successfully attended ${demos} , you will start receiving multiple Demo requests. `}
      <LinkText inline onPress={() => navigate('TrainingModeInfo')}>
        Learn More
      </LinkText>
    </NoticeStrip>
  );
}
