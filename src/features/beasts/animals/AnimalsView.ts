/*
 * Lets the player pick a beast, leaf through its shapes, feed it and show it in the chat. Picking
 * runs through choose to updateView, which draws the info first and the cost second, since the
 * cost depends on the shape that the info puts on show. The arrows change only that shape and what
 * hangs on it. Server events lead back to updateView, so a change of star, skill or VIP grade
 * returns the view to the present shape.
 */
import { App } from '#core/App';
import { ELF_SPIRIT } from '#core/goods/money';
import { templateOf } from '#core/growth/attributes';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showInChat } from '#widgets/chat/showInChat';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { AnimalsAttrPopui } from './AnimalsAttrPopui.ts';
import type { AnimalsSkillVo } from './AnimalsSkillItem.ts';
import { levelAndStar, skillStatus, skillsOf } from './beasts.ts';
import { divineBeasts, isStarNear, vipFor } from './growth.ts';
import { beastCalls } from './rules.ts';
import type { StarArch } from './StarArch.ts';
import './AnimalsSkillItem.ts';
import './AnimalsTopItem.ts';
import './StarArch.ts';

type EntryButton = Button & { artImg: Image };

const INTERVAL = 100;
/** From the middle of the screen to the beast. */
const OVER_BEAST = -170;
/** What a shape looks like that is still to come. */
const SHADE = 0x1d2420;
/**
 * White as a tint leaves the picture's colours as they are.
 */
const PLAIN = 0xffffff;

/** The divine beasts: fed star by star, they take on another shape with every level. */
export class AnimalsView extends BaseUI {
  declare itemList: List;
  declare imgIcon: SubjectView;
  declare nameLab: Label;
  declare lastBtn: Button;
  declare nextBtn: Button;
  declare starGroup: StarArch;
  declare skillList: List;
  declare attrBtn: EntryButton;
  declare descBtn: EntryButton;
  declare showBtn: EntryButton;
  declare upgProgress: LevelBar;
  declare nowNext: NowNext;
  declare spiritIcon: ImageIcon;
  declare ownerCount: Label;
  declare lvLimit: Label;
  declare maxLab: Label;
  declare upgradeBtn: RaiseButton;
  private _subType = 0;
  /** The shape on show, which the arrows change. */
  private _curDispalyIndex = 0;
  /** The total last seen, by which a rise is known. */
  private _curLevel: number | undefined;
  /**
   * One collection for the whole life of the view; updateView swaps its contents, so the list need
   * not be bound again.
   */
  private readonly skills = new ArrayCollection<AnimalsSkillVo>([]);

  override initView(): void {
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.descBtn.artImg.source = 'icons/sign/open-book.png';
    this.showBtn.artImg.source = 'icons/sign/conversation.png';
    this.spiritIcon.source = IconManager.getSmallIcon(ELF_SPIRIT);
    this.skillList.dataProvider = this.skills;
    // The order must stay that of App.animalsManager.beasts, because choose turns the list's index
    // back into a beast with it.
    this.itemList.dataProvider = new ArrayCollection([...App.animalsManager.beasts]);
  }

