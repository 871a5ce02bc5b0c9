import { StyleSheet, View } from 'react-native';
import { accountDate } from '@/services/dates/accountClock';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { getOrdinalSuffix } from '@/services/textFormats';
import { Theme } from '@/theme';
import { DoneMark, figureField, IconButton, Input, LinkText, layout, PriceInput, Text } from '@/widgets';
import { DateTimeField } from '@/widgets/choices/DateTimeField';
import { plainMoney } from '../../amounts';
import { DAY_PATTERN } from '../../dayPattern';
import { AMOUNT_TOO_HIGH, bandFault, unplannedFeeOf } from '../feeChecks';
import { type InstalmentRow, perHourOf, TODAY, withAnotherInstalment } from '../feeForm';
import { EitherField, type FormProps } from './fields';

type Props = FormProps & { currency: string };

/** All at once, or in instalments. The rows are kept while "Full Payment" is chosen. */
export function PaymentOptions({ fault, ...props }: Props & { fault: string | undefined }) {
  const { form, change, currency } = props;
  const rows = form.instalments;
  const warning = fault ?? (unplannedFeeOf(form) < 0 ? AMOUNT_TOO_HIGH : undefined);

  function choose(isPartialChosen: boolean) {
    change({
      isPartialChosen,
      instalments: isPartialChosen && rows.length === 0 ? withAnotherInstalment(rows) : rows,
    });
  }

  return (
    <View style={layout.lines}>
      <EitherField
        label="Payment:"
        choices={['Full Payment', 'Partial Payment']}
        isSecond={form.isPartialChosen}
        onChange={choose}
      />
      {form.isPartialChosen ? (
        <>
          <View aria-hidden style={styles.row}>
            <Text variant="note" tone="muted" style={layout.fill}>
              Amount
            </Text>
            <Text variant="note" tone="muted" style={styles.hours}>
              Hours
            </Text>
            <Text variant="note" tone="muted" style={styles.date}>
              Due Date
            </Text>
          </View>
          {rows.map((row, place) =>
            row.isPaid ? (
              <View key={row.key} style={[styles.row, styles.paid]}>
                <Text variant="body" style={layout.fill}>{`${currency}${row.amount}`}</Text>
                <Text variant="body" style={styles.hours}>
                  {row.instalmentHours}
                </Text>
                <View style={styles.date}>
                  <DoneMark>Paid</DoneMark>
                </View>
              </View>
            ) : (
              <OpenInstalment key={row.key} row={row} place={place} {...props} />
            ),
          )}
          {warning ? (
            <Text aria-live="polite" variant="note" tone="error">
              {warning}
            </Text>
          ) : null}
          <LinkText onPress={() => change({ instalments: withAnotherInstalment(rows) })}>
            Add Another Installment
          </LinkText>
        </>
      ) : null}
    </View>
  );
}

function OpenInstalment({
  row,
  place,
  form,
  change,
  currency,
}: Props & { row: InstalmentRow; place: number }) {
  const name = `${getOrdinalSuffix(place + 1)} installment`;
  const perHour = perHourOf(row);
  const isDueToday = row.dueDate === TODAY;

  const edit = (fields: Partial<InstalmentRow>) =>
    change({ instalments: form.instalments.map((each) => (each === row ? { ...row, ...fields } : each)) });
  const remove = () =>
    change({
      instalments: form.instalments.filter((each) => each !== row),
      removedIds: row.id === undefined ? form.removedIds : [...form.removedIds, String(row.id)],
    });

  return (
    <View>
      <View style={styles.row}>
        <PriceInput
          label={`Amount of the ${name}`}
          placeholder="0"
          tutorCurrencyCode={currency}
          style={layout.fill}
          textInputStyle={styles.narrow}
          {...figureField(row.amount, (amount) => edit({ amount }))}
        />
        <Input
          aria-label={`Hours of the ${name}`}
          placeholder="0"
          style={styles.hours}
          textInputStyle={styles.narrow}
          {...figureField(row.instalmentHours, (instalmentHours) => edit({ instalmentHours }))}
        />
        <DateTimeField
          mode="date"
          label={`Due date of the ${name}`}
          placeholder="Due Date"
          pattern={isDueToday ? `[${TODAY}]` : DAY_PATTERN}
          showIcon={false}
          disabled={isDueToday}
          minimumDate={accountDate()}
          value={isDueToday ? accountDate() : parseDate(row.dueDate, DAY_PATTERN)}
          onChange={(day) => edit({ dueDate: formatDate(day, DAY_PATTERN) })}
          style={styles.date}
        />
      </View>
      {/* The bin stands on this line: a small phone has no room for it beside three fields. */}
      <View style={styles.row}>
        <View style={layout.fill}>
          {perHour ? (
            <Text variant="caption" tone="muted">
              {`${plainMoney(currency)(perHour)} per hour  `}
              <Text variant="caption" tone="error">
                {bandFault(form, perHour, currency)}
              </Text>
            </Text>
          ) : null}
        </View>
        {place > 0 ? (
          <IconButton icon="trash" size={18} label={`Remove the ${name}`} onPress={remove} />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 6 },
  paid: { minHeight: 44 },
  hours: { width: 50 },
  date: { width: 112 },
  narrow: { fontSize: Theme.FONT_SIZE_MEDIUM, paddingRight: 2 },
});
