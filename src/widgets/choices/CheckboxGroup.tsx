// biome-ignore-all lint/suspicious/noArrayIndexKey: labels and values may repeat, and rows keep no state
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { Text, TextBolder } from '../text/Text';
import { ChoiceList, type ChoiceListProps, runsInRow, useRedraw } from './ChoiceList';
import { ChoiceRow, choiceStyles } from './ChoiceRow';

export type CheckboxItem = {
  label: string;
  value?: unknown;
  checked?: boolean;
  disabled?: boolean;
  countryNamesString?: string;
};

export type CheckboxGroupProps<Item, Index> = ChoiceListProps & {
  /** The host's own records, changed in place: never those of the state store, which are frozen. */
  checkboxGroup: Item[];
  onPress?: (list: Item[], itemIndex: Index, position: number) => void;
  /** Whatever the host knows this group by. */
  itemIndex?: Index;
  /** "RIGHT" puts the boxes after the labels. */
  position?: string;
};

export type Section<Item> = { title?: string; data: Item[] };

export function CheckboxGroup<Item extends CheckboxItem, Index = undefined>(
  props: CheckboxGroupProps<Item, Index>,
) {
  return <CheckboxSections {...props} data={[{ data: props.checkboxGroup }]} showsCountries />;
}

export function CheckboxSections<Item extends CheckboxItem, Index>({
  data,
  showsCountries,
  checkboxGroup,
  onPress,
  itemIndex,
  position,
  ...list
}: CheckboxGroupProps<Item, Index> & { data: Section<Item>[]; showsCountries?: boolean }) {
  const redraw = useRedraw();
  const hasLines = !runsInRow(list.style);

  function flip(item: Item) {
    item.checked = !item.checked;
    redraw();
    onPress?.(checkboxGroup, itemIndex as Index, checkboxGroup.indexOf(item));
  }

  return (
    <ChoiceList role="group" {...list}>
      {data.map((section, sectionPlace) => (
        <Fragment key={sectionPlace}>
          {section.title ? (
            <TextBolder role="heading" variant="subtitle" style={styles.title}>
              {section.title}
            </TextBolder>
          ) : null}
          {section.data.map((item, place) => (
            <ChoiceRow
              key={place}
              role="checkbox"
              checked={Boolean(item.checked)}
              disabled={item.disabled}
              glyphLast={position === 'RIGHT'}
              style={hasLines && place > 0 && styles.underLine}
              onPress={() => flip(item)}
            >
              <Text style={choiceStyles.label}>
                {item.label}
                {showsCountries && item.countryNamesString ? (
                  <Text variant="caption" style={styles.countries}>{` (${item.countryNamesString})`}</Text>
                ) : null}
              </Text>
            </ChoiceRow>
          ))}
        </Fragment>
      ))}
    </ChoiceList>
  );
}

const styles = StyleSheet.create({
  title: { padding: 8, backgroundColor: Theme.LIGHT_GREY_COLOR },
  underLine: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Theme.HAIRLINE_COLOR },
  countries: { marginBottom: Theme.SPACE_SMALL, lineHeight: 22 },
});
