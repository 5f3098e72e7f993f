/*
 * Drives the page of one companion type, which a subclass names through _type. initView fills what
 * depends on the type alone, initEvent connects taps, game events and red dots, and initData draws
 * the player's current state. From then on __infoUpdateHandler redraws nearly everything whenever
 * companion data changes, while updateReward looks after the offers separately. Both read the
 * companion's row and the player's ImmortalVO afresh; the page itself keeps only the sorted skins,
 * the index of the one on show and one effect object.
 */
import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { familyOf } from '#core/companions/lines';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { costToNext, reachesNext } from '#core/growth/pointsProgress';
import { headroom } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { onRise } from '#widgets/base/onRise';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { openTodaysGoal } from '#widgets/goals/paysToday';
import type { LevelBar } from '#widgets/growth/LevelBar';
import { eatenText } from '#widgets/growth/looks/eatenText';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { PctPillView } from '#widgets/growth/looks/PctPillView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { WarOrderButton } from '#widgets/growth/WarOrderButton';
import { guide } from '../../character/skills/guide.ts';
import { bondsOf } from '../core/bonds.ts';
import type { ImmortalVO } from '../core/ImmortalVO.ts';
import { showBattleSkill } from './battleSkill.ts';
import { companionGives } from './companionGives.ts';
import { countsToday } from './countsToday.ts';
import { ImmortalAttrView } from './ImmortalAttrView.ts';
import './ImmortalSkillItem.ts';
import type { SkillPair } from './ImmortalSkillItem.ts';
import { isPacked } from './packs.ts';
import { SkillFettersPopUI } from './SkillFettersPopUI.ts';
import { SkillShow, skillNumber } from './SkillShow.ts';
import { fightSign } from './skillTexts.ts';

const { STEP_2, STEP_3, TYPE_CELESTIAL_PET_ACTIVE } = GuideConst;
/**
 * Each of these redraws the whole page through __infoUpdateHandler. The offers are not among them;
 * they have their own two events in initEvent.
 */
const COMPANION_EVENTS = [
  GEvent.IMM_INFO_UPDATE,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.IMM_RENAME_UPDATE,
  GEvent.IMM_LIFE_FERE,
  GEvent.IMM_LIFE_PET,
  GEvent.IMM_FETTER_UPDATE,
  GEvent.CHAPTER_CHANGE,
];
/** Popups of other features. A button is there as soon as its popup is. */
const POPUPS = { skinBtn: 'ImmortalSkinView', pctPillBtn: 'ImmortalPctPillView' } as const;
/**
 * Kept apart from POPUPS because this button needs more than an existing popup: showImmLifeBtn
 * also asks for a bound skin.
 */
const LIFE = 'ImmortalLifeView';

/** The goods by which a pack offers a companion. */
const PACKED: Readonly<Record<number, number | undefined>> = {
  [MasterType.WEAPON]: StaticData.IMM_41,
  [MasterType.PARTNER]: StaticData.IMM_43,
  [MasterType.WINGS]: StaticData.IMM_45,
  [MasterType.PET]: StaticData.IMM_47,
  [MasterType.ZEDLING]: StaticData.IMM_124,
};
/** Over the companion in the scene. */
const PLACE = { x: 330, y: -150 };

/**
 * The keys are names of button fields on the view. initView loops over them, so a button renamed
 * there must be renamed here too.
 */
const SIGNS = {
  skinBtn: 'kimono',
  immLifeBtn: 'linked-rings',
  immGoBtn: 'crossed-swords',
  packageBtn: 'present',
  goalGiftBtn: 'trophy',
  playBtn: 'play-button',
  banBtn: 'knot',
  attrBtn: 'scroll-unfurled',
} as const;

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The page on which a companion is raised, level by level, and from which all else leads on that makes it stronger. */
export abstract class ImmortalView extends BaseUI {
  /**
   * These parts are only declared, so no field initialiser can reset them to undefined after the
   * base class has run.
   */
  declare skinBtn: EntryButton;
  declare immLifeBtn: EntryButton;
  declare immGoBtn: EntryButton;
  declare packageBtn: EntryButton;
  declare goalGiftBtn: EntryButton;
  declare playBtn: EntryButton;
  declare advanceBtn: WarOrderButton;
  declare pillBtn: EntryButton;
  declare pctPillBtn: EntryButton;
  declare banBtn: EntryButton;
  declare attrBtn: EntryButton;
  declare skillDesBtn: EntryButton;
  declare skillGroup: List;
  declare culPro: LevelBar;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare singUpBtn: RaiseButton;
  declare autoUpBtn: RaiseButton;

