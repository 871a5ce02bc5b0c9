import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Pictures, Theme } from '@/theme';
import {
  InfoPopover,
  LabelledChoice,
  LabelledInput,
  LinkText,
  layout,
  PopupCard,
  Switch,
  Text,
} from '@/widgets';
import { courseLabel } from '../courses';
import type { ClassFormState, FormChoices } from './useClassForm';

const PLACES = Array.from({ length: 21 }, (_, index) => String(5 + index));

const EXPLANATION = [
  'Enabling this option makes your class accessible to Brivolo Unlimited subscribers. This increases its visibility, and your chance of converting them into regular paid students.',
  'Brivolo Unlimited is a service in which students pay a fixed monthly fee to join unlimited classes on Brivolo. The revenue from these students is distributed among the tutors who hold classes under the programme.',
  'What you earn from it depends on the number of paid subscribers in a month, and on the number of classes these students attend.',
];

type Props = {
  state: ClassFormState;
  choices: FormChoices;
  /** Given for a class that exists already. */
  scheduled?: { wasUnlimited: boolean; savedTitle: string };
};

/** Opens a class to the marketplace's subscribers. */
export function UnlimitedFields(props: Props) {
  const { state, choices, scheduled } = props;
  const [explains, setExplains] = useState(false);
  return (
    <View style={{ gap: Theme.SPACE_MEDIUM }}>
      <View style={layout.row}>
        <Image source={Pictures.add_class_unlimited} style={styles.icon} />
        <Text variant="body" style={layout.fill}>
          Allow any student to join{'\n'}
          <LinkText inline onPress={() => setExplains(true)}>
            Learn More
          </LinkText>
        </Text>
        <Switch
          label="Allow any student to join"
          value={state.form.isUnlimited}
          disabled={!choices.isPremium}
          onValueChange={(isUnlimited) =>
            // Once closed again, a scheduled class has the title that shows, and not the one typed here.
            state.change({ isUnlimited, ...(!isUnlimited && scheduled && { title: scheduled.savedTitle }) })
          }
        />
      </View>
      {choices.isPremium || scheduled ? null : (
        <Text variant="note" tone="muted">
          Please upgrade to{' '}
          <LinkText inline onPress={() => navigate('BuyMoreCoinsPage')}>
            Premium Subscription
          </LinkText>{' '}
          to activate this option.
        </Text>
      )}
      {state.form.isUnlimited ? <UnlimitedDetails {...props} /> : null}
      <PopupCard
        visible={explains}
        title="Allow any student to join this class"
        closeOnBackdrop={false}
        onClose={() => setExplains(false)}
      >
        <View style={{ gap: Theme.SPACE_LARGE }}>
          {EXPLANATION.map((paragraph) => (
            <Text key={paragraph} variant="body" tone="muted">
              {paragraph}
            </Text>
          ))}
        </View>
      </PopupCard>
    </View>
  );
}

function UnlimitedDetails({ state: { form, change }, choices, scheduled }: Props) {
  const [hasDescription, setHasDescription] = useState(Boolean(scheduled || form.description));
  return (
    <View style={styles.details}>
      <LabelledInput
        label="Class Title"
        placeholder="Min 5 words long. E.g. Learn Daily Use English Idioms"
        textInputStyle={!form.title && styles.hint}
        value={form.title}
        onChangeText={(title) => change({ title })}
      />
      <LabelledChoice
        label="Choose Category"
        placeholder="Category"
        disabled={scheduled?.wasUnlimited}
        value={courseLabel(form.category)}
        options={choices.courses}
        textOf={courseLabel}
        onChoose={(category) => change({ category })}
      />
      <LabelledChoice
        label="Total students including my students"
        placeholder="5-25"
        value={form.maxStudents}
        options={PLACES}
        onChoose={(maxStudents) => change({ maxStudents })}
      />
      {hasDescription ? (
        <LabelledInput
          label="Class Description"
          placeholder="50-200 words"
          multiline
          value={form.description}
          onChangeText={(description) => change({ description })}
        />
      ) : (
        <View style={layout.wrappingRow}>
          <LinkText onPress={() => setHasDescription(true)}>Click to Add Description</LinkText>
          <InfoPopover
            label="About class descriptions"
            icon="question"
            text="A clear class description helps students understand what the session covers by highlighting key topics and giving context to the lesson."
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { width: 28, height: 28 },
  details: {
    gap: Theme.SPACE_LARGE,
    padding: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  hint: { fontSize: Theme.FONT_SIZE_SMALL, letterSpacing: 0 },
});
