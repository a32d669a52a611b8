import { type ComponentType, useEffect, useState } from 'react';
import { Loading } from './waiting/Loading';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const here = new Map<Load<any>, ComponentType<any>>();

function Fetched({ load, props }: { load: Load<any>; props: object }) {
  const [Screen, setScreen] = useState(() => here.get(load));
  useEffect(() => {
    if (Screen) return;
    const show = ({ default: loaded }: { default: ComponentType<any> }) => {
      here.set(load, loaded);
      setScreen(() => loaded);
    };
    const fail = (error: unknown) =>
      setScreen(() => {
        throw error; // to whatever catches the errors of this screen
      });
    load().then(show, fail);
  }, []);
  return Screen ? <Screen {...props} /> : <Loading />;
}

/**
 * A screen whose code is fetched when it is first opened. It shows as soon as that is there, which React's `lazy`
 * doesn't do: once a loading sign is up, that keeps it up for a third of a second.
 */
export const onDemand =
  <Props extends object>(load: Load<Props>): ComponentType<Props> =>
  (props) => <Fetched load={load} props={props} />;
