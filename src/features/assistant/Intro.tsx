import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { Disc } from '@/components/pictures/Disc';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { Ambulance } from '@/features/family/Ambulance';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Avatar } from './Answer';

const POINTS: [IconName, title: string, text: string][] = [
  ['message-circle', 'askKivo.everyday', 'askKivo.everydayDesc'],
  ['stethoscope', 'askKivo.disclaimer', 'askKivo.disclaimerDesc'],
  ['lock', 'askKivo.private', 'askKivo.privateDesc'],
];

/** Said once, before the first question. */
export const Intro = ({ onAccept }: { onAccept: () => void }) => (
  <Screen
    header={<CustomHeader titleText="Kivo" />}
    footer={<RoundedButton title={localize('askKivo.iUnderstand')} onPress={onAccept} />}
    contentStyle={styles.page}
  >
    <View style={styles.top}>
      <Avatar size={RfH(84)} />
      <CustomText {...type.page} role="heading" style={styles.title}>
        {localize('askKivo.meet')}
      </CustomText>
    </View>
    {POINTS.map(([icon, title, text]) => (
      <View key={title} style={styles.point}>
        <Disc>
          <Icon name={icon} size={22} color={colors.primary} />
        </Disc>
        <View style={styles.words}>
          <CustomText {...type.value}>{localize(title)}</CustomText>
          <CustomText {...type.quiet}>{localize(text)}</CustomText>
        </View>
      </View>
    ))}
    <CustomText {...type.quiet} style={styles.title}>
      {localize('askKivo.emergency')}
    </CustomText>
    <Ambulance />
  </Screen>
);

const styles = StyleSheet.create({
  page: { gap: RfH(22), paddingTop: RfH(16) },
  top: { alignItems: 'center', gap: RfH(14) },
  title: { textAlign: 'center' },
  point: { flexDirection: 'row', gap: RfW(14) },
  words: { flex: 1, gap: RfH(3) },
});
