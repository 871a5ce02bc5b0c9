import { useEnquiry, useEnquiryHeaderBar } from '@/enquiry-detail';
import type { ScreenProps } from '@/services/navigation/routes';
import { LoadFrame } from '@/widgets';
import { useNotes } from './details/useNotes';
import { LoadedEnquiry } from './LoadedEnquiry';
import { useLeaving } from './page/useLeaving';
import { useNextEnquiry } from './page/useNextEnquiry';

/** One enquiry, for a provider who transacts through the marketplace or works through a list. */
export function TransactionEnquiryPage({
  params: { enquiryId = '', ...others },
}: ScreenProps<'TransactionEnquiryPage'>) {
  const params = { ...others, enquiryId };
  const leaving = useLeaving(params);
  const { header, detail, reload } = useEnquiry(enquiryId, leaving.markRead);
  const notes = useNotes(enquiryId, detail);
  const next = useNextEnquiry(params, leaving);
  useEnquiryHeaderBar(header.data?.data, params.headerTitle ?? undefined);

  const failed = [header, detail].find(({ status }) => status === 'failed');

  function showAsContacted() {
    header.update((reply) => ({ ...reply, data: { ...reply.data, enquiryStatus: 'CONTACTED' } }));
    detail.update((record) => ({ ...record, buttonType: undefined }));
  }

  if (!header.data || !detail.data) {
    return <LoadFrame status={failed ? 'failed' : 'loading'} message={failed?.message} onRetry={reload} />;
  }
  return (
    <LoadedEnquiry
      params={params}
      reply={header.data}
      detail={detail.data}
      notes={notes}
      reload={reload}
      showAsContacted={showAsContacted}
      leaving={leaving}
      next={next}
    />
  );
}
