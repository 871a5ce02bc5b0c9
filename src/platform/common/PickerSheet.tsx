import type { ReactNode } from 'react';
import { Button, Modal, StyleSheet, View } from 'react-native';
import { shade, Theme } from '@/theme';
import { Pressable, usePress } from '../controls/press';
import { ModalTurn } from './ModalTurn';

type PickerSheetProps = { onDone: () => void; onCancel: () => void; children: ReactNode };

/** An iPhone's picker wheels come without a dialog; this is the sheet that they stand in. */
export function PickerSheet({ onDone, onCancel, children }: PickerSheetProps) {
  return (
    <ModalTurn>
      <Modal transparent onRequestClose={onCancel}>
        <Pressable accessible={false} onPress={onCancel} style={styles.backdrop} />
        <View style={styles.sheet}>
          <View style={styles.buttons}>
            <Button title="Cancel" onPress={usePress(onCancel)} />
            <Button title="Done" onPress={usePress(onDone)} />
          </View>
          {children}
        </View>
      </Modal>
    </ModalTurn>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: shade(0.3) },
  sheet: { paddingBottom: 34, backgroundColor: Theme.WHITE_COLOR },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: 8 },
});
