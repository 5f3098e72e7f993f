/*
 * Lists the floors and shows the chosen one: its boss with life or time until return, its boxes, a
 * preview of the goods and the player's power against the shadow. Choosing a floor asks the server
 * for the boss and draws at once from what `App.darkWorldManager` already holds; the answer
 * arrives as an event and draws again. Floors count from 1 here, while the manager's lookups by
 * index count from 0, hence the many `floor - 1`.
 */
import { isOnSale } from '#activities/bags';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { levelIndex } from '#core/gates/hijackingLevel';
import { standing } from '#core/gates/standing';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  type Scroller,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { intoSight } from '#widgets/base/intoSight';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import type { DarkPowerView } from './DarkPowerView.ts';
import { DarkWorldBagPopUI } from './DarkWorldBagPopUI.ts';
import { DarkWorldMsgProxy } from './DarkWorldMsgProxy.ts';
import { enterFloor } from './entry.ts';
import { DarkOp, floors, namesOf, needOf } from './rules.ts';

/**
 * As many places as the manager hands out boxes for a floor at most.
 */
const BOXES = [0, 1, 2] as const;
const PREVIEW = 618;
/** Seconds after which the page asks how the boss stands. */
const PERIOD = 5;

/** The floors below the world, one boss on each, and the way down. */
export class DarkWorldView extends BaseUI {
  declare bottomBtnList: List;
  declare hpBar: ProgressBar;
  declare hpLab: Label;
  declare box1: DisplayObject;
  declare box2: DisplayObject;
  declare box3: DisplayObject;
  declare boxLab: Label;
  declare previewList: PreviewList;
  declare supBtn: DarkPowerView;
  declare challengeBtn: Button;
  declare helpBtn: Button;
  declare funnyBtn: Button;
  private readonly names = new ArrayCollection<Choice>([]);

  override initView(): void {
    this.bottomBtnList.dataProvider = this.names;
    this.updateBottomView();
  }

