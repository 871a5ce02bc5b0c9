import { useState } from 'react';
import { View } from 'react-native';
import { CheckboxGroup, LinkText, Text } from '@/widgets';
import type { Option } from './api';

type Props = {
  options: Option[];
  ticked: Option[];
  labelOf: (option: Option) => string | undefined;
  onFlip: (option: Option) => void;
};

/** The options of other countries wait behind a link, unless one of them is ticked already. */
export function TickList({ options, ticked, labelOf, onFlip }: Props) {
  const foreign = options.filter((option) => option.countryNamesString);
  const [showsAll, setShowsAll] = useState(foreign.some((option) => option.checked));
  const shown = [...options.filter((option) => !foreign.includes(option)), ...(showsAll ? foreign : [])];
  // Copies, because the group ticks its records in place.
  const rows = shown.map((option) => ({
    ...option,
    label: labelOf(option) ?? '',
    checked: ticked.includes(option),
  }));
  return (
    <View>
      <CheckboxGroup
        checkboxGroup={rows}
        position="RIGHT"
        onPress={(_rows, _group, place) => shown[place] && onFlip(shown[place])}
      />
      {foreign.length > 0 && !showsAll ? (
        <Text variant="note" tone="muted">
          Can't find what you are looking for?
          <LinkText inline onPress={() => setShowsAll(true)}>
            {'  View all options'}
          </LinkText>
        </Text>
      ) : null}
    </View>
  );
}
