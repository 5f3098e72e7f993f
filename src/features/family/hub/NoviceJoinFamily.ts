import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { type Arrow, Lesson, type Steps } from '#guide/Lesson';
import { isFree } from '#guide/turnTask';
import { BottomBtnBar } from '#hud/bottom/BottomBtnBar';

/** To the families, by way of those whom the player belongs to. Whoever has joined one needs no lesson. */
export class NoviceJoinFamily extends Lesson {
  protected override report = GuideConst.JOIN_FAMILY;
  protected override look: Arrow = { masked: true, text: 'guid69' };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (button?: DisplayObject) => {
      if (!App.family.info.isJoin) this.point(button, { tap: 'end' });
    },
  };

  override next(): void {
    if (App.family.info.isJoin) return;
    const { connectionsBtn } = BottomBtnBar.instance;
    if (connectionsBtn && isFree()) this.point(connectionsBtn);
    else this.dispose();
  }
}
