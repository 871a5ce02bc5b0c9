import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { clock } from '@/services/clock';
import { formatDate } from '@/services/dates/DateUtils';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusal } from '@/services/network/outcome';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';
import { Icon, Theme } from '@/theme';
import { LoadFrame, layout, PopupCard, Spinner, Text, TimeZonePickerSelect, Touchable } from '@/widgets';
import { changeTimezone } from './api';
import { FORM_TIME } from './repeat';
import type { FormChoices } from './useClassForm';

/** The zone of the whole account, not of this class alone. */
type Props = {
  choices: FormChoices;
  /** Hands back what is to be done once the account has its new zone. */
  beforeChange?: () => () => void;
};

export function TimezoneField({ choices, beforeChange }: Props) {
  const [isChanging, setChanging] = useState(false);
  const { currentTimezone = 'India Standard Time', currentTime = clock.now() } = choices.timezone.data ?? {};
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
          beforeChange={beforeChange}
          onClose={() => setChanging(false)}
        />
      ) : null}
    </>
  );
}

function ChangeTimezoneDialog({ choices, beforeChange, onClose }: Props & { onClose: () => void }) {
  const { data, status, message, reload } = choices.timezones;
  const [picked, setPicked] = useState<{ zone: string | undefined }>();
  const zone = picked ? picked.zone : data?.currentTimezone;
  // Made before the first try, since one that fails may have changed the zone all the same.
  const [afterChange] = useState(() => beforeChange?.());
  const [save, isSubmitting] = useSubmitOnce(async () => {
    if (!zone) return;
    const change = changeTimezone(zone);
    await Promise.allSettled([change]);
    void reload();
    // Until the clock is known, the form's times would be read by the old one.
    const isClockKnown = await choices.timezone.reload();
    if (isClockKnown) afterChange?.();
    const outcome = await change;
    if (!outcome.isDone) return tellRefusal(outcome);
    if (isClockKnown) onClose();
    else showSnackBarMessage('', SOMETHING_WENT_WRONG);
  });

  return (
    <PopupCard
      visible
      title="Change Timezone"
      closeIcon
      buttons={[{ label: 'Save', onPress: save, isSubmitting, disabled: !zone }]}
      onClose={onClose}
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
