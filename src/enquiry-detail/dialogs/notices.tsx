import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { PopupCard, Text } from '@/widgets';

type InfoModalProps = {
  modalVisible: boolean;
  /** Called by the button, the phone's Back and a press outside. */
  toggleItemLockedVisible: () => void;
  modalData: { modalTitle?: string; modalContent: ReactNode; modalButtonTxt: string };
  /** `modalContent` is a finished block and not a text. */
  customModalContent?: boolean;
};

/** Explains something, with one button that closes it. */
export function InfoModal({
  modalVisible,
  toggleItemLockedVisible,
  modalData: { modalTitle, modalContent, modalButtonTxt },
  customModalContent,
}: InfoModalProps) {
  return (
    <PopupCard
      visible={modalVisible}
      onClose={toggleItemLockedVisible}
      title={modalTitle}
      buttons={[{ label: modalButtonTxt, onPress: toggleItemLockedVisible }]}
    >
      {customModalContent ? modalContent : <NoticeText>{modalContent}</NoticeText>}
    </PopupCard>
  );
}

type NeutralButtonCardProps = {
  visible: boolean;
  title: string;
  neutralButtonText?: string;
  actionOfNeutralButton: () => void;
};

/** One sentence and "OK", in a modal of its own. */
export function NeutralButtonCard({ title, neutralButtonText = 'OK', ...card }: NeutralButtonCardProps) {
  return (
    <InfoModal
      modalVisible={card.visible}
      toggleItemLockedVisible={card.actionOfNeutralButton}
      modalData={{ modalContent: title, modalButtonTxt: neutralButtonText }}
    />
  );
}

export function NoticeText({ children }: { children: ReactNode }) {
  return (
    <Text variant="lead" style={styles.text}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' } });
