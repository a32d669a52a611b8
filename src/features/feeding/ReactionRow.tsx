import { TAXONOMY } from '@contract/codes';
import { Choices } from '@/components/choices/Choices';
import { Card } from '@/components/layout/Card';
import { FormHeading } from '@/components/layout/FormRows';
import { CustomImage } from '@/components/pictures/CustomImage';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { termText } from '@/features/activities/terms';
import { useTaxonomy } from '@/features/activities/useTaxonomy';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { RfH, RfW, SCREEN_WIDTH } from '@/foundation/theme';
import { letterSize } from '@/platform/letters';
import { allergyAlarm } from './allergyAlarm';

interface ReactionRowProps {
  /** Nothing until the parent has told. */
  value?: string;
  onPress: (reaction: string) => void;
}

/** A tile with less room would break its words. */
const NARROWEST = 88;
const COLUMNS = SCREEN_WIDTH / 4 / letterSize < NARROWEST ? 2 : 4;
const tile = { flex: 1, height: RfH(98), borderRadius: RfH(16) };

/** How a baby took its food, or whatever else it did. */
export function ReactionRow({ value, onPress }: ReactionRowProps) {
  const { data, hasFailed, reload } = useTaxonomy(TAXONOMY.SOLID_FOOD_REACTION);
  const title = localize('label.addAReaction');
  return (
    <>
      <Card style={{ paddingTop: RfH(4) }}>
        <FormHeading title={title} />
        {data ? (
          <Choices
            look="tiles"
            columns={COLUMNS}
            label={title}
            items={data.results.map(({ slug, image }) => ({
              value: slug,
              title: termText(slug),
              picture: <CustomImage image={image} width={RfH(34)} />,
            }))}
            isOn={(slug) => slug === value}
            onPress={(slug) => {
              trackEvent(AnalyticsEvents.feeding.solids.reaction_pressed, { title: slug });
              onPress(slug);
            }}
          />
        ) : hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : (
          <Skeleton bones={[{ flexDirection: 'row', gap: RfW(10), children: Array(COLUMNS).fill(tile) }]} />
        )}
      </Card>
      {allergyAlarm(value)}
    </>
  );
}
