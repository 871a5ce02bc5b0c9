import { StyleSheet, View } from 'react-native';
import { type EnquiryHeader, NoticeText } from '@/enquiry-detail';
import { formatDate } from '@/services/dates/DateUtils';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { ArticleLink, LinkText, PopupCard } from '@/widgets';
import { coinsText } from './bottomRules';

type Notice = { visible: boolean; onClose: () => void };

export function IgnoreChargeNotice({ coins, ...notice }: Notice & { coins: number }) {
  return (
    <PopupCard {...notice} title={`${coinsText(coins)} Required`}>
      <NoticeText>1 coin will be deducted for every Enquiry that you view but do not contact.</NoticeText>
      <View style={styles.centred}>
        <LinkText onPress={() => openDirectLink(settings.IGNORE_CHARGE_ARTICLE)}>Why this charge?</LinkText>
      </View>
    </PopupCard>
  );
}

const VIOLATIONS_UNTIL_PERMANENT = 4;

export function DeactivationNotice({ header, ...notice }: Notice & { header: EnquiryHeader }) {
  const isPermanent = (header.violationCount ?? 0) >= VIOLATIONS_UNTIL_PERMANENT;
  const lastDay = formatDate(header.violationDate, 'D MMM YYYY');
  const period = isPermanent ? ' permanently' : lastDay && ` until ${lastDay}`;
  return (
    <PopupCard {...notice} label="Account deactivated" buttons={[{ label: 'Okay', onPress: notice.onClose }]}>
      <NoticeText>
        {`Your account has been deactivated${period}, because of violation of `}
        <ArticleLink url={settings.PARTNERSHIP_TERMS}>Terms Of Use.</ArticleLink>
      </NoticeText>
      {isPermanent ? (
        <NoticeText>
          {'Please '}
          <ArticleLink url={settings.CONTACT_PAGE_URL}>contact us</ArticleLink>
          {' for any assistance.'}
        </NoticeText>
      ) : null}
    </PopupCard>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center' } });
