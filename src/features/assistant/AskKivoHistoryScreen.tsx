import { FlatList, StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Bubble } from '@/components/chat/Bubble';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ListEnd } from '@/components/waiting/ListEnd';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { usePages } from '@/foundation/store/usePages';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { Answer } from './Answer';
import { getConversationHistory } from './calls';
import { openAssistant } from './open';

const PAGE = 10;

/** What was asked before, the latest first. */
export default function AskKivoHistoryScreen() {
  const history = usePages(getConversationHistory, ({ page }) => ({ data: { page } }), PAGE);
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize('label.history')} />}>
      <FlatList
        {...history.paging}
        data={history.items}
        keyExtractor={({ id }) => id}
        renderItem={({ item: { createdDate, ...exchange } }) => (
          <View style={styles.exchange}>
            <Bubble isOwn text={exchange.question} />
            <Answer {...exchange} at={createdDate} />
          </View>
        )}
        contentContainerStyle={styles.list}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          history.data ? <Nothing /> : history.isLoading ? <Waiting /> : <LoadFailed onRetry={history.reload} />
        }
        ListFooterComponent={<ListEnd list={history} />}
      />
    </Screen>
  );
}

const Nothing = () => (
  <View style={styles.nothing}>
    <CustomText {...type.quiet} style={styles.center}>
      {localize('label.noHistoryFound')}
    </CustomText>
    <RoundedButton title={localize('askKivo.askKivo')} onPress={openAssistant} />
  </View>
);

const Waiting = () => (
  <Skeleton
    style={styles.exchange}
    bones={[0, 1].flatMap(() => [
      { width: '70%', height: RfH(44), borderRadius: RfH(18), alignSelf: 'flex-end' },
      { width: '86%', height: RfH(180), borderRadius: RfH(18) },
    ])}
  />
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: RfH(20), paddingHorizontal: RfW(16), paddingTop: RfH(8), paddingBottom: RfH(28) },
  exchange: { gap: RfH(12) },
  nothing: { alignItems: 'center', gap: RfH(16), paddingTop: RfH(90) },
  center: { textAlign: 'center' },
});
