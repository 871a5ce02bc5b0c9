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

const screens = () => import('./screens');

export const paymentsRoutes: RouteRows<PaymentsRoutes> = {
  StudentPaymentsView: { screen: () => screens().then((m) => m.StudentPaymentsView) },
  SendRequestPaymentPage: {
    header: 'noHeaderStyle',
    subject: ({ attendeeId, enquiryId }) => attendeeId ?? enquiryId,
    screen: () => screens().then((m) => m.SendRequestPaymentPage),
  },
  TermsAndConditions: { header: 'noHeaderStyle', screen: () => screens().then((m) => m.TermsAndConditions) },
  SendPaymentRequestScreen: {
    header: 'noHeaderStyle',
    subject: 'sessionId',
    screen: () => screens().then((m) => m.SendPaymentRequestScreen),
  },
};
