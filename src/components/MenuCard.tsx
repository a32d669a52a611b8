import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Card } from './Card';
import { CustomText, type } from './CustomText';
import { Separator } from './FormRows';
import { Icon, type IconName } from './Icon';
import { type ImageValue, Picture } from './Picture';
import { TouchIf } from './Touch';

export interface MenuItem {
  title: string;
  /** A second, quiet line. */
  text?: string;
  icon?: IconName;
  /** In place of an icon. */
  picture?: ImageValue;
  onPress?: () => void;
  /** In the arrow's place: a switch, a spinner; null for nothing. */
  control?: ReactNode;
}

interface MenuCardProps {
  title?: string;
  items: MenuItem[];
}

/** Places to go, or things to switch, that belong together. */
export const MenuCard = ({ title, items }: MenuCardProps) => (
  <View style={styles.group}>
    {!!title && (
      <CustomText {...type.quiet} role="heading" aria-level={2} style={styles.title}>
        {title}
      </CustomText>
    )}
    <Card style={styles.card}>
      {items.map((item, index) => (
        <Fragment key={item.title}>
          {index > 0 && <Separator />}
          <TouchIf onPress={item.onPress} style={styles.row}>
            {item.icon && <Icon name={item.icon} size={22} color={colors.primary} />}
            {!!item.picture && <Picture image={item.picture} width={26} />}
            <View style={styles.texts}>
              <CustomText {...type.body}>{item.title}</CustomText>
              {!!item.text && <CustomText {...type.caption}>{item.text}</CustomText>}
            </View>
            {item.control === undefined ? (
              <Icon name="chevron-right" size={20} color={colors.formLabelColor} />
            ) : (
              item.control
            )}
          </TouchIf>
        </Fragment>
      ))}
    </Card>
  </View>
);

const styles = StyleSheet.create({
  group: { gap: RfH(8) },
  title: { marginLeft: RfW(4) },
  card: { paddingVertical: RfH(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(14), minHeight: RfH(54), paddingVertical: RfH(8) },
  texts: { flex: 1, gap: 2 },
});
