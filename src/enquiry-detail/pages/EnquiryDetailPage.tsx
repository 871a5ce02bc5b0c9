import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { moveToContacted } from '../api';
import { EnquiryDetailBody } from '../details/EnquiryDetailBody';
import { FooterCard } from '../footer/FooterCard';
import { handBack } from '../handBack';
import { chatParamsOf } from '../header/chatParams';
import { EnquiryHeaderCard } from '../header/EnquiryHeaderCard';
import { NextStepBar, NextStepCard, type StepActions } from '../next-step/NextStepCard';
import { wayToContact } from '../next-step/nextStep';
import { useEnquiry } from '../records/useEnquiry';
import { QuoteAndMessageForm, type ResponseKind } from '../response/QuoteAndMessageForm';
import { EnquiryFrame } from './EnquiryFrame';
import { useEnquiryHeaderBar } from './pageFrame';
import { useEnquiryMenu } from './useEnquiryMenu';

/** From here on the next step is out of sight. */
const BOTTOM_BAR_OFFSET = 300;

/** An enquiry that the provider has not answered yet. */
export function EnquiryDetailPage({ params }: ScreenProps<'EnquiryDetailPage'>) {
  const { enquiryId = '', isArchived, updateStateOnBack } = params;
  const opener = { ...params, enquiryId };
  const loads = useEnquiry(enquiryId);
  const reply = loads.header.data;
  const enquiry = reply && loads.detail.data && { header: reply.data, detail: loads.detail.data };
  const waysOut = useEnquiryMenu(opener, reply);
  const [form, setForm] = useState<{ viewType: ResponseKind; wasContacted: boolean }>();
  const isContacted = reply?.data.enquiryStatus === 'CONTACTED';
  const [isScrolledDown, setScrolledDown] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const isInFront = useIsInFront();
  const forgetTyping = useForgetTyping();
  useEnquiryHeaderBar(reply?.data, params.headerTitle ?? undefined);

  const nextPageParams = {
    enquiryId,
    enquiryItem: reply?.data,
    isArchived: false,
    headerTitle: reply?.data.name,
    updateStateOnBack,
  };

  function closeForm() {
    setForm(undefined);
    forgetTyping();
  }

  function goToContacted(from?: 'apply') {
    handBack(opener, 'contacted');
    if (isInFront()) NavigationService.restartAt('ContactedMessageBoxPage', { ...nextPageParams, from });
    else closeForm();
  }

  function afterUserBidCoins() {
    if (isInFront()) NavigationService.restartAt('EnquiryDetailPage', { ...nextPageParams, from: 'apply' });
    else closeForm();
  }

  const [contactWithoutMessage, isContacting] = useSubmitOnce(async () => {
    await moveToContacted(enquiryId);
    goToContacted();
  });

  function handleApplyOrContact(when: 'now' | 'later') {
    if (!enquiry) return;
    const way = wayToContact(enquiry, when);
    if (way === 'withoutMessage') return contactWithoutMessage();
    setForm({ viewType: way, wasContacted: isContacted });
    scroll.current?.scrollTo({ y: 0, animated: false });
  }

  const actions: StepActions = {
    onContact: () => handleApplyOrContact('now'),
    spendsCoins: enquiry !== undefined && wayToContact(enquiry, 'now') === 'withoutMessage',
    onContactLater: () => handleApplyOrContact('later'),
    onHaveCalled: contactWithoutMessage,
    isContacting,
    onArchive: waysOut.askToArchive,
    onReport: waysOut.reportIssue,
  };

  return (
    <EnquiryFrame
      loads={loads}
      ref={scroll}
      onScroll={({ nativeEvent }) => setScrolledDown(nativeEvent.contentOffset.y > BOTTOM_BAR_OFFSET)}
      bottomBar={
        enquiry && isScrolledDown && !form ? <NextStepBar enquiry={enquiry} actions={actions} /> : null
      }
    >
      {reply ? (
        <EnquiryHeaderCard
          reply={reply}
          enquiryType="INBOX"
          isArchived={isArchived}
          menu={isArchived || isContacted ? waysOut.menu : null}
          reportIssue={waysOut.reportIssue}
          goToMessageScreen={() => navigate('NewMessageScreen', chatParamsOf(reply.data))}
        />
      ) : null}
      {enquiry && form ? (
        <QuoteAndMessageForm
          enquiryId={enquiryId}
          enquiry={enquiry}
          viewType={form.viewType}
          isOvertaken={isContacted && !form.wasContacted}
          goToContacted={() => goToContacted('apply')}
          afterUserBidCoins={afterUserBidCoins}
        />
      ) : null}
      {enquiry && !form ? (
        <>
          <NextStepCard enquiry={enquiry} actions={actions} />
          <EnquiryDetailBody {...enquiry} />
          {isArchived ? null : (
            <FooterCard
              enquiryId={enquiryId}
              detail={enquiry.detail}
              idCheck={params}
              reloadDetail={loads.detail.reload}
              onArchived={waysOut.leaveArchived}
            />
          )}
        </>
      ) : null}
      {waysOut.dialogs}
    </EnquiryFrame>
  );
}
