import { PAID_CLASS_POLICY_ARTICLE } from '@/services/constants/HelpLinks';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { LinkText } from '@/widgets';

export function PolicyLink({ children = 'Brivolo Policy for Paid Classes' }: { children?: string }) {
  return (
    <LinkText inline onPress={() => openDirectLink(PAID_CLASS_POLICY_ARTICLE)}>
      {children}
    </LinkText>
  );
}
