import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import { IconTabBar, LoadFrame } from '@/widgets';
import { loadReferandEarn } from './api';
import { ReferStudentsTab } from './ReferStudentsTab';
import { ReferTutorsTab } from './ReferTutorsTab';

const TABS = [{ name: 'Refer Students' }, { name: 'Refer Tutors' }];

export function ReferStudentsandEarn() {
  useHeader({ title: 'Refer & Earn' });
  const { data: referralData, status, message, reload } = useNews(useLoaded(loadReferandEarn));
  // A bank account is added on a web page.
  useOnReturn(reload);
  const [tab, setTab] = useState('Refer Students');
  if (!referralData) return <LoadFrame status={status} message={message} onRetry={reload} />;

  const Tab = tab === 'Refer Students' ? ReferStudentsTab : ReferTutorsTab;
  return (
    <>
      <IconTabBar tabs={TABS} selected={tab} onSelect={setTab} />
      <ScrollView key={tab} contentContainerStyle={styles.page}>
        <Tab referralData={referralData} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: Theme.SPACE_XXLARGE, padding: Theme.SPACE_XLARGE } });
