import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { SearchSheet } from '@/components/choices/SearchSheet';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { termText } from '@/features/activities/terms';
import { getSolidFoodCategory } from '@/features/feeding/calls';
import { foodsFor } from '@/features/feeding/foods';
import { foodText } from '@/foundation/foods';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

const RECENT = LOCAL_STORAGE_DATA_KEY.RECENT_ALLERGIC_SEARCH;
/** The device searches in all of them, so that the first letter finds something. */
const ALL = { page: 1, size: 500 };

interface AllergicSearchProps {
  visible: boolean;
  onClose: () => void;
  onPick: (name: string) => void;
}

/** Finds the food that a baby is allergic to, by any of its names. */
export function AllergicSearch({ visible, onClose, onPick }: AllergicSearchProps) {
  const { data, isLoading, hasFailed, reload } = useQuery(getSolidFoodCategory, { data: ALL }, { isShown: visible });
  const [text, setText] = useState('');
  const [recent, setRecent] = useState(() => getFromStorage(RECENT) ?? []);
  const letters = text.trim();

  function keep(searches: string[]) {
    saveToStorage(RECENT, searches);
    setRecent(searches);
  }
  function pick(name: string) {
    setText('');
    onPick(name);
  }
  return (
    <SearchSheet
      visible={visible}
      onClose={onClose}
      title={localize('activity.searchFood')}
      text={text}
      onChangeText={setText}
      found={{
        items: letters ? foodsFor(data?.results ?? [], letters) : [],
        isLoading: isLoading && !data,
        hasFailed: hasFailed && !data,
        reload,
      }}
      row={({ name, image, solidFoodType }) => ({
        title: foodText(name),
        note: termText(solidFoodType.slug),
        image,
      })}
      keyOf={({ id }) => id}
      onPick={({ name }) => {
        if (!recent.includes(text)) keep([...recent, text]);
        pick(name);
      }}
      own={
        letters
          ? {
              title: localize('baby.allergiesMain.addCustomAllergy', { customAllergy: letters }),
              onPress: () => pick(letters),
            }
          : undefined
      }
      header={
        !letters && recent.length > 0 ? (
          <View style={styles.recent}>
            <SectionHeading
              title={localize('common.recentSearches')}
              action={localize('common.clearAll')}
              onPress={() => keep([])}
            />
            <Choices
              items={recent.map((search) => ({ value: search, title: search }))}
              onPress={setText}
              label={localize('common.recentSearches')}
            />
          </View>
        ) : undefined
      }
      nothing={
        letters
          ? localize('noData.noSelectedAllergiesFound', { selectedType: localize('activity.food') })
          : localize('health.typeFood')
      }
    />
  );
}

const styles = StyleSheet.create({ recent: { gap: RfH(8) } });
