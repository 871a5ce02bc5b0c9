import { Fragment, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Experience } from '@/services/account/constants';
import { Theme } from '@/theme';
import { InputWithErrorBlock, SelectField, Text } from '@/widgets';
import { QuestionBlock } from './QuestionBlock';
import {
  CLASS_LOCATIONS,
  choose,
  distanceQuestion,
  flip,
  type Question,
  type Questionnaire,
  shownQuestions,
} from './questionnaire';
import { TickList } from './TickList';

type Props = {
  sheet: Questionnaire;
  onChange: (sheet: Questionnaire) => void;
  asksExperience: boolean;
  onLocationPress: (tabName: string) => void;
  markOf: (key: string) => { isValid: boolean; ref: Ref<View> };
};

const EXPERIENCE = 'What is your total experience(in years)?';

export function Questions({ sheet, onChange, asksExperience, onLocationPress, markOf }: Props) {
  function drawOptions(question: Question) {
    const { type, name, values, formText = '' } = question;
    if (type === 'select') {
      return (
        <SelectField
          label={formText}
          placeholder={formText}
          options={values.map(({ label = '', value }) => ({ label, value }))}
          value={sheet.choices[name] ?? null}
          onChange={(value) => onChange(choose(sheet, question, value))}
        />
      );
    }
    const locations = type === 'classLocation' ? CLASS_LOCATIONS : {};
    return (
      <TickList
        options={values}
        ticked={sheet.ticked}
        labelOf={(option) => locations[option.name ?? '']?.label ?? option.label}
        onFlip={(option) => {
          onChange(flip(sheet, option));
          const location = locations[option.name ?? ''];
          if (location) onLocationPress(location.tabName);
        }}
      />
    );
  }

  function drawDistance(question: Question) {
    const title = question.type === 'classLocation' && distanceQuestion(sheet, question);
    if (!title) return null;
    return (
      <QuestionBlock title={title} {...markOf('distanceToTravel')}>
        <InputWithErrorBlock
          aria-label="Distance in km"
          keyboardType="numeric"
          maxLength={2}
          isValid={markOf('distanceToTravel').isValid}
          value={sheet.distance}
          onChangeText={(distance) => onChange({ ...sheet, distance })}
        />
        <Text variant="caption" tone="muted" style={styles.limit}>
          Max 25km
        </Text>
      </QuestionBlock>
    );
  }

  return (
    <View style={styles.column}>
      {shownQuestions(sheet).map((question) => (
        <Fragment key={`${sheet.set.branchTopicId} ${question.key}`}>
          <QuestionBlock title={question.formText} {...markOf(question.key)}>
            {drawOptions(question)}
          </QuestionBlock>
          {drawDistance(question)}
        </Fragment>
      ))}
      {asksExperience ? (
        <QuestionBlock title={EXPERIENCE} {...markOf('experience')}>
          <SelectField
            label={EXPERIENCE}
            placeholder={EXPERIENCE}
            options={Experience}
            value={sheet.experience}
            onChange={(experience) => onChange({ ...sheet, experience })}
          />
        </QuestionBlock>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    gap: Theme.SPACE_XLARGE,
    padding: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 8,
  },
  limit: { textAlign: 'right' },
});
