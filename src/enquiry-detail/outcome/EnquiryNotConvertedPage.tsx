import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { showSnackBarMessage } from '@/services/snackBar';
import { Button, ErrorLine, FormFooter } from '@/widgets';
import { archiveEnquiry } from '../api';
import { ARCHIVED } from '../dialogs/NotInterestedArchiveDialog';
import { Choices, Note, QuestionPage } from '../pages/QuestionPage';

const STILL_FOLLOW_UP = 'STILL_FOLLOW_UP';

const REASONS = [
  { value: STILL_FOLLOW_UP, label: "I'm still following up with this enquiry" },
  { value: 'NOT_AVAILABLE', label: 'I am not available' },
  { value: 'NOT_MATCHED', label: 'Does not match my Profile' },
  { value: 'NO_PARTICULAR_BY_STUDENT', label: 'No particular reason given by Student' },
  { value: 'STUDENT_HAS_NO_INTENT_TO_START_CLASS', label: 'Student has no intention to start classes now' },
  { value: 'NOT_ENOUGH_INFO', label: 'Not enough information' },
  { value: 'STUDENT_LOCATION_IS_FAR', label: 'Student location is far' },
  { value: 'OTHER', label: 'Other' },
];

/** Asks why an enquiry came to nothing, and archives it for good with that reason. */
export function EnquiryNotConvertedPage({ params }: ScreenProps<'EnquiryNotConvertedPage'>) {
  const enquiryId = params.enquiryId ?? '';
  const [reason, setReason] = useState<string>();
  const [wasPressed, setPressed] = useState(false);
  const close = useCloseScreen();
  const isInFront = useIsInFront();

  const [submit, isSubmitting] = useSubmitOnce(async () => {
    if (!reason) return setPressed(true);
    if (reason === STILL_FOLLOW_UP) return close();
    await archiveEnquiry(enquiryId, reason);

    const movesOn = isInFront();
    showSnackBarMessage('positive', ARCHIVED);
    params.updateStateOnBack?.({ id: enquiryId, type: 'archive' });
    if (movesOn) navigate('DashboardNavigationDrawer');
    else close();
  });

  return (
    <QuestionPage title="Not Converted?" subtitle="Please tell us why you have not converted this enquiry.">
      <Choices label="Reason" options={REASONS} chosen={reason} onChoose={setReason} />
      <FormFooter>
        {wasPressed && !reason ? <ErrorLine message="Please select your reason." /> : null}
        <Button onPress={submit} isSubmitting={isSubmitting}>
          {reason === STILL_FOLLOW_UP ? 'Submit' : 'Archive'}
        </Button>
      </FormFooter>
      <Note>
        NOTE: Marking this enquiry as "Not Converted" will move it to Archived Enquiries & it cannot be
        Unarchived later.
      </Note>
    </QuestionPage>
  );
}
