import type { Baby, PdfLink } from '@contract/types';
import { Api } from '@/foundation/api';
import { downloadFile } from '@/foundation/files';
import { alertBox, replaceVariables } from '@/foundation/helpers';
import type { Routine } from '@/foundation/store/routine';
import { useCall } from '@/foundation/store/useCall';
import { serve } from '@/foundation/store/worker';
import { localize } from '@/foundation/texts';
import * as babies from './slice';

interface Export {
  of: Routine<{ patientId: string }, PdfLink>;
  method: 'get' | 'post';
  path: string;
  /** Without its extension. */
  fileName: string;
}

const EXPORTS = {
  vaccination: {
    of: babies.downloadVaccinationScheduler,
    method: 'get',
    path: 'vaccination-schedule',
    fileName: 'vaccination-schedule',
  },
  growth: { of: babies.getDownloadGrowthChartPDF, method: 'get', path: 'growth-chart', fileName: 'growth-chart' },
  temperature: {
    of: babies.getDownloadTemperatureChartPDF,
    method: 'post',
    path: 'body-temperature',
    fileName: 'temperature-chart',
  },
  teething: {
    of: babies.getDownloadTeethingChartPDF,
    method: 'post',
    path: 'generate-teething-pdf',
    fileName: 'teething-chart',
  },
} satisfies Record<string, Export>;

type ExportKind = keyof typeof EXPORTS;

export const exportWorkers = Object.values(EXPORTS).map(({ of, method, path }) =>
  serve(
    of,
    ({ patientId }) =>
      Api[method](replaceVariables(`/patient-tracking/activity/download/${path}/{patientId}`, { patientId })),
    { accept: [200, 201] },
  ),
);

/** `const [open, isBusy] = useExport('growth')`: the server draws the chart of the baby, the device shows it. */
export function useExport(kind: ExportKind) {
  const { of, fileName } = EXPORTS[kind];
  const [request, isBusy] = useCall(of, { quiet: true });
  async function open({ id, firstName }: Pick<Baby, 'id' | 'firstName'>) {
    const answer = await request({ patientId: id });
    if (!answer.ok) {
      if (!answer.superseded) alertBox(localize('baby.exportFailed'), localize('baby.exportFailedText'));
    } else if ('url' in answer.data) await downloadFile(answer.data.url, fileName);
    else alertBox(localize('baby.exportEmpty'), localize('baby.exportEmptyText', { firstName }));
  }
  return [open, isBusy] as const;
}
