import { useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { useCloseScreen, useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { Refusal } from '@/services/network/RequestError';
import { Button, FormFooter, FormPage, Input, LoadFrame, SelectField } from '@/widgets';
import { createGroup, loadCourses } from './api';
import { GroupStudentPicker } from './GroupStudentPicker';

type NewGroup = { courseId: Id; groupName: string };

/** Course and name first, then the students. */
export function GroupCreate() {
  const [group, setGroup] = useState<NewGroup>();
  // The name may be taken. Nobody should have to tick the students again for another one.
  const [isRefused, setRefused] = useState(false);
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  useHeader({ title: 'Add Group' });
  if (!group) return <CourseAndName onNext={setGroup} />;

  const saveNewGroup = async (attendees: Id[]) => {
    const { groupId } = await createGroup(group.groupName, group.courseId, attendees).catch((error) => {
      if (error instanceof Refusal) setRefused(true);
      throw error;
    });
    if (groupId === undefined || !isInFront()) close();
    else NavigationService.replace('GroupDetails', { batchId: groupId });
  };

  return (
    <GroupStudentPicker
      courseId={group.courseId}
      placeholder="Search for an existing Student "
      confirmLabel="Add Group"
      onConfirm={saveNewGroup}
    >
      {isRefused ? (
        <Input
          label="Group Name"
          value={group.groupName}
          onChangeText={(groupName) => setGroup({ ...group, groupName })}
        />
      ) : null}
    </GroupStudentPicker>
  );
}

function CourseAndName({ onNext }: { onNext: (group: NewGroup) => void }) {
  const { data: courses = [], status, message, reload } = useLoaded(loadCourses);
  const [courseId, setCourseId] = useState<Id>();
  const [groupName, setGroupName] = useState('');
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <FormPage>
        <SelectField
          label="Course"
          placeholder="Please select a course"
          options={courses.map(({ id, courseName }) => ({ value: id, label: courseName }))}
          value={courseId}
          onChange={setCourseId}
        />
        <Input placeholder="Enter Group Name" value={groupName} onChangeText={setGroupName} />
        <FormFooter>
          <Button
            disabled={courseId === undefined || groupName === ''}
            onPress={() => courseId !== undefined && onNext({ courseId, groupName })}
          >
            Next
          </Button>
        </FormFooter>
      </FormPage>
    </LoadFrame>
  );
}
