import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { loadTodaysClasses } from '@/services/video-class/api';
import { Palette, Shadows, Theme } from '@/theme';
import { IconButton } from '@/widgets';
import { ReferSuccessCard, TutorReferSuccessCard } from '@/widgets/success/ReferSuccessCard';
import { TutorSuccessCard } from '@/widgets/success/TutorSuccessCard';
import { loadLatestPayment, loadSuccessPopup } from './api';

const USUAL_REFERRAL_AMOUNT = 1000;
const BOTTOM = 20;

type Props = {
  refreshCount: number;
  /** Told how much of the list's foot the card covers. */
  onCover: (height: number) => void;
};

/** Another provider's success, floating over the list. It is asked for again whenever `refreshCount` rises. */
export function SuccessCards({ refreshCount, onCover }: Props) {
  const classes = useLoaded(loadTodaysClasses);
  const { data: popup, reload: reloadPopup } = useLoaded(loadSuccessPopup);
  const { data: payment, reload: reloadPayment } = useLoaded(loadLatestPayment);
  // Closed for one reply only.
  const [closedFor, setClosedFor] = useState<typeof popup>();

  useEffect(() => {
    if (refreshCount > 0) void Promise.all([reloadPopup(), reloadPayment()]);
  }, [refreshCount, reloadPopup, reloadPayment]);

  if (!popup?.transactionPopup || popup === closedFor) return null;
  if (classes.status === 'loading' || classes.data?.length) return null;
  const referral = popup.dataList?.dataList?.[0];
  const frame = { onCover, onClose: () => setClosedFor(popup) };

  // Of two referrals, the tutor's would cover the student's.
  if (popup.isTutorReferral) {
    return (
      referral && (
        <Floating {...Palette.tutorReferral} {...frame}>
          <TutorReferSuccessCard data={referral} />
        </Floating>
      )
    );
  }
  if (popup.isReferral?.[0]) {
    return (
      referral && (
        <Floating {...Palette.studentReferral} {...frame}>
          <ReferSuccessCard
            data={referral}
            referralMaxAmount={popup.referralMaxAmount ?? USUAL_REFERRAL_AMOUNT}
          />
        </Floating>
      )
    );
  }
  return (
    payment && (
      <Floating {...Palette.paymentStory} {...frame}>
        <TutorSuccessCard data={payment} onDashboard limitTitleLength />
      </Floating>
    )
  );
}

type FloatingProps = Pick<Props, 'onCover'> & {
  fill: string;
  bar: string;
  onClose: () => void;
  children: ReactNode;
};

function Floating({ fill, bar, onCover, onClose, children }: FloatingProps) {
  useEffect(() => () => onCover(0), [onCover]);
  return (
    <View
      testID="success-card"
      onLayout={({ nativeEvent }) => onCover(nativeEvent.layout.height + BOTTOM)}
      style={[styles.frame, { backgroundColor: fill, borderLeftColor: bar }]}
    >
      {children}
      <IconButton icon="close" label="Close success story" size={18} onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    right: 5,
    bottom: BOTTOM,
    width: '96%',
    maxWidth: 400,
    borderLeftWidth: 6,
    borderRadius: Theme.SPACE_LARGE,
    boxShadow: Shadows.raised,
  },
  close: { position: 'absolute', top: 0, right: 0 },
});
