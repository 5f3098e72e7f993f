import { expect, test } from 'vitest';
import { CheckCard } from './CheckCard.ts';

test.each<[number: string, valid: boolean, why?: string]>([
  ['11010519491231002X', true],
  ['11010519491231002x', true],
  ['440524188001010014', false, 'born in 1880'],
  ['110105194912310021', false, 'another check sign'],
  ['10010519491231002X', false, 'no such region'],
  ['110105200002290013', true, 'a leap day'],
  ['110105491231002', true, 'the old card'],
  ['110105000229002', false, '1900 had no leap day'],
  ['110105490431002', false, '31 April'],
  ['1101054912310021', false, '16 digits'],
])('identity number %s: %s', (number, valid) => expect(CheckCard.checkIdCard(number)).toBe(valid));
