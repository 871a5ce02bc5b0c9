import { RequestError } from '@/services/network/RequestError';
import type { PageLoader } from '@/services/paging/PagedList';
import type { EnquiryFilterObject } from '@/services/store/types';
import {
  type AccountFlags,
  type EnquiryListItem,
  type EnquiryListType,
  fetchEnquiryPage,
  PAGE_SIZE,
} from '../api';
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
      rows: dataList.filter((row) => isDrawable(row?.enqId)).map((row) => withTexts(row, ROW_TEXTS)),
      extra: {
        ...withTexts(flags, ['idCheckEndDate']),
        numberOfDaysLeftForIdCheck: isDrawable(flags.numberOfDaysLeftForIdCheck)
          ? flags.numberOfDaysLeftForIdCheck
          : undefined,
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

const isDrawable = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Whatever the server sent under those names, the screens get a text or nothing. */
function withTexts<Fields extends object>(fields: Fields, names: readonly (keyof Fields)[]): Fields {
  const texts = names.map((name) => [name, isDrawable(fields[name]) ? String(fields[name]) : undefined]);
  return { ...fields, ...Object.fromEntries(texts) };
}
