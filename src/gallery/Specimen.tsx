import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, type } from '@/components/CustomText';
import { RfH } from '@/foundation/theme';

/** A component under its name, in one or more of its states. */
export const Specimen = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={{ gap: RfH(10) }}>
    <CustomText {...type.caption} role="heading" aria-level={3}>
      {name}
    </CustomText>
    {children}
  </View>
);
