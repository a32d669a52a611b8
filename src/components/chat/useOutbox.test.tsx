import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setCurrentNetworkState } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import type { Outcome } from '@/foundation/store/outcome';
import { addTexts } from '@/foundation/texts';
import { texts } from '../texts';
import { Composer } from './Composer';
import { UnsentBubble } from './UnsentBubble';
import { type Unsent, useOutbox } from './useOutbox';

addTexts(texts);

type Answer = Outcome | Promise<Outcome>;

function Chat({ answers, sent }: { answers: Answer[]; sent: Unsent[] }) {
  const box = useOutbox('doctor', { title: 'Message', route: 'Ask_Questions' }, async (message) => {
    sent.push(message);
    return answers.shift() ?? { ok: true, data: {} };
  });
  return (
    <>
      {box.unsent.map((message) => (
        <UnsentBubble
          key={message.id}
          message={message}
          sendAgain={() => box.sendAgain(message.id)}
          remove={() => box.remove(message)}
        />
      ))}
      <Composer placeholder="Write" text={box.text} setText={box.setText} send={box.send} canSend={box.canSend} />
    </>
  );
}

/** A chat whose server answers what the test says, and what it was sent. */
function openChat(answers: Answer[] = []) {
  const sent: Unsent[] = [];
  const { wrapper } = onScreen(setCurrentNetworkState(true));
  render(<Chat answers={answers} sent={sent} />, { wrapper });
  return sent;
}

const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Write'), text);
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('what did not go out says so, outlasts the screen, and is sent again as the same message', async () => {
  const sent = openChat([{ ok: false }]);
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  write('She has 39.2');
  await press('Send');
  screen.getByText('Not sent');
  write('and drinks lit');
  screen.unmount();

  const sentLater = openChat([
    { ok: false, error: { status: 409, message: { statusCode: 409, message: 'It has ended.' } } },
  ]);
  await act(async () => {}); // there is a connection: it goes out by itself
  expect(sentLater.map(({ id, text }) => [id, text])).toEqual([[sent[0]!.id, 'She has 39.2']]);
  screen.getByText('It has ended.');
  screen.getByDisplayValue('and drinks lit');

  await press('Send again');
  expect(sentLater).toHaveLength(2);
  expect(screen.queryByText('She has 39.2')).toBeNull();
  screen.unmount();

  expect(openChat()).toEqual([]);
  screen.getByDisplayValue('and drinks lit');
});

test('messages go out one after the other, in the order in which they were written', async () => {
  let answer = (_: Outcome) => {};
  const first = new Promise<Outcome>((resolve) => {
    answer = resolve;
  });
  const sent = openChat([first]);
  write('one');
  await press('Send');
  write('two');
  await press('Send');
  expect(sent.map(({ text }) => text)).toEqual(['one']);
  await act(async () => answer({ ok: true, data: {} }));
  expect(sent.map(({ text }) => text)).toEqual(['one', 'two']);
});

test('what arrives after the chat was closed waits no longer, and what was being typed does', async () => {
  let answer = (_: Outcome) => {};
  const first = new Promise<Outcome>((resolve) => {
    answer = resolve;
  });
  openChat([first]);
  write('one');
  await press('Send');
  write('tw');
  screen.unmount();
  await act(async () => answer({ ok: true, data: {} }));
  expect(openChat()).toEqual([]);
  screen.getByDisplayValue('tw');
});
