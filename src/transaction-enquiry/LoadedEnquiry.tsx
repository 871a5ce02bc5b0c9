import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EnquiryDetail, type EnquiryHeaderReply, useArchiving } from '@/enquiry-detail';
import { useWatched } from '@/platform/common/signal';
import { useAccount } from '@/services/account/storedAccount';
import { accountZone } from '@/services/dates/accountClock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Theme } from '@/theme';
import { FormPage } from '@/widgets';
import { BottomOptions } from './bottom/BottomOptions';
import { classicBarOf } from './bottom/bottomRules';
import { ClassicBar } from './bottom/ClassicBar';
import { EnquiryFooter } from './bottom/EnquiryFooter';
import { DeactivationNotice } from './bottom/pageNotices';
import { ScrollDownButton } from './bottom/ScrollDownButton';
import { useScrollDepth } from './bottom/useScrollDepth';
import { TransactionResponseForm } from './composer/TransactionResponseForm';
import { TransactionEnquiryDetailBody } from './details/TransactionEnquiryDetailBody';
import type { Notes } from './details/useNotes';
import { StatusRows } from './header/StatusRows';
import { TransactionEnquiryHeaderCard } from './header/TransactionEnquiryHeaderCard';
import { NextStepBlock } from './next-step/NextStepBlock';
import { awaitsContact, nextStepOf } from './next-step/nextSteps';
import { InlineCallPanel } from './page/InlineCallPanel';
import { InlineChat } from './page/InlineChat';
import { useContacting } from './page/useContacting';
import { useFollowUp } from './page/useFollowUp';
import type { Leaving } from './page/useLeaving';
import type { NextEnquiry } from './page/useNextEnquiry';
import type { TransactionEnquiryParams } from './routes';

type Props = {
  params: TransactionEnquiryParams;
  reply: EnquiryHeaderReply;
  detail: EnquiryDetail;
  notes: Notes;
  reload: () => unknown;
  showAsContacted: () => void;
  leaving: Leaving;
  next: NextEnquiry;
};

/** The page once both records are there: the header card over one of four views, and a bar at the foot. */
export function LoadedEnquiry({
  params,
  reply,
  detail,
  notes,
  reload,
  showAsContacted,
  leaving,
  next,
}: Props) {
  const { enquiryId, newEquiryPage, isArchived } = params;
  const records = { header: reply.data, detail };
  const facts = { ...records, tutorType: useAccount().tutorType };
  // A demo's time may be written by it, and the page is often the first that opens.
  useWatched(accountZone);
  const step = nextStepOf(facts);

  const [isChatShown, setChatShown] = useState(false);
  // An answer may come late, while the provider writes in the chat on this page.
  const reopenEnquiry = useStableCallback(() => {
    if (!isChatShown) leaving.reopenEnquiry();
  });
  const { actions, showFirstCall, ...followUp } = useFollowUp(reply, detail, reopenEnquiry);
  const contacting = useContacting({ ...records, params, leaving, showAsContacted, showFirstCall });
  const archiving = useArchiving(params, leaving.markListTold);
  const scroll = useScrollDepth();

  const { composer, sent } = contacting;
  const view = composer ? 'composer' : isChatShown ? 'chat' : sent ? 'call' : 'details';

  // In the new-enquiry flow the bar at the foot offers the contact, until a bid has been left.
  const isInBar =
    newEquiryPage && step === 'contact' && !(contacting.isAnswered && detail.isContactLaterEnquiry);
  const nextStep =
    step && !isInBar ? (
      <NextStepBlock
        {...records}
        {...actions}
        step={step}
        hasInternationalNumber={reply.isStudentNumberIsInternational}
        onContact={() => contacting.handleApplyOrContact()}
        spendsCoins={contacting.spendsCoins}
        onContactLater={() => contacting.handleApplyOrContact('message')}
        onConfirmCall={() => contacting.markContacted(actions.onMessage)}
        isContacting={contacting.isContacting}
        onArchive={archiving.askToArchive}
      />
    ) : null;

  return (
    <>
      <View style={styles.page}>
        <FormPage edgeToEdge style={styles.page} {...scroll.watch} nestedScrollEnabled>
          {composer && newEquiryPage ? null : (
            <TransactionEnquiryHeaderCard
              header={reply.data}
              newEquiryPage={newEquiryPage}
              isArchived={isArchived}
              onReport={actions.onReport}
              onArchive={archiving.askToArchive}
              onUnarchive={archiving.unarchive}
            >
              {sent ? null : (
                <StatusRows
                  {...records}
                  {...actions}
                  hasInternationalNumber={reply.isStudentNumberIsInternational}
                  onBookDemo={followUp.bookDemo}
                  isChatShown={isChatShown}
                  onReply={newEquiryPage ? () => setChatShown(true) : actions.onMessage}
                />
              )}
            </TransactionEnquiryHeaderCard>
          )}
          {view === 'chat' ? (
            <InlineChat
              params={followUp.chatParams}
              onClose={() => setChatShown(false)}
              onLayout={scroll.toEnd}
            />
          ) : null}
          {view === 'call' ? (
            <InlineCallPanel
              {...followUp.callHost}
              virtualNumber={sent?.phoneNumber}
              loadNumber={contacting.loadMaskedNumber}
            />
          ) : null}
          {view === 'details' ? (
            <TransactionEnquiryDetailBody
              {...records}
              nextStep={nextStep}
              notes={notes}
              newEquiryPage={newEquiryPage}
            />
          ) : null}
          {composer ? (
            <TransactionResponseForm
              {...records}
              enquiryId={enquiryId}
              mode={composer.mode}
              newEquiryPage={newEquiryPage}
              contacting={contacting}
            />
          ) : null}
          {composer || isArchived ? null : (
            <EnquiryFooter
              {...facts}
              params={params}
              onHourOver={reload}
              onArchived={archiving.leaveArchived}
            />
          )}
        </FormPage>
        {newEquiryPage && view === 'details' && scroll.hasMoreBelow && awaitsContact(records) ? (
          <ScrollDownButton onPress={scroll.toEnd} />
        ) : null}
      </View>

      {newEquiryPage && (view === 'details' || view === 'call') ? (
        <BottomOptions
          {...records}
          params={params}
          coinsToIgnore={reply.coinsToIgnoreEnquiry}
          contacting={contacting}
          next={next}
          reload={reload}
        />
      ) : null}
      {!newEquiryPage && view === 'details' && scroll.isPastNextStep ? (
        <ClassicBar bar={classicBarOf(facts, step)} contacting={contacting} />
      ) : null}

      {archiving.dialog}
      {followUp.popups}
      <DeactivationNotice
        header={reply.data}
        visible={contacting.isDeactivationShown}
        onClose={contacting.closeDeactivation}
      />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.LIST_BACKGROUND_COLOR } });
