import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { FormPage, LoadFrame, SectionCard, Text } from '@/widgets';
import { OrderNotes } from '../payment/checkoutNotes';
import { PayButton, PaymentErrorDialog, SecurePayments } from '../payment/payingParts';
import { GivenPromoCode, PromoCodeEntry } from '../promo/orderPromoRows';
import { OfferPrice, PackageRows } from '../shared/PackageRows';
import type { PlanPackage } from '../shared/packages';
import { AddOn } from './AddOn';
import { loadPackages } from './api';
import { OrderTotals, PlanLines, UrgencyOffer } from './orderLines';
import { type OrderParams, useOrder } from './useOrder';

type Props = {
  params: OrderParams;
  /** From the newer upgrade page: the code comes with it, and there is no limited-time offer. */
  isUpgrade?: boolean;
};

export const OrderSummaryPage = ({ params }: ScreenProps<'OrderSummaryPage'>) => (
  <OrderPage params={params} />
);

export const OrderSummaryForUpgrade = ({ params }: ScreenProps<'OrderSummaryForUpgrade'>) => (
  <OrderPage params={params} isUpgrade />
);

function OrderPage(props: Props) {
  useHeader({ title: 'Order Summary' });
  return props.params.showPackages ? <OrderOfTier {...props} /> : <Order {...props} />;
}

function OrderOfTier({ params, isUpgrade }: Props) {
  const { status, data, message, reload } = useLoaded(() => loadPackages(params.planType, params.tierName));
  const { packages, paymentVisitId } = data ?? {};
  const pricingPlanId = (packages?.[1] ?? packages?.[0])?.pricingPlanId;
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <Order
        params={{ ...params, pricingPlanId, paymentVisitId }}
        isUpgrade={isUpgrade}
        packages={packages}
      />
    </LoadFrame>
  );
}

function Order({ params, isUpgrade, packages }: Props & { packages?: PlanPackage[] }) {
  const order = useOrder(params, !isUpgrade);
  const { loaded, bill, promo, payment, currencySymbol } = order;
  const summary = loaded.data;
  const PromoCode = isUpgrade ? GivenPromoCode : PromoCodeEntry;
  return (
    <FormPage edgeToEdge contentContainerStyle={[styles.fill, payment.isStarting && styles.frozen]}>
      {packages ? (
        <SectionCard title="Select the Premium membership duration">
          <PackageRows
            packages={packages}
            chosenId={order.pricingPlanId}
            onChoose={({ pricingPlanId }) => order.changePricingPlan(pricingPlanId)}
            detailOf={({ coins = 0 }) => `${coins} coins`}
            priceOf={(planPackage) => <OfferPrice planPackage={planPackage} prefix={currencySymbol} />}
          />
        </SectionCard>
      ) : null}
      <LoadFrame status={loaded.status} message={loaded.message} onRetry={loaded.reload}>
        {summary && bill ? (
          <>
            <SectionCard style={styles.card}>
              <PlanLines summary={summary} bill={bill} currencySymbol={currencySymbol} />
              <PromoCode promo={promo} currencySymbol={currencySymbol} />
              {bill.hasUrgencyOffer ? (
                <UrgencyOffer summary={summary} bill={bill} currencySymbol={currencySymbol} />
              ) : null}
              {bill.isAddOnOffered ? (
                <AddOn summary={summary} isIncluded={bill.hasAddOn} onRemovedChange={order.setAddOnRemoved} />
              ) : null}
              <OrderTotals bill={bill} currencySymbol={currencySymbol} isUpgrade={isUpgrade} />
              <PayButton
                label={isUpgrade ? 'Upgrade Now' : 'Pay Now'}
                onPress={order.pay}
                isSubmitting={payment.isStarting}
                disabled={promo.isChecking}
              />
            </SectionCard>
            <View style={styles.smallPrint}>
              <SecurePayments />
              {params.tierName === 'UPGRADE' ? (
                <Text variant="note">
                  Tap on “Pay Now” above to make a payment and get instant Premium Membership.
                </Text>
              ) : null}
              <OrderNotes isPartnership={Boolean(params.subscriptionPlan)} />
            </View>
          </>
        ) : null}
      </LoadFrame>
      <PaymentErrorDialog payment={payment} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  // The order is on its way, and what is shown must stay what was sent.
  frozen: { pointerEvents: 'none' },
  card: { gap: Theme.SPACE_MEDIUM },
  smallPrint: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE, paddingTop: Theme.SPACE_MEDIUM },
});
