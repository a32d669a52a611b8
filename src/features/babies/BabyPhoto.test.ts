import { groundOf } from './BabyPhoto';

const [mia, leo, zoe] = ['a', 'b', 'f'].map((id) => ({ id })) as [{ id: string }, { id: string }, { id: string }];

test('babies without a photo differ by their colour, and keep it when a sibling goes', () => {
  expect(groundOf(leo, [leo])).toBe(groundOf(leo, [mia, leo]));
  expect(groundOf(zoe)).toBe(groundOf(mia)); // by themselves these two would look the same
  expect(new Set([mia, leo, zoe].map((baby) => groundOf(baby, [mia, leo, zoe]))).size).toBe(3);
});
