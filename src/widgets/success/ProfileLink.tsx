import type { ReactNode } from 'react';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { Touchable } from '../buttons/Touchable';

/** Leads to a tutor's public page, where there is one. */
export function ProfileLink({ url, label, children }: { url?: string; label?: string; children: ReactNode }) {
  if (!url) return children;
  return (
    <Touchable role="link" label={label} hitSlop={11} onPress={() => void openDirectLink(url)}>
      {children}
    </Touchable>
  );
}
