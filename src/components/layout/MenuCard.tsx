import { StyleSheet, View } from 'react-native';
import { RfH } from '@/foundation/theme';
import { Card } from './Card';
import { MenuListComponent, type MenuListProps } from './MenuListComponent';
import { MenuTitle } from './MenuTitle';

interface MenuCardProps {
  title?: string;
  items: MenuListProps[];
  /** Reports each press, under the name that the usage report has for the screen. */
  screen?: string;
}

/** Places to go, or things to switch, that belong together. */
export const MenuCard = ({ title, items, screen }: MenuCardProps) => (
  <View style={styles.group}>
    {!!title && <MenuTitle title={title} />}
    <Card style={styles.card}>
      {items.map((item, index) => (
        <MenuListComponent
          key={item.title}
          isTrackEvent={!!screen}
          screen={screen}
          isHideBottomBorder={index === items.length - 1}
          {...item}
        />
      ))}
    </Card>
  </View>
);

const styles = StyleSheet.create({
  group: { gap: RfH(8) },
  card: { paddingVertical: RfH(4) },
});
