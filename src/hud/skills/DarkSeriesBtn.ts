import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { BsSkillToolView } from './BsSkillToolView.ts';
import { darkSeries } from './darkSeries.ts';
import { FormSkillBtn } from './FormSkillBtn.ts';

const TRANSFORM = 3;

/** Takes the dark form, whose skills then have a list of their own. */
export class DarkSeriesBtn extends FormSkillBtn {
  private isAsked = false;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.DARK_SUIT_RETURN, this.__answerHandler);
  }

  protected override get readyAt(): number {
    return darkSeries.cdTime;
  }

  protected override takeForm({ id }: SkillAttackVO): void {
    this.isAsked = true;
    darkSeries.bsSkill = id;
    PlayerMsgProxy.sendDarkSuitUp(TRANSFORM, id);
  }

  private __answerHandler(): void {
    if (!this.isAsked || !darkSeries.bsTatus) return;
    this.isAsked = false;
    BsSkillToolView.instance.show();
  }
}
