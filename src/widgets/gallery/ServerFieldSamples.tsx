import { useState } from 'react';
import { patchUser, useAccount } from '@/services/account/storedAccount';
import { inBackground } from '@/services/log';
import {
  CategoryAutoComplete,
  CountryCodeWithPhoneNumber,
  EditEmailAddress,
  GoogleLocalityAutoComplete,
  LanguageAutoComplete,
  LocalityAutoComplete,
  LocalityAutoCompleteForAddingSchool,
} from '..';
import { Sample } from './Sample';

export function ContactSamples() {
  const { user } = useAccount();
  const [typed, setTyped] = useState('');
  return (
    <>
      <Sample name="CountryCodeWithPhoneNumber">
        <CountryCodeWithPhoneNumber
          isValid
          placeholder="Mobile Number"
          phoneNumber={typed}
          changeText={(_name, text) => setTyped(text)}
        />
      </Sample>
      <Sample name="With its edit option; it changes the signed-in account">
        <CountryCodeWithPhoneNumber
          isValid
          withEditOption
          placeholder="Your number"
          phoneNumber={user?.mobileNumber}
          countryCode={user?.countryId}
          updateUser={({ mobileNumber, countryId }) => inBackground(patchUser({ mobileNumber, countryId }))}
        />
      </Sample>
      <Sample name="EditEmailAddress">
        <EditEmailAddress
          isValid
          withEditOption
          placeholder="Your address"
          emailAddress={user?.email}
          updateUser={({ email }) => inBackground(patchUser({ email }))}
        />
      </Sample>
    </>
  );
}

export function SuggestionSamples() {
  const [picks, setPicks] = useState<Record<string, string>>({});
  const keep = (name: string, value: string) => setPicks((before) => ({ ...before, [name]: value }));
  return (
    <>
      <Sample name="CategoryAutoComplete" reported={picks.catName && `${picks.catName} (${picks.uniqueId})`}>
        <CategoryAutoComplete
          isValid
          placeholder="Category"
          setUniqueId={(id) => keep('uniqueId', id ?? '')}
          changeText={keep}
        />
      </Sample>
      <Sample name="LocalityAutoComplete" reported={picks.pin}>
        <LocalityAutoComplete
          isValid={Boolean(picks.pin)}
          placeholder="Pincode or Locality"
          changeText={keep}
        />
      </Sample>
      <Sample name="LocalityAutoCompleteForAddingSchool" reported={picks.school}>
        <LocalityAutoCompleteForAddingSchool
          isValid
          placeholder="School locality"
          onSelectLocality={(line) => keep('school', line)}
        />
      </Sample>
      <Sample
        name="GoogleLocalityAutoComplete"
        reported={picks.address && `${picks.address} (${picks.googleLocalityApiObject})`}
      >
        <GoogleLocalityAutoComplete
          isValid
          placeholder="Street or location"
          setAddress={(address) => keep('address', address)}
          changeText={(name, place) => keep(name, place.place_id ?? '')}
        />
      </Sample>
      <Sample name="LanguageAutoComplete" reported={picks.language}>
        <LanguageAutoComplete index={0} placeholder="Enter a language" updateLanguage={keep} />
      </Sample>
    </>
  );
}
