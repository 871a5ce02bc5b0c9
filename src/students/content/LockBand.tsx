import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import { InfoPopover, LinkText, layout } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import { DetailLine } from '../parts/studentLines';
import type { PageStudent } from '../routes';
import { type CourseProgress, type LockAction, lockUnlockAll } from './api';

type Props = { course: CourseProgress; student: PageStudent; reload: () => Promise<unknown> };

/** For a course whose units the provider opens by hand. */
export function LockBand({ course: { unlockedCount = 0, lockedCount = 0 }, student, reload }: Props) {
  const [change, isChanging] = useSubmitOnce(async (action: LockAction) => {
    await lockUnlockAll(action, student.attendeeId);
    await reload();
  });
  const counts = `${unlockedCount} Unlocked | ${lockedCount} Locked`;
  return (
    <View style={[rowStyles.line, layout.wrappingRow, styles.band]}>
      <InfoPopover
        label={counts}
        icon="help"
        size={16}
        text="Student can see the list below, but can only open the Unlocked Content. You can control the access to the Content by using this Lock/Unlock feature."
      >
        <DetailLine>{counts}</DetailLine>
      </InfoPopover>
      {student.isStudentDeletedOrClosed ? null : (
        <View style={styles.links}>
          <LinkText variant="note" disabled={isChanging} onPress={() => change('LOCK')}>
            Lock all
          </LinkText>
          <DetailLine>|</DetailLine>
          <LinkText variant="note" disabled={isChanging} onPress={() => change('UNLOCK')}>
            Unlock all
          </LinkText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    justifyContent: 'space-between',
    paddingHorizontal: Theme.SPACE_XLARGE,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  links: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
});
