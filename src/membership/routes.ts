import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type MembershipRoutes = {
  ManageStorage: OpenParams;
  MyMembershipPage: OpenParams;
  PlanDescriptionPage: OpenParams;
  BuyMoreCoinsPage: OpenParams;
  OrderSummaryPage: OpenParams;
  PaymentGatewayHandlerPage: OpenParams;
  PaymentCompletedPage: OpenParams;
  PromoCodeListPage: OpenParams;
  NewUpgradePageRedesign: OpenParams;
  OrderSummaryForUpgrade: OpenParams;
  UpgradePlanPage: OpenParams;
  PremiumMembership: OpenParams;
  PlanDescriptionPageForAuth: OpenParams;
  OrderSummaryPageForAuth: OpenParams;
  PaymentGatewayHandlerPageForAuth: OpenParams;
  PaymentCompletedPageForAuth: OpenParams;
  PromoCodeListPageForAuth: OpenParams;
  UpgradePlanPageForAuth: OpenParams;
  BuyCoinsPageForAuth: OpenParams;
};

export const membershipRoutes: RouteRows<MembershipRoutes> = {
  ManageStorage: { stack: 'App', header: 'navigationOptionWithBack' },
  MyMembershipPage: { stack: 'App', header: 'navigationOptionWithBack' },
  PlanDescriptionPage: { stack: 'App', header: 'navigationOptionWithBack' },
  BuyMoreCoinsPage: { stack: 'App', header: 'navigationOptionWithBack' },
  OrderSummaryPage: { stack: 'App', header: 'navigationOptionWithBack' },
  PaymentGatewayHandlerPage: { stack: 'App', header: 'noHeaderStyle' },
  PaymentCompletedPage: { stack: 'App', header: 'navigationOptionWithBack' },
  PromoCodeListPage: { stack: 'App', header: 'navigationOptionWithBack' },
  NewUpgradePageRedesign: { stack: 'App', header: 'navigationOptionWithBack' },
  OrderSummaryForUpgrade: { stack: 'App', header: 'navigationOptionWithBack' },
  UpgradePlanPage: { stack: 'App', header: 'navigationOptionWithBack' },
  PremiumMembership: { stack: 'App', header: 'navigationOptionWithBack' },
  PlanDescriptionPageForAuth: { stack: 'Auth', header: 'navigationOptionWithBack' },
  OrderSummaryPageForAuth: { stack: 'Auth', header: 'navigationOptionWithBack' },
  PaymentGatewayHandlerPageForAuth: { stack: 'Auth', header: 'noHeaderStyle' },
  PaymentCompletedPageForAuth: { stack: 'Auth', header: 'navigationOptionWithLogo' },
  PromoCodeListPageForAuth: { stack: 'Auth', header: 'navigationOptionWithBack' },
  UpgradePlanPageForAuth: { stack: 'Auth', header: 'navigationOptionWithBack' },
  BuyCoinsPageForAuth: { stack: 'Auth', header: 'navigationOptionWithLogo' },
};
