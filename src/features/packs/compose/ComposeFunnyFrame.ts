import { ActivityFrame } from '#activities/ActivityFrame';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { directBuy, forge, luck, signIn } from './activities.ts';
import { ComposeNoticePopuiView } from './ComposeNoticePopuiView.ts';

/** A smithy for some days: where its iron comes from, and what becomes of it. */
export class ComposeFunnyFrame extends ActivityFrame {
  declare noticeBtn: Button;
  protected override readonly activities = [signIn, luck, forge, directBuy];

  override initEvent(): void {
    super.initEvent();
    this.noticeBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.COMPOSE_FUNNY, ComposeNoticePopuiView),
    );
  }
}
