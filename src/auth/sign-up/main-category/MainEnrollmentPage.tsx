import { useState } from 'react';
import { loadInternationalTutor } from '@/services/account/api';
import { useLoaded } from '@/services/hooks/useLoaded';
import { FormPage } from '@/widgets';
import { StepFrame } from '../../onboarding/StepFrame';
import { loadEnrollment } from './api';
import { EnrollmentForm } from './EnrollmentForm';

/** The questions of the category chosen at sign-up, with a tutor's languages and degree or an institute's address. */
export function MainEnrollmentPage() {
  const enrollment = useLoaded(loadEnrollment);
  const [countryId] = useState(loadCountryId);
  return (
    <StepFrame loaded={enrollment} label="Loading">
      <FormPage>
        {enrollment.data ? <EnrollmentForm enrollment={enrollment.data} countryId={countryId} /> : null}
      </FormPage>
    </StepFrame>
  );
}

function loadCountryId() {
  return loadInternationalTutor().then(
    ({ country }) => country?.id ?? '',
    () => '',
  );
}
