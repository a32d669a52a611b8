import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/CustomText';
import { Touch } from '@/components/Touch';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

export const SCREEN = 'baby-dashboard';

interface BlockProps {
  title: string;
  /** What the usage report calls it. */
  activity: string;
  onSeeAll: () => void;
  children: ReactNode;
}

/** A part of the home screen with the way to all of it. */
export function Block({ title, activity, onSeeAll, children }: BlockProps) {
  function seeAll() {
    trackEvent(AnalyticsEvents.baby_dashboard.see_all_pressed, { screen: SCREEN, activity });
    onSeeAll();
  }
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <CustomText {...type.section} role="heading" aria-level={2} style={styles.title}>
          {title}
        </CustomText>
        <Touch onPress={seeAll} label={`${localize('common.seeAll')}: ${title}`} hitSlop={12}>
          <CustomText {...type.link}>{localize('common.seeAll')}</CustomText>
        </Touch>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: RfH(12) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1 },
});
