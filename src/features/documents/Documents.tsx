import { BANNER_SCREEN, BANNER_PLACEMENT as Placement, STORAGE_SOURCE } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ActivityHeader } from '@/features/babies/ActivityHeader';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { StorageComponent } from '@/features/profile/StorageComponent';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { getDocumentType, ownedBy } from './calls';
import { DocumentCardView } from './DocumentCardView';
import { allDocumentsTypeStatic, HEALTH_RECORDS } from './types';

const isRecord = ({ type }: (typeof allDocumentsTypeStatic)[number]) => HEALTH_RECORDS.includes(type);
const SECTIONS = [
  { title: 'document.myHealthRecords', kinds: allDocumentsTypeStatic.filter(isRecord) },
  { title: 'more.documentTitle', kinds: allDocumentsTypeStatic.filter((kind) => !isRecord(kind)) },
];

/** The folder of a baby: what papers there are, by their kind. */
export default function Documents() {
  const navigation = useStack();
  const baby = useBabyOfScreen();
  const {
    data: counts,
    hasFailed,
    reload,
  } = useQuery(getDocumentType, baby.id ? { data: ownedBy(baby.id) } : undefined);
  return (
    <Screen
      header={
        <ActivityHeader
          babyDetails={baby}
          customActivityImage={images.others}
          subHeaderTitle={localize('more.documents')}
          subHeaderText={localize('document.ofBaby', { babyName: baby.firstName })}
        />
      }
      floating={
        <FloatingActionButton
          label={localize('document.documentAddDocument')}
          onPress={() => navigation.navigate('Add_Document', { babyDetails: baby })}
        />
      }
    >
      {hasFailed && !counts && <LoadFailed onRetry={reload} />}
      {SECTIONS.map(({ title, kinds }) => (
        <View key={title} style={styles.section}>
          <SectionHeading title={localize(title)} />
          <View style={styles.tiles}>
            {kinds.map((kind) => (
              <DocumentCardView
                key={kind.type}
                kind={kind}
                counted={counts?.find(({ type }) => type === kind.type)}
                onPress={() => navigation.navigate('DocumentsList', { type: kind.type, babyDetails: baby })}
              />
            ))}
          </View>
        </View>
      ))}
      <StorageComponent baby={baby} displayPriority={STORAGE_SOURCE.DOCUMENT} />
      <BannerComponent screen_name={BANNER_SCREEN.DOCUMENT_DASHBOARD} section={Placement.BOTTOM} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  section: { gap: RfH(10) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
});
