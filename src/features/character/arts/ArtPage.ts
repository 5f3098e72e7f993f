/*
 * Holds what the pages about big skills have in common: the row of skills, the choice within it
 * and the scene above. The choice is kept for each surrounding TabFrame, so a page that comes on
 * stage takes over what was picked on another. Game events rebuild the list first and then the
 * view, because the view reads the chosen template from the list. Subclasses say through `isLit`
 * which skills get a dot.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { TabFrame } from '#widgets/base/TabFrame';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { ArtData } from './BigSkillSkinItem.ts';
import './BigSkillSkinItem.ts';

const EVENTS = [
  GEvent.BIG_SKILL_NEW,
  GEvent.BIG_SKILL,
  GEvent.BIG_SKILL_STAR,
  GEvent.BIG_SKILL_CULTIVATE,
  GEvent.GOODS_UPDATE,
];

/** Which one the pages of a frame show. */
const chosen = new WeakMap<TabFrame, number>();

/** A page about one of the big skills, which stand side by side above it. All pages show the same one. */
export abstract class ArtPage extends BaseUI {
  /**
   * Only a type: a real field could be reset to undefined after the base constructor has run.
   */
  declare itemList: List;
  protected readonly skinDatas = new ArrayCollection<ArtData>();

  /** The first template of the chosen big skill. */
  get selectedtemp(): UpgradeTemp | undefined {
    return this.skinDatas.getItemAt(this.place)?.temp;
  }

  /** Its place in the list. */
  protected get place(): number {
    // A list without a selection reports -1, which counts as the first place here.
    return Math.max(this.itemList.selectedIndex, 0);
  }

  /**
   * With an empty list this asks for the sub-type of tid 0.
   */
  protected get art(): number {
    return UpgradeTemplate.getSubTypeByTid(this.selectedtemp?.tid ?? 0);
  }

  override initView(): void {
    // The list is connected before it is filled, since updateList also reads and restores its
    // selection.
    this.itemList.dataProvider = this.skinDatas;
    this.updateList();
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.itemSelected, this);
    // The page may have been off stage while another one changed the choice.
    this.addEventListener(Events.ADDED_TO_STAGE, this.showChosen, this);
    this.listen(EVENTS, () => {
      this.updateList();
      this.updateView();
    });
  }

  override initData(): void {
    this.showChosen();
  }

  /** Whether something can be done with a big skill on this page. */
  protected abstract isLit(art: number, temp: UpgradeTemp): boolean;

  /**
   * Does nothing while the list is empty; a subclass that extends it has to expect a missing
   * template as well.
   */
  protected updateView(): void {
    const { selectedtemp } = this;
    if (!selectedtemp) return;
    setScene(this, {
      name: selectedtemp.name,
      note: Language.getString('arts_power'),
      value: NumberUtil.grouped(App.skill.bigSkillDic.cap ?? 0),
      figure: ownFigure(),
    });
  }

  /**
   * Searched at each use, because the page has no frame until it has been put into one.
   */
  private get frame(): TabFrame | undefined {
    for (let up = this.parent; up; up = up.parent) if (up instanceof TabFrame) return up;
    return undefined;
  }

  private showChosen(): void {
    const known = this.frame && chosen.get(this.frame);
    // `??` lets a remembered place 0 stand; only a missing choice falls back to firstPlace.
    this.itemList.selectedIndex = known ?? this.firstPlace();
    this.updateView();
  }

  /** Where something can be done, or else the one that fights. */
  private firstPlace(): number {
    const arts = this.skinDatas.source;
    const isFighting = ({ temp }: ArtData) =>
      App.skill.getStauasBySubType(UpgradeTemplate.getSubTypeByTid(temp.tid)) === 2;
    const lit = arts.findIndex(({ dot }) => dot);
    // With no dot and the fighting skill at 3 the result is 3; if neither is found, both searches
    // give -1 and it becomes 0.
    return Math.max(lit < 0 ? arts.findIndex(isFighting) : lit, 0);
  }

  private updateList(): void {
    // Of each sub-type only the template under key 1 is used; sub-types without one are left out.
    const all = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.BIG_SKILL) ?? {};
    const { selectedIndex } = this.itemList;
    this.skinDatas.replaceAll(
      Object.values(all)
        .flatMap(({ 1: temp }) => (temp ? [temp] : []))
        .sort(UpgradeTemplate.smallToLargeBySort)
        .map((temp) => ({ temp, dot: this.isLit(UpgradeTemplate.getSubTypeByTid(temp.tid), temp) })),
    );
    // Puts back the place from before the exchange. This fits the same skill as long as the sorted
    // set of skills is unchanged, since dots don't affect the order.
    this.itemList.selectedIndex = selectedIndex;
  }

  protected itemSelected(): void {
    // Stores what was picked, whereas showChosen doesn't store its own suggestion, so that one is
    // worked out afresh next time.
    if (this.frame) chosen.set(this.frame, this.place);
    this.updateView();
  }
}

/** Goods with the number that the player has of them. */
export const goodsHeld = (tid: number) =>
  Object.assign(GObj.create(GoodsInfo), { tid, count: heldCount(tid) });
