import type { Id, NoParams, RouteRows } from '@/services/navigation/routes';
import type { PlanType } from './shared/packages';

type PlanChooserParams = {
  planType?: PlanType;
  /** Shown until the plans have come. */
  headerTitle?: string;
  /** Which limit led here: that of recordings, or that of live classes. */
  fromRecording?: boolean;
  fromZoomLandingPage?: boolean;
};

export type Benefit = { heading: string; description: string };

type PlanDescriptionParams = {
  planName: string;
  /** The tier, for `getPlanDescription`. */
  planType: string;
  getPlanDescription: (tierName: string) => Benefit[];
};

type PromotionsParams = { promoList: { promotionCode: string; textOnPricingBanner?: string | null }[] };

type CoinPacksParams = {
  /** Coins only, never the partnership plans. */
  isCoinsPage?: boolean;
  isStarterPackUpgrade?: boolean;
  isFromOnboardingFlow?: boolean;
};

type OrderParams = {
  pricingPlanId?: Id;
  paymentVisitId?: Id | null;
  tierName?: string;
  planType?: PlanType;
  fromPage?: string | null;
  /** The tier's durations stand above the summary. */
  showPackages?: boolean;
  isComingFromBuyMoreCoinsPage?: boolean;
  subscriptionPlan?: boolean;
};

type GatewayParams = {
  transactionId: Id;
  razorPayOrderId?: string;
  subscriptionId?: string | null;
  payableAmount?: number;
  paymentDescription?: string | null;
  userName?: string | null;
  emailId?: string | null;
  contactNumber?: string | null;
};

export type MembershipRoutes = {
  ManageStorage: NoParams;
  MyMembershipPage: {
    /** The streak row starts expanded. */
    fromDashboardHeader?: boolean;
  };
  PlanDescriptionPage: PlanDescriptionParams;
  BuyMoreCoinsPage: CoinPacksParams;
  OrderSummaryPage: OrderParams;
  PaymentGatewayHandlerPage: GatewayParams;
  PaymentCompletedPage: { transactionId: Id };
  PromoCodeListPage: PromotionsParams;
  NewUpgradePageRedesign: { planType?: PlanType };
  OrderSummaryForUpgrade: OrderParams & { promoCode?: string };
  UpgradePlanPage: PlanChooserParams;
  /** Part of the documented interface. Nothing here uses it yet. */
  PremiumMembership: NoParams;
  PlanDescriptionPageForAuth: PlanDescriptionParams;
  OrderSummaryPageForAuth: OrderParams;
  PaymentGatewayHandlerPageForAuth: GatewayParams;
  PaymentCompletedPageForAuth: { transactionId: Id };
  PromoCodeListPageForAuth: PromotionsParams;
  UpgradePlanPageForAuth: PlanChooserParams;
  BuyCoinsPageForAuth: CoinPacksParams;
};

export const membershipRoutes: RouteRows<MembershipRoutes> = {
  ManageStorage: { screen: () => import('./storage/ManageStorage').then((m) => m.ManageStorage) },
  MyMembershipPage: {
    screen: () => import('./my-membership/MyMembershipPage').then((m) => m.MyMembershipPage),
  },
  PlanDescriptionPage: {
    isCheckout: true,
    screen: () => import('./chooser/PlanDescriptionPage').then((m) => m.PlanDescriptionPage),
  },
  BuyMoreCoinsPage: {
    isCheckout: true,
    subject: ({ isCoinsPage }) => (isCoinsPage ? 'coins' : 'plans'),
    screen: () => import('./coin-packs/BuyMoreCoinsPage').then((m) => m.BuyMoreCoinsPage),
  },
  OrderSummaryPage: {
    isCheckout: true,
    // Whoever extends a tier has yet to choose the plan.
    subject: ({ pricingPlanId, tierName }) => pricingPlanId ?? tierName,
    screen: () => import('./order/OrderSummaryPage').then((m) => m.OrderSummaryPage),
  },
  PaymentGatewayHandlerPage: {
    header: 'noHeaderStyle',
    isCheckout: true,
    subject: 'transactionId',
    screen: () => import('./payment/PaymentGatewayHandlerPage').then((m) => m.PaymentGatewayHandlerPage),
  },
  PaymentCompletedPage: {
    subject: 'transactionId',
    screen: () => import('./payment/PaymentCompletedPage').then((m) => m.PaymentCompletedPage),
  },
  PromoCodeListPage: {
    isCheckout: true,
    screen: () => import('./chooser/PromoCodeListPage').then((m) => m.PromoCodeListPage),
  },
  NewUpgradePageRedesign: {
    isCheckout: true,
    screen: () => import('./comparison/NewUpgradePageRedesign').then((m) => m.NewUpgradePageRedesign),
  },
  OrderSummaryForUpgrade: {
    isCheckout: true,
    subject: 'pricingPlanId',
    screen: () => import('./order/OrderSummaryPage').then((m) => m.OrderSummaryForUpgrade),
  },
  UpgradePlanPage: {
    isCheckout: true,
    subject: ({ planType = 'UPGRADE' }) => planType,
    screen: () => import('./chooser/UpgradePlanPage').then((m) => m.UpgradePlanPage),
  },
  PremiumMembership: {
    isCheckout: true,
    screen: () => import('./premium/PremiumMembership').then((m) => m.PremiumMembership),
  },
  PlanDescriptionPageForAuth: {
    stack: 'Auth',
    isCheckout: true,
    screen: () => import('./chooser/PlanDescriptionPage').then((m) => m.PlanDescriptionPage),
  },
  OrderSummaryPageForAuth: {
    stack: 'Auth',
    isCheckout: true,
    subject: 'pricingPlanId',
    screen: () => import('./order/OrderSummaryPage').then((m) => m.OrderSummaryPage),
  },
  PaymentGatewayHandlerPageForAuth: {
    stack: 'Auth',
    header: 'noHeaderStyle',
    isCheckout: true,
    subject: 'transactionId',
    screen: () => import('./payment/PaymentGatewayHandlerPage').then((m) => m.PaymentGatewayHandlerPage),
  },
  PaymentCompletedPageForAuth: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    subject: 'transactionId',
    screen: () => import('./payment/PaymentCompletedPage').then((m) => m.PaymentCompletedPage),
  },
  PromoCodeListPageForAuth: {
    stack: 'Auth',
    isCheckout: true,
    screen: () => import('./chooser/PromoCodeListPage').then((m) => m.PromoCodeListPage),
  },
  UpgradePlanPageForAuth: {
    stack: 'Auth',
    isCheckout: true,
    screen: () => import('./chooser/UpgradePlanPage').then((m) => m.UpgradePlanPage),
  },
  BuyCoinsPageForAuth: {
    stack: 'Auth',
    header: 'navigationOptionWithLogo',
    isCheckout: true,
    screen: () => import('./coin-packs/BuyMoreCoinsPage').then((m) => m.BuyMoreCoinsPage),
  },
};
