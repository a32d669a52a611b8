import { ResultCard } from '@/components/dialogs/ResultCard';
import { useStack } from '@/components/navigation';
import { localize } from '@/foundation/texts';

interface SentCardProps {
  isSent: boolean;
  title: string;
  text: string;
}

/** Thanks whoever has written to us, and leads back. */
export function SentCard({ isSent, title, text }: SentCardProps) {
  const { goBack } = useStack();
  return (
    <ResultCard
      visible={isSent}
      onClose={goBack}
      badge="done"
      title={localize(title)}
      text={localize(text)}
      buttons={[{ title: localize('common.done'), onPress: goBack }]}
    />
  );
}
