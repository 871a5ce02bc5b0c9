import type { EnquiryCounts } from '@/services/account/enquiryCounts';

export type TabName = 'All' | 'New' | 'Contacted' | 'Demos' | 'Payments' | 'Starred';

type Provider = { isAutoAppliedOn?: boolean; isTransactionTutor?: boolean; isFollowUp?: boolean };

export function tabSetOf({ isAutoAppliedOn, isTransactionTutor, isFollowUp }: Provider): TabName[] {
  if (isAutoAppliedOn) return isTransactionTutor ? ['All', 'Demos', 'Starred'] : ['All', 'Starred'];
  if (!isTransactionTutor) return ['All', 'New', 'Contacted', 'Starred'];
  return isFollowUp
    ? ['Contacted', 'Demos', 'Payments', 'Starred']
    : ['All', 'New', 'Contacted', 'Demos', 'Starred'];
}

export function firstTabOf(tabs: TabName[], isFollowUp: boolean, childNav?: string) {
  const wanted = childNav || (isFollowUp ? 'Contacted' : 'All');
  return tabs.find((tab) => tab === wanted) ?? tabs[0];
}

export function unreadCountOf(tab: string, data: EnquiryCounts['data']) {
  return { All: data.ALL, New: data.NEW, Contacted: data.CONTACTED, Demos: data.demoUnread }[tab] ?? 0;
}
