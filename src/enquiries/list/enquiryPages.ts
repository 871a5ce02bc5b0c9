import type { PageLoader } from '@/services/paging/PagedList';
import type { EnquiryFilterObject } from '@/services/store/types';
import {
  type AccountFlags,
  type EnquiryListItem,
  type EnquiryListType,
  loadEnquiryPage,
  PAGE_SIZE,
} from '../api';
import { flattenEnquiryFilter } from '../filter/enquiryFilter';

/** The pages of one list under one filter. */
export function enquiryPages(
  type: EnquiryListType,
  filter: EnquiryFilterObject,
): PageLoader<EnquiryListItem, AccountFlags> {
  return async ({ offset }) => {
    const { dataList, ...flags } = await loadEnquiryPage(type, offset, flattenEnquiryFilter(filter));
    return { rows: [...dataList], extra: flags, isLast: dataList.sentCount < PAGE_SIZE };
  };
}
