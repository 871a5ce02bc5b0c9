import { changePhone, phoneSignals, phoneState } from '../pretend/phoneState';
import type { SharedItem } from './sharedItems';

export async function takeSharedItems(): Promise<SharedItem[]> {
  const { sharedItems } = phoneState();
  changePhone({ sharedItems: [] });
  return sharedItems;
}

export const onItemsShared = phoneSignals.itemsShared.listen;
