import { FlatList, View } from 'react-native';
import { formatDate } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader } from '@/services/navigation/screenHooks';
import { LoadFrame, PersonAvatar, Text, TextBolder } from '@/widgets';
import { loadStudentReferred, type ReferredStudentItem } from './api';
import { referralStyles } from './referralParts';
import { wayOfJoining } from './referralTexts';

export function StudentsReferred() {
  useHeader({ title: 'Students Referred' });
  const { data: students, status, message, reload } = useLoaded(loadStudentReferred);
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <FlatList data={students} renderItem={({ item }) => <StudentRow student={item} />} />
    </LoadFrame>
  );
}

function StudentRow({ student }: { student: ReferredStudentItem }) {
  const { stuName, imageData, source, amount = '0' } = student;
  const joinedOn = formatDate(student.created, 'MMM D, YYYY');
  return (
    <View style={referralStyles.listRow}>
      <PersonAvatar name={stuName} imageUrl={imageData?.imageUrl || imageData?.colorCode} size={44} />
      <View style={referralStyles.sides}>
        <View style={referralStyles.texts}>
          <TextBolder variant="lead">{stuName}</TextBolder>
          <Text variant="note" tone="muted">
            {wayOfJoining(source)}
          </Text>
          {joinedOn ? <Text variant="note" tone="muted">{`On ${joinedOn}`}</Text> : null}
        </View>
        <View style={referralStyles.amount}>
          <TextBolder variant="subtitle">{`₹ ${amount}`}</TextBolder>
          <Text variant="tag" tone="muted">
            Total Earnings
          </Text>
        </View>
      </View>
    </View>
  );
}
