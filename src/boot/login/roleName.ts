import { LoadingConst } from '../LoadingConst.ts';

const LETTERS = /^[\u4e00-\u9fa5\w]+$/;
const SHORTEST = 4;
const LONGEST = 16;

/** What keeps a text from being a role's name; nothing when it can be one. The login server asks the same. */
export function roleNameFault(name: string): 'letters' | 'short' | 'long' | undefined {
  if (!LETTERS.test(name)) return 'letters';
  const length = LoadingConst.getStringLength(name);
  if (length < SHORTEST) return 'short';
  return length > LONGEST ? 'long' : undefined;
}
