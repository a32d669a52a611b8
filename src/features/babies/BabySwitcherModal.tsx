import type { Baby } from '@contract/babies';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '@/components/dialogs/Sheet';
import { BabyLottieLoader } from '@/components/waiting/BabyLottieLoader';
import { CustomText, type } from '@/components/words/CustomText';
import { ageCalculator, birthOf } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import { BabyPhoto } from './BabyPhoto';

const SHOWN_FOR = 500;

interface BabySwitcherModalProps {
  babyInfo: Baby;
  onCompleteBabySwitch: () => void;
}

/** Says for whom the next screen is, when a link has changed the baby. */
export default function BabySwitcherModal({ babyInfo, onCompleteBabySwitch }: BabySwitcherModalProps) {
  useEffect(() => {
    const timer = setTimeout(onCompleteBabySwitch, SHOWN_FOR);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Sheet
      visible
      at="full"
      closes={{ back: false, outside: false }}
      scrolls={false}
      label={localize('common.switchingBaby')}
      style={{ backgroundColor: colors.pageBackground }}
    >
      <BabyLottieLoader loadingText={localize('common.switchingBaby')} />
      <View style={styles.baby}>
        <BabyPhoto baby={babyInfo} size={56} />
        <CustomText {...type.title}>{babyInfo.firstName}</CustomText>
        <CustomText {...type.quiet}>{babyInfo.dob && ageCalculator(birthOf(babyInfo))}</CustomText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ baby: { alignItems: 'center', gap: RfH(4), paddingBottom: RfH(55) } });
