import type { Baby } from '@contract/babies';
import type { MenuOption } from '@/components/dialogs/MoreOptionCardWithIcon';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { downloadFile } from '@/foundation/files';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import * as calls from './calls';

/** The call that draws the document, and the name of its file without the extension. */
const EXPORTS = {
  vaccination: [calls.downloadVaccinationScheduler, 'vaccination-schedule'],
  growth: [calls.getDownloadGrowthChartPDF, 'growth-chart'],
  temperature: [calls.getDownloadTemperatureChartPDF, 'temperature-chart'],
  teething: [calls.getDownloadTeethingChartPDF, 'teething-chart'],
} as const;

/** `const [open, isBusy] = useExport('growth')`: the server draws the chart of the baby, the device shows it. */
export function useExport(kind: keyof typeof EXPORTS) {
  const [draw, fileName] = EXPORTS[kind];
  const [request, isBusy] = useCall(draw, { quiet: true });
  const tellFailed = () => alertBox(localize('baby.exportFailed'), localize('baby.exportFailedText'));
  async function open({ id, firstName }: Pick<Baby, 'id' | 'firstName'>) {
    const answer = await request({ patientId: id });
    if (!answer.ok) {
      if (!answer.superseded) tellFailed();
    } else if ('url' in answer.data) await downloadFile(answer.data.url, fileName).catch(tellFailed);
    else alertBox(localize('baby.exportEmpty'), localize('baby.exportEmptyText', { firstName }));
  }
  return [open, isBusy] as const;
}

/** The entry of a menu that shows the chart as a document, and the wheel over the page meanwhile. `title` is a key. */
export function useExportEntry(kind: keyof typeof EXPORTS, title: string, baby: Baby) {
  const [open, isBusy] = useExport(kind);
  const entry: MenuOption = { title: localize(title), icon: 'download', onPress: () => open(baby) };
  return [entry, <InPlaceLoader key={kind} isLoading={isBusy} />] as const;
}
