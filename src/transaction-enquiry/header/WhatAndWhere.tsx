import { StyleSheet, View } from 'react-native';
import type { EnquiryHeader } from '@/enquiry-detail';
import { Theme } from '@/theme';
import { Pill, Text } from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';

/** The subject, the kind of class and the locality. */
export function WhatAndWhere({ header }: { header: EnquiryHeader }) {
  const category = header.categoryName || (header.enquiryStatus === 'HIRED' ? header.category : undefined);
  return (
    <>
      <View style={styles.category}>
        <Text variant="lead" style={styles.subject}>
          {category}
        </Text>
        {header.enquiryType === 'MASTER_CLASS' ? <Pill label="Master Class" /> : null}
      </View>
      <ClassLocationLine code={header.classLocPref} style={styles.place} />
      {header.location ? (
        <Text variant="body" tone="muted">
          {header.location}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  category: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Theme.SPACE_MEDIUM,
    marginBottom: Theme.SPACE_SMALL,
  },
  place: { marginBottom: Theme.SPACE_SMALL },
  subject: { maxWidth: '100%' },
});
