import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Palette, Pictures } from '@/theme';
import { CoinsPlanButton } from './CoinsPlanButton';
import { ChipPicture, ChipText, HeaderChip } from './HeaderChip';
import { useFreshFigures, useHeaderFigures } from './headerFigures';

export function DashboardHeaderActions() {
  useFreshFigures();
  return (
    <View style={styles.row}>
      <StreakBadge />
      <CoinsPlanButton />
      <TaughtHoursCounter />
    </View>
  );
}

function StreakBadge() {
  const { membership } = useHeaderFigures();
  if (membership?.isUserPartOfRolloutTest !== true) return null;

  const days = figure(membership.streakDays);
  return (
    <HeaderChip
      label={`Streak: ${days} ${days === 1 ? 'day' : 'days'}`}
      onPress={() => navigate('MyMembershipPage', { fromDashboardHeader: true })}
    >
      <ChipPicture source={Pictures.streak} size={14} />
      <ChipText>{days}</ChipText>
    </HeaderChip>
  );
}

function TaughtHoursCounter() {
  const { taughtHours } = useHeaderFigures();

  const paidHours = figure(taughtHours?.completedPaidTaughtHours);
  const openDetail = () =>
    navigate('ClassHoursDetail', {
      hours: figure(taughtHours?.totalHoursTaught),
      totalStudentsTaught: figure(taughtHours?.totalStudentsTaught),
      totalClassesTaken: figure(taughtHours?.totalClassesTaken),
      completedPaidTaughtHours: paidHours,
    });
  return (
    <HeaderChip label={`Paid hours taught: ${paidHours}`} onPress={openDetail}>
      <Icon name="play-filled" size={12} color={Palette.taughtHours} />
      <ChipText>{paidHours}h</ChipText>
    </HeaderChip>
  );
}

const figure = (value: number | undefined) => Number(value) || 0;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
