import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { LostLookup, SearchBar, TextBolder, Touchable, useLookup, useScrollIntoView } from '@/widgets';
import { DropList } from '@/widgets/choices/DropList';
import { loadMatchingSchools, type SchoolItem } from './api';
import { SchoolLine } from './SchoolLine';

type Props = {
  onPick: (school: SchoolItem) => void;
  onAddNew: () => void;
  /** Stands under the box while nothing is searched for. */
  children: ReactNode;
};

const ADD_NEW = { id: 0, name: 'Add New School', address: "Can't find it! Just add it!" };

export function SchoolSearch({ onPick, onAddNew, children }: Props) {
  const [typed, setTyped] = useState('');
  const [found, setFound] = useState<SchoolItem[]>();
  const { lookUp, retry } = useLookup();
  const block = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();

  function search(text: string) {
    setTyped(text);
    void lookUp(async () => (text ? loadMatchingSchools(text) : undefined), setFound);
  }

  return (
    <>
      <View ref={block} collapsable={false}>
        <TextBolder>Which Schools have you taught Students from?</TextBolder>
        <SearchBar
          placeholder="Search for School Name"
          showSearchIcon
          showUndoIcon={false}
          autoFocus={false}
          onChangeText={search}
          onFocus={retry}
          containerStyle={styles.box}
        />
        <LostLookup retry={retry} />
        {found ? (
          <DropList
            role="group"
            aria-label="Suggestions"
            style={styles.results}
            // Clear of the keyboard, which leaves room for a single row where the box stands.
            onLayout={() => scrollIntoView(block.current)}
          >
            {found.map((school) => (
              <Touchable
                key={school.id}
                feedback="highlight"
                onPress={() => onPick(school)}
                style={styles.result}
              >
                <SchoolLine school={school} highlight={typed} />
              </Touchable>
            ))}
            <Touchable feedback="highlight" onPress={onAddNew} style={styles.result}>
              <SchoolLine school={ADD_NEW} initial="+" />
            </Touchable>
          </DropList>
        ) : null}
      </View>
      {typed ? null : children}
    </>
  );
}

const styles = StyleSheet.create({
  box: { margin: 0, padding: 0 },
  results: { maxHeight: 300 },
  result: { flexDirection: 'row', paddingHorizontal: Theme.SPACE_LARGE },
});
