import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { AppModal, layout, Text, TopBar, Touchable } from '@/widgets';

type Props = { visible: boolean; title: string; onClose: () => void; children: ReactNode };

/** Covers the form while something is chosen for one of its fields. */
export function PickerPage({ visible, title, onClose, children }: Props) {
  return (
    <AppModal placement="full" scrolls={false} label={title} visible={visible} onClose={onClose}>
      <TopBar title={title} onBack={onClose} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </AppModal>
  );
}

type RowProps = { children: string | undefined; tone?: 'link'; onPress: () => void };

export function PickerRow({ children, tone, onPress }: RowProps) {
  return (
    <Touchable feedback="highlight" onPress={onPress} style={[layout.option, styles.row]}>
      <Text variant="lead" tone={tone}>
        {children}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  row: { padding: Theme.SPACE_XLARGE, borderBottomWidth: 1, borderBottomColor: Theme.HAIRLINE_COLOR },
});
