import { useState } from 'react';
import { useCall } from '@/foundation/store/useCall';
import { validateReferalCode } from './calls';

const UNKNOWN = 404;

export type ReferralCode = ReturnType<typeof useReferralCode>;

/** The code of the friend who recommended the app. Only one that the server knows counts. */
export function useReferralCode() {
  const [code, setCode] = useState('');
  const [verdict, setVerdict] = useState<'applied' | 'invalid'>();
  const [validate, isChecking] = useCall(validateReferalCode, { quiet: true });

  return {
    code,
    verdict,
    isChecking,
    type: (text: string) => setCode(text.trim().toUpperCase()),
    clear() {
      setCode('');
      setVerdict(undefined);
    },
    /** Answers what went wrong when there is no verdict. */
    async apply() {
      const checked = await validate({ data: { code } });
      if (checked.ok) setVerdict('applied');
      else if (checked.error?.status === UNKNOWN) setVerdict('invalid');
      else return checked;
    },
    /** A wrong code is cleared first: nobody should believe that it counted. */
    mayGoOn: !isChecking && verdict !== 'invalid',
    applied: verdict === 'applied' ? code : '',
  };
}
