import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkCalendarAccess } from '@/platform/outside/phoneCalendar';
import { openAppSettings } from '@/platform/permissions';
import { useTimers } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader, useOnLeave } from '@/services/navigation/screenHooks';
import { tellClassChange } from '@/services/news';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { Theme } from '@/theme';
import { FormPage, LinkText, layout, PopupCard, Switch, Text, TextBolder } from '@/widgets';
import { initialiseCalendar } from './DeviceCalendarSync';

const SYNC = "Sync my Class Schedule with my Phone's Calendar";
/** The phone shows its own prompt or its settings only once our dialog has gone. */
const PAUSE = 1000;

const ACCESS_TEXTS = {
  denied: {
    text: "We need access to write to your Phone's Calendar. Please allow the access by turning on the Calendar permission in your Phone Settings",
    button: 'Go to Settings',
  },
  undetermined: {
    text: "We need access to write to your Phone's Calendar. Please allow the access when prompted",
    button: 'Okay',
  },
};

export function SettingsPage({ params }: ScreenProps<'SettingsPage'>) {
  useHeader({ title: 'Settings' });
  useOnLeave(() => params.updateStateOnBack?.());
  const timers = useTimers();
  const { data: isOn = false, reload } = useLoaded(StorageUtils.getCalendarSyncOn);
  const [dialog, setDialog] = useState({
    isOpen: false,
    access: 'undetermined' as keyof typeof ACCESS_TEXTS,
  });
  const closeDialog = () => setDialog({ ...dialog, isOpen: false });

  async function showSwitchedOn() {
    tellClassChange();
    await reload();
  }

  const [toggle] = useSubmitOnce(async () => {
    if (isOn) return StorageUtils.saveCalendarSyncOn(false).then(reload);
    const access = await checkCalendarAccess();
    if (access !== 'authorized') return setDialog({ isOpen: true, access });
    await StorageUtils.saveCalendarSyncOn(true);
    await showSwitchedOn();
  });

  const [seekAccess] = useSubmitOnce(async () => {
    if (dialog.access === 'denied') await openAppSettings();
    else if (await initialiseCalendar()) await showSwitchedOn();
  });

  function goOn() {
    closeDialog();
    timers.cancelAll();
    timers.after(PAUSE, seekAccess);
  }

  return (
    <FormPage>
      <View style={styles.setting}>
        <TextBolder variant="lead" style={layout.fill}>
          {SYNC}
        </TextBolder>
        <Switch controlled label={SYNC} value={isOn} onValueChange={() => toggle()} />
      </View>
      <PopupCard
        visible={dialog.isOpen}
        onClose={closeDialog}
        title="Allow Access"
        buttons={[{ label: ACCESS_TEXTS[dialog.access].button, onPress: goOn }]}
        footer={
          <LinkText onPress={closeDialog} style={layout.centred}>
            Cancel
          </LinkText>
        }
      >
        <Text variant="lead" tone="muted" style={layout.centred}>
          {ACCESS_TEXTS[dialog.access].text}
        </Text>
      </PopupCard>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  setting: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
});
