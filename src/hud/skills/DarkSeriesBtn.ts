import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { DarkOp } from '#core/tables/DarkOp';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { darkSeries } from './darkSeries.ts';
import { FormSkillBtn } from './FormSkillBtn.ts';

/** Takes the dark form, whose skills then have a list of their own. */
export class DarkSeriesBtn extends FormSkillBtn {
  protected override get readyAt(): number {
    return darkSeries.cdTime;
  }

  protected override takeForm({ id }: SkillAttackVO): void {
    darkSeries.bsSkill = id;
    PlayerMsgProxy.sendDarkSuitUp(DarkOp.FORM, id);
  }
}
