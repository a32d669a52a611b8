import type { Faq } from '@contract/help';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChipRow } from '@/components/choices/ChipRow';
import { FoundList } from '@/components/choices/FoundList';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { useSearchText } from '@/components/entries/useSearchText';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { navigate } from '@/foundation/navigation';
import { usePages } from '@/foundation/store/usePages';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { getFaqList, getFaqModuleList, getFaqSubModuleList, searchFaqs } from './calls';
import { ALL, modulesIn, topicIn } from './topics';

/** The questions about one part of the app, or a search in all of them. */
export default function FaqList() {
  const { module, subModule } = useParams<'FaqList'>();
  const [typed, setTyped] = useState('');
  const name = useSearchText(typed);
  const { data: modules = [] } = useQuery(getFaqModuleList, {});
  const title = modules.find((one) => one.module === module)?.title;
  const isFree = !module && !subModule;
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={title ?? localize('helpCenter.helpCenter')} />}>
      <View style={styles.search}>
        <CustomSearch
          value={typed}
          onChangeText={setTyped}
          placeholder={localize('helpCenter.askQuestion')}
          autoFocus={isFree}
        />
      </View>
      {isFree ? <EveryTopic key={name} name={name} /> : <OneModule module={module} about={subModule} name={name} />}
    </Screen>
  );
}

function OneModule({ module, about = '', name }: { module?: string; about?: string; name?: string }) {
  const { data: topics = [] } = useQuery(getFaqSubModuleList, module ? { module } : undefined);
  const [asked, ask] = useState(about);
  const topic = topicIn(topics, asked);
  // Until the topics are known the screen before is believed: its word finds the same questions.
  const subModule = topics.length && topic === ALL ? undefined : asked || undefined;
  const found = usePages(name ? searchFaqs : getFaqList, (page) => ({ data: { ...page, name, module, subModule } }));
  return (
    <>
      {topics.length > 1 && (
        <ChipRow
          label={localize('helpCenter.topics')}
          items={[
            { value: ALL, title: localize('helpCenter.all') },
            ...topics.map((one) => ({ value: one.subModule, title: one.title })),
          ]}
          selected={topic}
          onPress={ask}
        />
      )}
      <Questions found={found} name={name} />
    </>
  );
}

const MANY = 50;

function EveryTopic({ name }: { name?: string }) {
  const { data: modules = [] } = useQuery(getFaqModuleList, {});
  const [chosen, choose] = useState(ALL);
  const found = usePages(name ? searchFaqs : getFaqList, (page) => ({ data: { ...page, name } }), MANY);
  const tabs = modulesIn(found.items, modules);
  return (
    <>
      {!!name && tabs.length > 1 && (
        <ChipRow
          label={localize('helpCenter.topics')}
          items={[{ value: ALL, title: localize('helpCenter.all') }, ...tabs]}
          selected={chosen}
          onPress={choose}
        />
      )}
      <Questions
        found={{ ...found, items: found.items.filter(({ module }) => chosen === ALL || module === chosen) }}
        name={name}
        saysTopic
      />
    </>
  );
}

interface QuestionsProps {
  found: Parameters<typeof FoundList<Faq>>[0]['found'];
  name?: string;
  saysTopic?: boolean;
}

const Questions = ({ found, name = '', saysTopic = false }: QuestionsProps) => (
  <FoundList
    found={found}
    keyOf={({ id }) => id}
    row={({ title, topic }) => ({ title, note: saysTopic ? topic : undefined })}
    onPick={(faq) => navigate('FaqDetails', { faqId: faq.id, faqItem: faq })}
    nothing={name ? localize('helpCenter.noResultFound', { text: name }) : localize('error.sorryNoDataFound')}
    own={{
      title: localize('helpCenter.raiseRequest'),
      onPress: () => navigate('RaiseRequest', {}),
    }}
  />
);

const styles = StyleSheet.create({
  search: { paddingHorizontal: RfW(16), paddingBottom: RfH(10) },
});
