import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Button, WhiteButton } from '../buttons/buttons';
import { IconButton } from '../buttons/IconButton';
import { Text, TextBolder } from '../text/Text';
import { AppModal, type AppModalProps } from './AppModal';

export type PopupButton = {
  label: string;
  onPress: () => void;
  outlined?: boolean;
  isSubmitting?: boolean;
  disabled?: boolean;
};

export type PopupCardProps = AppModalProps & {
  title?: string;
  /** Side by side under the contents, or one under the other where they do not fit. */
  buttons?: PopupButton[];
  /** By default a card without buttons has one. */
  closeIcon?: boolean;
};

/** A padded card or sheet in a modal, with a title, a close icon or buttons. */
export function PopupCard({
  title,
  buttons = [],
  closeIcon = buttons.length === 0,
  children,
  ...modal
}: PopupCardProps) {
  return (
    <AppModal label={title} {...modal}>
      <View style={[styles.card, closeIcon && !title && styles.underCloseIcon]}>
        {title ? (
          <TextBolder role="heading" style={[styles.title, closeIcon && styles.besideCloseIcon]}>
            {title}
          </TextBolder>
        ) : null}
        {children}
        {buttons.length > 0 ? <View style={styles.buttons}>{buttons.map(drawButton)}</View> : null}
      </View>
      {closeIcon ? (
        <IconButton icon="close" label="Close" onPress={modal.onClose} style={styles.close} />
      ) : null}
    </AppModal>
  );
}

function drawButton({ label, outlined, ...button }: PopupButton) {
  const Kind = outlined ? WhiteButton : Button;
  return (
    <Kind key={label} containerStyle={styles.button} {...button}>
      {label}
    </Kind>
  );
}

type NoticeModalProps = {
  visible: boolean;
  onClose: () => void;
  title?: string;
  text?: ReactNode;
  buttonText?: string;
  /** By default the button closes the notice. */
  onButtonPress?: () => void;
  children?: ReactNode;
};

/** Tells one thing: close icon, title, text and one button. */
export function NoticeModal({ text, buttonText = 'OK', onButtonPress, children, ...card }: NoticeModalProps) {
  return (
    <PopupCard closeIcon buttons={[{ label: buttonText, onPress: onButtonPress ?? card.onClose }]} {...card}>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      {children}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, padding: 20 },
  underCloseIcon: { paddingTop: 44 },
  title: { marginBottom: 10, fontSize: Theme.FONT_SIZE_XLARGE, textAlign: 'center' },
  besideCloseIcon: { marginHorizontal: 28 },
  close: { position: 'absolute', top: 8, right: 4 },
  text: { fontSize: 15, color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' },
  buttons: { marginTop: 16, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1, minWidth: '45%', maxWidth: '100%' },
});
