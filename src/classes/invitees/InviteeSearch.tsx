import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSameName } from '@/services/textFormats';
import { Palette, Theme } from '@/theme';
import {
  LabelledInput,
  LostLookup,
  layout,
  Text,
  TextBolder,
  Touchable,
  useLookup,
  useScrollIntoView,
} from '@/widgets';
import { DropList } from '@/widgets/choices/DropList';
import { loadGroupsNamed, loadStudentsNamed } from './api';
import { hoursText } from './HoursLine';
import { type Invitee, identityOf, isGroup, runsOf } from './invitees';

/** Of each kind. A single letter finds thousands, and who misses somebody types on. */
const MOST_SHOWN = 30;

const nameOf = (invitee: Invitee) => (isGroup(invitee) ? invitee.batchName : invitee.attendeeName) ?? '';

/** Whole names come first: nothing more can be typed to find "Asha" among many an "Ashalata". */
function bestOf(found: Invitee[], typed: string) {
  const isWhole = (invitee: Invitee) => isSameName(nameOf(invitee), typed);
  return [...found.filter(isWhole), ...found.filter((each) => !isWhole(each))].slice(0, MOST_SHOWN);
}

type Props = {
  heading: string;
  placeholder: string;
  onInvite: (invitee: Invitee) => void;
  onAddStudent: () => void;
};

export function InviteeSearch({ heading, placeholder, onInvite, onAddStudent }: Props) {
  const [query, setQuery] = useState('');
  const [results, setResults] = useState<Invitee[]>();
  const { lookUp, forget, retry } = useLookup();
  const block = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();

  function search(text: string) {
    setQuery(text);
    void lookUp(async (isLatest) => {
      const students = await loadStudentsNamed(text);
      const groups = isLatest() ? await loadGroupsNamed(text) : [];
      return [...bestOf(students, text), ...bestOf(groups, text)];
    }, setResults);
  }

  function pick(invitee: Invitee) {
    // A search that is still under way must not open the list again.
    forget();
    setResults(undefined);
    setQuery('');
    onInvite(invitee);
  }

  return (
    <View ref={block} collapsable={false}>
      <LabelledInput
        label={heading}
        role="searchbox"
        placeholder={placeholder}
        textInputStyle={!query && styles.hint}
        value={query}
        onChangeText={search}
        onFocus={retry}
      />
      <LostLookup retry={retry} />
      {results?.length === 0 && !retry ? (
        <View onLayout={() => scrollIntoView(block.current)} style={styles.nothing}>
          <Text role="status" variant="body" tone="muted">
            No Student or Batch found.
          </Text>
        </View>
      ) : null}
      {results?.length ? (
        // The field is the form's last, so its results would open behind the footer and the keyboard.
        <DropList onLayout={() => scrollIntoView(block.current)}>
          {results.map((invitee) => (
            <ResultRow
              key={identityOf(invitee)}
              invitee={invitee}
              query={query}
              onPress={() => pick(invitee)}
            />
          ))}
        </DropList>
      ) : null}
      <Touchable role="link" onPress={onAddStudent} style={styles.addStudent}>
        <Text variant="body" tone="muted">
          - or - <TextBolder tone="link">Add a new Student</TextBolder>
        </Text>
      </Touchable>
    </View>
  );
}

function ResultRow({ invitee, query, onPress }: { invitee: Invitee; query: string; onPress: () => void }) {
  const name = nameOf(invitee);
  return (
    <Touchable feedback="highlight" onPress={onPress} style={layout.option}>
      <TextBolder variant="body">
        {runsOf(name, query).map((run, place) =>
          place % 2 === 0 ? (
            run
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: runs keep no state
            <TextBolder key={place} variant="body" style={styles.found}>
              {run}
            </TextBolder>
          ),
        )}
      </TextBolder>
      <Text variant="caption" tone="muted">
        {invitee.courseName}
      </Text>
      <Text variant="caption" tone="muted">
        {hoursText(invitee)}
        {invitee.totalHours ? '' : ' - No Payment'}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  hint: { fontSize: Theme.FONT_SIZE_NOTE, letterSpacing: 0 },
  found: { color: Palette.highlight },
  nothing: { paddingTop: Theme.SPACE_MEDIUM },
  addStudent: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
});