  override initEvent(): void {
    const { lastBtn, nextBtn, attrBtn, descBtn, showBtn, spiritIcon } = this;
    this.itemList.addEventListener(Events.CHANGE, () => this.choose(this.itemList.selectedIndex));
    lastBtn.addEventListener(Events.TOUCH_TAP, () => this.leaf(-1));
    nextBtn.addEventListener(Events.TOUCH_TAP, () => this.leaf(1));
    attrBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.ANIMALS, AnimalsAttrPopui, null, this._subType),
    );
    const [title, rules] = [Language.getString('beasts_title'), Language.getString('beasts_rules')];
    descBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.ANIMALS, CelebrityPopup, title, rules),
    );
    // The method is handed over unbound, so this goes along as its context.
    showBtn.addEventListener(Events.TOUCH_TAP, this.__showHandler, this);
    spiritIcon.touchEnabled = true;
    spiritIcon.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(ELF_SPIRIT, 1));
    // A VIP change belongs here because needsFor may then let a waiting beast be fed.
    this.listen([GEvent.ANIMALS_UPGRADE, GEvent.ANIMALS_SKILL, GEvent.VIP_INFO_UPDATE], this.updateView);
    // Spirit changes touch the cost alone, so a shape that the player has leafed to stays on show.
    this.listen(GEvent.ELFCHANGE, this.updateCostView);
  }

  /** Opens on a beast for which something can be done. */
  override initData(): void {
    const { beasts } = App.animalsManager;
    // With no beast calling, findIndex gives -1 and the first one is taken.
    this.itemList.selectedIndex = Math.max(beasts.findIndex(beastCalls), 0);
    // Called directly, without counting on the list to send CHANGE for an index set by code.
    this.choose(this.itemList.selectedIndex);
  }

  /**
   * An index outside the list gives beast 0, which stands for none and stops the drawing here and
   * in updateView.
   */
  private choose(index: number): void {
    this._subType = App.animalsManager.beasts[index] ?? 0;
    // Forgetting the total keeps a switch from a beast at 5 to one at 30 from passing for a rise.
    this._curLevel = undefined;
    if (!this._subType) return;
    // The subject is read when isDue is called, not when it is set.
    this.upgradeBtn.isDue = () => isStarNear(this._subType);
    this.upgProgress.follow(divineBeasts, this._subType);
    this.updateView();
  }

  private updateView(): void {
    const { _subType: beast } = this;
    // Events may arrive before the view has finished its setup or has a beast to draw.
    if (!this.initFinish || !beast) return;
    // Must come before updateCostView: showShape sets _curDispalyIndex, by which the cost is
    // worked out.
    this.updateInfoView();
    this.updateCostView();
    // These entries carry no states, which makes the cells treat them as the player's own.
    this.skills.replaceAll(skillsOf(beast).map((skillSubType) => ({ fatherSubType: beast, skillSubType })));
  }

  private updateInfoView(): void {
    const { _subType: beast } = this;
    const total = App.animalsManager.getUpgLv(beast);
    // Right after choose the last total is undefined, so the total is compared with itself and no
    // effect plays. Later, 10 followed by 11 plays it.
    if (total > (this._curLevel ?? total)) this.playLevelEffect();
    this._curLevel = total;
    // The arch shows the stars within the level: a total of 11 lights one star, a total of 10
    // lights ten.
    this.starGroup.stars = levelAndStar(total)[1];
    this.nowNext.follow(divineBeasts, beast, {
      grade: (one) => Language.getString('beasts_total', ...levelAndStar(one)),
      attack: attackMean,
    });
    this.showShape(App.animalsManager.getAvaterIndex(beast) ?? 0);
  }

  /** Leafs through the shapes that there were, up to the one to come. */
  private leaf(way: 1 | -1): void {
    // No bounds are checked here; showShape hides the arrow that would lead too far.
    this.showShape(this._curDispalyIndex + way);
    // The reason for waiting and the buttons differ from shape to shape.
    this.updateCostView();
  }

  /**
   * Draws a shape of the chosen beast and remembers it as the one on show. The power and the level
   * in the text remain those of the beast as it is now, whichever shape is looked at.
   */
  private showShape(index: number): void {
    const { animalsManager } = App;
    const { _subType: beast } = this;
    const current = animalsManager.getAvaterIndex(beast) ?? 0;
    const [level] = animalsManager.getAnimalLvAndStar(beast);
    this._curDispalyIndex = index;
    this.lastBtn.visible = index > 0;
    // One shape ahead may be seen. With three shapes and the first one reached, index 0 shows the
    // arrow (0 <= 0 and 1 < 3), while index 1 hides it (1 > 0).
    this.nextBtn.visible = index <= current && index + 1 < animalsManager.getTotalGrade(beast);
    // The first shape counts as reached by its index even at a total of 0, so the total is asked
    // too and an unfed beast stays in shade.
    const isThere = index <= current && animalsManager.getUpgLv(beast) > 0;
    this.imgIcon.tint = isThere ? PLAIN : SHADE;
    this.imgIcon.show({ beast: animalsManager.getAvaterKey(beast, index) ?? '' });
    this.nameLab.text = Language.getString('am_1', animalsManager.getName(beast, index) ?? '', level);
    setScene(this, {
      note: Language.getString('power_held'),
      value: animalsManager.getCap(beast),
    });
  }

  /**
   * Decides what the foot of the view offers: feeding, a reason to wait, or the sign that the top
   * is reached. It relies on _curDispalyIndex being set already.
   */
  private updateCostView(): void {
    const { animalsManager } = App;
    const { _subType: beast, _curDispalyIndex: index } = this;
    // Guarded on its own, since ELFCHANGE calls it without going through updateView.
    if (!this.initFinish || !beast) return;
    const needs = this.needsFor(index);
    const isTop = animalsManager.getUpgLv(beast) >= divineBeasts.top(beast);
    // Feeding is offered only when nothing holds the shape back and there is still a star to gain.
    const isFed = !needs && !isTop;
    this.lvLimit.text = needs;
    this.ownerCount.text = NumberUtil.goodsCount(Number(App.playerVo.elf_spirit));
    this.upgradeBtn.raise(divineBeasts, beast);
    showPart(this.upgradeBtn, isFed);
    showPart(this.ownerCount, isFed);
    showPart(this.spiritIcon, isFed);
    // The progress stays in sight while the beast waits and goes only at the top.
    showPart(this.upgProgress, !isTop);
    // Gives way to a reason to wait, which is written in the same place.
    showPart(this.maxLab, !needs && isTop);
    // Only a beast with at least one star, seen in its present shape, can be shown to others.
    const isOwn = animalsManager.getUpgLv(beast) > 0 && index === animalsManager.getAvaterIndex(beast);
    showPart(this.showBtn, isOwn);
  }

  /** Why a shape can't be raised: the beast waits for a VIP grade, or the shape for its level. */
  private needsFor(index: number): string {
    const { animalsManager } = App;
    const { _subType: beast } = this;
    // The VIP grade is asked first, as it holds back every shape of the beast, the present one
    // included.
    if (App.vip.vipInfo.vipGrade < vipFor(beast)) return Language.getString('am_4', vipFor(beast));
    // An empty text means that nothing stands in the way; updateCostView tests for just that.
    if (index <= (animalsManager.getAvaterIndex(beast) ?? 0)) return '';
    const { name = '' } = templateOf(divineBeasts, beast) ?? {};
    // Tells the beast's own name, not the shape's, with the level at which the shape begins.
    return Language.getString('am_3', name, animalsManager.getAvaterNeedLv(beast, index) ?? 0);
  }

  private playLevelEffect(): void {
    App.uiEffFactory.showEffect(EffectData.RETINUE_LEVEL_UP, INTERVAL, 0, OVER_BEAST);
  }

  /**
   * Sends the values that AnimalsShowPopui reads back: beast, total, power, and the stars and
   * learnt skills packed as strings in skill order.
   */
  private __showHandler(): void {
    const { animalsManager } = App;
    const { _subType: st } = this;
    showInChat({
      mt: MasterType.BEAST,
      st,
      gr: animalsManager.getUpgLv(st),
      star: 0,
      pro: '1',
      cap: animalsManager.getCap(st),
      sumCap: 1000,
      sw: 1,
      multiNum: animalsManager.getMultiNum(),
      skillStatus: skillStatus(animalsManager, st),
    });
  }
}
