import { PAID_CLASS_POLICY_ARTICLE } from '@/services/constants/HelpLinks';
import { ArticleLink } from '@/widgets';

export function PolicyLink({ children = 'Brivolo Policy for Paid Classes' }: { children?: string }) {
  return <ArticleLink url={PAID_CLASS_POLICY_ARTICLE}>{children}</ArticleLink>;
}
