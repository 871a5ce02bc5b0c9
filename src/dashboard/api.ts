import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { createRequest, getJson, postJson } from '@/services/network/ApiUtil';
import type { ServerReply } from '@/services/network/readReply';
import type { EnquiryCounts } from '@/services/store/types';

export const fetchCount = () => postJson<Partial<EnquiryCounts>>(ApiEndpoints.GET_DASHBOARD_TAB_INFO, {});

export const fetchEnqCount = () =>
  getJson<{ newDashboardEnquiriesCount?: number }>(ApiEndpoints.FETCH_ENQUIRY_COUNT);

/** The server credits the day's bonus, and answers whether to tell of it. */
export const checkDailyBonus = () => getJson<ServerReply>(ApiEndpoints.SHOW_COINS_POPUP);

export const hideCoinsPopup = () => getJson<ServerReply>(ApiEndpoints.HIDE_COINS_POPUP);

export type Interstitial = {
  id?: number | string;
  mobileImageLink?: string;
  heading?: string;
  /** HTML. */
  description?: string;
  buttonText?: string;
};
export type InterstitialReply = { sucess?: boolean; interstitialData?: Interstitial };

export const fetchInterstitial = () => getJson<InterstitialReply>(ApiEndpoints.INTERSTITIAL_POPUP);

export const skipInterstitial = (id: Interstitial['id']) =>
  createRequest(ApiEndpoints.INTERSTITIAL, 'GET', { id, clickType: 'skip' });

export type MissingInformationReply = {
  toShowMissingAttributePopUp?: boolean;
  topicName?: string;
  /** The category's id on the web site. */
  id?: number | string;
};

export const fetchMissingInformation = () =>
  getJson<MissingInformationReply>(ApiEndpoints.GET_USER_MISSING_ATTRIBUTE_INFO);

export type CustomerNumberReply = { customercarePhoneNumber?: string };

export const loadPhoneNumber = () => getJson<CustomerNumberReply>(ApiEndpoints.LOAD_CUSTOMER_NUMBER);

export type RankingReply = {
  /** Unless it is true, neither rank nor rating is shown. */
  showRank?: boolean;
  rank?: number;
  /** The rating, out of five. */
  reviews?: number;
  tierName?: string;
  branchTopicId?: number | string;
};

export const fetchRankingDetails = () => getJson<RankingReply>(ApiEndpoints.PROVIDER_RANKING);

export type ProductTip = { productTip?: { title?: string }; newDescription?: string };

export const getProductTip = () => getJson<ProductTip[]>(ApiEndpoints.GET_PRODUCT_TIP);
