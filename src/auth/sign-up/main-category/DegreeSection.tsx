import { type Ref, useState } from 'react';
import type { View } from 'react-native';
import { clock } from '@/services/clock';
import { InputWithErrorBlock, SelectField } from '@/widgets';
import { QuestionBlock } from '../../category-questions/QuestionBlock';
import type { Enrollment } from './api';
import type { Degree } from './details';

type Props = {
  degree: Degree;
  onChange: (degree: Degree) => void;
  degreeTypes: Enrollment['degreeTypes'];
  isValid: boolean;
  ref: Ref<View>;
};

const STATUSES = [
  { label: 'Completed', value: 'COMPLETED' },
  { label: 'Pursuing', value: 'PURSUING' },
];
const YEARS_BACK = 80;

export function DegreeSection({ degree, onChange, degreeTypes = [], isValid, ref }: Props) {
  const [years] = useState(yearsUntilNow);
  return (
    <QuestionBlock ref={ref} title="Add your most recent Degree" isValid={isValid}>
      <SelectField
        label="Degree"
        placeholder="Select Degree"
        options={degreeTypes}
        value={degree.typeId}
        onChange={(typeId) => onChange({ ...degree, typeId })}
      />
      <InputWithErrorBlock
        placeholder="Enter School/University Name"
        isValid
        value={degree.university}
        onChangeText={(university) => onChange({ ...degree, university })}
      />
      <SelectField
        label="Completed or pursuing"
        placeholder="Select Completed/Pursuing"
        options={STATUSES}
        value={degree.status}
        onChange={(status) => onChange({ ...degree, status })}
      />
      {degree.status === 'COMPLETED' ? (
        <SelectField
          label="Year of Completion"
          placeholder="Year of Completion"
          options={years}
          value={degree.yearofComplete}
          onChange={(yearofComplete) => onChange({ ...degree, yearofComplete })}
        />
      ) : null}
    </QuestionBlock>
  );
}

function yearsUntilNow() {
  const now = clock.date().getFullYear();
  return Array.from({ length: YEARS_BACK + 1 }, (_, back) => ({
    label: String(now - back),
    value: now - back,
  }));
}
