import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ChoiceList } from '@/components/choices/ChoiceList';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { RfH, tones } from '@/foundation/theme';
import { Specimen, thousandLines } from '../Specimen';

/** Longer than this between two pictures, and the eye sees it. */
const NOTICED = 100;

/** The longest wait between two pictures within the last two seconds. */
function useLongestFrame() {
  const [longest, setLongest] = useState(0);
  useEffect(() => {
    let last = performance.now();
    let most = 0;
    let frame = requestAnimationFrame(function next(now) {
      most = Math.max(most, now - last);
      last = now;
      frame = requestAnimationFrame(next);
    });
    const report = setInterval(() => {
      setLongest(Math.round(most));
      most = 0;
    }, 2000);
    return () => {
      cancelAnimationFrame(frame);
      clearInterval(report);
    };
  }, []);
  return longest;
}

function Meter() {
  const longest = useLongestFrame();
  const smooth = longest < NOTICED;
  return (
    <CustomText {...type.value} color={smooth ? tones.good : tones.danger}>
      {`${smooth ? 'Smooth' : 'Stutters'}: ${longest} ms between two pictures at most`}
    </CustomText>
  );
}

/** To be tried with the processor slowed four times (developer tools, Performance). */
export default function Smoothness() {
  const [text, setText] = useState('');
  const [open, setOpen] = useState(false);
  return (
    <Specimen name="Type, scroll, open: the line below tells of the last two seconds">
      <Meter />
      <CustomTextInput label="Note" value={text} onChangeText={setText} clearable />
      <RoundedButton look="outline" title="Open a sheet" onPress={() => setOpen(true)} />
      <DateTimePicker modalOpen={open} setOpen={setOpen} />
      <Card style={{ padding: 0, paddingTop: RfH(12) }}>
        <View style={{ height: RfH(420) }}>
          <ChoiceList items={thousandLines} onPress={() => {}} search="Search 1,000 lines" label="Medicines" />
        </View>
      </Card>
    </Specimen>
  );
}
