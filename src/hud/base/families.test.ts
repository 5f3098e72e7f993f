/*
 * Checks every contributed entry and every `TopButtonType` for a family, and that no two types
 * share a sign.
 */
import { expect, it } from 'vitest';
import { signOf } from '#content/art/plaques';
import { contributions } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { startGame } from '#test/startGame';
import { familyOf } from './families.ts';

it('gives each entry a colour, and a sign that no other has', async () => {
  await startGame();
  const entries = contributions('entries');
  const colourless = [
    ...entries.filter(({ type, family }) => !family && !familyOf(type)).map(({ type }) => type),
    ...Object.values(TopButtonType).filter((type) => !familyOf(type)),
  ];
  expect(colourless).toEqual([]);

  const bySign = new Map<string, Set<string>>();
  const add = (type: string, key: string) =>
    bySign.set(signOf(key), (bySign.get(signOf(key)) ?? new Set()).add(type));
  for (const type of Object.values(TopButtonType)) add(type, type);
  // An icon given as a function is not called; its type stands in for it.
  for (const { type, icon } of entries) add(type, typeof icon === 'string' ? icon : type);
  // Several entries of one type may share a sign, as the set counts that type once. Only a second
  // type makes it a clash.
  const shared = [...bySign].filter(([, types]) => types.size > 1).map(([sign, types]) => [sign, ...types]);
  expect(shared).toEqual([]);
});
