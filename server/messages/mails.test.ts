import assert from 'node:assert/strict';
import { once } from 'node:events';
import net from 'node:net';
import { test } from 'node:test';
import { readSettings } from '../settings';
import { startTest } from '../testing';
import { Mails } from './mails';

test('the mails of the demonstration show themselves to this computer alone', async () => {
  const t = await startTest();
  const near = { remoteAddress: '127.0.0.1', headers: { host: 'localhost:8080', origin: 'https://other.example' } };
  for (const [request, status] of [
    [near, 200],
    [{ ...near, remoteAddress: '::1' }, 200],
    [{ ...near, remoteAddress: '192.168.1.20' }, 404],
    [{ ...near, headers: { host: 'rebound.example:8080' } }, 404],
    [{ ...near, headers: { ...near.headers, 'x-forwarded-for': '198.51.100.1' } }, 404],
  ] as const) {
    const { statusCode, headers } = await t.server.inject({ url: '/dev/mails', ...request });
    assert.equal(statusCode, status, JSON.stringify(request));
    if (status === 200) assert.equal(headers['access-control-allow-origin'], undefined);
  }
  await t.close();
  const withMailboxes = await startTest({ smtpUrl: 'smtp://127.0.0.1:1' });
  assert.equal((await withMailboxes.server.inject('/dev/mails')).statusCode, 404);
  await withMailboxes.close();
});

const OPEN = ['220 mail.example.org', '250 mail.example.org', '250 fine'];
const TAKEN = [...OPEN, '250 fine', '354 go on'];
for (const [fault, answers, told] of [
  ['refuses the address', [...OPEN, '550 <ana@example.org> is nobody here'], /EENVELOPE 550/],
  ['falls silent at once', [], /ETIMEDOUT/],
  ['falls silent with the mail in its hands', TAKEN, /ETIMEDOUT/],
] as const) {
  test(`a mail server that ${fault} is named in the log, nobody else is, and nobody waits for it`, {
    timeout: 20_000,
  }, async (context) => {
    const logged = context.mock.method(console, 'error', () => {});
    const mailServer = net.createServer((socket) => {
      const left = [...answers];
      const answer = () => left.length && socket.write(`${left.shift()}\r\n`);
      answer();
      socket.on('data', answer).on('error', () => {});
    });
    await once(mailServer.listen(0, '127.0.0.1'), 'listening');
    const { port } = mailServer.address() as net.AddressInfo;
    const settings = readSettings({ NODE_ENV: 'test', SMTP_URL: `smtp://127.0.0.1:${port}` });
    const mails = new Mails({ ...settings, patience: { ...settings.patience, mail: 1000 } });
    const mail = { to: 'ana@example.org', subject: 'Your code', text: '1234' };
    await assert.rejects(mails.send(mail));
    await mails.tell(mail.to, { subject: ['', ''], text: ['', ''] }, ([text]) => text);
    assert.equal(logged.mock.callCount(), 2);
    const text = logged.mock.calls[0]!.arguments.join(' ');
    assert.match(text, told);
    assert.doesNotMatch(text, /ana|1234/);
    mailServer.close();
  });
}