  override initEvent(): void {
    this.bottomBtnList.addEventListener(Events.CHANGE, this.__listDataHandler, this);
    this.onTap(this.challengeBtn, () => enterFloor(this.floor));
    for (const place of BOXES) this.onTap(this.boxes[place], () => this.openBox(place));
    this.onTap(this.helpBtn, () => this.explain());
    // The bag is picked at the moment of the tap, so one bought meanwhile is passed over.
    this.onTap(this.funnyBtn, () =>
      App.ui.popup(UIConst.MONSTER_CAMP, DarkWorldBagPopUI, null, this.bagIndex),
    );
    // The heartbeat is needed as well, because the time until the boss returns runs down without
    // any message.
    this.listen([GEvent.DARK_ENTER_BOSS_HP_UPDATE, KsEvent.HEARTBEAT], this.updateBoss);
    this.listen(KsEvent.HEARTBEAT, this.lookAgain);
    this.listen(GEvent.DARK_BOX_DATA, this.updateBossBox);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateBags);
  }

  /** The deepest floor that is open to the player comes first. */
  override initData(): void {
    const level = levelIndex(standing.hijacking());
    // With needs of 1, 3 and 5 and level 4 this finds index 1, the second floor. A floor without a
    // known need never counts as open, and if none is open the first is selected.
    const open = floors().findLastIndex(
      (_, index) => (needOf(index + 1) ?? Number.POSITIVE_INFINITY) <= level,
    );
    this.bottomBtnList.selectedIndex = Math.max(0, open);
    // The list can be scrolled to the selected row only when its rows have been laid out.
    this.bottomBtnList.once(Events.LAYOUT_COMPLETE, () =>
      intoSight(this.bottomBtnList.parent as Scroller, this.bottomBtnList),
    );
    // Called directly, so the first drawing doesn't depend on a change event from the list.
    this.__listDataHandler();
    this.updateBags();
  }

  private get floor(): number {
    // The list gives -1 when nothing is selected; that counts as the first floor.
    return Math.max(0, this.bottomBtnList.selectedIndex) + 1;
  }

  private get boxes(): readonly [DisplayObject, DisplayObject, DisplayObject] {
    return [this.box1, this.box2, this.box3];
  }

  /** Floors of grades that nobody can have yet aren't listed. */
  private updateBottomView(): void {
    const { hijacking } = App;
    const level = levelIndex(standing.hijacking());
    const listed: Choice[] = [];
    for (const [index, template] of floors().entries()) {
      const need = needOf(index + 1);
      if (need === undefined) return;
      const isKnown = !!hijacking.gradeName[hijacking.getGradeIndex(need)[0]];
      // Floors above the player's level are listed too, just in another colour.
      if (isKnown)
        listed.push({ text: namesOf(template)[0], colour: need <= level ? Color.xebe6d5 : Color.C });
    }
    this.names.replaceAll(listed);
  }

  private __listDataHandler(): void {
    const { floor } = this;
    const template = floors()[floor - 1];
    if (!template) return;
    // The answer comes later, so the lines below draw with the last known state.
    DarkWorldMsgProxy.requestIndexBossHp(floor);
    const [name, boss] = namesOf(template);
    setScene(this, { name: boss, note: name, beast: String(template.res) });
    this.updateBoss();
    this.updateBossBox();
    this.updatePreview();
    const { darkWorldManager: dark } = App;
    this.supBtn.show(dark.getSuppressVal(floor - 1), dark.getSupBubble(floor - 1));
  }

  /** Others fight down there. */
  private lookAgain(): void {
    // At second 1005 it asks, from 1006 to 1009 it doesn't.
    if (App.clock.serverSecond % PERIOD === 0) DarkWorldMsgProxy.requestIndexBossHp(this.floor);
  }

  private updateBoss(): void {
    // Without news of the floor the boss counts as dead with no time left to wait.
    const { h = 0, i = 1, r = 0 } = App.darkWorldManager.getEnterHpData(this.floor) ?? {};
    const left = Math.max(0, r - App.clock.serverSecond);
    // In percent: 250 of 800 is 31.25, so the bar stands at 31 and the label shows 31.25. At no
    // life the label counts down to the return instead.
    const life = h > 0 ? (100 * h) / i : 0;
    this.hpBar.value = Math.trunc(life);
    this.hpLab.text = h > 0 ? Language.getString('public096', life.toFixed(2)) : DateUtil.format1(left);
  }

  private updateBossBox(): void {
    const found = App.darkWorldManager.getBoxDatasByIndex(this.floor - 1);
    // Parts are filled from the first: with two boxes found, the third part is hidden.
    for (const place of BOXES) showPart(this.boxes[place], place < found.length);
    this.boxLab.text = Language.getString(found.length ? 'dark_boxes' : 'dark_boxes_none');
  }

  private openBox(place: number): void {
    // Looked up again, since somebody may have opened a box after the page was drawn. The list
    // then moves up, and a place past its end sends nothing.
    const box = App.darkWorldManager.getBoxDatasByIndex(this.floor - 1)[place];
    if (box) DarkWorldMsgProxy.requestOpenBox(box.id);
  }

  private updatePreview(): void {
    const stage = App.darkWorldManager.isReborn ? 2 : 1;
    // Floor 2 for a player who isn't reborn gives the key 618_2_1.
    this.previewList.goods = TemplateManager.getPreviewGInfoByKey(`${PREVIEW}_${this.floor}_${stage}`);
  }

  /** The first bag that can still be bought. */
  private get bagIndex(): number {
    // Gives -1 when the offer is missing or everything is bought. No bag has that index, so
    // `updateBags` then hides the button.
    return App.funny.darkWorldVo?.bagList.findIndex(({ status }) => status !== BagStatus.DONE) ?? -1;
  }

  private updateBags(): void {
    const bag = App.funny.darkWorldVo?.bagList[this.bagIndex];
    showPart(this.funnyBtn, !!bag && isOnSale(bag));
  }

  private explain(): void {
    App.ui.popup(
      UIConst.MONSTER_CAMP,
      CelebrityPopup,
      Language.getString('dark_title'),
      Language.getString('dark_rules'),
    );
  }

  override dispose(): void {
    // Tells the server that the player has left the page. The flag is read before the parent's
    // `dispose` runs, and a view that already carries it sends nothing.
    if (!this.destory) DarkWorldMsgProxy.requestBossHp(DarkOp.LEAVE);
    super.dispose();
  }
}
