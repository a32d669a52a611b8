import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { HALF, RfH, RfW, surface } from '@/foundation/theme';
import { Avatar } from './Answer';

const SUGGESTIONS = [1, 2, 3, 4].map((number) => `askKivo.initialQues${number}`);

interface BeginningProps {
  /** Nothing before there is a baby. */
  babyName?: string;
  ask: (question: string) => void;
}

/** A chat in which nothing has been said yet. */
export function Beginning({ babyName, ask }: BeginningProps) {
  const { firstName = '' } = useSelector(userSelector);
  return (
    <>
      <View style={styles.greeting}>
        <Avatar size={RfH(64)} />
        <CustomText {...type.title} role="heading" style={styles.middle}>
          {`${localize('common.hello')} ${firstName}`.trim()}
        </CustomText>
        <CustomText {...type.quiet} style={styles.middle}>
          {babyName ? localize('askKivo.aboutBaby', { babyName }) : localize('askKivo.howCanIAssistYouToday')}
        </CustomText>
      </View>
      <CustomText {...type.quiet} role="heading">
        {localize('askKivo.initialQuestionTitle')}
      </CustomText>
      <View style={styles.tiles}>
        {SUGGESTIONS.map((question) => (
          <Touch key={question} onPress={() => ask(localize(question))} style={styles.tile}>
            <CustomText {...type.body}>{localize(question)}</CustomText>
          </Touch>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  greeting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: RfH(8), paddingVertical: RfH(16) },
  middle: { textAlign: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  tile: {
    ...surface,
    ...HALF,
    minHeight: RfH(72),
    justifyContent: 'center',
    padding: RfW(14),
  },
});
