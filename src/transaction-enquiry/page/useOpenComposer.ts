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
  const [opened, setOpened] = useState<News & { mode: ComposerMode; wasContacted: boolean }>();
  // A response whose reply was lost or late has gone all the same, and must not be offered for sending again.
  const isContacted = header.enquiryStatus === 'CONTACTED';
  const shown = opened?.wasContacted === isContacted || opened?.placedBid !== undefined ? opened : undefined;

  return {
    shown,
    isSeen: useStableCallback(() => shown !== undefined && isInFront()),
    open: (mode: ComposerMode) => setOpened({ mode, wasContacted: isContacted }),
    tell: (news: News) => setOpened((open) => open && { ...open, ...news }),
    close: () => setOpened(undefined),
  };
}
