/*
 * Hooks the game into the program: a frame that loads when first needed, its red-point rules, the
 * guide to the first flame and a button in the top bar.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { NoviceFire } from '#guide/tasks/NoviceOffLine';
import { fireGameRules } from './rules.ts';

const GAME = 'MoraFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkMoraTopBtn(): boolean;
    checkMoraRed1PointByIndex(index: 1 | 2 | 3): boolean;
    checkMoraRed1PointBySubType(subType: number): boolean;
    checkMoraRedPoint(floor: number): boolean;
  }
}

/**
 * The dot hangs on more than the game's own news: canGuess compares the player's gold with the
 * price, and the floors ask for chapter and power, hence the other events.
 */
export default defineFeature({
  frames: { [GAME]: () => import('./MoraFrame.ts') },
  rules: fireGameRules,
  // Whoever has no flame yet wins the first one here.
  ways: { confirmHandler: () => App.ui.openMain(GAME) },
  guides: { ID_FIRE: NoviceFire },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.MORA,
      place: 400,
      label: 'mora_entry',
      open: () => App.ui.openMain(GAME),
      dot: 'checkMoraTopBtn',
      events: [GEvent.FIREMORA_INFO, GEvent.IMM_INFO_UPDATE, GEvent.CHAPTER_CHANGE, GEvent.POINT_CHANGE],
    },
  ],
});
