/*
 * Shows the first promise after the unbroken run of taken ones, with its goods, its figure or
 * picture and the way to its chapter. `initData` picks the place, fills the parts and runs again
 * on the events it listens to. A tap on the button checks the gate, celebrates, sends the request
 * and closes the popup. Both sides share `_index`, so what is asked for is what was shown.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { Subject } from '#widgets/figure/SubjectView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { NewPlayerAwakeMsgProxy } from './NewPlayerAwakeMsgProxy.ts';

/** Who can awaken, by the master of their templates. */
const KNIGHT = 27;
const TALISMAN = 28;
const FIGURE = 102;
const FIGURE_POWER = 10_000;

const knights = neighbour('knight', { knightUpInfos: {} as Record<number, number | undefined> });

/** What the next chapter on the way promises, and whom it awakens. */
export class NewPlayerAwakePopui extends PopUI {
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare proGroup: DisplayObject;
  declare progressBar: ProgressBar;
  declare progressLab: Label;
  declare awakeBtn: Button;
  private _index = 0;

  override initEvent(): void {
    this.awakeBtn.addEventListener(Events.TOUCH_TAP, this.__awakeHandler, this);
    this.listen(
      [GEvent.NEW_PLAYER_AWAKE, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.CHAPTER_CHANGE],
      this.initData,
    );
  }

  override initData(): void {
    // With `a_1` and `a_2` taken the last index is 1 and the place is 2, the third promise. With
    // none taken it is −1 and the place is 0.
    this._index = App.np.getLastRewardIndex() + 1;
    const promised = App.np.getChapterAndItem(this._index);
    // Nothing is left to be promised.
    if (!promised) {
      GObj.disposeObject(this);
      return;
    }
    const [need, tid, awakened, count] = promised;
    const chapter = standing.chapter();
    const goods = goodsOf(tid, count);
    const who = awakened ? TemplateManager.upgradeTempCate.getGradeTempByTId(awakened) : undefined;
    // An `awakened` of 0 promises goods alone, so the scene bears their name.
    setScene(this, { name: who?.name ?? goods.name, ...this.subject(awakened, tid) });
    this.goodsItem.data = goods;
    this.nameLab.text = count > 1 ? `${goods.name} ×${count}` : goods.name;
    // Chapter 20 of 30 gives floor(66.67) = 66; beyond the needed chapter it stays at 100.
    this.progressBar.value = Math.min(100, Math.floor((chapter / need) * 100));
    this.progressLab.text = Language.getString('112', chapter, need);
    // The button and the progress lie in the same spot of the skin, so their conditions are exact
    // opposites: at chapter 30 of 30 the button, at 29 the progress.
    showPart(this.awakeBtn, chapter >= need);
    showDot(this.awakeBtn, chapter >= need);
    showPart(this.proGroup, chapter < need);
  }

  private subject(awakened: number, goods: number): Subject {
    const master = UpgradeTemplate.getMasterTypeByTid(awakened);
    if (master === KNIGHT) return { relic: IconManager.getKnightHeadIconByTid(awakened) };
    if (master === TALISMAN) return { relic: IconManager.getTalismanAuxHeadIconByTid(awakened) };
    // Neither a knight, a talisman nor a figure: only here do the goods matter.
    if (master !== FIGURE) return { relic: IconManager.getGoodsBigIconURL(goods) };
    const { p6 } = TemplateManager.upgradeTempCate.getGradeTempByTId(awakened) ?? {};
    return { figure: { [AvatarConsts.PART_BODY]: String(p6) } };
  }

  private __awakeHandler(): void {
    const { _index: place } = this;
    // The gate also refuses a promise that was taken in the meantime, not just a chapter too low.
    if (!passes(gate(() => App.np.getCurRewardEnable(place), 'immpet9'))) return;
    // Comes before the request, because it looks at whether the knight is there already and the
    // request may bring him.
    this.celebrate(App.np.getChapterAndItem(place)?.[2] ?? 0);
    // Places count from 0 here and from 1 in the request: 2 is sent as 3.
    NewPlayerAwakeMsgProxy.requestAwake(0, place + 1);
    GObj.disposeObject(this);
  }

  private celebrate(awakened: number): void {
    const master = UpgradeTemplate.getMasterTypeByTid(awakened);
    const who = TemplateManager.upgradeTempCate.getGradeTempByTId(awakened);
    if (!who) return;
    const { activateTip: tips } = App;
    if (master === FIGURE)
      tips.show(FIGURE, who.name ?? '', FIGURE_POWER, String(who.p6), AvatarConsts.PART_BODY, 0);
    else if (master === TALISMAN || !knights.knightUpInfos[UpgradeTemplate.getSubTypeByTid(awakened)]) {
      // A missing `p1` becomes NaN, which `|| 0` turns into a power of 0.
      const power = Number(TemplateManager.getAttriTempsById(Number(who.attrid))?.p1) || 0;
      // FIGURE, whose subject has a `figure` and no `relic`, was dealt with above.
      tips.showStatic(null, who.name ?? '', power, String(this.subject(awakened, 0).relic));
    }
  }
}
