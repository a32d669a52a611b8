import { BANNER_SCREEN } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChipRow } from '@/components/choices/ChipRow';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { useExportEntry } from '@/features/babies/exports';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { useTeeth } from './calls';
import { teethingReview } from './review';
import { TeethCard } from './TeethCard';
import { LAST_MONTH, type Place, recordedBy } from './teeth';

/** Up to which month of age to look back or ahead; 0 stands for all of them. */
const monthsOfAge = () =>
  Array.from({ length: LAST_MONTH + 1 }, (_, month) => ({
    value: month,
    title: month ? localize('teething.month', { month }) : localize('helpCenter.All'),
  }));

/** Which teeth a baby has, had at some age, and will get next. */
export default function TeethingDetailsScreen() {
  const navigation = useStack();
  const review = useActivityDetails(teethingReview);
  const { baby, isEmpty, hasFailed, list } = review;
  const records = useTeeth(baby); // the form will have them too, without a connection
  const [month, setMonth] = useState(0);
  const [exportEntry, exporting] = useExportEntry('teething', 'label.exportTeethChartAsPdf', baby);
  const log = (place?: Place) => navigation.navigate('Teething', { babyDetails: baby, place });
  return (
    <>
      <ActivityDetailScreen
        review={review}
        banners={BANNER_SCREEN.TEETHING_DASHBOARD}
        menu={[
          {
            title: localize('teething.babyTeethEruption'),
            icon: 'smile',
            onPress: () => navigation.navigate('TeethingInformation'),
          },
          exportEntry,
        ]}
        records={recordedBy(records, baby.dob, month)}
        none={
          <CustomText {...type.quiet} style={styles.none}>
            {localize(isEmpty ? 'teething.clickOnAnyTeeth' : 'teething.noneByThen')}
          </CustomText>
        }
        onAdd={() => log()}
      >
        <ChipRow
          isInMargins
          label={localize('teething.upTo')}
          items={monthsOfAge()}
          selected={month}
          onPress={setMonth}
        />
        <LastRecordCard review={review} />
        {(records || !hasFailed) && (
          <TeethCard baby={baby} records={records} month={month} onLog={log} onDeleted={list.reload} />
        )}
      </ActivityDetailScreen>
      {exporting}
    </>
  );
}

const styles = StyleSheet.create({ none: { textAlign: 'center', padding: RfW(16) } });
