import { useState } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { StudentAccountTransferTab, StudentPaymentsTab } from '@/payments';
import { useStateFor } from '@/services/hooks/useStateFor';
import { IconTabBar, layout } from '@/widgets';
import { StudentProfile, type StudentProfileProps } from './StudentProfile';

type Props = StudentProfileProps & { wanted: { openAccTransfer?: boolean } | undefined };

const TABS = [{ name: 'Student Payments' }, { name: 'Account Transfer' }];

export function StudentInfoTab({ wanted, ...profile }: Props) {
  const { student } = profile;
  const [tab, setTab] = useStateFor(
    wanted,
    wanted?.openAccTransfer ? 'Account Transfer' : 'Student Payments',
  );
  const [pageHeight, setPageHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);

  return (
    <ScrollView style={layout.fill} stickyHeaderIndices={[1]} onLayout={heightTo(setPageHeight)}>
      <StudentProfile {...profile} />
      <View onLayout={heightTo(setBarHeight)}>
        <IconTabBar tabs={TABS} selected={tab} onSelect={setTab} />
      </View>
      {/* A tab that still loads fills the page, so that the bar stays up and the tab begins at its top. */}
      <View style={{ minHeight: pageHeight - barHeight }}>
        {tab === 'Student Payments' ? (
          <StudentPaymentsTab enquiryItem={student} />
        ) : (
          <StudentAccountTransferTab enquiryItem={student} />
        )}
      </View>
    </ScrollView>
  );
}

const heightTo =
  (set: (height: number) => void) =>
  ({ nativeEvent }: LayoutChangeEvent) =>
    set(nativeEvent.layout.height);
