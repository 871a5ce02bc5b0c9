import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type PaymentsRoutes = {
  StudentPaymentsView: OpenParams;
  SendRequestPaymentPage: OpenParams;
  TermsAndConditions: OpenParams;
  SendPaymentRequestScreen: OpenParams;
};

export const paymentsRoutes: RouteRows<PaymentsRoutes> = {
  StudentPaymentsView: { stack: 'App', header: 'navigationOptionWithBack' },
  SendRequestPaymentPage: { stack: 'App', header: 'noHeaderStyle' },
  TermsAndConditions: { stack: 'App', header: 'noHeaderStyle' },
  SendPaymentRequestScreen: { stack: 'App', header: 'noHeaderStyle' },
};
