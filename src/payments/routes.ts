import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

export type PaymentsRoutes = {
  StudentPaymentsView: { openAccTransfer?: boolean };
  SendRequestPaymentPage: {
    attendeeId: Id | null | undefined;
    studentName?: string | null;
    enquiryId?: Id | null;
    /** Part of the documented interface. Nothing here uses it yet. */
    goToMessageScreen?: () => void;
    /** Part of the documented interface. Nothing here uses it yet. */
    updateStateOnBack?: () => void;
  };
  /** Part of the documented interface. Nothing here uses it yet. */
  TermsAndConditions: NoParams;
  SendPaymentRequestScreen: { sessionId: Id; title?: string };
};

export const paymentsRoutes: RouteRows<PaymentsRoutes> = {
  StudentPaymentsView: {
    screen: () => import('./summary/StudentPaymentsView').then((m) => m.StudentPaymentsView),
  },
  SendRequestPaymentPage: {
    header: 'noHeaderStyle',
    subject: ({ attendeeId, enquiryId }) => attendeeId ?? enquiryId,
    screen: () => import('./request/SendRequestPaymentPage').then((m) => m.SendRequestPaymentPage),
  },
  TermsAndConditions: {
    header: 'noHeaderStyle',
    screen: () => import('./secure-pay/TermsAndConditions').then((m) => m.TermsAndConditions),
  },
  SendPaymentRequestScreen: {
    header: 'noHeaderStyle',
    subject: 'sessionId',
    screen: () => import('./after-class/SendPaymentRequestScreen').then((m) => m.SendPaymentRequestScreen),
  },
};
