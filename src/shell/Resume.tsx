import type { Baby } from '@contract/types';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { Api } from '@/foundation/api';
import { getBabyList, setBabyDetails, setLogin, setUser } from '@/foundation/app/routines';
import { useCall } from '@/foundation/store/useCall';
import { Placeholder } from './Placeholder';

/** Goes on with the session that the device holds. */
export function Resume() {
  const dispatch = useDispatch();
  const [loadBabies] = useCall(getBabyList);
  useEffect(() => {
    (async () => {
      const { data: user } = await Api.get('/user/me');
      dispatch(setUser(user));
      const babies = await loadBabies();
      if (babies.ok) dispatch(setBabyDetails((babies.data as Baby[])[0]!));
      dispatch(setLogin(true));
    })().catch(() => {});
  }, []);
  return <Placeholder />;
}
