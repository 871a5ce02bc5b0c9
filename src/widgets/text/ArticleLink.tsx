import type { ReactNode } from 'react';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { LinkText } from './LinkText';

/** Words in a sentence that open a public page, such as a help article. */
export function ArticleLink({ url, children }: { url: string; children: ReactNode }) {
  return (
    <LinkText inline onPress={() => void openDirectLink(url)}>
      {children}
    </LinkText>
  );
}
