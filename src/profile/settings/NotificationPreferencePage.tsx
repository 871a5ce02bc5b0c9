import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { Pressable } from '@/platform/controls/press';
import { useHeader } from '@/services/navigation/screenHooks';
import { Palette, Theme } from '@/theme';
import { LoadFrame, layout, Switch, Text } from '@/widgets';
import { KIND_LABELS, kindsOf } from './api';
import { NotificationSwitches } from './NotificationSwitches';

export function NotificationPreferencePage() {
  useHeader({ title: 'Manage Notifications' });
  const [switches] = useState(() => new NotificationSwitches());
  const { known, turning, failure } = useWatched(switches);
  useEffect(() => void switches.open(), [switches]);

  if (!known) {
    return (
      <LoadFrame
        status={failure === undefined ? 'loading' : 'failed'}
        message={failure}
        onRetry={switches.open}
      />
    );
  }
  return (
    <View>
      {kindsOf(known).map((kind) => (
        // Screen readers and keyboards reach the switch alone.
        <Pressable
          key={kind}
          accessible={false}
          tabIndex={-1}
          onPress={() => switches.turn(kind)}
          style={styles.row}
        >
          <Text aria-hidden variant="subtitle" style={layout.fill}>
            {KIND_LABELS[kind]}
          </Text>
          <Switch
            controlled
            label={KIND_LABELS[kind]}
            activeColor={Palette.tick}
            value={Boolean(known[kind]) !== turning.includes(kind)}
            onValueChange={() => switches.turn(kind)}
          />
        </Pressable>
      ))}
    </View>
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
