import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Palette, Shadows, Theme } from '@/theme';
import { layout, Pill, Text, TextBolder } from '@/widgets';
import { PayButton, SecurePayments } from '../payment/payingParts';
import { type Offer, onlyContinues } from './offerRules';
import type { CoinPurchase } from './useCoinPurchase';

export type ViewProps = { offer: Offer; purchase: CoinPurchase; currencySymbol: string };

export type PanelLook = { fill: string; ink: string };

export const PLAN_PANELS: PanelLook[] = [
  { fill: Palette.teal, ink: Theme.DARK_TXT_COLOR },
  { fill: Palette.yellow, ink: Theme.DARK_TXT_COLOR },
  { fill: Palette.coral, ink: Theme.WHITE_COLOR },
];

const NO_PANEL: PanelLook = { fill: Theme.TRANSPARENT, ink: Theme.DARK_TXT_COLOR };

export const PAID_BENEFITS = [
  'Respond to Student Enquiries',
  'Demo requests from Students',
  'Rank higher among other Tutors',
  'Become a Top Tutor Partner and earn more',
];

type PanelProps = {
  look: PanelLook | undefined;
  currencySymbol: string;
  price: string | undefined;
  listPrice?: string | false;
  tag?: string | false;
  terms?: string[];
};

export function PricePanel({
  look = NO_PANEL,
  currencySymbol,
  price = '',
  listPrice,
  tag,
  terms,
}: PanelProps) {
  const ink = [layout.centred, { color: look.ink }];
  return (
    <View style={[styles.panel, { backgroundColor: look.fill }]}>
      {listPrice ? (
        <Text variant="note" style={[ink, styles.struck]}>{`${currencySymbol} ${listPrice}`}</Text>
      ) : null}
      <TextBolder variant="title" style={ink}>{`${currencySymbol} ${price}`}</TextBolder>
      {terms?.map((term, place) => (
        <Text key={term} variant={place === 0 ? 'note' : 'tag'} style={[ink, place > 0 && styles.smallPrint]}>
          {term}
        </Text>
      ))}
      {tag ? <Pill label={tag} small /> : null}
    </View>
  );
}

export function Benefits({ lead, lines }: { lead?: string | false; lines: string[] }) {
  return (
    <>
      {lead ? <TextBolder variant="caption">{lead}</TextBolder> : null}
      {lines.map((line) => (
        <View key={line} style={styles.benefit}>
          <Icon name="check" size={16} color={Theme.PRIMARY_COLOR} style={styles.tick} />
          <Text variant="caption" tone="muted" style={entryStyles.grows}>
            {line}
          </Text>
        </View>
      ))}
    </>
  );
}

export function ChosenMark({ isChosen }: { isChosen: boolean }) {
  return (
    <Icon
      name={isChosen ? 'checkbox-checked-filled' : 'checkbox'}
      size={24}
      color={isChosen ? Theme.PRIMARY_COLOR : Theme.LIGHT_TXT_COLOR}
    />
  );
}

export function ViewHeading({ title, children }: { title?: string; children?: ReactNode }) {
  if (!title && !children) return null;
  return (
    <View style={layout.lines}>
      {title ? (
        <TextBolder role="heading" variant="title" style={layout.centred}>
          {title}
        </TextBolder>
      ) : null}
      {children ? (
        <Text variant="body" tone="muted" style={layout.centred}>
          {children}
        </Text>
      ) : null}
    </View>
  );
}

export function PayForEntry({ offer, purchase }: Omit<ViewProps, 'currencySymbol'>) {
  const continues = onlyContinues(offer, purchase.activeIndex);
  return (
    <>
      <PayButton
        label={continues ? 'Continue' : 'Pay Now'}
        onPress={purchase.pay}
        isSubmitting={purchase.isBusy}
        disabled={!purchase.chosen || purchase.promo.isChecking}
      />
      {continues ? null : <SecurePayments />}
    </>
  );
}

export const entryStyles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 12,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.card,
  },
  body: { flex: 1, gap: Theme.SPACE_SMALL, padding: Theme.SPACE_LARGE },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  grows: { flex: 1 },
});

const styles = StyleSheet.create({
  panel: { width: 100, alignItems: 'center', justifyContent: 'center', gap: 2, padding: 6 },
  struck: { textDecorationLine: 'line-through' },
  smallPrint: { lineHeight: 13 },
  benefit: { flexDirection: 'row', gap: 6 },
  tick: { marginTop: 1 },
});
