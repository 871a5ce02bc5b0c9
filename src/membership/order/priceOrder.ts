import { toPaise } from '@/services/money';
import type { Promotion } from '../promo/api';
import type { PlanType } from '../shared/packages';
import type { OrderSummary } from './api';

export type OrderChoices = {
  hasAddOn?: boolean;
  promotion?: Promotion;
  hasUrgencyOffer?: boolean;
  planType?: PlanType;
  isHomeCurrency: boolean;
};

export const OFFER_PERCENT = 5;
const OFFER = OFFER_PERCENT / 100;

/** The figures of an order, always from the server's own reply, so that no choice leaves a trace once undone. */
export function priceOrder(summary: OrderSummary, choices: OrderChoices) {
  const { hasAddOn, promotion, hasUrgencyOffer, planType, isHomeCurrency } = choices;
  const {
    productAmount,
    availableBalance = 0,
    taxRate1 = 0,
    taxRate2 = 0,
    taxAmount1 = 0,
    taxAmount2 = 0,
  } = summary;
  const addOn = hasAddOn ? (summary.profileImprovementsDetails?.amount ?? 0) : 0;
  const amountOff = promotion?.promotionAmount ?? 0;
  const discount = promotion?.promotionType === 'Regular' ? amountOff : 0;
  const balance = Math.max(availableBalance, 0);
  const subTotal = toPaise(Math.max(summary.subTotalAmount - balance + addOn - discount, 0));

  // Where the balance has left nothing to tax, only the rates tell the kind of tax.
  const isIgst = taxAmount1 > 0 ? taxAmount2 <= 0 : taxRate2 <= 0;
  const isAsQuoted = addOn === 0 && discount === 0 && balance <= productAmount;
  const taxAt = (rate: number) => Math.round((subTotal * rate) / 100);
  const tax1 = isAsQuoted ? taxAmount1 : taxAt(taxRate1);
  const tax2 = isAsQuoted ? taxAmount2 : isIgst ? 0 : taxAt(taxRate2);
  const lines = { productAmount, balance, addOn, saving: 0, taxes: { isIgst, tax1, tax2 } };

  if (hasUrgencyOffer) {
    const round = planType === 'UPGRADE' ? Math.round : Math.floor;
    const lowerTax = (tax: number) => toPaise(tax - round(OFFER * tax));
    const taxes = { isIgst, tax1: lowerTax(tax1), tax2: lowerTax(tax2) };
    const gst = toPaise(taxes.tax1 + taxes.tax2);
    const saving = Math.round(OFFER * subTotal);
    const lowered = toPaise(subTotal - saving);
    return { ...lines, saving, taxes, subTotal: lowered, gst, total: toPaise(lowered + gst) };
  }
  const gst = toPaise(tax1 + tax2);
  const atHome = isAsQuoted ? summary.finalAmount : subTotal + gst;
  return {
    ...lines,
    subTotal,
    gst,
    total: toPaise(isHomeCurrency ? atHome : Math.max(productAmount - amountOff, 0)),
  };
}
