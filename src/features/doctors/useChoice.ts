import type { Doctor, DoctorLocation } from '@contract/doctors';
import { useState } from 'react';

/** Choosing a doctor and one of the clinics: whoever works at one place is chosen with one tap. */
export function useChoice(onChosen: (doctor: Doctor, location?: DoctorLocation) => void) {
  const [openId, setOpenId] = useState<string>();
  return {
    isOpen: ({ id }: Doctor) => id === openId,
    press(doctor: Doctor) {
      const places = doctor.locations.filter(({ active }) => active);
      if (places.length < 2) onChosen(doctor, places[0]);
      else setOpenId(doctor.id === openId ? undefined : doctor.id);
    },
  };
}
