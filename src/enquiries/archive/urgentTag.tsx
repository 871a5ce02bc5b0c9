import { StyleSheet } from 'react-native';
import { Palette } from '@/theme';
import { BulletList, TextBolder } from '@/widgets';
import type { EnquiryListItem } from '../api';
import { ExplainedTag } from '../card/ExplainedTag';

export const urgentTagOf = ({ isPrimeNeed }: EnquiryListItem) => (isPrimeNeed ? URGENT : undefined);

const styles = StyleSheet.create({ sample: { color: Palette.paid } });

const URGENT = (
  <ExplainedTag label="Urgent" heading="Urgent Requirement">
    <BulletList
      lines={[
        'Student has paid a fee to find a tutor urgently.',
        <>
          Look for{' '}
          <TextBolder variant="body" style={styles.sample}>
            Urgent
          </TextBolder>{' '}
          tag and respond quickly as it expires within 3 days.
        </>,
      ]}
    />
  </ExplainedTag>
);
