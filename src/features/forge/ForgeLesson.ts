import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

const { TYPE_STORE, STEP_1, STEP_2 } = GuideConst;

type Parts = Record<string, DisplayObject | undefined>;

/** From the map to a button of the forge, which stands behind one of its tabs. */
export abstract class ForgeLesson extends Lesson {
  protected override report = TYPE_STORE;
  protected override entry: Entry = { at: () => MainToolBar.instance.storeBtn, on: App.layer.toolsLayer };
  protected override steps: Steps = {
    [STEP_1]: (_tabs: unknown, view: unknown) => this.shown(view as Parts),
    [STEP_2]: 'end',
  };
  /** The names of the tab's button, and of the one that the lesson is about. */
  protected abstract tab: string;
  protected abstract button: string;
  protected arrow: Arrow = { tap: 'end' };

  /** A tab is on show. */
  protected shown(view: Parts): void {
    const frame = App.ui.getUIById(UIConst.STORE) as unknown as Parts | undefined;
    const target = view[this.button];
    if (target) this.point(target, { missing: 'end', ...this.arrow });
    else this.point(frame?.[this.tab], { missing: 'end' });
  }
}
