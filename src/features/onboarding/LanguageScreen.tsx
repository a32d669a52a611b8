import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomHeader } from '@/components/CustomHeader';
import { InPlaceLoader } from '@/components/InPlaceLoader';
import { Screen } from '@/components/Screen';
import { ListCardWithRadioButtonComponent } from '@/features/babies/ListCardWithRadioButtonComponent';
import { languageList } from '@/foundation/config';
import { navigate } from '@/foundation/navigation';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { changeLanguage, localize } from '@/foundation/texts';

const { LANGUAGE_CODE } = LOCAL_STORAGE_DATA_KEY;
const [first] = languageList;
/** Until every screen speaks the new language. */
const SETTLING = 2000;

/** The language of all texts. */
export default function LanguageScreen() {
  const [stored, setStored] = useState<string>();
  const [chosen, setChosen] = useState(first?.languageCode);
  const [isChanging, setChanging] = useState(false);

  useFocusEffect(
    useCallback(() => {
      const code = getFromStorage<string>(LANGUAGE_CODE) ?? undefined;
      if (!code) saveToStorage(LANGUAGE_CODE, first?.languageCode);
      setStored(code);
      setChosen((languageList.find(({ languageCode }) => languageCode === code) ?? first)?.languageCode);
    }, []),
  );

  async function change() {
    if (!chosen) return;
    setChanging(true);
    await changeLanguage(chosen);
    setTimeout(() => {
      setChanging(false);
      navigate('Home', {});
    }, SETTLING);
  }
  return (
    <>
      <Screen
        header={<CustomHeader titleText={localize('common.chooseLanguage')} />}
        footer={<Button title={localize('common.submit')} onPress={change} disabled={stored === chosen} />}
      >
        <View role="radiogroup" aria-label={localize('common.chooseLanguage')} style={{ gap: 12 }}>
          {languageList.map(({ title, subTitle, languageCode }) => (
            <ListCardWithRadioButtonComponent
              key={languageCode}
              title={title}
              subTitle={subTitle}
              isSelected={languageCode === chosen}
              onPress={() => setChosen(languageCode)}
            />
          ))}
        </View>
      </Screen>
      <InPlaceLoader isLoading={isChanging} />
    </>
  );
}
