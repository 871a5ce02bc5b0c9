import { useState } from 'react';
import { changeReminder, ReminderButton, ReminderDialog } from '@/enquiries';
import type { EnquiryHeader } from '@/enquiry-detail';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';

type Saved = { header: EnquiryHeader; reminderDate?: string; reminderString?: undefined };

/** The bell and its pop-up. It changes once the server has agreed, and follows each newly loaded header. */
export function EnquiryReminder({ header }: { header: EnquiryHeader }) {
  const [isOpen, setOpen] = useState(false);
  const [picked, setPicked] = useState<Date>();
  const [saved, setSaved] = useState<Saved>();
  const { reminderDate, reminderString } = saved?.header === header ? saved : header;
  const show = useStableCallback((at?: Date) => setSaved({ header, reminderDate: at?.toISOString() }));

  const [change, isSending] = useSubmitOnce(async (at?: Date) => {
    await changeReminder(header.enqId, at);
    show(at);
    setOpen(false);
  });

  return (
    <>
      <ReminderButton isSet={Boolean(reminderDate)} onPress={() => setOpen(true)} />
      {isOpen ? (
        <ReminderDialog
          reminderDate={reminderDate}
          reminderString={reminderString}
          picked={picked}
          onPick={setPicked}
          isSending={isSending}
          onSave={change}
          onCancelReminder={() => change()}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