  /** The companion type. */
  protected abstract readonly _type: number;
  /** The skins that the player has, in their order, and the place of the one on show. */
  private skinTemps: UpgradeTemp[] = [];
  /**
   * Worked out again by showActiveSkin on each redraw, so it must not be relied on across updates.
   */
  private currIndex = 0;
  /**
   * A single effect serves every play: __playHandler adds it to the page, __playEffectComplete
   * takes it off, and removeEvent disposes of it.
   */
  private readonly _bigSkillMc = new SkillShow();

  override initView(): void {
    const { row } = this;
    const { skills } = row;
    // Each pair sits in an extra array because flatMap removes one level; without it, slots and
    // templates would end up as separate entries. The order matters as well, since
    // ImmortalSkillItem takes its slot from its position in the list and not from the pair.
    this.skillGroup.dataProvider = new ArrayCollection<SkillPair>(
      skills ? partsOf(skills).flatMap((slot) => [[slot, templateOf(skills, slot)] as SkillPair]) : [],
    );
    this.pillBtn.artImg.source = IconManager.getGoodsBigIconURL(row.soulPill());
    this.pctPillBtn.artImg.source = IconManager.getGoodsBigIconURL(row.pctPill.tid());
    for (const [button, sign] of Object.entries(SIGNS))
      this[button as keyof typeof SIGNS].artImg.source = `icons/sign/${sign}.png`;
    this.advanceBtn.warOrder = row.warOrder;
    this.advanceBtn.initData();
    this.culPro.follow(row.level, SHARED);
    this.nowNext.follow(row.level, SHARED, {
      grade: (level) => Language.getString('goaltype2', level),
      lines: 3,
    });
    // The cast only quiets the compiler, as Object.entries gives plain string keys; the value used
    // is the real button field.
    for (const [button, popup] of Object.entries(POPUPS)) this.lead(this[button as 'skinBtn'], popup);
    this.lead(this.immLifeBtn, LIFE);
  }

