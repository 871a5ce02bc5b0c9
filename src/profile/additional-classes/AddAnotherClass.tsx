import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useForgetTyping, useTyping } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import {
  Button,
  CategoryAutoComplete,
  CheckBox,
  ErrorLine,
  FormFooter,
  FormPage,
  LoadFrame,
  layout,
  Text,
} from '@/widgets';
import { addClasses, loadSuggestedClasses } from './api';
import { type ClassOption, chosenClasses, NO_CHOICE, tickSearch, toggleSuggestion } from './classChoice';

const SUGGESTIONS_SHOWN = 5;

export function AddAnotherClass() {
  useHeader({ title: 'Additional Classes you Teach' });
  const { data: suggested = [], status, message, reload } = useLoaded(loadSuggestedClasses);
  const [choice, setChoice] = useState(NO_CHOICE);
  const [wasNoneChosen, setNoneChosen] = useState(false);
  // The search field hands over a pick's id first, and then its name.
  const pickedId = useRef<ClassOption['id']>('');
  useTyping(JSON.stringify(choice));
  const isInFront = useIsInFront();
  const forgetTyping = useForgetTyping();
  const [send, isSaving] = useSubmitOnce(async (chosen: ClassOption[]) => {
    await addClasses(chosen);
    // The page is not done before the questions are open: whoever has left is led back, and asked after another press.
    if (!isInFront()) return;
    forgetTyping();
    navigate('AddCategoryDetail', { title: chosen[0]?.name });
  });

  function save() {
    const chosen = chosenClasses(choice);
    setNoneChosen(chosen.length === 0);
    if (chosen.length > 0) send(chosen);
  }

  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <FormPage>
        <Text variant="lead">Select from the suggested list or search for another class.</Text>
        <View>
          {suggested.slice(0, SUGGESTIONS_SHOWN).map((option) => (
            <CheckBox
              key={option.id}
              checkboxPosition="RIGHT"
              checked={choice.suggestions.some(({ id }) => id === option.id)}
              onPress={() => setChoice(toggleSuggestion(choice, option))}
              containerStyle={styles.suggestion}
            >
              <Text variant="lead" style={layout.fill}>
                {option.name}
              </Text>
            </CheckBox>
          ))}
        </View>
        <View style={layout.topRow}>
          <CategoryAutoComplete
            isValid
            placeholder="Search for another class"
            style={layout.fill}
            onChangeText={() => setChoice({ suggestions: choice.suggestions, isSearchTicked: false })}
            setUniqueId={(id) => {
              pickedId.current = id ?? '';
            }}
            changeText={(_, name) => setChoice(tickSearch(choice, true, { id: pickedId.current, name }))}
          />
          <CheckBox
            label="Add the searched class"
            checked={choice.isSearchTicked}
            onPress={(isTicked) => setChoice(tickSearch(choice, isTicked))}
            containerStyle={styles.searchBox}
          />
        </View>
        <FormFooter>
          {wasNoneChosen ? <ErrorLine message="Please select at least one class that you conduct." /> : null}
          <Button isSubmitting={isSaving} onPress={save}>
            Save Changes
          </Button>
        </FormFooter>
      </FormPage>
    </LoadFrame>
  );
}

const styles = StyleSheet.create({
  suggestion: { minHeight: 48, borderBottomWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  searchBox: { justifyContent: 'flex-end' },
});
