import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from '@/components/layout/Card';
import { MenuListComponent } from '@/components/layout/MenuListComponent';
import { useInFront } from '@/components/navigation';
import { babyDetailSelector, defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { openDraft, waitingDrafts, watchDrafts } from '@/foundation/drafts';
import { RfH } from '@/foundation/theme';
import { enteredText, whatOf } from './words';

/** What was entered and isn't saved yet, of all babies: a press goes on with it. Nothing shows where there is none. */
export function Unsaved() {
  const user = useSelector(userSelector);
  const units = useSelector(defaultUnitsSelector);
  const { id: babyId } = useSelector(babyDetailSelector);
  const [waiting, setWaiting] = useState(() => waitingDrafts(user.id));
  useInFront(() => {
    const read = () => setWaiting(waitingDrafts(user.id));
    read();
    return watchDrafts(read);
  });
  const drafts = waiting.filter(
    ({ isSent, place }) => isSent || !place.isToldElsewhere || place.params?.babyDetails?.id !== babyId,
  );
  if (!drafts.length) return null;
  return (
    <Card style={styles.card}>
      {drafts.map((draft, index) => (
        <MenuListComponent
          key={draft.id}
          iconName="clock"
          title={whatOf(draft.place)}
          category={enteredText(draft.at, units)}
          onPress={() => openDraft(draft)}
          isHideBottomBorder={index === drafts.length - 1}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { paddingVertical: RfH(4) } });
