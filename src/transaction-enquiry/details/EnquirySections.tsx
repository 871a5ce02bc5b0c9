import { StyleSheet, View } from 'react-native';
import {
  BestTimeToCall,
  BudgetExceededNotice,
  BudgetItem,
  ClassLocationItem,
  ClassTimes,
  type EnquiryRecords,
  IntentBlock,
  OnlineTeachingNote,
  StudentAnswers,
  StudentMap,
} from '@/enquiry-detail';
import { isIos } from '@/platform/device';
import { useAccount } from '@/services/account/storedAccount';
import { isEmpty } from '@/services/isEmpty';
import { capitalizeWord } from '@/services/textFormats';
import { Theme } from '@/theme';
import { DetailItem, TextBolder } from '@/widgets';
import { isFreeTutor } from '../next-step/nextSteps';
import { PriceLabel } from './PriceLabel';

/** The price and everything that the student said. */
export function EnquirySections({ newEquiryPage, ...records }: EnquiryRecords & { newEquiryPage?: boolean }) {
  const account = useAccount();
  const { detail } = records;
  const isMasterClass = Boolean(detail.masterClassDate);
  return (
    <View>
      <TextBolder role="heading" variant="subtitle" style={newEquiryPage && styles.bar}>
        Enquiry Details
      </TextBolder>
      {isFreeTutor(account) ? null : <PriceLabel detail={detail} />}
      {newEquiryPage ? null : <BudgetExceededNotice {...records} />}
      <DetailItem label="Posted Date">{detail.createdOn}</DetailItem>
      <DetailItem label="Teachers Preferred">{detail.preferrences?.map(withoutLabel).join('\n')}</DetailItem>
      <StudentAnswers {...records} />
      <Relation {...records} />
      {isMasterClass ? null : <ClassLocationItem {...records} />}
      {isIos() || isEmpty(detail.attributes) ? null : <IntentBlock detail={detail} plans="Pro or Business" />}
      {isMasterClass ? <MasterClass {...records} /> : null}
      <BudgetItem {...records} />
      <ClassTimes {...records} />
      <BestTimeToCall {...records} />
      {isMasterClass ? null : <OnlineTeachingNote {...records} />}
      <DetailItem label="Additional Information">{detail.needDescription}</DetailItem>
      <StudentMap detail={detail} />
    </View>
  );
}

const withoutLabel = (preference: string) => preference.slice(preference.lastIndexOf(':') + 1).trim();

function Relation({ detail: { relation, studentName } }: EnquiryRecords) {
  if (!relation?.name || relation.name === 'MYSELF') return null;
  return (
    <>
      <DetailItem label="Demo is Requested for">{studentName}</DetailItem>
      <DetailItem label="Relationship">{capitalizeWord(relation.name)}</DetailItem>
    </>
  );
}

function MasterClass({ detail }: EnquiryRecords) {
  return (
    <>
      <DetailItem label="Master Class">{detail.masterClassTitle}</DetailItem>
      <DetailItem label="Scheduled On">{detail.masterClassDate}</DetailItem>
      <DetailItem label="Status">{detail.masterClassStatus}</DetailItem>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    marginHorizontal: -Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_MEDIUM,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
