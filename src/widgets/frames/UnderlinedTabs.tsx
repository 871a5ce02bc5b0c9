import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { TextBolder } from '../text/Text';

type Props = {
  /** What a screen reader calls the row. */
  label: string;
  tabs: readonly string[];
  selected: string | undefined;
  /** Also for a press on the selected one. */
  onSelect: (tab: string) => void;
};

/** A row of words, the selected one underlined. */
export function UnderlinedTabs({ label, tabs, selected, onSelect }: Props) {
  return (
    <View role="tablist" aria-label={label} style={styles.row}>
      {tabs.map((tab) => (
        <Touchable
          key={tab}
          role="tab"
          aria-selected={tab === selected}
          onPress={() => onSelect(tab)}
          style={[styles.tab, tab === selected && styles.selected]}
        >
          <TextBolder
            variant={tabs.length > 4 ? 'caption' : 'note'}
            tone={tab === selected ? undefined : 'faint'}
            maxFontSizeMultiplier={1.3}
          >
            {tab}
          </TextBolder>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  tab: {
    flexGrow: 1,
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderBottomWidth: 2,
    borderColor: Theme.TRANSPARENT,
  },
  selected: { borderColor: Theme.PRIMARY_COLOR },
});
