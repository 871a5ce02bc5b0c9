import { StyleSheet, View } from 'react-native';
import { ClassLocation } from '@/services/constants/EnquiryConstants';
import { openUrl } from '@/services/links/InAppBrowser';
import { Icon, Theme } from '@/theme';
import { DetailItem, LinkText, layout, SectionCard, Text, TextBolder } from '@/widgets';
import { mayContact } from '../next-step/nextStep';
import type { EnquiryRecords } from '../records/useEnquiry';
import { CoinCorner } from './CoinCorner';
import { IntentBlock } from './IntentBlock';
import { StudentMap } from './StudentMap';
import {
  BestTimeToCall,
  BudgetExceededNotice,
  BudgetItem,
  ClassLocationItem,
  ClassTimes,
  OnlineTeachingNote,
  StudentAnswers,
} from './sections';

/** Everything that the student said, and the price of answering. */
export function EnquiryDetailBody(enquiry: EnquiryRecords) {
  const { header, detail } = enquiry;
  const { trialClassStartTime, trialClassEndTime } = (detail.isTrialClass && detail.trialClass) || {};
  return (
    <SectionCard>
      <View style={styles.titleRow}>
        <TextBolder role="heading" variant="subtitle">
          Enquiry Details
        </TextBolder>
        {header.enquiryStatus === 'HIRED' ? null : <CoinCorner detail={detail} />}
      </View>
      <BudgetExceededNotice {...enquiry} />
      <DetailItem label="Posted Date">{detail.createdOn}</DetailItem>
      <StudentAnswers {...enquiry} />
      <ClassLocationItem {...enquiry} />
      <OnlineTeachingNote {...enquiry} />
      <IntentBlock detail={detail} plans="Gold or Platinum" />
      <BudgetItem {...enquiry} />
      <ClassTimes {...enquiry} />
      <DetailItem label="Trial class schedule">
        {[trialClassStartTime, trialClassEndTime].filter(Boolean).join(' - ')}
      </DetailItem>
      <BestTimeToCall {...enquiry} />
      <DetailItem label="Additional Information">{detail.needDescription}</DetailItem>
      <StudentMap detail={detail} />
      {mayContact(enquiry) && !detail.enqPreferenceChanged ? (
        <LocationAdvice isOnline={header.classLocPref === ClassLocation.ONLINE} />
      ) : null}
    </SectionCard>
  );
}

function LocationAdvice({ isOnline }: { isOnline: boolean }) {
  const [area, section] = isOnline ? ['City or State', 'onlineEnquiries'] : ['Locality', 'nearbyEnquiries'];
  return (
    <View style={styles.advice}>
      <Icon name="bulb" size={20} color={Theme.ORANGE_COLOR} />
      <Text variant="note" style={layout.fill}>
        You can specify the exact {area} that you want the Student Enquiries from. You can manage your Enquiry
        Locations from{' '}
        <LinkText inline onPress={() => openUrl(`/branch/enquiryLocation#${section}`)}>
          here
        </LinkText>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  advice: {
    marginTop: Theme.SPACE_XLARGE,
    padding: Theme.SPACE_LARGE,
    flexDirection: 'row',
    gap: 10,
    borderRadius: 10,
    backgroundColor: Theme.ADVICE_BACKGROUND,
  },
});
