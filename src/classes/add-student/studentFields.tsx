import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import {
  ErrorLine,
  figureField,
  InputWithErrorBlock,
  Labelled,
  LabelledChoice,
  LabelledInput,
  layout,
  PriceInput,
  RadioButton,
  SelectField,
  Text,
} from '@/widgets';
import { CHARGE_TYPES, LOCATIONS, type NewStudent } from './newStudent';
import type { NewStudentForm } from './useNewStudent';

type Props = { form: NewStudentForm };
type ContactAndLocation = Pick<NewStudent, 'phone' | 'email' | 'location'>;

/** What the form that edits a student has too. */
type SharedForm = Pick<NewStudentForm, 'errors' | 'country'> & {
  student: ContactAndLocation;
  change: (fields: Partial<ContactAndLocation>) => void;
};

export function ContactFields({ form }: Props) {
  const { student, change } = form;
  return (
    <>
      <LabelledInput
        label="Student's Name"
        isRequired
        autoCapitalize="words"
        value={student.name}
        onChangeText={(name) => change({ name })}
      />
      <PhoneAndEmailFields form={form} mostDigits={10} />
    </>
  );
}

export function PhoneAndEmailFields({ form, mostDigits }: { form: SharedForm; mostDigits?: number }) {
  const { student, change, errors, country } = form;
  return (
    <>
      <Labelled label="Student's Phone" isRequired>
        <View style={layout.row}>
          <SelectField label="Country" {...country} chevronSize={16} style={styles.country} />
          <InputWithErrorBlock
            aria-label="Student's Phone"
            keyboardType="numeric"
            maxLength={mostDigits}
            value={student.phone}
            onChangeText={(phone) => change({ phone })}
            isValid={!errors.phone}
            style={layout.fill}
          />
        </View>
        {errors.phone ? <ErrorLine message={errors.phone} /> : null}
      </Labelled>
      <LabelledInput
        label="Student's Email"
        isRequired
        keyboardType="email-address"
        autoCapitalize="none"
        value={student.email}
        onChangeText={(email) => change({ email })}
        errorMessage={errors.email}
      />
    </>
  );
}

export function LocationField({ form: { student, change, errors } }: { form: SharedForm }) {
  const codes = Object.keys(LOCATIONS) as (keyof typeof LOCATIONS)[];
  return (
    <Labelled label="Class Location" isRequired>
      <View role="radiogroup" aria-label="Class Location">
        {codes.map((location) => (
          <RadioButton
            key={location}
            checked={student.location === location}
            onPress={() => change({ location })}
          >
            <Text variant="body">{LOCATIONS[location]}</Text>
          </RadioButton>
        ))}
      </View>
      {errors.location ? <ErrorLine message={errors.location} /> : null}
    </Labelled>
  );
}

export function FeeFields({ form: { student, change } }: Props) {
  const { currencySymbol } = useAccount();
  const { numberLabel, priceLabel } = CHARGE_TYPES[student.chargeType];
  return (
    <>
      <LabelledChoice
        label="How are you charging?"
        placeholder="Please select pricing type"
        options={Object.keys(CHARGE_TYPES) as NewStudent['chargeType'][]}
        value={student.chargeType}
        onChoose={(chargeType) => change({ chargeType })}
      />
      <LabelledInput
        label={numberLabel}
        {...figureField(student.numberOfClasses, (numberOfClasses) => change({ numberOfClasses }))}
      />
      <Labelled label={priceLabel}>
        <PriceInput
          label={priceLabel}
          tutorCurrencyCode={currencySymbol || '₹'}
          {...figureField(student.price, (price) => change({ price }))}
        />
      </Labelled>
    </>
  );
}

const styles = StyleSheet.create({ country: { width: 116 } });
