import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import type { Baby } from '@contract/babies';
import {
  buildClientSchema,
  type GraphQLInputType,
  type GraphQLOutputType,
  getIntrospectionQuery,
  getNamedType,
  isInputObjectType,
  isLeafType,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql';
import { z } from 'zod';
import { features } from '../features';
import { startTest, type TestServer } from '../testing';
import type { Api, Who } from './api';

type Declared = { name: string; who: Who; data?: unknown };

let t: TestServer;
let ana: Tokens;
let zara: Tokens;
let mia: Baby;
const calls: Declared[] = [];
before(async () => {
  t = await startTest();
  [ana, zara] = [await t.signUp('Ana'), await t.signUp('Zara')];
  mia = await t.addBaby(ana);
  const api: Api = { on: (name, rules) => calls.push({ name, ...rules }) };
  for (const feature of features) feature.routes?.(api, t.services);
});
after(() => t.close());

/** These end the session or never end themselves. */
const APART = /logout|^DELETE \/user$|events/;

/** What comes along with a call wherever it looks for it: in its path, behind it, and in its body. */
function send({ name }: Declared, id: string, fields: Record<string, unknown>, as?: Tokens) {
  const line = name.replace('?', '').replace(/{\w+}/g, encodeURIComponent(id));
  const plain = Object.entries(fields).map(([field, value]) => [
    field,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  const { directoryKey, apiKey } = t.services.settings;
  const headers = { 'x-api-key': line.includes(' /healthcare/') ? directoryKey : apiKey };
  return t.call(`${line}?${new URLSearchParams(plain)}`, { as, body: fields, headers });
}

test('no call about a baby answers a stranger, and none but the public ones somebody who is signed out', async () => {
  assert.ok(calls.length > 100);
  const fields = { patientId: mia.id, refId: mia.id, refType: 'patient' };
  for (const call of calls.filter(({ who }) => who !== 'public')) {
    assert.equal((await send(call, mia.id, fields)).status, 401, call.name);
    if (call.who === 'user') continue;
    const { status } = await send(call, mia.id, fields, zara);
    assert.ok([403, 404].includes(status), `${call.name}: ${status}`);
  }
});

/** Where a schema takes texts, lists or numbers of any size. */
function endless(schema: z.core.JSONSchema.BaseSchema, place = ''): string[] {
  const { type, pattern, properties = {}, additionalProperties: others } = schema;
  const inside = (field: unknown, name = '') => endless(field as typeof schema, `${place}${name}`);
  const choices = schema.anyOf ?? schema.oneOf;
  if (choices) return choices.flatMap((choice) => inside(choice));
  if (schema.enum || schema.const !== undefined || schema.$ref || type === 'boolean' || type === 'null') return [];
  if (type === 'object')
    return [
      ...Object.entries(properties).flatMap(([name, field]) => inside(field, `.${name}`)),
      ...(others ? inside(others, '.*') : []),
    ];
  const isShort = !!pattern && !/[*+]|,}/.test(pattern.replace(/\\./g, ''));
  const hasEnd = isShort || [schema.maxLength, schema.maxItems, schema.maximum].some((most) => most! < 2 ** 52);
  return [...(hasEnd ? [] : [place]), ...(type === 'array' ? inside(schema.items, '[]') : [])];
}

test('everything that is sent has a greatest size', () => {
  const found = calls.flatMap(({ name, data }) => {
    if (!(data instanceof z.ZodType)) return [];
    const { $defs = {}, ...schema } = z.toJSONSchema(data, { io: 'input', unrepresentable: 'any' });
    return [schema, ...Object.values($defs)].flatMap((one) => endless(one)).map((place) => `${name} ${place}`);
  });
  assert.deepEqual(found, []);
});

const NONSENSE: unknown[] = [
  '\0',
  '\ud800',
  'constructor',
  '0005-01-05',
  '0005-01-05T10:20:30.000Z',
  '9999-12-31T23:59:59.999Z',
  1e300,
  { toString: 1 },
  { length: { toString: 1 } },
];

test('no call breaks, whatever its fields hold', async () => {
  const broken: string[] = [];
  for (const call of calls.filter(({ name }) => !APART.test(name))) {
    await t.db.rows`delete from limits`;
    const fields = call.data instanceof z.ZodObject ? Object.keys(call.data.shape) : [];
    for (const value of NONSENSE) {
      const filled = { ...Object.fromEntries(fields.map((field) => [field, value])), patientId: mia.id };
      const id = typeof value === 'string' && value !== '\ud800' ? value : mia.id;
      const { status } = await send(call, id, filled, ana);
      if (status >= 500) broken.push(`${call.name} ${JSON.stringify(value)}: ${status}`);
    }
  }
  assert.deepEqual(broken, []);
});

function fill(type: GraphQLInputType, scalars: Record<string, unknown>): unknown {
  if (isNonNullType(type)) return fill(type.ofType, scalars);
  if (isListType(type)) return [fill(type.ofType, scalars)];
  if (!isInputObjectType(type)) return scalars[type.name];
  return Object.fromEntries(Object.values(type.getFields()).map((field) => [field.name, fill(field.type, scalars)]));
}

/** All that a type tells, down to some depth. */
function select(type: GraphQLOutputType, depth = 3): string {
  const named = getNamedType(type);
  if (!isObjectType(named)) return '';
  const fields = Object.values(named.getFields()).filter((field) => depth > 0 || isLeafType(getNamedType(field.type)));
  return `{ __typename ${fields.map((field) => `${field.name} ${select(field.type, depth - 1)}`).join(' ')} }`;
}

test('no field of GraphQL breaks either', async () => {
  const ask = async (query: string, variables = {}) =>
    (await t.call('POST /community/graphql', { as: ana, body: { query, variables } })).body;
  const schema = buildClientSchema((await ask(getIntrospectionQuery())).data);
  const broken: string[] = [];
  for (const [kind, type] of [
    ['query', schema.getQueryType()],
    ['mutation', schema.getMutationType()],
  ] as const) {
    for (const { name, args, type: answer } of Object.values(type!.getFields())) {
      const declared = args.length ? `(${args.map((arg) => `$${arg.name}: ${arg.type}`)})` : '';
      const passed = args.length ? `(${args.map((arg) => `${arg.name}: $${arg.name}`)})` : '';
      // Each scalar takes the nonsense that its type lets through.
      for (const [text, number] of [
        ['\0', -1],
        ['\ud800', 1e300],
        ['constructor', 0.5],
        ['__proto__', 1],
        ['', 0],
      ]) {
        const scalars: Record<string, unknown> = { String: text, Float: number, Boolean: true };
        const variables = Object.fromEntries(args.map((arg) => [arg.name, fill(arg.type, scalars)]));
        const { errors } = await ask(`${kind} ${declared} { ${name}${passed} ${select(answer)} }`, variables);
        const message = errors?.[0].message;
        if (message && !/^(Please check|We couldn't find|You don't have)/.test(message))
          broken.push(`${name} ${JSON.stringify(text)}: ${message}`);
      }
    }
  }
  assert.deepEqual(broken, []);
});
