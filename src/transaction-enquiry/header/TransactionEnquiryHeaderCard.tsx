import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContactedMenuOptions } from '@/enquiries';
import {
  type EnquiryHeader,
  EnquiryStar,
  ExplainedMark,
  PrimeRow,
  phoneValidator,
  pillOf,
} from '@/enquiry-detail';
import { Pictures, Theme } from '@/theme';
import { InfoPopover, layout, Pill, SectionCard, TextBolder } from '@/widgets';
import { EnquiryReminder } from './EnquiryReminder';
import { isInFollowUp } from './statusRules';
import { WhatAndWhere } from './WhatAndWhere';

type Props = {
  header: EnquiryHeader;
  newEquiryPage?: boolean;
  isArchived?: boolean;
  onReport: () => void;
  onArchive: () => void;
  onUnarchive: () => void;
  /** The status rows. */
  children?: ReactNode;
};

export function TransactionEnquiryHeaderCard({ children, ...props }: Props) {
  const { header, newEquiryPage } = props;
  return (
    <SectionCard>
      <View style={styles.top}>
        <View style={layout.fill}>
          <View style={styles.nameLine}>
            <TextBolder role="heading" variant="title" style={styles.name}>
              {header.name}
            </TextBolder>
            <Tag header={header} />
          </View>
          <IntentMark header={header} />
          <WhatAndWhere header={header} />
        </View>
        {newEquiryPage ? null : <Controls {...props} />}
      </View>
      {children}
    </SectionCard>
  );
}

function Tag({ header }: { header: EnquiryHeader }) {
  if (header.isDemoPaid) {
    return (
      <InfoPopover
        label="Paid"
        title="Paid"
        icon={null}
        text="Student has paid a Fee to attend the Demo Class."
        style={styles.paid}
      >
        <Pill label="Paid" tone="red" />
      </InfoPopover>
    );
  }
  // This page has no tag for a booked trial: its next step tells of the demo.
  const pill = pillOf(
    { ...header, isTrialClass: false },
    header.enquiryStatus === 'HIRED' ? 'HIRED' : 'INBOX',
  );
  return pill ? <Pill {...pill} /> : null;
}

function IntentMark({ header }: { header: EnquiryHeader }) {
  if (header.isPrimeNeed) return <PrimeRow title="Prime Membership" />;
  return header.isHotNeed ? (
    <ExplainedMark
      picture={Pictures.activeIconDetail}
      label="Active"
      title="Active"
      text="This Student is actively seeking tutors to meet their learning requirements. Act quickly to connect and secure this opportunity!"
    />
  ) : null;
}

function Controls({ header, isArchived, onReport, onArchive, onUnarchive }: Props) {
  const hasMenu = header.showReportInvalid && !header.isFree && !header.isJob && !header.isReportInaccurate;
  const hasStar = !phoneValidator(header.phoneNumber) && header.enquiryStatus !== 'HIRED' && !isArchived;
  return (
    <View style={styles.controls}>
      {hasMenu ? (
        <ContactedMenuOptions
          fromTransactionTutor
          enquiryItem={{ ...header, enqId: Number(header.enqId) }}
          reportInaccurateAction={onReport}
          toggleNotInterested={onArchive}
          unArchiveAction={onUnarchive}
        />
      ) : null}
      {isInFollowUp(header) ? <EnquiryReminder header={header} /> : null}
      {hasStar ? <EnquiryStar header={header} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row' },
  nameLine: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Theme.SPACE_MEDIUM,
    marginBottom: 2,
  },
  name: { maxWidth: '100%' },
  paid: { marginVertical: -10 },
  controls: { marginTop: -10, marginRight: -10 },
});
