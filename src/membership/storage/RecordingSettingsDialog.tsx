import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { layout, PopupCard, SelectField, Switch, Text, TextBolder } from '@/widgets';
import type { RecordingSettings, Retention } from './api';

const WHOLE_MONTHS = Array.from({ length: 24 }, (_, place) => String(place + 1));

type Props = {
  settings: RecordingSettings;
  onChange: (settings: RecordingSettings) => void;
  onSave: () => void;
  isSaving: boolean;
  onClose: () => void;
};

export function RecordingSettingsDialog({ settings, onChange, onSave, isSaving, onClose }: Props) {
  return (
    <PopupCard
      visible
      title="How long the Class recordings should be kept?"
      closeIcon
      closeOnBackdrop={false}
      onClose={onClose}
      buttons={[{ label: 'Save', onPress: onSave, isSubmitting: isSaving }]}
    >
      <Text variant="note" tone="muted">
        You can configure how long the recordings for your classes should be kept and be available to the
        Students.
      </Text>
      <RetentionChoice
        kind="Demo"
        choices={['0.5', ...WHOLE_MONTHS]}
        retention={settings.demo}
        disabled={isSaving}
        onChange={(demo) => onChange({ ...settings, demo })}
      />
      <RetentionChoice
        kind="Regular"
        choices={WHOLE_MONTHS}
        retention={settings.regular}
        disabled={isSaving}
        onChange={(regular) => onChange({ ...settings, regular })}
      />
    </PopupCard>
  );
}

type ChoiceProps = {
  kind: string;
  choices: string[];
  retention: Retention;
  disabled: boolean;
  onChange: (retention: Retention) => void;
};

function RetentionChoice({ kind, choices, retention, disabled, onChange }: ChoiceProps) {
  const label = `Auto-delete ${kind} Class Recordings`;
  return (
    <View style={styles.choice}>
      <View style={layout.row}>
        <TextBolder variant="body" style={layout.fill}>
          {label}
        </TextBolder>
        <Switch
          label={label}
          controlled
          disabled={disabled}
          value={retention.isOn}
          onValueChange={(isOn) => onChange({ ...retention, isOn })}
        />
      </View>
      {retention.isOn ? (
        <View style={layout.row}>
          <Text variant="body">Delete After</Text>
          <SelectField
            label={`Months to keep ${kind} Class Recordings`}
            options={choices.map((value) => ({ label: value, value }))}
            value={retention.months}
            shownText={retention.months}
            disabled={disabled}
            onChange={(months = retention.months) => onChange({ ...retention, months })}
            style={styles.months}
          />
          <Text variant="body">Months</Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { marginTop: Theme.SPACE_LARGE, gap: Theme.SPACE_SMALL },
  months: { width: 72 },
});
