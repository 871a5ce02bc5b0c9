export { BuyMoreCoinsPage } from './coin-packs/BuyMoreCoinsPage';
export { OrderSummaryForUpgrade, OrderSummaryPage } from './order/OrderSummaryPage';
export { PaymentCompletedPage } from './payment/PaymentCompletedPage';
export { PaymentGatewayHandlerPage } from './payment/PaymentGatewayHandlerPage';
