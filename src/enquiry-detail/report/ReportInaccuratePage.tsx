import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackStep } from '@/services/navigation/screenHooks';
import { showSnackBarMessage } from '@/services/snackBar';
import { Button, FormFooter, InputWithErrorBlock, LoadFrame, SpinnerWithLabel, useForm } from '@/widgets';
import { type EnquiryId, loadReportReasons, reportEnquiry } from '../api';
import { ARCHIVED } from '../dialogs/NotInterestedArchiveDialog';
import { Choices, Note, QuestionPage } from '../pages/QuestionPage';
import { ReportThanks } from './ReportThanks';

const QUESTION = { title: 'Report an Issue', subtitle: 'Please tell us the problem' };

/** A reason, a description, and the enquiry is archived for good. */
export function ReportInaccuratePage({ params }: ScreenProps<'ReportInaccuratePage'>) {
  const { enquiryId = '', whatsAppLink } = params;
  const reasons = useLoaded(loadReportReasons);
  const [reason, setReason] = useState<string>();
  const [isReported, setReported] = useState(false);
  const forgetTyping = useForgetTyping();

  function choose(chosen: string) {
    if (chosen === 'INCORRECT_PHONE_NUMBER')
      navigate('ReportInvalidStudentPhoneNotFoundPage', { enquiryId, whatsAppLink });
    else setReason(chosen);
  }

  function thank() {
    forgetTyping();
    setReported(true);
    showSnackBarMessage('positive', ARCHIVED);
    params.updateStateOnBack?.({ id: enquiryId, type: 'archive' });
  }

  if (isReported) return <ReportThanks />;
  if (reason)
    return (
      <Description
        enquiryId={enquiryId}
        reason={reason}
        onBack={() => setReason(undefined)}
        onReported={thank}
      />
    );
  return (
    <QuestionPage {...QUESTION}>
      <LoadFrame status={reasons.status} message={reasons.message} onRetry={reasons.reload}>
        <Choices label="The problem" options={reasons.data ?? []} onChoose={choose} />
      </LoadFrame>
    </QuestionPage>
  );
}

type DescriptionProps = { enquiryId: EnquiryId; reason: string; onBack: () => void; onReported: () => void };

function Description({ enquiryId, reason, onBack, onReported }: DescriptionProps) {
  const form = useForm({ reason: { validation: 'notEmpty' } });

  const [markAsReportInaccurate, isSending] = useSubmitOnce(async () => {
    if (!form.validateInput()) return;
    Keyboard.dismiss();
    await reportEnquiry(enquiryId, { reason, issue: form.values.reason });
    onReported();
  });

  // While the report is on its way there is no other reason to choose: Back and the cross leave the page.
  useBackStep(!isSending && onBack);

  return (
    <QuestionPage {...QUESTION} onBack={isSending ? undefined : onBack}>
      <InputWithErrorBlock
        placeholder="Describe the problem"
        multiline
        textInputStyle={styles.description}
        {...form.field('reason')}
      />
      <FormFooter>
        {isSending ? (
          <SpinnerWithLabel
            label="Please wait... Reporting this enquiry as Invalid."
            style={styles.waiting}
          />
        ) : (
          <Button onPress={markAsReportInaccurate}>Submit</Button>
        )}
      </FormFooter>
      <Note>
        NOTE: Marking this enquiry as "Report Invalid" will move it to Archived Enquiries & it cannot be
        Unarchived later.
      </Note>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({
  description: { minHeight: 140, textAlignVertical: 'top' },
  waiting: { flexGrow: 0 },
});
