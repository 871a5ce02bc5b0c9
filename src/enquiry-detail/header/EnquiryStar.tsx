import { useState } from 'react';
import { StarButton, toggleStar } from '@/enquiries';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { StoreActions, store } from '@/services/store/store';
import type { EnquiryHeader } from '../records/EnquiryHeader';

/** Changes once the server has agreed, and follows each newly loaded header. */
export function EnquiryStar({ header }: { header: EnquiryHeader }) {
  const [changed, setChanged] = useState<{ header: EnquiryHeader; isStarred: boolean }>();
  const isStarred = changed?.header === header ? changed.isStarred : header.isStarred;

  const [toggle] = useSubmitOnce(async () => {
    if (header.enqId === undefined || !(await toggleStar(header.enqId, isStarred))) return;
    setChanged({ header, isStarred: !isStarred });
    store.dispatch(
      StoreActions.refreshEnquiryList({ all: true, contacted: true, starred: true, hired: true }),
    );
  });

  return <StarButton isStarred={isStarred} onPress={toggle} />;
}
