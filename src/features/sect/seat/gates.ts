import { App } from '#core/App';
import { type Gate, gate } from '#core/gates/passes';
import { LAST_CALL } from '../state/rules.ts';

/** Nobody is challenged in the last seconds of the contest. */
export const isInTime: Gate = gate(
  () => App.martialArt.memberList.dutytime - App.clock.serverSecond > LAST_CALL,
  'martialart83',
);
