export { finishEarlierPayment } from './payment/finishEarlierPayment';
