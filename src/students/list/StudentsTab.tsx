import { useCallback, useState } from 'react';
import { AddNewStudentForm, type InvitedStudent } from '@/classes';
import { clock } from '@/services/clock';
import { accountDate } from '@/services/dates/accountClock';
import { useToday } from '@/services/dates/useToday';
import { useSearch } from '@/services/hooks/useSearch';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront, useOnFocus } from '@/services/navigation/screenHooks';
import { useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import { Pictures } from '@/theme';
import { Button, EmptyState, LinkText } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { clearFilter, useFilterChoices } from '../filter/appliedFilter';
import { ListBar, ListBarButton } from '../parts/ListBar';
import type { StudentItem } from './api';
import { ReferralBanner } from './ReferralBanner';
import { StudentCard } from './StudentCard';
import { StudentDialog } from './StudentDialog';
import { useStudentList } from './useStudentList';

export function StudentsTab() {
  const { query, header } = useSearch();
  const { list, openStudent, openDialog, dialog } = useStudentList(query);
  const filterCount = useStoreField('studentFilterCount');
  const [isAdding, setAdding] = useState(false);
  const [random] = useState(clock.now);
  const add = useCallback(() => setAdding(true), []);
  const isInFront = useIsInFront();
  useFilterChoices();
  useOnFocus(() => store.dispatch(StoreActions.refreshFreeTutorComponent(true)));

  const today = useToday(accountDate);
  const renderItem = useCallback(
    ({ item }: { item: StudentItem }) => (
      <StudentCard
        item={item}
        random={random}
        today={today}
        onPressItem={openStudent}
        openDialog={openDialog}
      />
    ),
    [random, today, openStudent, openDialog],
  );

  function goToNewStudentDetail(saved: InvitedStudent) {
    if (!isInFront()) return;
    openStudent({ ...saved, name: saved.attendeeName, category: saved.courseName, phoneNumber: saved.phone });
  }

  function clearFilters() {
    header.onCancel();
    clearFilter();
  }

  const total = list.rows.length === 0 ? 0 : (list.extra ?? list.rows.length);
  const isCounted = list.hasLoaded && !(list.isOutdated && list.firstPage === 'failed');
  return (
    <>
      <ListBar
        count={isCounted ? `${total} Students` : 'Students'}
        search={header}
        placeholder={filterCount > 0 ? 'Search within applied filters' : 'Search by Name or Phone'}
      >
        <ListBarButton
          icon="filter"
          label="Filter"
          count={filterCount}
          onPress={() => navigate('StudentFilterView')}
        />
        <ListBarButton icon="plus" label="Add" onPress={add} />
      </ListBar>
      <PagedListView
        testID="students"
        list={list}
        renderItem={renderItem}
        ListHeaderComponent={list.hasLoaded ? <ReferralBanner onAdd={add} /> : null}
        empty={filterCount > 0 ? <NoneMatches onClear={clearFilters} /> : <NoStudents onAdd={add} />}
      />
      {dialog ? <StudentDialog {...dialog} /> : null}
      {isAdding ? (
        <AddNewStudentForm
          inModal
          addAttendee={goToNewStudentDetail}
          hideStudentBlock={() => setAdding(false)}
        />
      ) : null}
    </>
  );
}

function NoStudents({ onAdd }: { onAdd: () => void }) {
  return (
    <EmptyState
      picture={Pictures.empty_white_box}
      title="Invite a student to learn from you"
      text="Note that Online teaching tools are free to use on Brivolo"
    >
      <Button onPress={onAdd}>Add Student</Button>
    </EmptyState>
  );
}

function NoneMatches({ onClear }: { onClear: () => void }) {
  return (
    <EmptyState picture={Pictures.empty_white_box} title="No Students.">
      <LinkText onPress={onClear}>Clear Filters</LinkText>
    </EmptyState>
  );
}
