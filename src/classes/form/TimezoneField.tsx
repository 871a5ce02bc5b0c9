import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { clock } from '@/services/clock';
import { type AccountZone, accountZone } from '@/services/dates/accountClock';
import { formatDate } from '@/services/dates/DateUtils';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';
import { Icon, Theme } from '@/theme';
import { LoadFrame, layout, PopupCard, Spinner, Text, TimeZonePickerSelect, Touchable } from '@/widgets';
import { changeTimezone } from './api';
import { FORM_TIME } from './repeat';
import type { FormChoices } from './useClassForm';

/** The zone of the whole account, not of this class alone. */
type Props = {
  choices: FormChoices;
  onChange: (zoneBefore: AccountZone) => void;
};

export function TimezoneField({ choices, onChange }: Props) {
  const [isChanging, setChanging] = useState(false);
  const { data } = choices.timezone;
  /** Until the account's clock is known again: a change that has failed may be made all the same. */
  const zoneBefore = useRef<AccountZone>(undefined);
  const follow = useStableCallback(onChange);
  useEffect(() => {
    if (!data || !zoneBefore.current) return;
    follow(zoneBefore.current);
    zoneBefore.current = undefined;
  }, [data, follow]);
  const { currentTimezone = 'India Standard Time', currentTime = clock.now() } = data ?? {};
  const line = `${currentTimezone} (${formatDate(currentTime, FORM_TIME)})`;
  return (
    <>
      <Touchable
        label={`Timezone, ${line}`}
        onPress={() => setChanging(true)}
        style={[layout.row, styles.line]}
      >
        <Icon name="globe" color={Theme.MEDIUM_TXT_COLOR} />
        <Text variant="note" tone="muted" style={layout.shrink}>
          {line}
        </Text>
        {choices.timezone.status === 'loading' ? (
          <Spinner size={16} style={styles.spinner} />
        ) : (
          <Icon name="caret-down-filled" size={16} color={Theme.MEDIUM_TXT_COLOR} />
        )}
      </Touchable>
      {isChanging ? (
        <ChangeTimezoneDialog
          choices={choices}
          onSave={() => {
            zoneBefore.current = accountZone.getState();
          }}
          onClose={() => setChanging(false)}
        />
      ) : null}
    </>
  );
}

type DialogProps = { choices: FormChoices; onSave: () => void; onClose: () => void };

function ChangeTimezoneDialog({ choices, onSave, onClose }: DialogProps) {
  const { data, status, message, reload } = choices.timezones;
  const isClockKnown = choices.timezone.answers !== undefined;
  const [picked, setPicked] = useState<{ zone: string | undefined }>();
  const zone = picked ? picked.zone : data?.currentTimezone;
  const [save, isSubmitting] = useSubmitOnce(async () => {
    if (!zone) return;
    onSave();
    const change = changeTimezone(zone);
    await Promise.allSettled([change]);
    void reload();
    const isFollowed = await choices.timezone.reload();
    await change;
    if (isFollowed) onClose();
    else showSnackBarMessage('', SOMETHING_WENT_WRONG);
  });

  return (
    <PopupCard
      visible
      title="Change Timezone"
      closeIcon
      buttons={[{ label: 'Save', onPress: save, isSubmitting, disabled: !zone || !isClockKnown }]}
      // While it is under way, nobody knows by which clock the form's times would be read.
      onClose={() => isSubmitting || onClose()}
    >
      <LoadFrame status={status} message={message} onRetry={reload}>
        <TimeZonePickerSelect
          timezoneArray={Object.entries(data?.timeZones ?? {}).map(([label, value]) => ({ label, value }))}
          currentTimezoneFor={zone}
          handleTimezoneChange={(chosen) => setPicked({ zone: chosen })}
        />
      </LoadFrame>
    </PopupCard>
  );
}

const styles = StyleSheet.create({ line: { minHeight: 44 }, spinner: { flexGrow: 0 } });
