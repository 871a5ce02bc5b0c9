import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStateFor } from '@/services/hooks/useStateFor';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { usePagedList } from '@/services/paging/usePagedList';
import { Theme } from '@/theme';
import { EmptyState, IconTabBar, LoadFrame } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { BankAccountPrompt } from '../parts/BankAccountPrompt';
import { NO_TRANSFERS } from '../parts/PaymentRow';
import { loadHeader, loadPaymentsOf, loadTransfersOf, type MoneyRow } from './api';
import { MoneyListRow } from './MoneyListRow';
import { PeriodMenu } from './PeriodMenu';
import { ALL_TIME } from './periods';
import { Totals } from './Totals';

const LISTS = {
  'Student Payments': {
    kind: 'payment',
    loadRows: loadPaymentsOf,
    nothing: 'No payment has been received from students.',
  },
  'Account Transfers': { kind: 'transfer', loadRows: loadTransfersOf, nothing: NO_TRANSFERS },
} as const;
type Tab = keyof typeof LISTS;

const TABS = (Object.keys(LISTS) as Tab[]).map((name) => ({ name }));
const idOf = ({ id }: MoneyRow) => id;

/** The money of a period: its totals over the single payments or transfers, all in one scrolling list. */
export function StudentPaymentsView({ params }: ScreenProps<'StudentPaymentsView'>) {
  useHeader({ title: 'Student Payments' });
  const [tab, setTab] = useStateFor<Tab>(
    params,
    params.openAccTransfer ? 'Account Transfers' : 'Student Payments',
  );
  const [period, setPeriod] = useState(ALL_TIME);
  const { kind, loadRows, nothing } = LISTS[tab];

  const totals = useNews(useLoaded(async () => ({ period, header: await loadHeader(period.filter) })));
  const load = useMemo(() => loadRows(period.filter), [loadRows, period]);
  const list = useNews(usePagedList(load, idOf));

  const reloadTotals = totals.reload;
  useEffect(() => {
    if (period !== ALL_TIME) void reloadTotals();
  }, [period, reloadTotals]);

  useOnReturn(() => {
    void reloadTotals();
    list.reload();
  });

  function refresh() {
    void reloadTotals();
    return list.refresh();
  }

  const isOutdated = totals.data?.period.label !== period.label;
  function retry() {
    if (isOutdated) void reloadTotals();
    return list.reload();
  }

  const head = (
    <View style={styles.head}>
      {totals.data ? (
        <Totals header={totals.data.header} isOutdated={isOutdated}>
          {/* A copy, so that choosing the current period again reloads it. */}
          <PeriodMenu period={period} onChoose={(chosen) => setPeriod({ ...chosen })} />
        </Totals>
      ) : totals.status === 'failed' ? (
        <LoadFrame status="failed" message={totals.message} onRetry={reloadTotals} />
      ) : null}
      <IconTabBar tabs={TABS} selected={tab} onSelect={setTab} />
    </View>
  );

  return (
    <PagedListView
      // A new edition would scroll to the top, away from the tab that was just pressed.
      list={{ ...list, refresh, reload: retry, edition: 0 }}
      rows={list.rows[0]?.kind === kind ? list.rows : []}
      renderItem={({ item }) => <MoneyListRow row={item} />}
      ListHeaderComponent={head}
      empty={
        kind === 'transfer' && list.extra?.addBank ? (
          <BankAccountPrompt />
        ) : (
          <EmptyState icon="wallet" text={nothing} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ head: { backgroundColor: Theme.LIGHT_GREY_COLOR } });
