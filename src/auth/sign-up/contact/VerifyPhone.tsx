import { loadInternationalTutor } from '@/services/account/api';
import { useLoaded } from '@/services/hooks/useLoaded';
import { Pictures } from '@/theme';
import { ContactCheckScreen } from './ContactCheckScreen';
import { MissedCall } from './MissedCall';
import { NumberRow } from './NumberRow';
import { useContactCheck } from './useContactCheck';

export function VerifyPhone() {
  const { country, isInternationalTutor } = useLoaded(loadInternationalTutor).data ?? {};
  const check = useContactCheck('phone', isInternationalTutor ? `+${country?.countryCode ?? ''}` : '');
  return (
    <ContactCheckScreen
      check={check}
      title="Verify Your Phone Number to Continue"
      picture={Pictures.verify_phone}
      label="Mobile Number"
      contactField={
        <NumberRow
          country={country}
          phoneNumber={check.user?.mobileNumber}
          countryCode={check.user?.countryId}
          isValid
          withEditOption
          updateUser={check.updateUser}
        />
      }
      codePlaceholder="Enter OTP sent to above number"
    >
      <MissedCall check={check} />
    </ContactCheckScreen>
  );
}
