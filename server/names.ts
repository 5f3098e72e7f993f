import { roleNameFault } from '#boot/login/roleName';
import { templates } from './core/templates.ts';

/** Result codes of the login server. Those from 2 to 7 also answer a renaming in the game. */
export const Code = {
  DONE: 1,
  TAKEN: 2,
  NO_LANGUAGE: 2,
  FORBIDDEN_WORD: 3,
  WRONG_LENGTH: 5,
  WRONG_CHARACTERS: 6,
  NOT_NOW: 7,
  NO_ROLE: 7,
  MAINTENANCE: 8,
  EXPIRED: 9,
  FAILED: 10,
  FULL: 11,
  NO_NEW_ROLES: 12,
  NO_HEAD_STARTS: 13,
} as const;

/** What nobody may call himself: the voice of the house, and words that would spoil the fun for others. */
const FORBIDDEN = [
  'admin',
  'gamemaster',
  'moderator',
  'official',
  'system',
  'support',
  '管理员',
  '官方',
  '系统',
  '客服',
];
/** People are called Yoshitaka, Ashitaka and Nazir. */
const INSULTS = /fuck|shit(?![aeiou]|su)|bitch|(?<!s)cunt|nazi(?![afhlr])|hitler|傻逼|操你|妈的/;

/** The code that refuses a name, or nothing. Whether a role's is taken is the realm's to say. */
export function nameFault(name: string, longest?: number): number | undefined {
  const fault = roleNameFault(name, longest);
  if (fault) return fault === 'letters' ? Code.WRONG_CHARACTERS : Code.WRONG_LENGTH;
  const letters = lettersOf(name);
  const isForbidden = INSULTS.test(letters) || FORBIDDEN.some((word) => letters.includes(word));
  // Where a name stands in a letter, the number of a notice would be read as that notice.
  const isNotice = name in (templates.noticetemp ?? {});
  return isForbidden || isNotice ? Code.FORBIDDEN_WORD : undefined;
}

/** Marks between them hide nothing. */
function lettersOf(text: string): string {
  return text.toLowerCase().replace(/[^a-z\u4e00-\u9fa5]/g, '');
}
