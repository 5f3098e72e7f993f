import { LoadingConst } from '../LoadingConst.ts';
import { LoadingErrorType } from './LoadingErrorType.ts';

const LETTERS = /^[\u4e00-\u9fa5\w]+$/;
const SHORTEST = 4;
const LONGEST = 16;

/** What keeps a text from being a role's name; nothing when it can be one. The login server asks the same. */
export function roleNameFault(name: string, longest = LONGEST): 'letters' | 'short' | 'long' | undefined {
  if (!LETTERS.test(name)) return 'letters';
  const length = LoadingConst.getStringLength(name);
  if (length < SHORTEST) return 'short';
  return length > longest ? 'long' : undefined;
}

const FAULTS = {
  letters: LoadingErrorType.TYPE_1002,
  short: LoadingErrorType.TYPE_1003,
  long: LoadingErrorType.TYPE_1004,
};

/** The code of what a name lacks, or nothing. */
export function nameFault(name: string, longest?: number): number | undefined {
  const fault = roleNameFault(name, longest);
  return name ? fault && FAULTS[fault] : LoadingErrorType.TYPE_1001;
}
