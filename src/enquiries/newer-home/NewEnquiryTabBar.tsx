import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { TabActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStoreField } from '@/services/store/hooks';
import { Theme } from '@/theme';
import { Badge, IconButton, LinkText } from '@/widgets';
import { clearFilter, useFilterGroups } from '../filter/appliedFilter';
import { chosenGroupCount, newDashboardFilter, newDashboardGroups } from '../filter/enquiryFilter';
import { FilterDialog } from '../filter/FilterDialog';
import { TabButtons } from '../tabs/TabButtons';

type Props = Pick<MaterialTopTabBarProps, 'state' | 'navigation'> & {
  hasFree: boolean;
  onFreeSelected: (isSelected: boolean) => void;
};

export function NewEnquiryTabBar({ state, navigation, hasFree, onFreeSelected }: Props) {
  const { data } = useStoreField('enquiryCountsObject');
  const selected = state.routes[state.index]?.name;
  const counts: Record<string, number | undefined> = {
    New: data.newEnquiryCount,
    Inbound: data.inboundEnquiryCount,
    Reduced: data.reducedCoinsEnqCount,
    Free: data.freeenquiryCount,
  };

  useEffect(() => {
    onFreeSelected(selected === 'Free');
    // Not `navigate`, which would also close an enquiry's page that lies over home.
    if (selected === 'Free' && !hasFree)
      navigation.dispatch({ ...TabActions.jumpTo('New'), target: state.key });
  }, [selected, hasFree, onFreeSelected, navigation, state.key]);

  return (
    <View style={styles.row}>
      <TabButtons
        state={state}
        navigation={navigation}
        labelOf={(tab) => (tab === 'Reduced' ? 'Reduced Coins' : tab)}
        unreadCountOf={(tab) => (tab === selected ? 0 : (counts[tab] ?? 0))}
      />
      <FilterButton />
    </View>
  );
}

function FilterButton() {
  const [isOpen, setOpen] = useState(false);
  const filterCount = chosenGroupCount(newDashboardFilter(useStoreField('filterObj')));
  const groupLoad = useFilterGroups();
  return (
    <>
      <IconButton
        icon="filter"
        label={filterCount > 0 ? `Filter, ${filterCount} chosen` : 'Filter'}
        onPress={() => setOpen(true)}
      >
        <Badge count={filterCount} color={Theme.ORANGE_COLOR} style={styles.count} />
      </IconButton>
      {filterCount > 0 && <LinkText onPress={clearFilter}>Clear</LinkText>}
      {isOpen && (
        <FilterDialog groupLoad={groupLoad} offered={newDashboardGroups} onClose={() => setOpen(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: Theme.SPACE_MEDIUM },
  count: { position: 'absolute', top: 0, right: 2 },
});
