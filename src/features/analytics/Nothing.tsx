import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomText, type } from '@/components/words/CustomText';
import { setIsShowActivityModal } from '@/foundation/app/routines';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

interface NothingProps {
  baby: Baby;
  /** Some activities were chosen: others may well have been logged. */
  isChosen: boolean;
  /** Neither was anything at another time. */
  ever?: boolean;
}

export function Nothing({ baby, isChosen, ever = false }: NothingProps) {
  const dispatch = useDispatch();
  return (
    <View style={styles.page}>
      <CustomText {...type.body} style={styles.text}>
        {localize(`analytics.nothing${isChosen ? 'Chosen' : ''}${ever ? 'Yet' : ''}`, { babyName: baby.firstName })}
      </CustomText>
      <RoundedButton
        look="outline"
        title={localize('activity.activityCommon.logNow')}
        onPress={() => dispatch(setIsShowActivityModal({ isShowModal: true }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(14), paddingVertical: RfH(20) },
  text: { textAlign: 'center' },
});
