import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  changePhoneNumber,
  type InternationalTutorInfo,
  loadCountries,
  loadInternationalTutor,
} from '@/services/account/api';
import { isPhoneValid, localNumber, phoneCountryOf } from '@/services/account/phoneCountry';
import type { UserDetail } from '@/services/account/types';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { Refusal } from '@/services/network/RequestError';
import { errorText } from '@/services/network/readReply';
import { showSnackBarMessage } from '@/services/snackBar';
import { Icon, Theme } from '@/theme';
import { fieldStyles } from '../inputs/fieldLooks';
import { InputFieldWithErrorButton } from '../inputs/inputs';
import { Text } from '../text/Text';
import { type ContactFieldProps, useSavedContact } from './contactField';
import { EditContactModal } from './EditContactModal';

const IN_USE = 'This number is already in use. Please enter another number.';

type PhoneFieldProps = ContactFieldProps & {
  phoneNumber?: string | null;
  /** Called twice for each change: with "phoneNumber", then with `phoneRefName`. */
  changeText?: (name: string, text: string) => void;
  /** Called once with `countryCode`, when the country list has arrived. */
  addCountryId?: (countryId: ContactFieldProps['countryCode']) => void;
};

/** The mobile-number field. Its host draws the country to the left of it. */
export function CountryCodeWithPhoneNumber({
  phoneNumber,
  countryCode,
  withEditOption,
  phoneRefName = 'MOBILE',
  changeText,
  addInputRefs,
  addCountryId,
  updateUser,
  ...field
}: PhoneFieldProps) {
  const [isEditing, setEditing] = useState(false);
  const [saved, setSaved] = useSavedContact<Pick<UserDetail, 'mobileNumber' | 'countryId'>>(
    phoneNumber ?? '',
  );
  const [country, setCountry] = useState<Country>();
  // Once, because sign-up has no session yet, and a refusal would be asked for again and again.
  useEffect(() => {
    const loaded = loadInternationalTutor().then((reply) => setCountry(reply.country));
    inBackground(loaded, 'Loading the country');
  }, []);
  const { data: countries } = useLoaded(loadCountries);
  const listArrived = useStableCallback(() => addCountryId?.(countryCode));
  useEffect(() => {
    if (countries) listArrived();
  }, [countries, listArrived]);
  const shown = saved?.mobileNumber ?? phoneNumber ?? '';
  const countryId = saved?.countryId ?? countryCode;
  const phoneCountry = phoneCountryOf(countries, countryId);

  async function save(typed: string, user: UserDetail) {
    const reply = await changePhoneNumber(user, localNumber(typed, phoneCountry), countryId);
    if (!reply.newPhoneNumber) {
      throw new Refusal(
        reply.duplicateNumber ? IN_USE : errorText({ message: reply.validatePhoneErrorMessage }),
      );
    }
    const change = {
      mobileNumber: reply.newPhoneNumber,
      countryId: Number.parseInt(String(reply.countryId), 10) || user.countryId,
    };
    setSaved(change);
    setEditing(false);
    updateUser?.({ ...user, ...change });
    showSnackBarMessage('positive', 'Phone number is updated successfully');
  }

  return (
    <>
      <InputFieldWithErrorButton
        validation="phone"
        keyboardType="numeric"
        autoCapitalize="none"
        errorStyle={styles.underCountry}
        value={shown}
        editable={!withEditOption}
        showButton={withEditOption}
        buttonText="Edit"
        onButtonpress={() => setEditing(true)}
        refName={(handle) => addInputRefs?.(handle, phoneRefName)}
        onChangeText={(text) => {
          changeText?.('phoneNumber', text);
          changeText?.(phoneRefName, text);
        }}
        {...field}
      />
      <EditContactModal
        kind="phone"
        visible={isEditing}
        value={shown}
        beforeField={<CountryBox country={country} showChevron />}
        isWellFormed={(typed) => isPhoneValid(typed, phoneCountry)}
        onSave={save}
        onClose={() => setEditing(false)}
      />
    </>
  );
}

type Country = InternationalTutorInfo['country'];

/** A number's country and dialling code, for reading only. */
export function CountryBox({ country, showChevron }: { country: Country; showChevron?: boolean }) {
  return (
    <View style={[fieldStyles.frame, fieldStyles.row, styles.countryBox]}>
      {/* Two texts, so that a long name neither cuts the code off nor breaks it. */}
      <View style={styles.country}>
        <Text
          numberOfLines={1}
          variant="body"
          style={styles.countryLine}
        >{`${country?.name ?? ''}\u00a0`}</Text>
        {country?.countryCode ? (
          <Text variant="body" style={styles.countryLine}>{`+(${country.countryCode})`}</Text>
        ) : null}
      </View>
      {showChevron ? <Icon name="chevron-down" size={16} color={Theme.LIGHT_TXT_COLOR} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  underCountry: { marginLeft: -92 },
  countryBox: {
    flexShrink: 1,
    gap: 4,
    paddingHorizontal: Theme.INPUT_PADDING,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  country: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
  countryLine: { flexShrink: 1, lineHeight: 18 },
});
