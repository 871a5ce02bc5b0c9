import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { settings } from '@/services/settings';
import { Icon, Theme } from '@/theme';
import { ArticleLink, layout, Text } from '@/widgets';
import { NoticeBox } from './NoticeBox';

type PaymentScamNoticeProps = { icon?: 'info' | 'bulb'; style?: StyleProp<ViewStyle> };

export function PaymentScamNotice({ icon = 'bulb', style }: PaymentScamNoticeProps) {
  return (
    <NoticeBox
      title="Be Careful when accepting payments on Payment apps"
      picture={<Icon name={icon} size={20} color={Theme.MEDIUM_TXT_COLOR} />}
      style={[styles.box, style]}
    >
      <Text variant="note" tone="muted" style={layout.shrink}>
        Receiving payments needs no PIN on Google Pay or any other payment platforms.{' '}
        <ArticleLink url={settings.PAYMENT_FRAUD_ARTICLE}>Read more</ArticleLink> to avoid any payment scam.
      </Text>
    </NoticeBox>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: Theme.LIGHT_GREY_COLOR },
});
