import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Button, WhiteButton } from '../buttons/buttons';
import { IconButton } from '../buttons/IconButton';
import { layout } from '../layout';
import { Text, TextBolder } from '../text/Text';
import { AppModal, type AppModalProps } from './AppModal';

export type PopupButton = {
  label: string;
  onPress: () => void;
  outlined?: boolean;
  isSubmitting?: boolean;
  disabled?: boolean;
};

type PopupCardProps = AppModalProps & {
  title?: string;
  /** Side by side under the contents, or one under the other where they do not fit. */
  buttons?: PopupButton[];
  /** Stays in view under the buttons: a link such as "Skip", or a button of another kind. */
  footer?: ReactNode;
  /** By default a card without buttons has one. */
  closeIcon?: boolean;
  /** Where the cross means more than Back does. */
  onCloseIcon?: () => void;
};

/** Every dialog and sheet: title and cross, a body that scrolls, and buttons. Only the body ever moves. */
export function PopupCard({
  title,
  buttons = [],
  footer,
  closeIcon = buttons.length === 0,
  onCloseIcon,
  scrolls = true,
  children,
  ...modal
}: PopupCardProps) {
  const hasFoot = buttons.length > 0 || Boolean(footer);
  const padding = [styles.sides, !title && !closeIcon && styles.bodyAtTop, !hasFoot && styles.bodyAtFoot];
  return (
    <AppModal label={title} {...modal} scrolls={false}>
      {title ? (
        <TextBolder
          role="heading"
          variant="title"
          style={[styles.title, closeIcon && styles.besideCloseIcon]}
        >
          {title}
        </TextBolder>
      ) : null}
      {closeIcon ? (
        <IconButton
          icon="close"
          label="Close"
          onPress={onCloseIcon ?? modal.onClose}
          style={title ? styles.closeBesideTitle : styles.closeAlone}
        />
      ) : null}
      {scrolls ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          persistentScrollbar
          style={styles.body}
          contentContainerStyle={padding}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={[styles.body, padding]}>{children}</View>
      )}
      {hasFoot ? (
        <View style={[styles.sides, styles.foot, Boolean(footer) && styles.withFooter]}>
          {buttons.length > 0 ? <View style={layout.buttons}>{buttons.map(drawButton)}</View> : null}
          {footer}
        </View>
      ) : null}
    </AppModal>
  );
}

function drawButton({ label, outlined, ...button }: PopupButton) {
  const Kind = outlined ? WhiteButton : Button;
  return (
    <Kind key={label} containerStyle={layout.button} {...button}>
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
      {text ? (
        <Text variant="lead" tone="muted" style={styles.text}>
          {text}
        </Text>
      ) : null}
      {children}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 20, marginHorizontal: 20, marginBottom: 10, textAlign: 'center' },
  besideCloseIcon: { marginHorizontal: 48 },
  closeBesideTitle: { position: 'absolute', top: 8, right: 4 },
  closeAlone: { alignSelf: 'flex-end', marginTop: 4, marginRight: 4 },
  sides: { paddingHorizontal: 20 },
  // On a phone a scroll view grows unless it is told not to.
  body: { flexGrow: 0, flexShrink: 1 },
  bodyAtTop: { paddingTop: 20 },
  bodyAtFoot: { paddingBottom: 20 },
  foot: { gap: 4, paddingTop: 16, paddingBottom: 20 },
  withFooter: { paddingBottom: 10 },
  text: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
});
