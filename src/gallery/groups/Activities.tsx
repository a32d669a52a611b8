import { View } from 'react-native';
import { ActivityIcon, type ActivityItem, Drawing } from '@/components/pictures/activityIcons';
import { type DrawingName, shapes } from '@/components/pictures/activityIconsShapes';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const ITEMS: ActivityItem[] = [
  { activityType: 'feeding', feeding: { feedType: 'nursing' } },
  { activityType: 'diaper', diaper: { type: 'wet' } },
  { activityType: 'sleep' },
  { activityType: 'other', otherActivityType: 'bath-time' },
  { activityType: 'analytics' },
  {},
];

const wrap = { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(12) } as const;

export default function Activities() {
  return (
    <>
      <Specimen name="Drawing: at 24 points and larger">
        <View style={wrap}>
          {(Object.keys(shapes) as DrawingName[]).map((name) => (
            <View key={name} style={{ width: RfW(80), alignItems: 'center', gap: RfH(4) }}>
              <View style={{ flexDirection: 'row', alignItems: 'center', gap: RfW(6) }}>
                <Drawing name={name} />
                <Drawing name={name} imageWidth={40} imageHeight={40} />
              </View>
              <CustomText {...type.caption} style={{ textAlign: 'center' }}>
                {name}
              </CustomText>
            </View>
          ))}
        </View>
      </Specimen>
      <Specimen name="ActivityIcon: faint tile, full tile, a colour of one's own, no tile">
        {[{ bgOpacity: 0.16 }, {}, { bgOpacity: 0.16, iconColor: colors.red }].map((look, row) => (
          <View key={row} style={wrap}>
            {ITEMS.map((item, at) => (
              <ActivityIcon key={at} item={item} {...look} />
            ))}
          </View>
        ))}
        <View style={wrap}>
          {ITEMS.map((item, at) => (
            <ActivityIcon key={at} item={item} isWithBackground={false} />
          ))}
        </View>
      </Specimen>
    </>
  );
}
