import { type ReactElement, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Button } from '../buttons/buttons';
import { Touchable } from '../buttons/Touchable';
import { layout } from '../layout';
import { Badge } from '../status/Badge';
import { TextBolder } from '../text/Text';

type FilterColumnsProps = {
  /** `count` is how many of its choices are ticked. Of hundreds of choices, only those near the sight are drawn. */
  groups: { title: string; count: number; choices: ReactElement[] }[];
  onApply: () => void;
};

/** The groups of a filter, beside them the choices of one, and below the button that applies them all. */
export function FilterColumns({ groups, onApply }: FilterColumnsProps) {
  const [shownPlace, setShownPlace] = useState(0);
  const shown = groups[shownPlace] ?? groups[0];
  return (
    <>
      <View style={styles.columns}>
        <View style={styles.groups}>
          <ScrollView role="tablist" aria-label="Filter by">
            {groups.map((group, place) => (
              <Touchable
                key={group.title}
                role="tab"
                label={group.count > 0 ? `${group.title}, ${group.count} chosen` : group.title}
                aria-selected={group === shown}
                onPress={() => setShownPlace(place)}
                style={[styles.group, group === shown && styles.shownGroup]}
              >
                <TextBolder
                  maxFontSizeMultiplier={1.4}
                  variant="body"
                  tone={group === shown ? 'link' : undefined}
                  style={styles.title}
                >
                  {group.title}
                </TextBolder>
                <View style={styles.count}>
                  <Badge count={group.count} color={Theme.ORANGE_COLOR} />
                </View>
              </Touchable>
            ))}
          </ScrollView>
        </View>
        <FlatList
          key={shown?.title}
          data={shown?.choices}
          keyExtractor={({ key }) => String(key)}
          renderItem={({ item }) => item}
          windowSize={5}
          style={styles.choices}
        />
      </View>
      <View style={layout.foot}>
        <Button onPress={onApply}>Apply Filters</Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  groups: { minWidth: '30%', maxWidth: '40%', backgroundColor: Theme.LIGHT_GREY_COLOR },
  group: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingVertical: Theme.SPACE_MEDIUM,
    paddingLeft: Theme.SPACE_LARGE,
    paddingRight: 6,
  },
  shownGroup: { backgroundColor: Theme.WHITE_COLOR },
  title: { flexGrow: 1, flexShrink: 1 },
  count: { minWidth: 20 },
  choices: { flex: 1, paddingHorizontal: Theme.SPACE_LARGE },
});
