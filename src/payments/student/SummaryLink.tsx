import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import { LinkText, layout, Text } from '@/widgets';

type Props = { openAccTransfer: boolean; studentName: string | null | undefined };

/** The way up from one student's money to that of all students. */
export function SummaryLink({ openAccTransfer, studentName }: Props) {
  return (
    <View style={styles.trail}>
      <LinkText onPress={() => navigate('StudentPaymentsView', { openAccTransfer })}>
        {openAccTransfer ? 'All Account Transfers' : 'All Student Payments'}
      </LinkText>
      <Icon name="chevron-right" size={16} color={Theme.LIGHT_TXT_COLOR} />
      <Text variant="body" tone="muted" numberOfLines={1} style={layout.fill}>
        {studentName}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  trail: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
});
