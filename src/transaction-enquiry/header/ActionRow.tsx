import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EnquiryRecords, NoticeText } from '@/enquiry-detail';
import { settings } from '@/services/settings';
import { Icon, type IconName, Theme } from '@/theme';
import { ArticleLink, layout, PopupCard, Spinner, TextBolder, Touchable } from '@/widgets';
import type { StepActions } from '../next-step/stepProps';
import { type Action, actionsOf } from './statusRules';

export type ActionRowProps = EnquiryRecords &
  Pick<StepActions, 'onCall' | 'isCalling' | 'onMessage' | 'onRequestPayment'> & {
    hasInternationalNumber?: boolean;
    onBookDemo: () => void;
  };

/** Call or write, book a demo, ask for a fee. */
export function ActionRow(props: ActionRowProps) {
  const [isNoticeShown, setNoticeShown] = useState(false);
  const closeNotice = () => setNoticeShown(false);
  const actions = actionsOf(props, props.hasInternationalNumber);
  if (actions.length === 0) return null;

  const buttons: Record<Action, [label: string, icon: IconName, onPress: () => void]> = {
    call: ['Call', 'phone-filled', props.onCall],
    message: ['Message', 'comment', props.onMessage],
    schedule: ['Demo Class', 'presentation', props.onBookDemo],
    reschedule: ['Reschedule', 'clock', props.onBookDemo],
    payment: [
      'Payment',
      'rupee',
      props.header.allowRequestPayment ? props.onRequestPayment : () => setNoticeShown(true),
    ],
  };

  return (
    <View role="toolbar" aria-label="Follow up" style={styles.row}>
      {actions.map((action) => {
        const [label, icon, onPress] = buttons[action];
        return (
          <Touchable key={action} onPress={() => onPress()} style={styles.button}>
            {action === 'call' && props.isCalling ? (
              <Spinner size={20} />
            ) : (
              <Icon name={icon} size={20} color={Theme.SECONDARY_COLOR} />
            )}
            <TextBolder variant="note" maxFontSizeMultiplier={1.3} style={layout.centred}>
              {label}
            </TextBolder>
          </Touchable>
        );
      })}
      <PopupCard
        visible={isNoticeShown}
        onClose={closeNotice}
        closeOnBackdrop={false}
        closeIcon
        title="Request Payment"
        buttons={[{ label: 'Ok, Got It!', onPress: closeNotice }]}
      >
        <NoticeText>
          You will be able to make a Payment Request, once you have either spoken to the Student over a call
          or once demo has been conducted.
        </NoticeText>
        <NoticeText>
          Fee Payment is collected from the Student via Brivolo Secure Pay.{' '}
          <ArticleLink url={settings.HOW_SECURE_PAY_WORKS}>Learn more</ArticleLink>
        </NoticeText>
      </PopupCard>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM, marginTop: Theme.SPACE_MEDIUM },
  button: {
    flex: 1,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 10,
  },
});
