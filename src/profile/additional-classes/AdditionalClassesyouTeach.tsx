import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, FormFooter, FormPage, LinkText, Text, TextBolder } from '@/widgets';
import { FreshFrame, useFresh } from '../shared/FreshFrame';
import { useSaveThen } from '../shared/useSaveThen';
import { declareNoOtherClasses, loadTaughtClasses } from './api';

export function AdditionalClassesyouTeach() {
  useHeader({ title: 'Additional Classes you Teach' });
  const taught = useFresh(loadTaughtClasses);
  const { resultList = [], noAdditionalClasses } = taught.data ?? {};
  const [declare, isDeclaring] = useSaveThen(declareNoOtherClasses, () =>
    navigate('TutorPartnershipEligibility'),
  );

  return (
    <FreshFrame {...taught} isBusy={taught.isBusy || isDeclaring}>
      <FormPage>
        <Text variant="lead">Please specify all Categories that you Teach.</Text>
        <View>
          {resultList.map(({ topicId, topicName, experience }) => (
            <View key={topicId} style={styles.entry}>
              <TextBolder variant="subtitle">{topicName}</TextBolder>
              {experience ? (
                <Text variant="note" tone="muted">
                  {experience}
                </Text>
              ) : null}
            </View>
          ))}
        </View>
        <FormFooter>
          <Button onPress={() => navigate('AddAnotherClass')}>Add another Class</Button>
          {noAdditionalClasses ? null : (
            <View style={styles.centred}>
              <LinkText onPress={declare}>I don't teach anything else</LinkText>
            </View>
          )}
        </FormFooter>
      </FormPage>
    </FreshFrame>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 2, paddingVertical: Theme.SPACE_LARGE, borderTopWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  centred: { alignSelf: 'center' },
});
