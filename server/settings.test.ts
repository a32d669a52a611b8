import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readSettings } from './settings';

const read = (env: object) => readSettings({ NODE_ENV: 'test', ...env });

test('what a setting can’t be is refused by its name, without its password', () => {
  for (const [name, ...values] of [
    ['PORT', '82x1', '-1', '65536', '80.5'],
    ['DATABASE_CONNECTIONS', '0', 'many'],
    ['PUBLIC_URL', 'app.example.org', 'localhost:8080', 'https://'],
    ['SMTP_URL', 'mail.example.org', 'https://mail.example.org'],
    ['DATABASE_URL', 'wrenfold', 'postgres://ana:se#cret@db.example.org/wrenfold'],
    ['TRUSTED_PROXIES', '10.0.0.0/33', '10.0.0.1 10.0.0.2', 'proxy.example.org'],
    ['DEMO', 'false', 'off'],
  ] as const) {
    for (const value of values) {
      assert.throws(
        () => read({ [name]: value }),
        ({ message }: Error) => message.startsWith(`${name} must be `) && !message.includes('se#cret'),
        `${name}=${value}`,
      );
    }
  }
});

test('the address of a server follows from where it listens, unless it has a name', () => {
  for (const [env, publicUrl] of [
    [{}, 'http://127.0.0.1:8080'],
    [{ HOST: '0.0.0.0', PORT: '80' }, 'http://localhost:80'],
    [{ HOST: '::1' }, 'http://[::1]:8080'],
    [{ PUBLIC_URL: 'https://app.example.org/' }, 'https://app.example.org'],
  ] as const) {
    assert.equal(read(env).publicUrl, publicUrl);
  }
  const networks = ['10.0.0.0/8', '::1', 'loopback'];
  assert.deepEqual(read({ TRUSTED_PROXIES: networks.join(', ') }).trustedProxies, networks);
});
