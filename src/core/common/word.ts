import { ownNumber } from '../reserve.ts';

/**
 * What somebody else has done, as the key of a text with its values. A `serverAlert` would say the same, but answers the
 * player: whoever waits for an answer takes it for a refusal.
 */
export const WORD = ownNumber('message', 'word of what others did');
