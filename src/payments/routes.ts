import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';

export type PaymentsRoutes = {
  StudentPaymentsView: { openAccTransfer?: boolean };
  SendRequestPaymentPage: {
    attendeeId: Id | null | undefined;
    studentName?: string | null;
    enquiryId?: Id | null;
    /** Named in the text that is shared with a payment link. */
    enquiryItem?: { category?: string | null };
    /** Called after a request was saved. */
    goToMessageScreen?: () => void;
    updateStateOnBack?: () => void;
  };
  TermsAndConditions: NoParams;
  SendPaymentRequestScreen: { sessionId: Id };
};

export const paymentsRoutes: RouteRows<PaymentsRoutes> = {
  StudentPaymentsView: { stack: 'App', header: 'navigationOptionWithBack' },
  SendRequestPaymentPage: { stack: 'App', header: 'noHeaderStyle', subject: 'attendeeId' },
  TermsAndConditions: { stack: 'App', header: 'noHeaderStyle' },
  SendPaymentRequestScreen: { stack: 'App', header: 'noHeaderStyle', subject: 'sessionId' },
};
