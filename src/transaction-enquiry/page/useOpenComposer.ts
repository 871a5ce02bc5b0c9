import { useState } from 'react';
import type { EnquiryHeader } from '@/enquiry-detail';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useIsInFront } from '@/services/navigation/screenHooks';

export type ComposerMode = 'message' | 'oneClick';
export type OpenComposer = ReturnType<typeof useOpenComposer>;

type News = { refusal?: string; placedBid?: number };

/** Whether the composer is open, and what it has to say of the last send. */
export function useOpenComposer(header: EnquiryHeader) {
  const isInFront = useIsInFront();
  const [shown, setShown] = useState<News & { mode: ComposerMode; wasContacted: boolean }>();
  const isContacted = header.enquiryStatus === 'CONTACTED';

  return {
    shown,
    /** See `sendResponse`. */
    isOvertaken: shown?.wasContacted === false && isContacted,
    isSeen: useStableCallback(() => shown !== undefined && isInFront()),
    open: (mode: ComposerMode) => setShown({ mode, wasContacted: isContacted }),
    tell: (news: News) => setShown((open) => open && { ...open, ...news }),
    close: () => setShown(undefined),
  };
}
