import type { ReactNode } from 'react';
import { View } from 'react-native';
import { RfH, tones } from '@/foundation/theme';
import { useSpot } from '../layout/useSpot';
import { CustomText, type } from '../words/CustomText';

interface WithErrorProps {
  /** `focusField` goes there by it. */
  refKey?: string;
  /** What is missing, or wrong with the answer. */
  error?: string;
  children: ReactNode;
}

/** What a form asks for other than by a text field, with what is to be put right below it. */
export function WithError({ refKey, error, children }: WithErrorProps) {
  const spot = useSpot(refKey);
  return (
    <View ref={spot} style={{ gap: RfH(8) }}>
      {children}
      {!!error && (
        <CustomText {...type.caption} color={tones.danger} role="alert">
          {error}
        </CustomText>
      )}
    </View>
  );
}
