/*
 * Runs the page where the spirit is woken and then raised, and opens the popups for pills,
 * evolution, attributes and the battle skill. initView binds what stays the same, such as icons,
 * bars and dot rules; updateInfo redraws what depends on the spirit's grade and shape, and
 * updateReward decides on the button to the packs. Both run once from initData and later on
 * separate events. The line and skin getters read App.imm each time, so no copy of the spirit is
 * kept here.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { costToNext } from '#core/growth/pointsProgress';
import { headroom } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Image, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { onRise } from '#widgets/base/onRise';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import { eatenText } from '#widgets/growth/looks/eatenText';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { PctPillView } from '#widgets/growth/looks/PctPillView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { spirits } from '../core/companions.ts';
import type { ImmortalVO } from '../core/ImmortalVO.ts';
import { showBattleSkill } from '../upgrade/battleSkill.ts';
import { companionGives } from '../upgrade/companionGives.ts';
import { ImmortalAttrView } from '../upgrade/ImmortalAttrView.ts';
import '../upgrade/ImmortalSkillItem.ts';
import type { SkillPair } from '../upgrade/ImmortalSkillItem.ts';
import { isPacked } from '../upgrade/packs.ts';
import { SpiritUpView } from './SpiritUpView.ts';
import { strikeIcon } from './shapes.ts';

const { SPIRIT } = MasterType;
const { ROLE } = UIConst;

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The page on which the spirit wakes and rises, level by level, and from which its evolution begins. */
export class SpiritUpgradeView extends BaseUI {
  declare pillBtn: EntryButton;
  declare pctPillBtn: EntryButton;
  declare evolutionBtn: EntryButton;
  declare skillDesBtn: EntryButton;
  declare attrBtn: EntryButton;
  declare buyBtn: EntryButton;
  declare skillGroup: List;
  declare culPro: LevelBar;
  declare nowNext: NowNext;
  declare costIcon: CostLine;
  /** Wakes the spirit, and then raises it. */
  declare buyGrop: DisplayObject;
  declare activityBtn: RaiseButton;
  declare upGrop: DisplayObject;
  declare singUpBtn: RaiseButton;
  declare autoUpBtn: RaiseButton;

  override initView(): void {
    const { skills } = spirits;
    // Each slot is paired with its template to make the data of one skill item. If spirits has no
    // skills, the list stays empty.
    this.skillGroup.dataProvider = new ArrayCollection<SkillPair>(
      skills ? partsOf(skills).flatMap((slot) => [[slot, templateOf(skills, slot)] as SkillPair]) : [],
    );
    this.pillBtn.artImg.source = IconManager.getGoodsBigIconURL(spirits.soulPill());
    this.pctPillBtn.artImg.source = IconManager.getGoodsBigIconURL(spirits.pctPill.tid());
    this.evolutionBtn.artImg.source = 'icons/sign/butterfly.png';
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.buyBtn.artImg.source = 'icons/sign/present.png';
    // The bar and the comparison of levels follow the growth by themselves from here on, which is
    // why updateInfo does not touch them.
    this.culPro.follow(spirits.level, SHARED);
    this.nowNext.follow(spirits.level, SHARED, {
      grade: (level) => Language.getString('imm26', level),
      lines: 3,
      attack: attackMean,
    });
    // The button for single steps never shows a dot. The rule used for the other two asks whether
    // the whole next level can be reached, which is more than one step promises.
    this.singUpBtn.isDue = () => false;
    for (const button of [this.activityBtn, this.autoUpBtn])
      button.isDue = () => RedPointUtils.checkSpiritUpRedpoint();
  }

