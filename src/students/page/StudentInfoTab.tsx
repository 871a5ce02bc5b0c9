import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { layout } from '@/classes';
import { StudentAccountTransferTab, StudentPaymentsTab } from '@/payments';
import { useLoaded } from '@/services/hooks/useLoaded';
import { IconTabBar, LoadFrame } from '@/widgets';
import type { PageStudent } from '../routes';
import { loadStudentDetails } from './api';
import { StudentProfile } from './StudentProfile';
import type { StudentChat } from './useStudentChat';

type Props = { student: PageStudent; chat: StudentChat; openAccTransfer?: boolean };

const TABS = [{ name: 'Student Payments' }, { name: 'Account Transfer' }];

export function StudentInfoTab({ student, chat, openAccTransfer }: Props) {
  const { data: details, status, message, reload } = useLoaded(() => loadStudentDetails(student.attendeeId));
  const [tab, setTab] = useState(openAccTransfer ? 'Account Transfer' : 'Student Payments');
  // While a tab loads it is short, and the page would jump back to its top.
  const [minHeight, setMinHeight] = useState(0);

  if (!details) return <LoadFrame status={status} message={message} onRetry={reload} />;
  return (
    <ScrollView
      style={layout.fill}
      stickyHeaderIndices={[1]}
      onLayout={({ nativeEvent }) => setMinHeight(nativeEvent.layout.height)}
    >
      <StudentProfile student={student} details={details} chat={chat} getStudentDetails={reload} />
      <IconTabBar tabs={TABS} selected={tab} onSelect={setTab} />
      <View style={{ minHeight }}>
        {tab === 'Student Payments' ? (
          <StudentPaymentsTab enquiryItem={student} />
        ) : (
          <StudentAccountTransferTab enquiryItem={student} />
        )}
      </View>
    </ScrollView>
  );
}
