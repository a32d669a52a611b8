import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useTimezone } from '@/components/dates/useTimezone';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { setUserTimeZone } from '@/features/auth/calls';
import { useDosesAfterMove } from '@/features/medicine/useDosesAfterMove';
import { changeUser } from '@/foundation/app/routines';
import { userSelector } from '@/foundation/app/selectors';
import { alertBox, allOf } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { cityOf, hasSameClock } from '@/foundation/timezones';

/** Reminders and days follow the zone of the account: after a journey it may be another than the device's. */
export function UpdateTimeZone() {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const [save, isSaving] = useCall(setUserTimeZone);
  const { withDoses, tellOfDoses } = useDosesAfterMove();
  const [isAsking, setAsking] = useState(false);
  const timezone = useTimezone();
  if (!user.id || hasSameClock(user.timezone, timezone)) return null;

  async function update(dosesStay?: boolean) {
    const saved = await save({ userId: user.id, data: { timezone, dosesStay } });
    if (!saved.ok) return;
    dispatch(changeUser({ timezone }));
    if (!dosesStay) await tellOfDoses();
  }
  /** A parent who travels alone must not move the doses of a baby at home. */
  async function ask() {
    setAsking(true);
    const babyNames = await withDoses();
    setAsking(false);
    if (!babyNames.length) return update();
    alertBox(localize('dashBoard.whoIsThere', { zone: cityOf(timezone) }), localize('dashBoard.dosesGoAlong'), {
      positiveText: allOf([...babyNames, localize('dashBoard.me')]),
      onPositiveClick: () => update(),
      middleText: localize('dashBoard.onlyI'),
      onMiddleClick: () => update(true),
      cancelable: true,
    });
  }
  return (
    <Card style={styles.card}>
      <CustomImage image={images.timeZoneClock} width={RfH(40)} />
      <View style={styles.words}>
        <CustomText {...type.value} role="heading" aria-level={2}>
          {localize('dashBoard.timeZoneChangeDetected')}
        </CustomText>
        <CustomText {...type.quiet}>
          {localize('dashBoard.newTimeZoneDetected', { zone: cityOf(timezone) })}{' '}
          {localize('dashBoard.thisMayAffectYourActivities')}
        </CustomText>
        <RoundedButton
          look="text"
          title={localize('common.updateMyTimezone')}
          onPress={ask}
          loader={isSaving || isAsking}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: RfW(14), paddingBottom: 0 },
  words: { flex: 1, gap: RfH(2) },
  button: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
