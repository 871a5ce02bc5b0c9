import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accountDate } from '@/services/dates/accountClock';
import { Icon, Theme } from '@/theme';
import { PopoverMenu, PopupCard, TextBolder, Touchable } from '@/widgets';
import { DateTimeField } from '@/widgets/choices/DateTimeField';
import { DAY_PATTERN } from '../dayPattern';
import { type Period, periodBetween, periodChoices } from './periods';

/** The period in force, with a menu of the others and a dialog for one between two days. */
export function PeriodMenu({ period, onChoose }: { period: Period; onChoose: (period: Period) => void }) {
  const anchor = useRef<View>(null);
  const [shown, setShown] = useState<'menu' | 'dates'>();
  const [start = accountDate(), setStart] = useState<Date>();
  const [end = accountDate(), setEnd] = useState<Date>();
  const hide = () => setShown(undefined);

  function apply() {
    hide();
    onChoose(periodBetween(start, end));
  }

  return (
    <>
      <Touchable
        ref={anchor}
        label={`Period: ${period.label}`}
        aria-expanded={shown === 'menu'}
        onPress={() => setShown('menu')}
        style={styles.control}
      >
        <TextBolder variant="body" tone="link">
          {period.label}
        </TextBolder>
        <Icon name="chevron-down" size={18} color={Theme.SECONDARY_COLOR} />
      </Touchable>
      <PopoverMenu
        anchor={anchor}
        label="Period"
        visible={shown === 'menu'}
        onClose={hide}
        options={[
          ...periodChoices(period).map((choice) => ({
            label: choice.label,
            onPress: () => onChoose(choice),
          })),
          { label: 'Specific Dates', onPress: () => setShown('dates') },
        ]}
      />
      <PopupCard
        title="Specific Dates"
        closeIcon
        visible={shown === 'dates'}
        onClose={hide}
        buttons={[{ label: 'Apply', onPress: apply }]}
      >
        <View style={styles.dates}>
          <DateTimeField
            mode="date"
            showLabel
            label="Start Date"
            pattern={DAY_PATTERN}
            value={start}
            onChange={setStart}
          />
          <DateTimeField
            mode="date"
            showLabel
            label="End Date"
            pattern={DAY_PATTERN}
            value={end}
            onChange={setEnd}
          />
        </View>
      </PopupCard>
    </>
  );
}

const styles = StyleSheet.create({
  control: {
    minHeight: 44,
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
  },
  dates: { gap: Theme.SPACE_LARGE },
});
