import { ROLE } from '@contract/codes';
import type { ActivityType, Baby, DefaultUnit, User } from '@contract/types';
import { createContext, type PropsWithChildren, useState } from 'react';
import { logout } from './api';
import { colors } from './theme';

/** A record in component state with a setter for each field. The setters stay the same while the component lives. */
function useFields<Fields extends object>(initial: Fields) {
  const [fields, setFields] = useState(initial);
  const [set] = useState(() => <Name extends keyof Fields>(name: Name) => (value: Fields[Name]) => {
    setFields((current) => ({ ...current, [name]: value }));
  });
  return [fields, set] as const;
}

const nothing = (_value?: unknown) => {};

// Modals

const modalFields = {
  /** The activities that the current baby tracks, in their order. */
  data: [] as ActivityType[],
  show: false as unknown,
  title: '' as string | false,
  buttonTitle: '' as string | false,
  isLoading: false,
  babyDetails: {} as Baby,
  updatedBaby: {} as Baby,
  babyListData: [] as Baby[],
  onBoardingData: {} as unknown,
  vaccinationCountryList: [] as unknown[],
};

function modalSetters(set: ReturnType<typeof useFields<typeof modalFields>>[1]) {
  return {
    setData: set('data'),
    setShow: set('show'),
    setTitle: set('title'),
    setButtonTitle: set('buttonTitle'),
    setModalLoader: (_flag?: boolean) => set('isLoading')(true),
    setBabyDetails: set('babyDetails'),
    setUpdatedBaby: set('updatedBaby'),
    setBabyListData: set('babyListData'),
    setOnBoardingData: set('onBoardingData'),
    setVaccinationCountryList: set('vaccinationCountryList'),
  };
}

const noSetter = () => nothing;
export const ModalContext = createContext({ ...modalFields, ...modalSetters(noSetter), onClose: () => {} });

export function ModalState({ children }: PropsWithChildren) {
  const [fields, set] = useFields({
    ...modalFields,
    show: undefined as unknown,
    title: false as string | false,
    buttonTitle: false as string | false,
    onBoardingData: [] as unknown,
  });
  const [setters] = useState(() => modalSetters(set));
  const value = { ...fields, ...setters, onClose: () => setters.setShow(!fields.show) };
  return <ModalContext value={value}>{children}</ModalContext>;
}

// The user

const ROLE_NAMES: Record<number, string> = { [ROLE.PARENT]: 'patinet', [ROLE.DOCTOR]: 'doctor' };

const userFields = {
  /** "patinet" or "doctor"; an empty record before the sign-in. */
  userRole: {} as string | object,
  user: {} as User,
  isLogin: false,
  isLoading: false,
  isForceChangePassword: false,
  isForceUpdate: false,
  selectedDateForAppointment: '' as string | Date,
  appointmentDataForUpdate: {} as any,
  defaultUnits: [] as DefaultUnit[],
  defaultSafeAreaColor: colors.white as string,
};

function userSetters(set: ReturnType<typeof useFields<typeof userFields>>[1]) {
  return {
    setUserRole: (role: number) => {
      const name = ROLE_NAMES[role];
      if (name) set('userRole')(name);
    },
    setUser: set('user'),
    setLogin: (isLogin: boolean) => {
      set('isLogin')(isLogin);
      if (isLogin === false) logout();
    },
    setLoader: set('isLoading'),
    setChangePasswordRequired: set('isForceChangePassword'),
    setIsForceUpdate: set('isForceUpdate'),
    setSelectedDateForAppointment: set('selectedDateForAppointment'),
    setAppointmentDataForUpdate: set('appointmentDataForUpdate'),
    setDefaultUnits: set('defaultUnits'),
    setDefaultSafeAreaColor: set('defaultSafeAreaColor'),
  };
}

export const UserContext = createContext({ ...userFields, ...userSetters(noSetter) });

export function UserState({ children }: PropsWithChildren) {
  const [fields, set] = useFields(userFields);
  const [setters] = useState(() => userSetters(set));
  return <UserContext value={{ ...fields, ...setters }}>{children}</UserContext>;
}
