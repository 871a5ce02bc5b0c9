import { useMemo, useState } from 'react';
import { clock } from '@/services/clock';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { PersonAvatar } from '@/widgets';
import type { EnquiryHeader } from '../records/EnquiryHeader';

/** Puts the student's avatar beside the back arrow. Until the header has come, `headerTitle` gives the initial. */
export function useEnquiryHeaderBar(
  header: EnquiryHeader | undefined,
  headerTitle?: string,
  onBack?: () => void,
) {
  const [openedAt] = useState(clock.now);
  const name = header?.name ?? headerTitle;
  const imageUrl = header?.seekerImageUrl || Theme.WHITE_COLOR;
  const beforeTitle = useMemo(
    () => <PersonAvatar name={name} imageUrl={imageUrl} stamp={openedAt} fallbackInitial="E" size={36} />,
    [name, imageUrl, openedAt],
  );
  useHeader({ beforeTitle, onBack });
}
