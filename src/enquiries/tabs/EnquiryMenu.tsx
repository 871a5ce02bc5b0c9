import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { useTimers } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { useStoreField } from '@/services/store/hooks';
import { Pictures, Theme } from '@/theme';
import { Badge, IconButton, LinkText, type MenuOption, PopoverMenu } from '@/widgets';
import { closedCountOf } from '../counts';
import { clearFilter, useFilterGroups } from '../filter/appliedFilter';
import { FilterDialog } from '../filter/FilterDialog';
import { ArchiveClosedDialog } from './ArchiveClosedDialog';

/** The filter comes once the menu has faded, and goes once the lists behind it have had time to reload. */
const FILTER_DELAY = 500;

/** The three dots beside the tabs, and all that they open. */
export function EnquiryMenu({ counts, offersClosed }: { counts: EnquiryCounts; offersClosed: boolean }) {
  const anchor = useRef<View>(null);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [showFilter, setShowFilter] = useState(false);
  const [showConfirmation, setShowConfirmation] = useState(false);
  const filterCount = useStoreField('filterCount');
  const groupLoad = useFilterGroups();
  const timers = useTimers();
  const toggleFilter = (isShown: boolean) => timers.after(FILTER_DELAY, () => setShowFilter(isShown));

  const appliedFilter = (
    <View style={styles.appliedFilter}>
      <Badge count={filterCount} color={Theme.ORANGE_COLOR} />
      <LinkText
        style={styles.clear}
        onPress={() => {
          clearFilter();
          setMenuOpen(false);
        }}
      >
        Clear
      </LinkText>
    </View>
  );
  const closedOptions: MenuOption[] = [
    {
      label: 'Closed Enquiries',
      icon: <Image source={Pictures.closed_enq} resizeMode="contain" style={styles.picture} />,
      onPress: () =>
        navigate('ArchivedEnquiryPage', { showClosedEnq: true, enqCount: closedCountOf(counts) }),
    },
    {
      label: 'Archive All Closed',
      icon: <Image source={Pictures.archived_closed} resizeMode="contain" style={styles.picture} />,
      onPress: () => setShowConfirmation(true),
    },
  ];
  const options: MenuOption[] = [
    {
      label: 'Filter',
      icon: 'filter',
      beside: filterCount > 0 && appliedFilter,
      onPress: () => {
        void groupLoad.reload();
        toggleFilter(true);
      },
    },
    ...(offersClosed ? closedOptions : []),
    {
      label: 'Archived Enquiries',
      icon: 'archive',
      onPress: () =>
        navigate('ArchivedEnquiryPage', { showClosedEnq: false, enqCount: counts.data.archivedCount }),
    },
  ];

  return (
    <>
      <IconButton
        ref={anchor}
        icon="dots-vertical"
        label={filterCount > 0 ? `Inbox options, ${filterCount} chosen` : 'Inbox options'}
        aria-expanded={isMenuOpen}
        onPress={() => setMenuOpen(true)}
      >
        <Badge count={filterCount} color={Theme.ORANGE_COLOR} style={styles.dot} />
      </IconButton>
      <PopoverMenu
        anchor={anchor}
        label="Inbox options"
        options={options}
        visible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
      />
      {showFilter && <FilterDialog groupLoad={groupLoad} onClose={() => toggleFilter(false)} />}
      {showConfirmation && <ArchiveClosedDialog onClose={() => setShowConfirmation(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', top: 0, right: 2 },
  picture: { width: 20, height: 20 },
  appliedFilter: { flexDirection: 'row', alignItems: 'center' },
  clear: { paddingLeft: Theme.SPACE_LARGE, paddingRight: Theme.SPACE_XLARGE },
});
