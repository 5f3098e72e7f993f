/*
 * Ends a hunt on the player's screen: endHunt picks the title from what was won and opens the
 * window, which lists the owner's goods and the shared goods apart. While the window is open,
 * devilResultIsShow in App.monsterCamp is true.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { type FightResult, ResultFrame } from '#widgets/results/ResultFrame';
import type { HuntResult } from '../MonsterCampMsgProxy.ts';

/** What a hunt has brought, to the owner of the boss and to whoever struck it. It leads home. */
export class MonsterDevilResultView extends ResultFrame {
  declare group1: List;
  declare group2: List;
  declare emptyDesc: Label;
  declare emptyDesc2: Label;
  private resultInfo: HuntResult | null = null;

  protected override draw(result: FightResult & HuntResult): void {
    App.monsterCamp.devilResultIsShow = true;
    this.resultInfo = result;
    super.draw(result);
  }

  override initData(): void {
    super.initData();
    // This can run before draw has stored a result, or before the parts exist; in both cases there
    // is nothing to fill yet.
    if (!this.initFinish || !this.resultInfo) return;
    const { items1 = [], items2 = [] } = this.resultInfo;
    for (const [list, note, items] of [
      [this.group1, this.emptyDesc, items1],
      [this.group2, this.emptyDesc2, items2],
    ] as const) {
      list.dataProvider = new ArrayCollection(items.map(({ tid, ct }) => goodsOf(tid, ct)));
      showPart(list, items.length > 0);
      showPart(note, !items.length);
    }
  }

  protected override showSeconds(seconds: number): void {
    this.confirmBtn.label = Language.getString('result1', seconds);
  }

  override dispose(): void {
    App.monsterCamp.devilResultIsShow = false;
    super.dispose();
  }
}

/** Says how a hunt has ended, and leads home. */
export function endHunt(hunt: HuntResult): void {
  const next = App.scene.wayHome();
  // Without a watched scene no window opens, so the way home is taken at once.
  if (!App.scene.watched) {
    next();
    return;
  }
  const won = !!(hunt.items1?.length || hunt.items2?.length);
  // Goods in items1 mean that the boss was the player's own. With items2 alone he has merely
  // struck it, and with neither the hunt is simply over for him.
  const title = Language.getString(hunt.items1?.length ? 'camps_yours' : won ? 'camps_fallen' : 'camps_over');
  const text = won ? Language.getString('result2') : '';
  App.ui.popup(null, MonsterDevilResultView, null, { ...hunt, title, text, won, next });
}
