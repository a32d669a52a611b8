import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '@/components/layout/Card';
import { ViewChips } from '@/components/layout/ViewChips';
import { useParams, useStack } from '@/components/navigation';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { CustomText, type } from '@/components/words/CustomText';
import { useRecordSheet } from '@/features/activities/useRecordSheet';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { useExport } from '@/features/babies/exports';
import { differenceInMonth } from '@/foundation/dates';
import { BannerScreenEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { teethingReview } from './review';
import { TeethKey, TeethSvgComponent } from './TeethSvgComponent';
import { eruptedTeeths, isDue, LAST_MONTH, type Place, recordedBy, teethKeyOf } from './teeth';

/** Up to which month of age to look back or ahead; 0 stands for all of them. */
const monthsOfAge = () =>
  Array.from({ length: LAST_MONTH + 1 }, (_, month) => ({
    id: month,
    title: month ? localize('teething.month', { month }) : localize('helpCenter.All'),
  }));

/** Which teeth a baby has, had at some age, and will get next. */
export default function TeethingDetailsScreen() {
  const { babyDetails } = useParams<'TeethingDetails'>();
  const navigation = useStack();
  const review = useActivityDetails(teethingReview, babyDetails);
  const { baby, details, records, isEmpty, list } = review;
  const [month, setMonth] = useState(0);
  const [download, isDownloading] = useExport('teething');
  const [sheet, show] = useRecordSheet(baby, { onDeleted: list.reload });

  const shown = month ? recordedBy(records, baby.dob, month) : records;
  const erupted = eruptedTeeths(shown);
  const age = month || differenceInMonth(baby.dob);
  const log = (place?: Place) => navigation.navigate('Teething', { babyDetails: baby, place });

  /** A tooth comes once: the one that was logged opens its record, at whatever age one looks. */
  function press(place: Place) {
    const record = eruptedTeeths(records).get(teethKeyOf(place));
    if (record) show(record);
    else log(place);
  }
  return (
    <>
      <ActivityDetailScreen
        review={review}
        banners={BannerScreenEnum.TEETHING_DASHBOARD}
        menu={[
          {
            title: localize('teething.babyTeethEruption'),
            icon: 'smile',
            onPress: () => navigation.navigate('TeethingInformation'),
          },
          { title: localize('label.exportTeethChartAsPdf'), icon: 'download', onPress: () => download(baby) },
        ]}
        records={shown}
        none={
          <CustomText {...type.quiet} style={styles.none}>
            {localize(isEmpty ? 'teething.clickOnAnyTeeth' : 'teething.noneByThen')}
          </CustomText>
        }
        onAdd={() => log()}
      >
        <ViewChips views={monthsOfAge()} shown={month} onPress={setMonth} label={localize('teething.upTo')} />
        <LastRecordCard review={review} />
        <Card style={styles.card}>
          <CustomText {...type.section} role="heading">
            {localize('teething.babysTeeth', { babyName: baby.firstName })}
          </CustomText>
          <TeethSvgComponent
            stateOf={(place) => (erupted.has(teethKeyOf(place)) ? 'through' : isDue(place, age) ? 'due' : undefined)}
            onPressTeeth={details && press}
          >
            {details && (
              <>
                <CustomText {...count}>{erupted.size}</CustomText>
                <CustomText {...type.quiet}>{localize('teething.of20')}</CustomText>
              </>
            )}
          </TeethSvgComponent>
          <TeethKey />
        </Card>
      </ActivityDetailScreen>
      {sheet}
      <InPlaceLoader isLoading={isDownloading} />
    </>
  );
}

const count = { fontSize: responsiveFontSize(50), fontFamily: fonts.fontSemibold, color: colors.secondary };

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: RfH(10), paddingHorizontal: RfW(10), paddingVertical: RfH(14) },
  none: { textAlign: 'center', padding: RfW(16) },
});
