import { useState } from 'react';
import { StarButton, toggleStar } from '@/enquiries';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { EnquiryHeader } from '../records/EnquiryHeader';

/** Changes once the server has agreed, and follows each newly loaded header. */
export function EnquiryStar({ header }: { header: EnquiryHeader }) {
  const [changed, setChanged] = useState<{ header: EnquiryHeader; isStarred: boolean }>();
  const isStarred = changed?.header === header ? changed.isStarred : header.isStarred;
  // On the header of that moment: a reload may have brought the old star back meanwhile.
  const show = useStableCallback((starred: boolean) => setChanged({ header, isStarred: starred }));

  const [toggle] = useSubmitOnce(async () => {
    if (header.enqId === undefined || !(await toggleStar(header.enqId, isStarred))) return;
    show(!isStarred);
  });

  return <StarButton isStarred={isStarred} onPress={toggle} />;
}
