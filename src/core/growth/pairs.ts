import type { Argument } from './Growth.ts';

const SECONDS = 10_000;

/**
 * A part that takes two numbers to name, such as a skill of one of several children, as the one number that a growth
 * has for it. Its request says both again: `send: [Ask.sendChildSkillUpGrade, firstOf, secondOf]`.
 */
export const pairOf = (first: number, second: number): number => first * SECONDS + second;

export const firstOf = ((part) => Math.floor(part / SECONDS)) satisfies Argument;
export const secondOf = ((part) => part % SECONDS) satisfies Argument;
