import { View } from 'react-native';
import { Icon, Theme } from '@/theme';

type Delivery = 'sent' | 'delivered' | 'read';

const LABELS = { sent: 'Not delivered', delivered: 'Delivered', read: 'Read' };

export function Ticks({ delivery, color = Theme.LIGHT_TXT_COLOR }: { delivery: Delivery; color?: string }) {
  return (
    <View accessible role="img" aria-label={LABELS[delivery]}>
      <Icon
        name={delivery === 'sent' ? 'check' : 'check-double'}
        size={16}
        color={delivery === 'read' ? Theme.PRIMARY_COLOR : color}
      />
    </View>
  );
}
