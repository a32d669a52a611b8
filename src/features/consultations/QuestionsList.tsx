import { FlatList, StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useNow } from '@/components/dates/useNow';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { ConsultationCard } from './ConsultationCard';
import { NoDoctors } from './NoDoctors';
import { useConsultations } from './useConsultations';
import { useHasDoctors } from './useHasDoctors';

/** Everything that the parent has asked doctors. */
export default function QuestionsList() {
  const { data, items, paging, isLoading, hasFailed, hasMore, reload, more } = useConsultations();
  const now = useNow(items);
  const hasDoctors = useHasDoctors();
  if (!hasDoctors && data && !items.length) return <NoDoctors />;
  const foot = hasFailed ? (
    <LoadFailed onRetry={hasMore ? more : reload} />
  ) : (
    isLoading && <ListViewSkeleton lines={items.length ? 1 : 5} height={RfH(150)} />
  );
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize('askanExpert.myConsultations')} />}>
      <FlatList
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ConsultationCard consultation={item} now={now} />}
        ListEmptyComponent={isLoading || hasFailed ? null : <Nothing />}
        ListFooterComponent={foot || null}
        contentContainerStyle={styles.list}
        {...paging}
      />
    </Screen>
  );
}

function Nothing() {
  const navigation = useStack();
  return (
    <View style={styles.nothing}>
      <CustomText {...type.quiet} style={styles.center}>
        {localize('askanExpert.noQuestions')}
      </CustomText>
      <RoundedButton
        title={localize('askanExpert.ask_a_question')}
        onPress={() => navigation.navigate('Ask_Questions', {})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: RfH(14), paddingHorizontal: RfW(16), paddingTop: RfH(8), paddingBottom: RfH(28) },
  nothing: { alignItems: 'center', gap: RfH(16), paddingTop: RfH(90) },
  center: { textAlign: 'center' },
});
