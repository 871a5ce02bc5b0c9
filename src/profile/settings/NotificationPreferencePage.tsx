import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '@/platform/controls/press';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useHeader } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Palette, Theme } from '@/theme';
import { LoadFrame, layout, Switch, Text } from '@/widgets';
import {
  KIND_LABELS,
  kindsOf,
  loadPreference,
  loadStoredPreference,
  type NotificationKind,
  turnTo,
} from './api';

export function NotificationPreferencePage() {
  useHeader({ title: 'Manage Notifications' });
  const stored = useLoaded(loadStoredPreference).data;
  const { status, data: known = stored, message, reload, update } = useNews(useLoaded(loadPreference));
  return (
    <LoadFrame status={known ? 'ready' : status} message={message} onRetry={reload}>
      {known &&
        kindsOf(known).map((kind) => (
          <KindSwitch
            key={kind}
            kind={kind}
            isOn={known[kind] === true}
            onTurned={(isOn) => update((before) => ({ ...before, [kind]: isOn }))}
          />
        ))}
    </LoadFrame>
  );
}

type Props = { kind: NotificationKind; isOn: boolean; onTurned: (isOn: boolean) => void };

function KindSwitch({ kind, isOn, onTurned }: Props) {
  const [wanted, setWanted] = useState(isOn);
  const [turn, isTurning] = useSubmitOnce(async () => {
    setWanted(!isOn);
    await turnTo(!isOn, kind);
    onTurned(!isOn);
  });
  return (
    // Screen readers and keyboards reach the switch alone.
    <Pressable accessible={false} tabIndex={-1} onPress={turn} style={styles.row}>
      <Text aria-hidden variant="subtitle" style={layout.fill}>
        {KIND_LABELS[kind]}
      </Text>
      <Switch
        controlled
        label={KIND_LABELS[kind]}
        activeColor={Palette.tick}
        value={isTurning ? wanted : isOn}
        onValueChange={turn}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.SPACE_XLARGE,
    paddingRight: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
});
