import type { PageLoader } from '@/services/paging/PagedList';
import type { EnquiryFilterObject } from '@/services/store/types';
import { type AccountFlags, type EnquiryListItem, loadEnquiryPage, PAGE_SIZE } from '../api';
import { flattenEnquiryFilter } from '../filter/enquiryFilter';
import type { ListSettings } from './listSettings';

/** The pages of one list. */
export function enquiryPages(
  { type, loadPage }: ListSettings,
  filter: EnquiryFilterObject,
): PageLoader<EnquiryListItem, AccountFlags> {
  return async ({ offset }) => {
    const { dataList, ...flags } = await (loadPage?.(offset) ??
      loadEnquiryPage(type, offset, flattenEnquiryFilter(filter)));
    return { rows: [...dataList], extra: flags, isLast: dataList.sentCount < PAGE_SIZE };
  };
}
