import { TAXONOMY } from '@contract/codes';
import type { PdfLink } from '@contract/types';
import { resetVaccinationsBody } from '@contract/vaccinations';
import { termsOf } from '../content/taxonomies';
import type { Feature } from '../feature';
import { refuse } from '../refusals';

export const vaccinations: Feature = {
  routes(api, services) {
    api.post(
      '/patient-tracking/activity/vaccination/:patientId/resetVaccinations',
      { who: 'manager', body: resetVaccinationsBody },
      async ({ access, body: { region } }) => {
        const countries = termsOf(services, TAXONOMY.VACCINATION_COUNTRY) ?? [];
        if (!countries.some(({ slug }) => slug === region)) throw refuse(400);
        await services.db.rows`update babies set vaccination_region = ${region} where id = ${access.babyId}`;
        return true;
      },
    );

    // No country's schedule is stored yet, so there is nothing to draw.
    api.get(
      '/patient-tracking/activity/download/vaccination-schedule/:patientId',
      { who: 'member' },
      (): PdfLink => ({ isEmpty: true }),
    );
  },
};
