import { type ReactNode, useEffect, useRef } from 'react';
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
  useScrollIntoView,
} from '@/widgets';
import { CHARGE_TYPES, LOCATIONS, type NewStudent, type StudentErrors } from './newStudent';
import type { NewStudentForm } from './useNewStudent';
import type { ToldErrors } from './useToldErrors';

type Props = { form: NewStudentForm };
type ContactAndLocation = Pick<NewStudent, 'phone' | 'email' | 'location'>;

/** What the form that edits a student has too. */
type SharedForm = ToldErrors & {
  country: NewStudentForm['country'];
  student: ContactAndLocation;
  change: (fields: Partial<ContactAndLocation>) => void;
};

type JudgedProps = { name: keyof StudentErrors; form: ToldErrors; children: ReactNode };

/** A field with what is wrong with it. After a press on the button the first such field comes into sight. */
export function JudgedField({ name, form: { told, errors }, children }: JudgedProps) {
  const field = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  const { [name]: error } = errors;
  useEffect(() => {
    if (Object.keys(told)[0] === name) scrollIntoView(field.current);
  }, [told, name, scrollIntoView]);
  return (
    <View ref={field} collapsable={false}>
      {children}
      {error ? <ErrorLine message={error} /> : null}
    </View>
  );
}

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
      <PhoneAndEmailFields form={form} />
    </>
  );
}

export function PhoneAndEmailFields({ form }: { form: SharedForm }) {
  const { student, change, errors, country } = form;
  const chosen = country.options.find(({ value }) => value === country.value);
  return (
    <>
      <JudgedField name="phone" form={form}>
        <Labelled label="Student's Phone" isRequired>
          <View style={layout.row}>
            <SelectField
              label="Country"
              {...country}
              // A blank, at which a long name and its code part on a small phone.
              shownText={chosen?.label.replace('(', ' (')}
              style={styles.country}
            />
            <InputWithErrorBlock
              aria-label="Student's Phone"
              keyboardType="phone-pad"
              value={student.phone}
              onChangeText={(phone) => change({ phone })}
              isValid={!errors.phone}
              style={layout.fill}
            />
          </View>
        </Labelled>
      </JudgedField>
      <JudgedField name="email" form={form}>
        <LabelledInput
          label="Student's Email"
          isRequired
          keyboardType="email-address"
          autoCapitalize="none"
          value={student.email}
          onChangeText={(email) => change({ email })}
          isValid={!errors.email}
        />
      </JudgedField>
    </>
  );
}

export function LocationField({ form }: { form: SharedForm }) {
  const { student, change } = form;
  const codes = Object.keys(LOCATIONS) as (keyof typeof LOCATIONS)[];
  return (
    <JudgedField name="location" form={form}>
      <Labelled label="Class Location" isRequired>
        <View role="radiogroup" aria-label="Class Location">
          {codes.map((location) => (
            <RadioButton
              key={location}
              checked={student.location === location}
              onPress={() => change({ location })}
            >
              {LOCATIONS[location]}
            </RadioButton>
          ))}
        </View>
      </Labelled>
    </JudgedField>
  );
}

export function FeeFields({ form }: Props) {
  const { student, change, errors } = form;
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
      <JudgedField name="numberOfClasses" form={form}>
        <LabelledInput
          label={numberLabel}
          isValid={!errors.numberOfClasses}
          {...figureField(student.numberOfClasses, (numberOfClasses) => change({ numberOfClasses }))}
        />
      </JudgedField>
      <JudgedField name="price" form={form}>
        <Labelled label={priceLabel}>
          <PriceInput
            label={priceLabel}
            tutorCurrencyCode={currencySymbol || '₹'}
            isValid={!errors.price}
            {...figureField(student.price, (price) => change({ price }))}
          />
        </Labelled>
      </JudgedField>
    </>
  );
}

const styles = StyleSheet.create({ country: { width: 116 } });
