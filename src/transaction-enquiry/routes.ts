import type { EnquiryId, IdCheckWindow } from '@/enquiry-detail';
import type { Id, RouteRows, UpdateStateOnBack } from '@/services/navigation/routes';

export type TransactionEnquiryParams = IdCheckWindow & {
  enquiryId: EnquiryId;
  /** The student's name, for the avatar until the enquiry has come. */
  headerTitle?: string | null;
  /** Opened from the archive: no star and no footer. */
  isArchived?: boolean;
  itemIndex?: number;
  updateStateOnBack?: UpdateStateOnBack;

  /** The provider works through the list named by `type`, one enquiry after the other. */
  newEquiryPage?: boolean;
  type?: string;
  /** Part of the documented interface. Nothing here uses it yet. */
  onRefresh?: () => void;

  /** "all" or "contacted": the list that opened the page. */
  from?: string;
};

export type TrialSlot = {
  date?: string;
  day?: string;
  startTime?: string;
  endTime?: string;
  attendeeCount?: number;
};

export type TransactionEnquiryRoutes = {
  TrialLinkScreen: {
    enquiryId?: EnquiryId;
    name?: string | null;
    data: { needId?: Id | null; branchId?: Id | null };
    trialProviderData?: TrialSlot[] | null;
  };
  TransactionEnquiryPage: TransactionEnquiryParams;
};

export const transactionEnquiryRoutes: RouteRows<TransactionEnquiryRoutes> = {
  TrialLinkScreen: {
    subject: 'enquiryId',
    screen: () => import('./trial/TrialLinkScreen').then((m) => m.TrialLinkScreen),
  },
  TransactionEnquiryPage: {
    subject: 'enquiryId',
    screen: () => import('./TransactionEnquiryPage').then((m) => m.TransactionEnquiryPage),
  },
};
