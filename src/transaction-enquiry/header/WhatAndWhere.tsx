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
        <Text style={styles.subject}>{category}</Text>
        {header.enquiryType === 'MASTER_CLASS' ? <Pill label="Master Class" /> : null}
      </View>
      <ClassLocationLine code={header.classLocPref} />
      {header.location ? <Text style={styles.locality}>{header.location}</Text> : null}
    </>
  );
}

const styles = StyleSheet.create({
  category: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Theme.INPUT_PADDING,
    marginBottom: Theme.SPACE_SMALL,
  },
  subject: { maxWidth: '100%', marginBottom: 0, fontSize: 15 },
  locality: { marginBottom: 0, color: Theme.MEDIUM_TXT_COLOR },
});
