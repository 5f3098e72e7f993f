/*
 * Moves like its parent but takes the pixels per frame from the static tables, so `data` doesn't
 * change its speed.
 */
import { StaticData } from '#core/tables/StaticData';
import { ActionConst } from '../../ActionConst.ts';
import { ActionMove } from './ActionMove.ts';

/** A dash. */
export class ActionFlash extends ActionMove {
  override get type(): number {
    return ActionConst.FLASH;
  }

  protected override get speed(): number {
    return StaticData.ACTIN_FLASH_SPEED;
  }
}
