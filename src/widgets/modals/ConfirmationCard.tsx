import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Shadows, Theme } from '@/theme';
import { Button, WhiteButton } from '../buttons/buttons';
import { layout } from '../layout';
import { Spinner } from '../status/Spinner';
import { TextBolder } from '../text/Text';

type ConfirmationCardProps = {
  title: string;
  positiveButtonText: string;
  negetiveButtonText: string;
  actionOfPositiveButton?: () => void;
  actionOfNegetiveButton?: () => void;
};

/** A yes-or-no question. After its first button it spins until it is removed: open it with `confirm`. */
export function ConfirmationCard(props: ConfirmationCardProps) {
  const [isConfirmed, setConfirmed] = useState(false);
  const act = useStableCallback(() => props.actionOfPositiveButton?.());

  useEffect(() => {
    if (isConfirmed) act();
  }, [isConfirmed, act]);

  if (isConfirmed) return <WorkingCard />;
  return (
    <View style={styles.card}>
      <TextBolder variant="subtitle" style={styles.title}>
        {props.title}
      </TextBolder>
      <View style={layout.buttons}>
        <Button containerStyle={layout.button} onPress={() => setConfirmed(true)}>
          {props.positiveButtonText}
        </Button>
        <WhiteButton containerStyle={layout.button} onPress={props.actionOfNegetiveButton}>
          {props.negetiveButtonText}
        </WhiteButton>
      </View>
    </View>
  );
}

export function WorkingCard() {
  return (
    <View style={[styles.card, styles.working]}>
      <Spinner size={30} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    boxShadow: Shadows.raised,
    gap: 16,
    padding: 20,
    borderRadius: 10,
    backgroundColor: Theme.WHITE_COLOR,
  },
  working: { height: 120 },
  title: { marginBottom: Theme.SPACE_SMALL, marginTop: 4, textAlign: 'center' },
});
