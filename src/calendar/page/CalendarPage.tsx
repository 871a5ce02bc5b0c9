import { memo, useEffect } from 'react';
import { inBackground } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnFocus, useOnReturn } from '@/services/navigation/screenHooks';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { useChanged } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import { IconButton, LinkText } from '@/widgets';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { checkSettings, checkSettingsSoon } from '../sync/DeviceCalendarSync';
import { WeekBar } from '../week/WeekBar';
import { CalendarAddMenu } from './CalendarAddMenu';
import { CalendarWeekView } from './CalendarWeekView';
import { type CalendarWeek, useCalendarWeek } from './useCalendarWeek';

export function CalendarPage({ params }: ScreenProps<'CalendarPage'>) {
  const close = useCloseScreen();
  return <Calendar addsClassAtOnce={params.isTrialClass} demoOf={params.demoOf} onBack={close} />;
}

export const CalendarTab = () => <Calendar />;

/** A swipe leaves it as it is. */
const HeaderBar = memo(DashboardHeaderBar);

type Props = { addsClassAtOnce?: boolean; demoOf?: Id; onBack?: () => void };

function Calendar({ addsClassAtOnce, demoOf, onBack }: Props) {
  const week = useCalendarWeek(demoOf);
  const { addClass } = week;

  useEffect(() => {
    inBackground(endIntroduction(), 'Ending the introduction of the calendar');
    checkSettings();
  }, []);
  useEffect(() => {
    if (addsClassAtOnce) addClass();
  }, [addsClassAtOnce, addClass]);
  useOnReturn(week.reload);
  useOnReturn(checkSettings);
  // A changed class is news too, and then the copy does not wait.
  useChanged('newsCount', checkSettingsSoon);
  useChanged('refreshCalendarEventCount', checkSettings);
  useOnFocus(() => store.dispatch(StoreActions.refreshFreeTutorComponent(true)));

  return (
    <>
      <HeaderBar title="Calendar" onBack={onBack} />
      <WeekBar day={week.day}>
        {week.isAwayFromToday ? (
          <LinkText maxFontSizeMultiplier={1.3} onPress={week.scrollToToday}>
            Today
          </LinkText>
        ) : null}
        <Tools addClass={addClass} openAvailability={week.openAvailability} />
      </WeekBar>
      <CalendarWeekView week={week} />
    </>
  );
}

const Tools = memo(function Tools({
  addClass,
  openAvailability,
}: Pick<CalendarWeek, 'addClass' | 'openAvailability'>) {
  return (
    <>
      <IconButton
        icon="settings"
        label="Calendar settings"
        size={20}
        color={Theme.LIGHT_TXT_COLOR}
        onPress={() => navigate('SettingsPage')}
      />
      <CalendarAddMenu onAddClass={() => addClass()} onAddAvailability={openAvailability} />
    </>
  );
});

async function endIntroduction() {
  if ((await StorageUtils.showCalendarGetStarted()) === 'true')
    await StorageUtils.setShowCalendarGetStarted(false);
}
