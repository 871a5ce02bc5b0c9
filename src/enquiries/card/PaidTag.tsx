import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Theme } from '@/theme';
import { AnchoredPopover, IconButton, Pill, Text, TextBolder, Touchable } from '@/widgets';
import { CardColors } from './cardColors';

/** The red pill of a paid demo, which explains itself when it is pressed. */
export function PaidTag() {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Touchable ref={anchor} aria-expanded={isOpen} onPress={() => setOpen(true)} style={styles.area}>
        <Pill small label="Paid" tone={{ fill: CardColors.paid, color: Theme.WHITE_COLOR }} />
      </Touchable>
      <AnchoredPopover dimmed anchor={anchor} label="Paid" visible={isOpen} onClose={close}>
        <TextBolder role="heading" variant="subtitle" style={styles.heading}>
          Paid
        </TextBolder>
        <IconButton icon="close" label="Close" size={18} onPress={close} style={styles.close} />
        <Text style={styles.text}>Student has paid a Fee to attend the Demo Class.</Text>
      </AnchoredPopover>
    </>
  );
}

const styles = StyleSheet.create({
  // The touch area reaches past the name's line without making it taller.
  area: {
    minWidth: 44,
    minHeight: 44,
    marginVertical: -11,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  heading: { marginBottom: Theme.SPACE_SMALL, marginTop: 11, textAlign: 'center', color: CardColors.paid },
  close: { position: 'absolute', top: 0, right: 0 },
  text: { margin: Theme.SPACE_XLARGE, marginTop: Theme.SPACE_SMALL, marginBottom: Theme.SPACE_XLARGE },
});
