import { settings } from '@/services/settings';
import { ArticleLink } from '@/widgets';

export function PolicyLink({ children = 'Brivolo Policy for Paid Classes' }: { children?: string }) {
  return <ArticleLink url={settings.PAID_CLASS_POLICY_ARTICLE}>{children}</ArticleLink>;
}