  override initEvent(): void {
    const { row, _type } = this;
    // The handlers run at the tap, so companionGives adds up the attributes of that moment and not
    // those from when the page was opened.
    const taps: [Button, () => void][] = [
      [this.pillBtn, () => App.ui.popup(row.frame, PctPillView, null, row.master, SHARED)],
      [this.attrBtn, () => App.ui.popup(row.frame, ImmortalAttrView, null, companionGives(row))],
      [this.skillDesBtn, () => this.popFereSkillui()],
      [this.banBtn, () => this.onClickBanBtn()],
      [this.playBtn, () => this.__playHandler()],
      [this.packageBtn, () => App.ui.openMain(UIConst.PACKS)],
      [this.goalGiftBtn, openTodaysGoal],
      [this.immGoBtn, () => SwitchHelps.openImmBattle()],
    ];
    for (const [button, act] of taps) button.addEventListener(Events.TOUCH_TAP, act);
    this._bigSkillMc.addEventListener(Events.COMPLETE, this.__playEffectComplete, this);
    const { lesson } = this.row;
    // Companions without a lesson get no guide listener here, and initData skips the matching step
    // for them.
    if (lesson)
      this.autoUpBtn.addEventListener(Events.TOUCH_TAP, () => guide.execute(lesson, STEP_3, this.autoUpBtn));
    this.listen(COMPANION_EVENTS, this.__infoUpdateHandler);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateReward);
    // Watches the grade for a rise and plays the level effect then. A companion the player has no
    // data for counts as grade 0.
    onRise(this, GEvent.IMM_INFO_UPDATE, () => this.imminfo?.grade ?? 0, this.playLevelEffect);
    // The events that all five dots share. The bonds dot and the life dot add their own, because
    // those changes can come without any of these three.
    const goods = [GEvent.GOODS_UPDATE, GEvent.IMM_INFO_UPDATE, GEvent.CHAPTER_CHANGE];
    dots(
      this,
      {
        on: this.pillBtn,
        rule: () => RedPointUtils.checkImmortalPillRedPointByType(_type),
        events: goods,
      },
      { on: this.pctPillBtn, rule: () => RedPointUtils.checkPctPill(_type), events: goods },
      {
        on: this.skinBtn,
        rule: () => RedPointUtils.checkImmortalSkinRedPointByType(_type),
        events: goods,
      },
      {
        on: this.banBtn,
        rule: () => RedPointUtils.checkFetterRedPoint(_type),
        events: [...goods, GEvent.IMM_FETTER_UPDATE],
      },
      {
        on: this.immLifeBtn,
        rule: () => RedPointUtils.checkImmLifePoint(_type),
        events: [...goods, GEvent.IMM_LIFE_FERE, GEvent.IMM_LIFE_PET],
      },
    );
  }

  override initData(): void {
    // Called without an argument, so the type filter lets it through and the page is drawn in
    // full. It has to come after initView, where lead shows the life button on the strength of its
    // popup alone; the stricter test in showImmLifeBtn must decide last.
    this.__infoUpdateHandler();
    this.updateReward();
    const { lesson } = this.row;
    if (lesson) guide.execute(lesson, STEP_2, this.autoUpBtn);
    if (this._type === MasterType.PET) guide.execute(TYPE_CELESTIAL_PET_ACTIVE, STEP_2, this.skinBtn);
  }

  override removeEvent(): void {
    this._bigSkillMc.dispose();
  }

  /** The companion as all of its screens know it. */
  protected get row(): Companion {
    // Looked up at each access. A missing companion raises an error here, so the rest of the page
    // can use the row without testing for undefined.
    const row = companionBy(this._type);
    if (!row) throw new Error(`Nobody brings the companion ${this._type}`);
    return row;
  }

  private get imminfo(): ImmortalVO | undefined {
    return App.imm.getImmInfoByType(this._type);
  }

  /** The skin on show. */
  private get skin(): UpgradeTemp | undefined {
    return this.skinTemps[this.currIndex];
  }

  private __infoUpdateHandler(changed?: unknown): void {
    // An update that carries the number of another companion is ignored. One with no number, or
    // with something other than a number, redraws the page.
    if (typeof changed === 'number' && changed !== this._type) return;
    const { row } = this;
    this.showActiveSkin();
    // Both buttons are due by the same test, whether the next single level is within reach, even
    // though the second one raises row.levels.
    for (const button of [this.singUpBtn, this.autoUpBtn])
      button.isDue = () => reachesNext(row.level, SHARED);
    this.singUpBtn.raise(row.level, SHARED);
    this.autoUpBtn.raise(row.levels, SHARED);
    this.updateCost();
    this.pillBtn.label = eatenText('looks_soul_pills', headroom(row.soulPills, SHARED));
    this.pctPillBtn.label = eatenText('looks_gift_pills', headroom(row.pctPills, SHARED));
    // Before this chapter the pill button and the bonds button are hidden. The percentage pills do
    // not depend on it; their button follows its popup alone.
    const knowsPills = App.playerVo.chapter >= StaticData.SHOW_PILLBTN_CH;
    for (const button of [this.pillBtn, this.banBtn]) showPart(button, knowsPills);
    this.updateFetterRedPoint();
    this.updateSkillBtn();
    this.showImmLifeBtn();
  }

  /** What the next level still takes. */
  private updateCost(): void {
    // An empty cost hides the line, and it is assigned all the same, so that no earlier cost stays
    // behind in the hidden part.
    const cost = costToNext(this.row.level, SHARED);
    showPart(this.costLine, cost.length > 0);
    this.costLine.cost = cost;
  }

  private showActiveSkin(): void {
    const { stempDict = {}, openSkinTypes = [], use = 0 } = this.imminfo ?? {};
    // An opened skin without a template drops out here instead of leaving a gap. Since flatMap
    // builds a new array, sorting it leaves the order of openSkinTypes untouched.
    this.skinTemps = openSkinTypes
      .flatMap((skin) => stempDict[skin] ?? [])
      .sort((a, b) => UpgradeTemplate.smallToLargeBySort(a, b));
    // Finds the skin in use by its template id. If it is third in the sorted list, the index is 2;
    // if it is not there, findIndex gives -1 and the maximum turns that into 0, the first skin.
    // With an empty list the index is 0 too, and skin is undefined.
    this.currIndex = Math.max(
      this.skinTemps.findIndex(({ tid }) => tid === stempDict[use]?.tid),
      0,
    );
    this.switchItem();
  }

  private switchItem(): void {
    const { skin, row, _type } = this;
    // A player without any skin sees the invitation only while the red point rule for skins holds.
    // Otherwise the scene is left as it is.
    if (!skin) {
      if (RedPointUtils.checkImmortalSkinRedPointByType(_type))
        setScene(this, {
          name: Language.getString('companions_first'),
          note: Language.getString('companions_first_way'),
        });
      return;
    }
    const { grade = 0, cap = 0 } = this.imminfo ?? {};
    // A name from getNewName comes first, then the skin's own, then empty text. The fallback
    // happens only on null or undefined, so an empty string would be kept.
    setScene(this, {
      name: App.imm.getNewName(_type, UpgradeTemplate.getSubTypeByTid(skin.tid)) ?? skin.name ?? '',
      note: `${Language.getString('goaltype2', grade)}  ${Language.getString('power_held')}`,
      value: cap,
      figure: figureOf(row, skin),
    });
  }

  private playLevelEffect(): void {
    App.uiEffFactory.showEffect(EffectData.RETINUE_LEVEL_UP);
  }

  /** God pets and battle partners have a skill of their own. */
  private updateSkillBtn(): void {
    const { _type } = this;
    const { curPetSkill, curFereSkill } = App.imm;
    // Types other than PET take the second pair, even those that are not partners; the type test
    // in isOwn is what rules them out again.
    const [skill, family] =
      _type === MasterType.PET
        ? [curPetSkill, ImmortalSonType.PET_GOD]
        : [curFereSkill, ImmortalSonType.FERE_FIGHT];
    const isOwn = [MasterType.PET, MasterType.PARTNER].includes(_type as 43) && skill > 0;
    // The skill's own icon needs two things: a skill number above 0 and a skill of the expected
    // family. In all other cases the button shows the general sign of the type.
    this.skillDesBtn.artImg.source =
      isOwn && familyOf(_type, skill) === family
        ? IconManager.getImmActiveSkillIcon(_type, skill)
        : fightSign(_type);
    showPart(this.playBtn, _type === MasterType.ZEDLING && SkillShow.has(this.bigSkill));
  }

  private popFereSkillui(): void {
    if (this.skin) showBattleSkill(this.row, this.skin);
  }

  private updateFetterRedPoint(): void {
    const { need, have = 0 } = this.row.fetters?.progress(SHARED) ?? {};
    // The count is capped at the need, so 7 bonds where 5 are needed read as 5 of 5. Without
    // bonds, or with a need of 0, the button carries a plain text instead.
    this.banBtn.label = need
      ? Language.getString('companions_bonds', Math.min(have, need), need)
      : Language.getString('public014');
  }

  private onClickBanBtn(): void {
    const { row, _type } = this;
    App.ui.popup(row.frame, SkillFettersPopUI, null, App.tip.createTipsVo(_type));
  }

  /** One skin of a companion may be bound to the player; the button comes with it. */
  private showImmLifeBtn(): void {
    // Takes the last key that bondsOf lists; JavaScript lists integer keys in ascending order, so
    // among such keys it is the highest. An empty record gives undefined, which the next line
    // treats as not bound.
    const bound = Object.keys(bondsOf(this._type)).at(-1);
    // The bound skin must have reached at least grade 1; a missing grade counts as 0 and keeps the
    // button hidden.
    const isActive = !!bound && (this.imminfo?.sgradeDict[bound] ?? 0) > 0;
    showPart(this.immLifeBtn, isActive && App.ui.hasPopup(LIFE));
  }

  /** Packs that are on sale may hold something for this companion. */
  private updateReward(): void {
    // Types that PACKED does not list ask with 0. The battle button below is for partners alone,
    // and only while its switch is open.
    showPart(this.packageBtn, isPacked(PACKED[this._type] ?? 0));
    showPart(this.goalGiftBtn, countsToday(this.row));
    showPart(this.immGoBtn, this._type === MasterType.PARTNER && SwitchHelps.openImmBattle.isOpen());
  }

  /** The skin in use, or the first one. */
  private get bigSkill(): number {
    const { stempDict = {}, use = 0 } = this.imminfo ?? {};
    // With use at 0 the lookup falls to skin 1, so the effect can be offered before any skin is in
    // use.
    return skillNumber(stempDict[use || 1]);
  }

  private __playHandler(): void {
    // Repeats the test by which updateSkillBtn shows the button, since the data may have changed
    // between the last redraw and the tap.
    if (this._type !== MasterType.ZEDLING || !SkillShow.has(this.bigSkill)) return;
    this.addChild(Object.assign(this._bigSkillMc, PLACE));
    this._bigSkillMc.show(this.bigSkill);
    // Hidden once the effect starts; the COMPLETE listener from initEvent brings it back, so the
    // two methods belong together.
    showPart(this.playBtn, false);
  }

  private __playEffectComplete(): void {
    // Taken off the page but not disposed of, because the next play uses the same object.
    this._bigSkillMc.removeFromParent();
    showPart(this.playBtn, true);
  }

  private lead(button: EntryButton, popup: string): void {
    // The row is read at the tap, while the visibility is settled once, when initView calls this.
    button.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(this.row.frame, popup, this._type));
    showPart(button, App.ui.hasPopup(popup));
  }
}
