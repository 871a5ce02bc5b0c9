import { useState } from 'react';
import { Icon, Theme } from '@/theme';
import {
  Button,
  FadingLabel,
  Input,
  InputFieldWithErrorButton,
  InputFieldWithErrorNew,
  InputWithButtonInside,
  InputWithErrorBlock,
  InputWithImageButtonInside,
  LabelledChoice,
  LabelledInput,
  LogInInputWithErrorBlock,
  MultiLineInput,
  PriceInput,
  PromoCodeInputWithErrorBlock,
  SearchBar,
  useForm,
} from '..';
import { Sample } from './Sample';

const TAKEN = 'This address has an account. <a href="https://example.com/login">Log in</a> instead.';

export function InputSamples() {
  const form = useForm({ name: { validation: 'fullName' }, email: { validation: 'email' } });
  const [course, setCourse] = useState('Guitar');
  const [isSendingOtp, setSendingOtp] = useState(false);
  const lock = <Icon name="lock" color={Theme.LIGHT_TXT_COLOR} />;
  return (
    <>
      <Sample name="InputWithErrorBlock with useForm">
        <InputWithErrorBlock label="Name" {...form.field('name')} />
        <InputWithErrorBlock label="Email" keyboardType="email-address" {...form.field('email')} />
        <Button onPress={() => form.validateInput()}>Check</Button>
      </Sample>
      <Sample name="LabelledInput, LabelledChoice, FadingLabel">
        <LabelledInput label="Student's Name" isRequired placeholder="Aarav Sharma" />
        <LabelledChoice label="Course" value={course} options={['Guitar', 'Piano']} onChoose={setCourse} />
        <FadingLabel label="City" placeholder="City" isFilled={false}>
          {(field) => <InputWithErrorBlock isValid {...field} />}
        </FadingLabel>
      </Sample>
      <Sample name="InputFieldWithErrorNew, with a link in its error">
        <InputFieldWithErrorNew placeholder="Address" isValid={false} errorMessage={TAKEN} />
      </Sample>
      <Sample name="Input, PriceInput, MultiLineInput">
        <Input label="Batch name" placeholder="Evening batch" />
        <PriceInput placeholder="Fee" tutorCurrencyCode="INR" keyboardType="numeric" maxLength={10} />
        <MultiLineInput placeholder="Tell the student about yourself" />
      </Sample>
      <Sample name="LogInInputWithErrorBlock, InputWithButtonInside">
        <LogInInputWithErrorBlock isValid placeholder="Password" secureTextEntry fieldIcon={lock} />
        <InputWithButtonInside
          isValid
          showOtp
          placeholder="Password or OTP"
          fieldIcon={lock}
          buttonText="Get OTP"
          isSendingOtp={isSendingOtp}
          otpButtonpress={() => setSendingOtp(true)}
        />
      </Sample>
      <Sample name="InputFieldWithErrorButton, InputWithImageButtonInside, PromoCodeInputWithErrorBlock">
        <InputFieldWithErrorButton
          isValid={false}
          showButton
          placeholder="Referral code"
          buttonText="Apply"
        />
        <InputWithImageButtonInside isValid placeholder="Locality" iconName="location" buttonText="Detect" />
        <PromoCodeInputWithErrorBlock placeholder="Promo code" errorMessage="This code has expired" />
      </Sample>
      <Sample name="SearchBar">
        <SearchBar showSearchIcon autoFocus={false} placeholder="Search students" />
      </Sample>
    </>
  );
}
