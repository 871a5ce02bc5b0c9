import { useEffect, useRef } from 'react';
import { announceRead } from '@/enquiries';
import { noteUnseen } from '@/platform/common/touches';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useNews } from '@/services/news';
import { type EnquiryId, loadEnquiryDetail, loadEnquiryHeader } from '../api';
import type { EnquiryDetail } from './EnquiryDetail';
import type { EnquiryHeader } from './EnquiryHeader';

/** What the parts of an enquiry page draw from. */
export type EnquiryRecords = { header: EnquiryHeader; detail: EnquiryDetail };

/**
 * Loads an enquiry's two records side by side, and again after news. What is on screen stays there meanwhile.
 *
 * The server counts an enquiry as read once it has sent its header. `onRead` tells of that once, also when
 * the provider has left before it came.
 */
export function useEnquiry(enquiryId: EnquiryId, onRead = () => announceRead(enquiryId)) {
  const isRead = useRef(false);
  async function loadHeader() {
    const reply = await loadEnquiryHeader(enquiryId);
    if (!isRead.current) onRead();
    isRead.current = true;
    return reply;
  }
  const header = useNews(useLoaded(loadHeader));
  const detail = useNews(useLoaded(() => loadEnquiryDetail(enquiryId)));
  const reload = useStableCallback(() => Promise.all([header.reload(), detail.reload()]));
  const isThere = Boolean(header.data && detail.data);
  useEffect(() => {
    if (isThere) noteUnseen();
  }, [isThere]);
  return { header, detail, reload };
}
