import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { currentLanguage } from '@/foundation/texts';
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

/** What a caller would say, in the language that is looked at. */
export const say = (english: string, hindi: string) => (currentLanguage() === 'hi' ? hindi : english);

/** To try how a long list scrolls. */
export const thousandLines = Array.from({ length: 1000 }, (_, at) => ({
  title: `Medicine ${at + 1}`,
  value: `medicine ${at + 1}`,
}));
