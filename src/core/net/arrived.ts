import { ownNumber } from '../reserve.ts';

/** After a lost connection the server tells how many requests of the page had arrived. */
export const ARRIVED = ownNumber('message', 'arrived');
