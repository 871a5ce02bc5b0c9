import { useState } from 'react';
import { DropDown, EmptyState, Labelled } from '@/widgets';
import { fieldStyles } from '@/widgets/inputs/fieldLooks';
import type { Course } from '../api';
import { courseLabel } from '../courses';
import { PickerPage, PickerRow } from './PickerPage';

type Props = { courses: Course[]; course?: Course; isValid: boolean; onChoose: (course: Course) => void };

export function CourseField({ courses, course, isValid, onChoose }: Props) {
  const [isPicking, setPicking] = useState(false);

  function choose(chosen: Course) {
    setPicking(false);
    onChoose(chosen);
  }

  return (
    <Labelled label="Course">
      <DropDown
        aria-label="Course"
        placeholder="Please select a course"
        value={courseLabel(course)}
        onDropDownClick={() => setPicking(true)}
        inputContainerStyle={!isValid && fieldStyles.invalid}
      />
      <PickerPage visible={isPicking} title="Select a Course" onClose={() => setPicking(false)}>
        {courses.length === 0 ? (
          <EmptyState icon="book-open" text="No Courses to show" />
        ) : (
          courses.map((each) => (
            <PickerRow key={`${each.type} ${each.id}`} onPress={() => choose(each)}>
              {courseLabel(each)}
            </PickerRow>
          ))
        )}
      </PickerPage>
    </Labelled>
  );
}
