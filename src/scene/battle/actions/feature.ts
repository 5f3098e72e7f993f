/*
 * Ties each action type to the class that plays it, so that `BattleAction` can start actions by
 * number. Setup walks through the table, giving each class a pool and then registering it; the
 * plain move is registered on its own.
 */
import { defineFeature } from '#core/contributions';
import { GObj } from '#core/GObj';
import { ActionConst } from '../../ActionConst.ts';
import { BattleAction } from '../../BattleAction.ts';
import { ActionBigShake } from './ActionBigShake.ts';
import { ActionDie } from './ActionDie.ts';
import { ActionFlash } from './ActionFlash.ts';
import { ActionJump } from './ActionJump.ts';
import { ActionMove } from './ActionMove.ts';
import { ActionRepel } from './ActionRepel.ts';
import { ActionShake } from './ActionShake.ts';
import { ActionSlowDown } from './ActionSlowDown.ts';
import { ActionSpeedUp } from './ActionSpeedUp.ts';
import { ActionSprint } from './ActionSprint.ts';

/** Fights start them by the hundred, so they are used again. */
const pooled = [
  [ActionConst.REPEL, ActionRepel],
  [ActionConst.JUMP, ActionJump],
  [ActionConst.SPRINT, ActionSprint],
  [ActionConst.FLASH, ActionFlash],
  [ActionConst.DIE, ActionDie],
  [ActionConst.SHAKE, ActionShake],
  [ActionConst.BIG_SHAKE, ActionBigShake],
  [ActionConst.SLOW_DOWN, ActionSlowDown],
  [ActionConst.SPEED_UP, ActionSpeedUp],
] as const;

export default defineFeature({
  setup() {
    // A pooled object comes back with the fields of its last use, so an action added here has to
    // set its state anew in `start` or clear it in `recycle`.
    for (const [type, action] of pooled) {
      GObj.addPools(action);
      BattleAction.instance.addAction(type, action);
    }
    // This one gets no pool, though `ActionFlash`, which extends it, has one.
    BattleAction.instance.addAction(ActionConst.MOVE, ActionMove);
  },
});
