import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { AmountStepper } from '@/components/entries/AmountStepper';
import { Card } from '@/components/layout/Card';
import { FormHeading, Separator } from '@/components/layout/FormRows';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { foodText } from '@/foundation/foods';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { allergyTo, foodUnits, type GivenFood } from './foods';

interface GivenFoodsProps {
  foods: GivenFood[];
  allergies: string[];
  onChange: (foods: GivenFood[]) => void;
  /** To the list of all foods. */
  onAdd: () => void;
}

/** What the baby ate, and how much of each. */
export function GivenFoods({ foods, allergies, onChange, onAdd }: GivenFoodsProps) {
  const units = foodUnits(useSelector(defaultUnitsSelector));
  return (
    <Card style={styles.card}>
      <FormHeading title={localize('label.foodItems')} />
      {foods.map((food) => {
        const { id, name, image, amount } = food;
        const title = foodText(name);
        const allergy = allergyTo(name, allergies);
        return (
          <View key={id}>
            <Separator />
            <View style={styles.food}>
              <CustomImage image={image} fallback={<View style={styles.picture} />} width={RfH(36)} />
              <View style={styles.words}>
                <CustomText {...type.value}>{title}</CustomText>
                {allergy && (
                  <CustomText {...type.caption} color={tones.danger}>
                    {localize('label.youAreAllergicTo', { allergicTo: foodText(allergy) })}
                  </CustomText>
                )}
                <AmountStepper
                  name={title}
                  amount={amount}
                  units={units}
                  onChange={(amount) => onChange(foods.map((each) => (each === food ? { ...each, amount } : each)))}
                />
              </View>
              <Touch
                label={`${localize('common.delete')}, ${title}`}
                onPress={() => onChange(foods.filter((each) => each !== food))}
                style={styles.remove}
              >
                <Icon name="trash" size={20} color={tones.quiet} />
              </Touch>
            </View>
          </View>
        );
      })}
      <Separator />
      <RoundedButton
        look="text"
        title={localize('feeding.addFood')}
        left={<Icon name="plus" size={20} color={colors.primary} />}
        onPress={onAdd}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  food: { flexDirection: 'row', gap: RfW(12), paddingVertical: RfH(10) },
  picture: { width: RfH(36), height: RfH(36) },
  words: { flex: 1, gap: RfH(8), alignItems: 'flex-start' },
  remove: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
