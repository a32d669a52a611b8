import type { Baby } from '@contract/babies';
import type { Vaccination } from '@contract/schedules';
import type { Vaccine } from '@contract/vaccinations';
import { useState } from 'react';
import { navigate } from '@/foundation/navigation';
import { stageOf } from './doses';
import { VaccineInformation } from './VaccineInformation';

/** What is read about: with its dose, if the baby has one. */
interface Reading {
  vaccine: Vaccine;
  dose?: Vaccination;
}

export const copyCard = (baby: Baby) => navigate('VaccinationCard', { babyDetails: baby });

/** A tap on a dose opens the form that records it; before its day, what there is to know of the vaccine. */
export function useDoseOpener(baby: Baby) {
  const [reading, setReading] = useState<Reading>();
  const [isOpen, setOpen] = useState(false);
  function read(next: Reading) {
    setReading(next);
    setOpen(true);
  }
  const add = (vaccine: Vaccine) => () =>
    navigate('RecordVaccination', { babyDetails: baby, data: { details: vaccine }, fromCustomVacccination: true });
  return {
    open(dose: Vaccination) {
      if (stageOf(dose, new Date()) === 'later') read({ vaccine: dose.details, dose });
      else navigate('RecordVaccination', { babyDetails: baby, data: dose });
    },
    /** For a vaccine of which nothing is planned. */
    read: (vaccine: Vaccine) => read({ vaccine }),
    sheet: reading && (
      <VaccineInformation
        visible={isOpen}
        onClose={() => setOpen(false)}
        {...reading}
        baby={baby}
        onAdd={reading.dose ? undefined : add(reading.vaccine)}
      />
    ),
  };
}
