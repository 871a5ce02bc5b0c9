import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PaymentScamNotice } from '@/messaging';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { PopupCard } from '@/widgets';
import type { EnquiryId } from '../api';
import { EnquiryDetailBody } from '../details/EnquiryDetailBody';
import { CallSeekerDialog } from '../dialogs/CallSeekerDialog';
import { ExotelCallDialog } from '../dialogs/ExotelCallDialog';
import { chatParamsOf } from '../header/chatParams';
import { EnquiryHeaderCard } from '../header/EnquiryHeaderCard';
import type { EnquiryHeader } from '../records/EnquiryHeader';
import { useEnquiry } from '../records/useEnquiry';
import { EnquiryFrame } from './EnquiryFrame';
import { useEnquiryHeaderBar } from './pageFrame';
import { useEnquiryMenu } from './useEnquiryMenu';

type Props = ScreenProps<'ContactedMessageBoxPage'>;

/** An enquiry that the provider has answered: call, write, ask for a fee, say how it ended. */
export function ContactedMessageBoxPage({ params }: Props) {
  const enquiryId = params.enquiryItem?.enqId ?? params.enquiryId ?? '';
  // An opener that gives only `enquiryItem` names no subject, and so may bring another enquiry to this screen.
  return <ContactedEnquiry key={enquiryId} enquiryId={enquiryId} params={params} />;
}

function ContactedEnquiry({ enquiryId, params }: Props & { enquiryId: EnquiryId }) {
  const opener = { ...params, enquiryId };
  const loads = useEnquiry(enquiryId);
  const reply = loads.header.data;
  const detail = loads.detail.data;
  const waysOut = useEnquiryMenu(opener, reply);
  const [dialog, setDialog] = useState<'sent' | 'call' | 'payment' | undefined>(
    params.from === 'apply' ? 'sent' : undefined,
  );
  const closeDialog = () => setDialog(undefined);
  useEnquiryHeaderBar(reply?.data, params.headerTitle ?? undefined);

  function requestCourseFee({ name, needId, branchId, email }: EnquiryHeader) {
    closeDialog();
    navigate('SendProposalPage', { studentName: name, needId, branchId, email });
  }

  function requestTrialFee(data: EnquiryHeader) {
    closeDialog();
    navigate('TrialLinkScreen', {
      name: data.name,
      enquiryId,
      trialProviderData: data.trialSlotListForProvider,
      data,
    });
  }

  function requestPayment(header: EnquiryHeader) {
    if (header.trialScheduled || header.trialDone) requestCourseFee(header);
    else setDialog('payment');
  }

  return (
    <EnquiryFrame loads={loads}>
      {reply ? (
        <>
          <EnquiryHeaderCard
            reply={reply}
            enquiryType="CONTACTED"
            menu={waysOut.menu}
            reportIssue={waysOut.reportIssue}
            goToMessageScreen={() => navigate('NewMessageScreen', chatParamsOf(reply.data))}
            repaymentPressed={(isRepayment) => (isRepayment ? requestPayment(reply.data) : setDialog('call'))}
          />
          <PaymentScamNotice style={styles.warning} />
          {detail ? <EnquiryDetailBody header={reply.data} detail={detail} /> : null}

          {dialog === 'sent' ? (
            <CallSeekerDialog enquiryId={enquiryId} reply={reply} onClose={closeDialog} />
          ) : null}
          <PopupCard visible={dialog === 'call'} onClose={closeDialog} closeOnBackdrop={false} label="Call">
            <ExotelCallDialog enquiryId={enquiryId} seekerName={reply.data.name} />
          </PopupCard>
          <PopupCard
            visible={dialog === 'payment'}
            onClose={closeDialog}
            closeOnBackdrop={false}
            closeIcon
            title={`Request payment for the following from ${reply.data.name ?? 'the student'}`}
            buttons={[
              { label: 'Trial Class Fee', outlined: true, onPress: () => requestTrialFee(reply.data) },
              { label: 'Course Fee', onPress: () => requestCourseFee(reply.data) },
            ]}
          />
        </>
      ) : null}
      {waysOut.dialogs}
    </EnquiryFrame>
  );
}

const styles = StyleSheet.create({
  warning: {
    marginBottom: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_SMALL,
  },
});