  override initEvent(): void {
    const taps: [Button, () => void][] = [
      [this.pillBtn, () => App.ui.popup(ROLE, PctPillView, null, spirits.master, SHARED)],
      [this.pctPillBtn, () => App.ui.popupByName(ROLE, 'ImmortalPctPillView', SPIRIT)],
      [this.evolutionBtn, () => App.ui.popup(ROLE, SpiritUpView)],
      [this.attrBtn, () => App.ui.popup(ROLE, ImmortalAttrView, null, companionGives(spirits))],
      [this.skillDesBtn, () => this.skin && showBattleSkill(spirits, this.skin)],
      [this.buyBtn, () => App.ui.openMain(UIConst.PACKS)],
    ];
    // The handlers are arrow functions and keep this by themselves, so no context is passed.
    for (const [button, act] of taps) button.addEventListener(Events.TOUCH_TAP, act);
    this.listen([GEvent.IMM_INFO_UPDATE, GEvent.TURNUP_GRADE_UPDATE], this.updateInfo);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateReward);
    // The effect depends on the grade, not on the event alone: IMM_INFO_UPDATE also comes for
    // other changes. A spirit without data counts as grade 0.
    onRise(
      this,
      GEvent.IMM_INFO_UPDATE,
      () => this.line?.grade ?? 0,
      () => App.uiEffFactory.showEffect(EffectData.RETINUE_LEVEL_UP),
    );
    // Pills and evolution use up goods, so these dots are checked when the bag changes as well as
    // when the spirit does.
    const events = [GEvent.GOODS_UPDATE, GEvent.IMM_INFO_UPDATE];
    dots(
      this,
      { on: this.pillBtn, rule: () => RedPointUtils.checkSkinActiated(SPIRIT, 2), events },
      { on: this.pctPillBtn, rule: () => RedPointUtils.checkPctPill(SPIRIT), events },
      { on: this.evolutionBtn, rule: () => RedPointUtils.checkSpiritUpAllRedPoint(), events },
    );
  }

  override initData(): void {
    this.updateInfo();
    this.updateReward();
  }

  private get line(): ImmortalVO | undefined {
    return App.imm.getImmInfoByType(SPIRIT);
  }

  /** The shape in use; before the spirit wakes, the one in which it will. */
  private get skin(): UpgradeTemp | undefined {
    // The defaults cover a line that has not arrived; the result is then undefined and the callers
    // stop.
    const { stempDict = {}, openSkinTypes = [], use = 0 } = this.line ?? {};
    // Before any shape is open, every known shape is a candidate, so that a sleeping spirit can be
    // shown too.
    const own = openSkinTypes.length ? openSkinTypes : Object.keys(stempDict);
    // Shapes without a template drop out here. The sort works on the new array from flatMap, so
    // the spirit's own data keeps its order.
    const temps = own
      .flatMap((skin) => stempDict[skin] ?? [])
      .sort((a, b) => UpgradeTemplate.smallToLargeBySort(a, b));
    // The shape in use wins; if none matches, the first in sorting order stands in for it.
    return temps.find(({ tid }) => UpgradeTemplate.getSubTypeByTid(tid) === use) ?? temps[0];
  }

  private updateInfo(changed?: unknown): void {
    // Events may carry the type of the companion that changed. A number other than SPIRIT is
    // passed over, while a call without an argument, as from initData, always goes on.
    if (typeof changed === 'number' && changed !== SPIRIT) return;
    const { line, skin } = this;
    if (!line || !skin) return;
    this.singUpBtn.raise(spirits.level, SHARED);
    // Waking and automatic raising both go through spirits.levels, whereas the single button uses
    // spirits.level, the growth whose cost is shown.
    this.autoUpBtn.raise(spirits.levels, SHARED);
    this.activityBtn.raise(spirits.levels, SHARED);
    const cost = costToNext(spirits.level, SHARED);
    // An empty cost hides the line altogether.
    showPart(this.costIcon, cost.length > 0);
    this.costIcon.cost = cost;
    // Grade 0 means asleep. The two groups exclude each other, so either the waking button or the
    // pair of raising buttons is on screen.
    const isAwake = line.grade > 0;
    showPart(this.upGrop, isAwake);
    showPart(this.buyGrop, !isAwake);
    this.pillBtn.label = eatenText('looks_soul_pills', headroom(spirits.soulPills, SHARED));
    this.pctPillBtn.label = eatenText('looks_gift_pills', headroom(spirits.pctPills, SHARED));
    this.switchItem(skin, line);
  }

  /**
   * updateInfo passes both values in once it has checked them, so nothing here needs to allow for
   * a missing spirit.
   */
  private switchItem(skin: UpgradeTemp, { grade, cap }: ImmortalVO): void {
    this.skillDesBtn.artImg.source = strikeIcon(skin);
    const subType = UpgradeTemplate.getSubTypeByTid(skin.tid);
    // A name from App.imm comes before the template's. While the spirit sleeps, the note says so
    // and the power is left blank instead of showing a value.
    setScene(this, {
      name: App.imm.getNewName(SPIRIT, subType) ?? skin.name ?? '',
      note: grade
        ? `${Language.getString('imm26', grade)}  ${Language.getString('power_held')}`
        : Language.getString('spirit_asleep'),
      value: grade ? cap : '',
      figure: figureOf(spirits, skin),
    });
  }

  /** Packs that are on sale may hold what spirits rise by. */
  private updateReward(): void {
    // Two kinds of goods count: those the next level costs, and the one named as the cost of the
    // present shape.
    const goods = [...costToNext(spirits.level, SHARED).map(({ tid }) => tid), Number(this.skin?.cost)];
    showPart(this.buyBtn, isPacked(...goods));
  }
}
