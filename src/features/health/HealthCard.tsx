import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, RfW } from '@/foundation/theme';

interface HealthCardProps {
  /** Above the name, where that alone wouldn't say what it is. */
  heading?: string;
  name: string;
  description: string;
  onEdit?: () => void;
}

/** An allergy or a medical condition. */
export const HealthCard = ({ heading, name, description, onEdit }: HealthCardProps) => (
  <Card style={styles.card}>
    <View style={styles.words}>
      {!!heading && <CustomText {...type.caption}>{heading}</CustomText>}
      <CustomText {...type.section} color={heading ? colors.primary : colors.secondary}>
        {name}
      </CustomText>
      {!!description && <CustomText {...type.quiet}>{description}</CustomText>}
    </View>
    {onEdit && (
      <IconButton
        icon="pencil"
        label={localize('health.edit', { name })}
        size={20}
        color={colors.primary}
        onPress={onEdit}
      />
    )}
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: RfW(8) },
  words: { flex: 1, gap: 2 },
});
