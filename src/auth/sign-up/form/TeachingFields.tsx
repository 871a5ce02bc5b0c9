import { HOME_COUNTRY_ID } from '@/services/account/phoneCountry';
import {
  CategoryAutoComplete,
  FadingLabel,
  GoogleLocalityAutoComplete,
  isTooCoarse,
  LocalityAutoComplete,
} from '@/widgets';
import type { Choices, FieldKey } from './registration';
import type { SignUpForm } from './useSignUp';

const LOCALITY_EXAMPLE = 'Pincode or Locality Eg: 400076, Powai';

/** What is taught, and where. */
export function TeachingFields({ signUp }: { signUp: SignUpForm }) {
  const { form, choices, choose } = signUp;
  const { catName, pin, googleLocalityApiObject: street } = form.values;

  /** Typing takes an earlier pick back. */
  function suggesting(key: FieldKey, unpicked: Partial<Choices>) {
    const { ref, isValid } = form.field(key);
    const onChangeText = (text: string) => {
      form.setValue(key, text);
      choose(unpicked);
    };
    return { ref, isValid, onChangeText };
  }

  return (
    <>
      <FadingLabel label=" Category" placeholder="The main category you Teach" isFilled={catName !== ''}>
        {(field) => (
          <CategoryAutoComplete
            {...field}
            {...suggesting('catName', { categoryId: undefined })}
            setUniqueId={(categoryId) => choose({ categoryId })}
            changeText={form.setValue}
          />
        )}
      </FadingLabel>
      {choices.countryId === HOME_COUNTRY_ID ? (
        <FadingLabel key="pin" label=" Pincode" placeholder={LOCALITY_EXAMPLE} isFilled={pin !== ''}>
          {(field) => (
            <LocalityAutoComplete
              {...field}
              {...suggesting('pin', { isPinPicked: false })}
              value={{ item: pin }}
              changeText={(key, line) => {
                form.setValue(key, line);
                choose({ isPinPicked: true });
              }}
            />
          )}
        </FadingLabel>
      ) : (
        <FadingLabel
          key="street"
          label="Enter your street or location name"
          placeholder={LOCALITY_EXAMPLE}
          isFilled
        >
          {(field) => (
            <GoogleLocalityAutoComplete
              {...field}
              isValid
              value={street}
              onChangeText={(text) => {
                form.setValue('googleLocalityApiObject', text);
                // A picked street stands under the field until that is emptied. A whole city never does.
                if (text === '' || (choices.place && isTooCoarse(choices.place)))
                  choose({ place: undefined });
              }}
              addGoogleLocalityRef={(handle) => {
                signUp.streetField.current = handle;
              }}
              setAddress={(address) => form.setValue('googleLocalityApiObject', address)}
              changeText={(_key, place) => choose({ place })}
            />
          )}
        </FadingLabel>
      )}
    </>
  );
}
