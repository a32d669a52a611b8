import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { RfH, RfW, surface } from '@/foundation/theme';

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
      <SectionHeading
        title={title}
        action={localize('common.seeAll')}
        actionLabel={`${localize('common.seeAll')}: ${title}`}
        onPress={seeAll}
      />
      {children}
    </View>
  );
}

export const StripCard = ({ style, ...card }: ComponentProps<typeof Touch>) => (
  <Touch {...card} style={[styles.card, style]} />
);

const styles = StyleSheet.create({
  block: { gap: RfH(12) },
  card: { ...surface, padding: RfW(14) },
});
