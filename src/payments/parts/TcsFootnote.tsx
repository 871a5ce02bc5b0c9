import { openUrl } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { ArticleLink, LinkText, Text } from '@/widgets';

const openGstDetails = () => openUrl('/billing/gstDetailPage');

/** Whether tax is collected at source, which depends on the provider's GST number. */
export function TcsFootnote({ hasGstNumber }: { hasGstNumber: boolean | undefined }) {
  return hasGstNumber ? (
    <Text variant="caption" tone="muted">
      {'# TCS is being deducted and deposited against '}
      <LinkText inline onPress={openGstDetails}>
        GSTIN Provider in your account.
      </LinkText>
    </Text>
  ) : (
    <Text variant="caption" tone="muted">
      {'# No TCS is being deducted. You are responsible for '}
      <ArticleLink url={settings.GST_TCS_ARTICLE}>
        registering for GST depending on your total income.
      </ArticleLink>
      {' If you have a GSTIN, you can '}
      <LinkText inline onPress={openGstDetails}>
        enter it here.
      </LinkText>
    </Text>
  );
}
