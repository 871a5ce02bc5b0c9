import { StyleSheet } from 'react-native';
import { ClassLocation } from '@/services/constants/EnquiryConstants';
import { isEmpty } from '@/services/isEmpty';
import { openUrl } from '@/services/links/InAppBrowser';
import { DetailItem, LinkText, NoticeStrip, Text } from '@/widgets';
import type { Answer } from '../records/EnquiryDetail';
import type { EnquiryRecords } from '../records/useEnquiry';

// What the student said. Each section draws nothing where it has nothing to say; the page gives the order.

export function BudgetExceededNotice({ header }: EnquiryRecords) {
  if (header.enquiryStatus !== 'BUDGET_EXCEEDED') return null;
  return (
    <NoticeStrip kind="plain" style={styles.note}>
      We couldn't automatically send a response for this enquiry, as the budget is not sufficient. You can
      <LinkText inline onPress={() => openUrl('/newProvider/enquiryResponsePreference')}>
        {' Adjust Budget '}
      </LinkText>
      so you don't miss similar enquiries in the future.
    </NoticeStrip>
  );
}

export const isPlanToStart = ({ name }: Answer) => Boolean(name?.includes('Plan to start'));

export function StudentAnswers({ detail }: EnquiryRecords) {
  const answers = detail.attributes?.filter((answer) => !(detail.showIntentBlock && isPlanToStart(answer)));
  return answers?.map(({ name, value }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: questions may repeat, and the rows keep no state
    <DetailItem key={place} label={name}>
      {value?.join(', ')}
    </DetailItem>
  ));
}

export function ClassLocationItem({ header, detail }: EnquiryRecords) {
  return (
    <DetailItem label="Class Location">
      {header.classLocPref === ClassLocation.ONLINE
        ? `Online Class via Brivolo LIVE.${header.location ? ` Student is from ${header.location}` : ''}`
        : detail.classLocations?.join(', ')}
    </DetailItem>
  );
}

export function OnlineTeachingNote({ header }: EnquiryRecords) {
  const { classLocPref, categoryName, branchTopicEditUrl } = header;
  if (classLocPref !== ClassLocation.ONLINE || !categoryName) return null;
  return (
    <Text variant="caption" tone="faint" style={styles.note}>
      You got this requirement as you have opted to teach online for {categoryName}.
      {branchTopicEditUrl ? (
        <>
          {' To change this click '}
          <LinkText inline onPress={() => openUrl(branchTopicEditUrl)}>
            here
          </LinkText>
        </>
      ) : null}
    </Text>
  );
}

export function BudgetItem({ detail }: EnquiryRecords) {
  const { budgetRangeMin: lowest, budgetRangeMax: highest } = detail.budget ?? {};
  if (isEmpty(lowest) || isEmpty(highest)) return null;
  return <DetailItem label="Budget for the course">{`₹${lowest} - ₹${highest}`}</DetailItem>;
}

/** "Availability" and "Preferred class time". */
export function ClassTimes({ detail: { availability, isTrialClass } }: EnquiryRecords) {
  return (
    <>
      {isTrialClass ? null : <DetailItem label="Availability">{linesOf(availability)}</DetailItem>}
      <DetailItem label="Preferred class time">{availability?.[0]?.value?.join('')}</DetailItem>
    </>
  );
}

export function BestTimeToCall({ detail }: EnquiryRecords) {
  return <DetailItem label="Best Time to Call">{linesOf(detail.bestTimeToCall)}</DetailItem>;
}

function linesOf(answers: Answer[] = []) {
  return answers
    .filter(({ value }) => !isEmpty(value))
    .map(({ name, value }) => `${name ? `${name}: ` : ''}${value?.join(', ')}`)
    .join('\n');
}

const styles = StyleSheet.create({
  note: { marginTop: 15 },
});
