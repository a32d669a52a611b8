import { uuid } from './uuid';

test('a local name has 35 characters, and every symbol turns up', () => {
  const ids = Array.from({ length: 500 }, uuid);
  for (const id of ids) expect(id).toMatch(/^[a-f0-9]{7}(-[a-f0-9]{4}){3}-[a-f0-9]{12}$/);
  expect(new Set(ids.map((id) => id[0])).size).toBe(16);
});
