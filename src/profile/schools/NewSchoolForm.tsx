import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import {
  Button,
  FormFooter,
  FormPage,
  Labelled,
  LabelledInput,
  LocalityAutoCompleteForAddingSchool,
  RadioButton,
} from '@/widgets';
import { createSchool, type NewSchool, type SchoolItem } from './api';
import { isWebsiteAcceptable } from './website';

const SCHOOL_TYPES = Object.entries({ SCHOOL: 'School', PLAYSCHOOL: 'Play School', COLLEGE: 'College' });

/** The server judges the starred fields. It has no place for the website. */
export function NewSchoolForm({ onCreated }: { onCreated: (school: SchoolItem) => void }) {
  const [school, setSchool] = useState<NewSchool>({ name: '', aliases: '', type: 'SCHOOL', pinCode: '' });
  const [website, setWebsite] = useState('');
  const change = (fields: Partial<NewSchool>) => setSchool((before) => ({ ...before, ...fields }));

  const [add, isSubmitting] = useSubmitOnce(async () => {
    const id = await createSchool(school);
    onCreated({ id, name: school.name, address: school.pinCode });
  });

  return (
    <FormPage>
      <LabelledInput
        label="School Full Name"
        isRequired
        placeholder="Example: Lake View School"
        value={school.name}
        onChangeText={(name) => change({ name })}
      />
      <LabelledInput
        label="School Short Name, if any"
        aria-label="School Short Name"
        placeholder="Example: LVS for Lake View School"
        value={school.aliases}
        onChangeText={(aliases) => change({ aliases })}
      />
      <Labelled label="School Location" isRequired>
        <LocalityAutoCompleteForAddingSchool
          isValid
          aria-label="School Location"
          placeholder="Enter Location or Pin code"
          onChangeText={() => change({ pinCode: '' })}
          onSelectLocality={(pinCode) => change({ pinCode })}
        />
      </Labelled>
      <LabelledInput
        label="School Website, if any"
        aria-label="School Website"
        placeholder="Enter School Website"
        keyboardType="url"
        autoCapitalize="none"
        value={website}
        onChangeText={setWebsite}
        isValid={isWebsiteAcceptable(website)}
        errorMessage="Invalid link. Please enter a valid URL."
      />
      <Labelled label="Type of School" isRequired>
        <View role="radiogroup" aria-label="Type of School" style={styles.types}>
          {SCHOOL_TYPES.map(([type, label]) => (
            <RadioButton
              key={type}
              checked={school.type === type}
              onPress={() => change({ type })}
              containerStyle={styles.type}
            >
              {label}
            </RadioButton>
          ))}
        </View>
      </Labelled>
      <FormFooter>
        <Button disabled={!isWebsiteAcceptable(website)} isSubmitting={isSubmitting} onPress={add}>
          Add
        </Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  types: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_XLARGE },
  type: { gap: 6 },
});
