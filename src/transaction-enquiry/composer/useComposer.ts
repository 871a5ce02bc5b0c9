import { useState } from 'react';
import { type EnquiryId, type EnquiryRecords, useCoinBid } from '@/enquiry-detail';
import { passesValidation } from '@/widgets';
import type { Contacting } from '../page/useContacting';
import type { ComposerMode } from '../page/useOpenComposer';

export type ComposerProps = EnquiryRecords & {
  enquiryId: EnquiryId;
  mode: ComposerMode;
  contacting: Contacting;
};
export type Composer = ReturnType<typeof useComposer>;

/** The message and the choices that go with it, whichever layout draws them. */
export function useComposer({ header, detail, mode, contacting }: ComposerProps) {
  const [message, write] = useState(detail.previousMessage?.trim() ?? '');
  const [isValid, setValid] = useState(true);
  const [savesMessage, setSavesMessage] = useState(false);
  const [makesOneClickDefault, setMakesOneClickDefault] = useState(false);
  // A reload must not turn a bid into a response at the full price while the provider writes.
  const [terms] = useState(detail);
  const bid = useCoinBid(terms);

  function send() {
    const passes = Boolean(passesValidation('notEmpty', message));
    setValid(passes);
    if (!passes) return;
    contacting.send({
      messageText: message,
      savePreviouseMessage: savesMessage,
      ...(mode === 'oneClick' && { enableOneClickToggle: savesMessage }),
      ...(makesOneClickDefault && { enableOneClickToggle: true, savePreviouseMessage: true }),
      ...bid.fields,
    });
  }

  return {
    message,
    write,
    isValid,
    addStudentName: () => write(header.name ? `${message} ${header.name}` : message),
    savesMessage,
    setSavesMessage,
    makesOneClickDefault,
    setMakesOneClickDefault,
    bid,
    send,
  };
}
