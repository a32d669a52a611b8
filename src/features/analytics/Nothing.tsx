import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomText, type } from '@/components/words/CustomText';
import { setIsShowActivityModal } from '@/foundation/app/routines';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

export function Nothing({ baby }: { baby: Baby }) {
  const dispatch = useDispatch();
  return (
    <View style={styles.page}>
      <CustomText {...type.body} style={styles.text}>
        {localize('analytics.nothing', { babyName: baby.firstName })}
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
