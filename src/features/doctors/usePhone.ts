import { useState } from 'react';

/** What a `PhoneNumberInput` tells of the number in it, and the number as it is sent: "+91-9876543210". */
export function usePhone() {
  const [code, setCode] = useState('');
  const [isValid, setValid] = useState(true);
  return {
    problem: isValid ? undefined : 'validation.phoneNumberIsNotValid',
    whole(typed: string) {
      const digits = typed.replace(/\D/g, '');
      return digits && `+${code}-${digits}`;
    },
    field: {
      phoneIsValid: setValid,
      onChangeCountry: (country: { calling_code: string } | { callingCode: string[] }) =>
        setCode('calling_code' in country ? country.calling_code : country.callingCode[0]!),
    },
  };
}
