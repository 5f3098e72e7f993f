import { ownNumber } from '../reserve.ts';

/**
 * What somebody else has done, or the time, as the key of a text with its values. A `serverAlert` says the same, but answers
 * the player: whoever waits for an answer takes it for a refusal.
 */
export const WORD = ownNumber('message', 'word of what others did');
