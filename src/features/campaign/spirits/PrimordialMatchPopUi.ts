import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { DisplayObject, Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Milliseconds until the seal breaks, and until nobody needs to see it any more. */
const SEALED = 2900;
const BROKEN = 700;
/** Degrees a frame. */
const TURN = -4;

/** The seal of a boss breaks while the team for it is founded. */
export class PrimordialMatchPopUi extends PopUI {
  declare lineGroup: DisplayObject;
  declare nameTxt: Label;

  override initEvent(): void {
    this.listen([GEvent.GOD_SPIRIT_ENTER, GEvent.GOD_SPIRIT_TEAM, GEvent.GOD_SPIRIT_EXIT], this.dispose);
    App.enterFrame.registeEnterFrame(this.turn, this);
  }

  override initData(): void {
    later(this, SEALED, () => {
      this.nameTxt.text = Language.getString('campaign85');
      later(this, BROKEN, () => this.dispose());
    });
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.turn, this);
  }

  private turn(): void {
    this.lineGroup.rotation += TURN * App.enterFrame.steps;
  }
}
