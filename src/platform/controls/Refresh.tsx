import type { ReactNode } from 'react';
import { RefreshControl } from 'react-native';
import { Theme } from '@/theme';

export type RefreshProps = {
  refreshing: boolean;
  onRefresh?: () => void;
  /** Set by the list, never by a screen. */
  children?: ReactNode;
};

/**
 * Pull to refresh, for any list or scroll view: `refreshControl={<Refresh … />}`. It has no `title`, which an
 * iPhone may show before the first pull.
 */
export function Refresh(props: RefreshProps) {
  return <RefreshControl colors={[Theme.SECONDARY_COLOR]} {...props} />;
}
