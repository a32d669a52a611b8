import { TAXONOMY } from '@contract/codes';
import { resetVaccinationsBody } from '@contract/vaccinations';
import { termsOf } from '../content/taxonomies';
import type { Feature } from '../feature';
import { refuse } from '../refusals';

export const vaccinations: Feature = {
  routes(api, services) {
    api.on(
      'POST /patient-tracking/activity/vaccination/{patientId}/resetVaccinations',
      { who: 'manager', data: resetVaccinationsBody },
      async ({ access, data: { region } }) => {
        const countries = termsOf(services, TAXONOMY.VACCINATION_COUNTRY) ?? [];
        if (!countries.some(({ slug }) => slug === region)) throw refuse(400);
        await services.db.rows`update babies set vaccination_region = ${region} where id = ${access.babyId}`;
        return true;
      },
    );

    // No country's schedule is stored yet, so there is nothing to draw.
    api.on('GET /patient-tracking/activity/download/vaccination-schedule/{patientId}', { who: 'member' }, () => ({
      isEmpty: true,
    }));
  },
};
