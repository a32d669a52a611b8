import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { animations } from '@/assets/animations';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { PermissionDialog } from '@/components/dialogs/PermissionDialog';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { permissionTypeList } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { Specimen, say } from '../Specimen';

type Overlay = ComponentType<{ open: boolean; close: () => void }>;
const OVERLAYS: Record<string, Overlay> = {
  'ResultCard, how it went': ({ open, close }) => (
    <ResultCard
      visible={open}
      onClose={close}
      badge="done"
      title={say('Sleep saved', 'नींद सेव हो गई')}
      text={say('1 hr 24 min for Mia. Sweet dreams.', 'मिया की नींद 1 घंटा 24 मिनट की रही।')}
      buttons={[{ title: localize('common.continue'), onPress: close }]}
    />
  ),
  'ResultCard, party': ({ open, close }) => (
    <ResultCard
      visible={open}
      onClose={close}
      party
      animation={animations['activity-lottie-success']}
      title={say('First steps!', 'पहले कदम!')}
      buttons={[{ title: localize('common.continue'), onPress: close }]}
    />
  ),
  'ResultCard, short answers': ({ open, close }) => (
    <ResultCard
      visible={open}
      onClose={close}
      badge="question"
      title={say('Record her weight as well?', 'वज़न भी दर्ज करें?')}
      row
      buttons={[
        { title: localize('common.yes'), onPress: close },
        { title: localize('common.notnow'), onPress: close, look: 'outline' },
      ]}
    />
  ),
  'ResultCard, something to know': ({ open, close }) => (
    <ResultCard
      visible={open}
      onClose={close}
      badge="info"
      title={say('Mia is allergic to peanuts', 'मिया को मूँगफली से एलर्जी है')}
      text={say('This meal contains them. Log it all the same?', 'इस खाने में मूँगफली है। फिर भी दर्ज करें?')}
      buttons={[
        { title: say('Log the meal', 'खाना दर्ज करें'), onPress: close },
        { title: localize('common.close'), onPress: close },
      ]}
    />
  ),
  Sheet: ({ open, close }) => (
    <Sheet visible={open} onClose={close} title={say('Fever in babies', 'बच्चों में बुखार')}>
      <CustomRenderHtml
        source={say(
          '<p>Call at once when a baby under 3 months has 38 °C or more.</p>',
          '<p>अगर 3 महीने से छोटे बच्चे को 38 °C या ज़्यादा बुखार हो, तो तुरंत डॉक्टर को फ़ोन करें।</p>',
        )}
      />
    </Sheet>
  ),
  PermissionDialog: ({ open, close }) => (
    <PermissionDialog
      isPermissionModalVisible={open}
      permissionType={permissionTypeList.camera}
      onRequestClose={close}
    />
  ),
  alertBox: ({ open, close }) => {
    if (!open) return null;
    close();
    alertBox(
      say('Switch sleep on?', 'क्या नींद चालू करें?'),
      say('Sleep is not among the activities of Mia.', 'नींद मिया की गतिविधियों में नहीं है।'),
      {
        positiveText: say('Switch on', 'चालू करें'),
        middleText: say('Later', 'बाद में'),
        negativeText: say('Never', 'कभी नहीं'),
        cancelable: true,
      },
    );
    return null;
  },
};

export default function Overlays() {
  const [open, setOpen] = useState('');
  return (
    <Specimen name="Dialogs and sheets">
      {Object.entries(OVERLAYS).map(([name, Overlay]) => (
        <View key={name}>
          <RoundedButton look="outline" title={name} onPress={() => setOpen(name)} />
          <Overlay open={open === name} close={() => setOpen('')} />
        </View>
      ))}
    </Specimen>
  );
}
