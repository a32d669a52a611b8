import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useParams, useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type as look } from '@/components/words/CustomText';
import { ActivityHeader } from '@/features/babies/ActivityHeader';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { trackEvent } from '@/foundation/analytics';
import { userSelector } from '@/foundation/app/selectors';
import { isMeant } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getDocumentSearch, ownedBy } from './calls';
import { DocumentCard } from './DocumentCard';
import { allDocumentsTypeStatic, kindName, kindOf } from './types';

/** With more than these a search helps. */
const FEW = 5;
/** As many as the server gives at once. */
const MOST = 500;

/** The documents of one kind. */
export default function DocumentsList() {
  const navigation = useStack();
  const { type } = useParams<'DocumentsList'>();
  const kind = kindOf(type) ?? allDocumentsTypeStatic[0];
  const baby = useBabyOfScreen();
  const user = useSelector(userSelector);
  const [text, setText] = useState('');
  const query = { page: 1, size: MOST, sortBy: 'createdDate', sortOrder: 1, ...ownedBy(baby.id), type: kind.type };
  const { data, hasFailed, reload } = useQuery(getDocumentSearch, baby.id ? { data: query } : undefined);
  const all = data?.results;
  const found = all?.filter(({ title }) => isMeant(text, title));

  function add() {
    trackEvent(`${kind.type}_add_document`);
    navigation.navigate('Add_Document', { babyDetails: baby, data: { type: kind.type } });
  }
  const addTitle = localize('document.documentAddDocument');
  return (
    <Screen
      header={
        <ActivityHeader
          babyDetails={baby}
          customActivityImage={kind.icon}
          subHeaderTitle={kindName(kind.type)}
          subHeaderText={localize('document.ofBaby', { babyName: baby.firstName })}
        />
      }
      floating={!!all?.length && <FloatingActionButton label={addTitle} onPress={add} />}
    >
      {(!!text || (all && all.length > FEW)) && <CustomSearch value={text} onChangeText={setText} />}
      {!all && (hasFailed ? <LoadFailed onRetry={reload} /> : <ListViewSkeleton lines={4} height={RfH(64)} />)}
      {found && found.length > 0 && (
        <>
          <SectionHeading title={localize('document.all')} />
          <Card style={styles.list}>
            {found.map((document, index) => (
              <Fragment key={document.id}>
                {index > 0 && <Separator />}
                <DocumentCard
                  data={document}
                  user={user}
                  onPress={() => navigation.navigate('DocumentDetail', { documentId: document.id })}
                />
              </Fragment>
            ))}
          </Card>
        </>
      )}
      {found?.length === 0 && (
        <View style={styles.empty}>
          <CustomImage image={images.noDocuments} width={RfH(96)} />
          <CustomText {...look.quiet} role="status">
            {localize(text.trim() ? 'document.noRecordMessage' : 'document.noDocumentMessage')}
          </CustomText>
          {!all?.length && <RoundedButton look="outline" title={addTitle} onPress={add} />}
        </View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: RfH(4) },
  empty: { alignItems: 'center', gap: RfH(12), paddingVertical: RfH(32) },
});
