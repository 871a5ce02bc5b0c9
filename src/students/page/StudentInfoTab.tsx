import { useState } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { StudentAccountTransferTab, StudentPaymentsTab } from '@/payments';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStateFor } from '@/services/hooks/useStateFor';
import { IconTabBar, LoadFrame, layout } from '@/widgets';
import type { PageStudent } from '../routes';
import { loadStudentDetails } from './api';
import { StudentProfile } from './StudentProfile';
import type { ChatOpener } from './useChatOpener';

type Props = { student: PageStudent; chat: ChatOpener; wanted: { openAccTransfer?: boolean } | undefined };

const TABS = [{ name: 'Student Payments' }, { name: 'Account Transfer' }];

export function StudentInfoTab({ student, chat, wanted }: Props) {
  const { data: details, status, message, reload } = useLoaded(() => loadStudentDetails(student.attendeeId));
  const [tab, setTab] = useStateFor(
    wanted,
    wanted?.openAccTransfer ? 'Account Transfer' : 'Student Payments',
  );
  const [pageHeight, setPageHeight] = useState(0);
  const [barHeight, setBarHeight] = useState(0);

  if (!details) return <LoadFrame status={status} message={message} onRetry={reload} />;
  return (
    <ScrollView style={layout.fill} stickyHeaderIndices={[1]} onLayout={heightTo(setPageHeight)}>
      <StudentProfile student={student} details={details} chat={chat} getStudentDetails={reload} />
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
