import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { Icon, Theme } from '@/theme';
import { PopoverMenu, Text, Touchable } from '@/widgets';

type Props = { onAddClass: () => void; onAddAvailability: () => void };

/** Only transaction tutors have a choice; the others get the class form at once. */
export function CalendarAddMenu({ onAddClass, onAddAvailability }: Props) {
  const { isTransactionTutor } = useAccount();
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touchable
        ref={anchor}
        aria-expanded={isTransactionTutor ? isOpen : undefined}
        onPress={isTransactionTutor ? () => setOpen(true) : onAddClass}
        style={styles.trigger}
      >
        <Icon name="plus" size={22} color={Theme.LIGHT_TXT_COLOR} />
        <Text variant="body" maxFontSizeMultiplier={1.3}>
          Add
        </Text>
      </Touchable>
      <PopoverMenu
        anchor={anchor}
        label="Add"
        visible={isOpen}
        onClose={() => setOpen(false)}
        options={[
          { label: 'Class Schedule', onPress: onAddClass },
          { label: 'Demo Availability', onPress: onAddAvailability },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  trigger: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingRight: Theme.SPACE_XLARGE,
  },
});
