import { act, renderHook } from '@testing-library/react-native';
import { useContext } from 'react';
import { logout } from './api';
import { ModalContext, ModalState, UserContext, UserState } from './contexts';

jest.mock('./api', () => ({ logout: jest.fn() }));

test('the role follows known numbers alone; leaving signs out once', async () => {
  const { result } = await renderHook(() => useContext(UserContext), { wrapper: UserState });
  const roles: unknown[] = [];
  for (const role of [2, 5, 8]) {
    await act(async () => result.current.setUserRole(role));
    roles.push(result.current.userRole);
  }
  expect(roles).toEqual(['patinet', 'patinet', 'doctor']);
  await act(async () => result.current.setLogin(true));
  expect(logout).not.toHaveBeenCalled();
  await act(async () => result.current.setLogin(false));
  expect(logout).toHaveBeenCalledTimes(1);
});

test('the modal flag flips, and the fields are set one by one', async () => {
  const { result } = await renderHook(() => useContext(ModalContext), { wrapper: ModalState });
  await act(async () => result.current.onClose());
  await act(async () => result.current.setTitle('Hello'));
  expect(result.current).toMatchObject({ show: true, title: 'Hello', buttonTitle: false, isLoading: false });
});
