import type { Id, RouteRows, UpdateStateOnBack } from '@/services/navigation/routes';
import type { EnquiryId } from './api';
import type { IdCheckWindow } from './footer/footers';
import type { EnquiryHeader } from './records/EnquiryHeader';

/** What the lists, the chat and the pages themselves hand to an enquiry page. */
type EnquiryPageParams = {
  /** The student's name, for the avatar until the header has come. */
  headerTitle?: string | null;
  isArchived?: boolean;
  /** "all", "contacted", or "apply" right after a response. */
  from?: string;
  itemIndex?: number;
  updateStateOnBack?: UpdateStateOnBack;
  enquiryItem?: { enqId?: EnquiryId };
};

export type EnquiryDetailRoutes = {
  EnquiryDetailPage: EnquiryPageParams & IdCheckWindow & { enquiryId: EnquiryId };
  /** The `enqId` of `enquiryItem` holds over `enquiryId`. */
  ContactedMessageBoxPage: EnquiryPageParams & { enquiryId?: EnquiryId };
  HiredMessageBoxPage: Omit<EnquiryPageParams, 'enquiryItem' | 'from'> & {
    /** Holds over the two ids beside it. */
    enquiryItem?: { enquiryId?: EnquiryId | null; attendeeId?: Id | null };
    enquiryId?: EnquiryId;
    attendeeId?: Id | null;
  };
  SendProposalPage: { studentName?: string; needId?: EnquiryId; branchId?: EnquiryId; email?: string };
  ReportInaccuratePage: {
    enquiryId: EnquiryId | undefined;
    whatsAppLink?: string;
    headerTitle?: string;
    itemIndex?: number;
    updateStateOnBack?: UpdateStateOnBack;
  };
  EnquiryConvertedOrNotPage: {
    enquiryItem?: {
      enqId?: EnquiryId | null;
      name?: string | null;
      enquiryType?: string | null;
      classLocPref?: string | null;
    };
    updateStateOnBack?: UpdateStateOnBack;
  };
  EnquiryNotConvertedPage: {
    enquiryId: EnquiryId | null | undefined;
    itemIndex?: number;
    updateStateOnBack?: UpdateStateOnBack;
  };
  ReportInvalidStudentPhoneNotFoundPage: { enquiryId: EnquiryId; whatsAppLink?: string };
  RejectDemo: {
    enquiryId: EnquiryId | undefined;
    enquiryItem: Partial<
      Pick<
        EnquiryHeader,
        'name' | 'categoryName' | 'classLocPref' | 'location' | 'demoTime' | 'tag' | 'attendeeId'
      >
    > & { sessionId?: Id | null };
    /** The demo is paid for. */
    cannotRejectDemo?: boolean;
    /** The demo still waits for the provider's acceptance. */
    isUnderTrainingModeEnquiry?: boolean;
    coinsDeducted?: number | null;
  };
};

export const enquiryDetailRoutes: RouteRows<EnquiryDetailRoutes> = {
  EnquiryDetailPage: {
    subject: 'enquiryId',
    screen: () => import('./pages/EnquiryDetailPage').then((m) => m.EnquiryDetailPage),
  },
  ContactedMessageBoxPage: {
    subject: ({ enquiryItem, enquiryId }) => enquiryItem?.enqId ?? enquiryId,
    screen: () => import('./pages/ContactedMessageBoxPage').then((m) => m.ContactedMessageBoxPage),
  },
  HiredMessageBoxPage: {
    // A notification gives the member id for `attendeeId`, which brothers and sisters share.
    subject: ({ enquiryItem, ...ids }) => {
      const { enquiryId, attendeeId } = enquiryItem ?? ids;
      return enquiryId || attendeeId;
    },
    screen: () => import('./hired/HiredMessageBoxPage').then((m) => m.HiredMessageBoxPage),
  },
  SendProposalPage: {
    subject: 'needId',
    screen: () => import('./proposal/SendProposalPage').then((m) => m.SendProposalPage),
  },
  ReportInaccuratePage: {
    header: 'noHeaderStyle',
    subject: 'enquiryId',
    screen: () => import('./report/ReportInaccuratePage').then((m) => m.ReportInaccuratePage),
  },
  EnquiryConvertedOrNotPage: {
    header: 'noHeaderStyle',
    subject: ({ enquiryItem }) => enquiryItem?.enqId,
    screen: () => import('./outcome/EnquiryConvertedOrNotPage').then((m) => m.EnquiryConvertedOrNotPage),
  },
  EnquiryNotConvertedPage: {
    header: 'noHeaderStyle',
    subject: 'enquiryId',
    screen: () => import('./outcome/EnquiryNotConvertedPage').then((m) => m.EnquiryNotConvertedPage),
  },
  ReportInvalidStudentPhoneNotFoundPage: {
    header: 'noHeaderStyle',
    subject: 'enquiryId',
    screen: () =>
      import('./report/ReportInvalidStudentPhoneNotFoundPage').then(
        (m) => m.ReportInvalidStudentPhoneNotFoundPage,
      ),
  },
  RejectDemo: {
    header: 'noHeaderStyle',
    subject: 'enquiryId',
    screen: () => import('./outcome/RejectDemo').then((m) => m.RejectDemo),
  },
};
