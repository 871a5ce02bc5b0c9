import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { Text } from '@/widgets';
import type { EnquiryListItem } from '../api';

/** The corner of the newer dashboard's cards, which have no buttons. */
export const viewedLabelOf = ({ isUnread }: EnquiryListItem) => (isUnread ? null : VIEWED);

const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingLeft: Theme.SPACE_SMALL,
    paddingRight: 10,
    paddingBottom: 10,
  },
});

const VIEWED = (
  <View style={styles.label}>
    <Icon name="eye" size={14} color={Theme.LIGHT_TXT_COLOR} />
    <Text variant="note" tone="muted" allowFontScaling={false}>
      Viewed
    </Text>
  </View>
);
