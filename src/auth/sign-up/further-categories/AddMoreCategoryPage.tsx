import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { goToStep } from '@/services/navigation/steps';
import { accepted } from '@/services/network/readReply';
import { Theme } from '@/theme';
import { Button, FormFooter, FormPage, InputWithErrorBlock, LostLookup, Text, TextBolder } from '@/widgets';
import { ProfileStatusSteps } from '../../onboarding/ProfileStatusSteps';
import { StepFrame } from '../../onboarding/StepFrame';
import { StepTitle } from '../../onboarding/StepTitle';
import { type Category, loadMoreCategories, saveCategories } from './api';
import { CategoryChip, SuggestionRow } from './categoryRows';
import { useCategoryChoice } from './useCategoryChoice';

export function AddMoreCategoryPage() {
  const loaded = useLoaded(loadMoreCategories);
  return <StepFrame loaded={loaded}>{loaded.data ? <CategoryChoice {...loaded.data} /> : null}</StepFrame>;
}

function CategoryChoice({ main, firstSuggestions }: { main: Category; firstSuggestions: Category[] }) {
  const choice = useCategoryChoice(main, firstSuggestions);
  const [saveMoreCategories, isSubmitting] = useSubmitOnce(async () => {
    const reply = await saveCategories(choice.chosen);
    if (accepted(reply)) await goToStep(reply.nextStep);
  });

  return (
    <FormPage>
      <ProfileStatusSteps currentStep={2} />
      <StepTitle>Select other categories you teach</StepTitle>
      <View style={styles.box}>
        <InputWithErrorBlock
          placeholder="Enter a category or select from the list below"
          isValid
          value={choice.searchText}
          onChangeText={choice.search}
          textInputStyle={choice.searchText === '' && styles.longPlaceholder}
        />
        <LostLookup retry={choice.retry} />
        {choice.suggestions.map((category, place) => (
          <SuggestionRow
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is to notice that it shows another category
            key={place}
            name={category.name}
            isChosen={choice.isChosen(category)}
            onPress={() => choice.toggle(category)}
          />
        ))}
      </View>
      <TextBolder role="heading" variant="lead" style={styles.centred}>
        Selected Categories
      </TextBolder>
      <View style={styles.chips}>
        {choice.chosen.map((category) => (
          <CategoryChip
            key={category.id}
            name={category.name}
            onRemove={category === main ? undefined : () => choice.remove(category)}
          />
        ))}
      </View>
      <Text variant="note" tone="muted" style={styles.centred}>
        Note: You can add more categories later as well
      </Text>
      <FormFooter>
        <Button isSubmitting={isSubmitting} onPress={saveMoreCategories}>
          Continue
        </Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  box: { padding: Theme.SPACE_SMALL, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR, borderRadius: 8 },
  longPlaceholder: { fontSize: Theme.FONT_SIZE_SMALL, letterSpacing: 0 },
  centred: { textAlign: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: Theme.SPACE_MEDIUM },
});
