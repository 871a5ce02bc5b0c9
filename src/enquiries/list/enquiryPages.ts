import { RequestError } from '@/services/network/RequestError';
import type { PageLoader } from '@/services/paging/PagedList';
import type { EnquiryFilterObject } from '@/services/store/types';
import { textOf } from '@/services/textFormats';
import {
  type AccountFlags,
  type EnquiryListItem,
  type EnquiryListType,
  fetchEnquiryPage,
  PAGE_SIZE,
} from '../api';
import { figureOf } from '../counts';
import { flattenEnquiryFilter } from '../filter/enquiryFilter';

/** The pages of one list under one filter. */
export function enquiryPages(
  type: EnquiryListType,
  filter: EnquiryFilterObject,
): PageLoader<EnquiryListItem, AccountFlags> {
  return async ({ offset }) => {
    const { dataList, ...flags } = await fetchEnquiryPage(type, offset, flattenEnquiryFilter(filter));
    if (!Array.isArray(dataList)) throw new RequestError('unusable', 'The list reply has no rows');
    return {
      rows: dataList.filter((row) => textOf(row?.enqId) !== '').map(withTexts),
      extra: {
        ...flags,
        idCheckEndDate: textOf(flags.idCheckEndDate),
        numberOfDaysLeftForIdCheck: figureOf(flags.numberOfDaysLeftForIdCheck),
      },
      isLast: dataList.length < PAGE_SIZE,
    };
  };
}

const ROW_TEXTS = [
  'name',
  'seekerImageUrl',
  'categoryName',
  'location',
  'tag',
  'postedOn',
  'autoLimitExceeded',
  'phoneNumber',
] as const;

/** Whatever the server sent under those names, the card gets a text. */
function withTexts(row: EnquiryListItem): EnquiryListItem {
  return { ...row, ...Object.fromEntries(ROW_TEXTS.map((name) => [name, textOf(row[name])])) };
}
