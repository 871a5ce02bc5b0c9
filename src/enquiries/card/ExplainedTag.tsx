import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { AnchoredPopover, IconButton, Pill, TextBolder, Touchable } from '@/widgets';

const RED_TAG = { fill: Palette.paid, color: Theme.WHITE_COLOR };

type Props = { label: string; heading?: string; children: ReactNode };

/** A red pill beside a name, which explains itself when it is pressed. */
export function ExplainedTag({ label, heading = label, children }: Props) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Touchable ref={anchor} aria-expanded={isOpen} onPress={() => setOpen(true)} style={styles.area}>
        <Pill small label={label} tone={RED_TAG} />
      </Touchable>
      <AnchoredPopover dimmed anchor={anchor} label={heading} visible={isOpen} onClose={close}>
        <TextBolder role="heading" variant="subtitle" style={styles.heading}>
          {heading}
        </TextBolder>
        <IconButton icon="close" label="Close" size={18} onPress={close} style={styles.close} />
        <View style={styles.text}>{children}</View>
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
  heading: {
    marginBottom: Theme.SPACE_SMALL,
    marginTop: 11,
    marginHorizontal: 44,
    textAlign: 'center',
    color: Palette.paid,
  },
  close: { position: 'absolute', top: 0, right: 0 },
  text: { margin: Theme.SPACE_XLARGE, marginTop: Theme.SPACE_SMALL, marginBottom: Theme.SPACE_XLARGE },
});
