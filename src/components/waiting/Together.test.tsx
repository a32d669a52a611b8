import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { call } from '@/foundation/store/call';
import { useQuery } from '@/foundation/store/useQuery';
import { Together } from './Together';

const getPage = call('TEST/GET_PAGE', 'GET /cms/page/{slug}');

function Part({ slug }: { slug: string }) {
  const { data } = useQuery(getPage, { slug });
  return <Text>{data?.title ?? `${slug} is coming`}</Text>;
}

test.each(['all are there', 'the connection is too slow'])(
  'parts of a page show at one stroke, once %s',
  async (when) => {
    const waiting: ((answer: FakeAnswer) => void)[] = [];
    fakeServer(() => new Promise((answer) => waiting.push(answer)));
    jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
    render(
      <Together skeleton={<Text>A moment</Text>}>
        <Part slug="doses" />
        <Part slug="plans" />
      </Together>,
      onScreen(),
    );
    await act(async () => {});
    await act(async () => waiting[0]!([200, { title: 'Doses of today' }]));
    screen.getByText('A moment');
    expect(screen.queryByText('Doses of today')).toBeNull();

    if (when === 'all are there') await act(async () => waiting[1]!([200, { title: 'Plans' }]));
    else await act(async () => jest.advanceTimersByTime(1000));
    expect(screen.queryByText('A moment')).toBeNull();
    screen.getByText('Doses of today');
    screen.getByText(when === 'all are there' ? 'Plans' : 'plans is coming');
    jest.useRealTimers();
  },
);
