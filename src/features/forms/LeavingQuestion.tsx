import { ResultCard } from '@/components/dialogs/ResultCard';
import { localize } from '@/foundation/texts';
import type { Leaving } from './useLeaving';

/** Whether to stay, or what becomes of what isn't saved. */
export function LeavingQuestion({ leaving: { isAsking, asked, stay, go } }: { leaving: Leaving }) {
  const { title = '', text, ways = [] } = asked ?? {};
  const buttons = ways.map((way) => ({
    title: localize(way.title),
    look: way.look ?? ('outline' as const),
    onPress: () => go(way),
  }));
  const toStay = { title: localize('common.stay'), onPress: stay };
  const isPlain = ways.length === 1;
  return (
    <ResultCard
      visible={isAsking}
      onClose={stay}
      closes={{ outside: false }}
      title={localize(title)}
      text={text}
      row={isPlain}
      buttons={isPlain ? [toStay, ...buttons] : [...buttons, { ...toStay, look: 'text' }]}
    />
  );
}
