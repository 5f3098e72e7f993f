/*
 * Shows one mythical animal at a time, with its parts on a turning wheel, its skill, its power and
 * the button that raises it. The list on top sets _subType through choose, and everything drawn
 * afterwards reads that field. The wheel is built once in initView; updateView then refills the
 * same items for the chosen animal, and runs again when levels or goods change. Whether the wheel
 * turns is kept in App.ma.model, so the choice outlasts the view.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { templateOf } from '#core/growth/attributes';
import { costOf, headroom } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { ComConst } from '#core/tables/ComConst';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type CheckBox,
  Events,
  type Group,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
} from '#engine';
import { Doors } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { BaseSunRotate } from '#widgets/effects/BaseSunRotate';
import { BaseSunRotateItem } from '#widgets/effects/BaseSunRotateItem';
import { BaseSunRotateVo } from '#widgets/effects/BaseSunRotateVo';
import { setScene } from '#widgets/figure/SceneView';
import { SubjectView } from '#widgets/figure/SubjectView';
import { openTodaysGoal, paysToday } from '#widgets/goals/paysToday';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { mythicalAnimals, mythicalParts, partsOfAnimal } from './growth.ts';
import { MythicalAttrPopui } from './MythicalAttrPopui.ts';
import { MythicalGoView } from './MythicalGoView.ts';
import { MythicalPartItem } from './MythicalPartItem.ts';
import { MythicalSkillPopui } from './MythicalSkillPopui.ts';
import './MythicalTopItem.ts';
import { isSeatDue } from './rules.ts';

const CELL = { width: 66, height: 88 } as const;
/** The wheel, and the animal in its middle. */
const WHEEL = { width: 360, height: 120, maxScale: 1.1, minScale: 0.8, rotateSpeed: 5 } as const;
const ANIMAL = { x: WHEEL.width / 2, y: 118, tall: 164, broad: 250 } as const;
/** Half of the parts stand behind the animal. */
const BETWEEN = 4;

const [AWAKE, ASLEEP] = [0xffffff, 0x6a7390];
const INTERVAL = 100;
const OVER_ANIMAL = -130;

/** The goods that a part is made of. */
const piecesOf = (part: number) => costOf(mythicalParts, part, 0)[0]?.tid ?? 0;

/** The mythical animals, each with its parts turning around it. */
export class MythicalAniView extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare wheelGroup: Group;
  declare skillBtn: GrowthCell;
  declare skillName: Label;
  declare skillDesc: Label;
  declare attrBtn: Button;
  declare goBtn: Button;
  declare buyBtn: Button;
  declare stopAniBox: CheckBox;
  declare jumpLab: Label;
  declare descLab: Label;
  declare maxGrade: Label;
  declare activeBtn: RaiseButton;
  private readonly rotateFrame = GObj.create(BaseSunRotate);
  private readonly figure = GObj.create(SubjectView);
  /**
   * A copy of the animals on show. updateList compares it with the live list in App.ma to notice
   * when one has come in.
   */
  private readonly animals = new ArrayCollection<number>([...App.ma.animals]);
  private _partVec: MythicalPartItem[] = [];
  private _subType = 0;
  /**
   * What was drawn last. updateView compares it with the new state to tell an animal that has just
   * woken from one that was merely chosen.
   */
  private shown = { animal: 0, level: 0 };
  private doors: Doors<'attrBtn' | 'goBtn' | 'buyBtn'> | undefined;

  override initView(): void {
    this.itemList.dataProvider = this.animals;
    this.jumpLab.textFlow = parseMarkup(Language.getString('ma_11'));
    this.buildWheel();
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on, skillBtn, stopAniBox, jumpLab } = this;
    new ArrowList<number>({ scroller, back, on, dot: (animal) => RedPointUtils.checkMaTopRed(animal) });
    // The index is read when the event comes, and choose turns it into the animal's number.
    this.itemList.addEventListener(Events.CHANGE, () => this.choose(this.itemList.selectedIndex));
    skillBtn.touchEnabled = true;
    // The arrow function reads _subType at the tap, so the popup shows the animal chosen by then
    // and not the one from the start.
    skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.MYTHICAL_ANI, MythicalSkillPopui, null, this._subType),
    );
    stopAniBox.addEventListener(Events.CHANGE, this.__aniHandler, this);
    jumpLab.touchEnabled = true;
    jumpLab.addEventListener(Events.TOUCH_TAP, this.__jumpHandler, this);
    this.doors = new Doors(this, {
      attrBtn: {
        art: 'icons/sign/scroll-unfurled.png',
        open: () => App.ui.popup(UIConst.MYTHICAL_ANI, MythicalAttrPopui, null, this._subType),
      },
      goBtn: {
        art: 'icons/sign/crossed-swords.png',
        open: () => App.ui.popup(UIConst.MYTHICAL_ANI, MythicalGoView),
        show: () => App.ma.animals.some((animal) => App.ma.getAniLv(animal) > 0),
        dot: isSeatDue,
        events: [GEvent.MYTHICAL_UPG, GEvent.MYTHICAL_PART_UPG],
      },
      buyBtn: {
        art: 'icons/sign/trophy.png',
        open: openTodaysGoal,
        // Depends on the chosen animal, which none of the events below announces; that is why
        // choose updates the doors as well.
        show: () => partsOfAnimal(this._subType).some((part) => paysToday(piecesOf(part))),
        events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.ADVANCE_REWARD_SCORE],
      },
    });
    this.listen([GEvent.MYTHICAL_UPG, GEvent.MYTHICAL_PART_UPG, GEvent.GOODS_UPDATE], this.updateView);
  }

  /** Opens on an animal for which something can be done. */
  override initData(): void {
    // With nothing to do findIndex gives -1, which becomes 0 on the next line, so the view opens
    // on the first animal.
    const due = this.animals.source.findIndex((animal) => RedPointUtils.checkMaTopRed(animal));
    this.itemList.selectedIndex = Math.max(due, 0);
    this.choose(this.itemList.selectedIndex);
    this.stopAniBox.selected = App.ma.model === 'HAND';
    // Called by hand to bring the wheel into the state of the box just set: turning for AUTO,
    // still for HAND.
    this.__aniHandler();
  }

  override dispose(): void {
    GObj.disposeObject(this.rotateFrame);
    super.dispose();
  }

  private choose(index: number): void {
    // An index outside the list, such as -1, gives animal 0. If there is no template for it,
    // updateView leaves without drawing.
    this._subType = this.animals.getItemAt(index) ?? 0;
    this.updateView();
    this.doors?.update();
  }

  /** Six parts on an ellipse, with the animal between those behind it and those before it. */
  private buildWheel(): void {
    const { rotateFrame, figure } = this;
    rotateFrame.setRotateConf(Object.assign(new BaseSunRotateVo(), WHEEL, { model: App.ma.model }));
    // The number of items comes from animal 1 and stays fixed. updateView fills them by index, so
    // no animal may have more parts than animal 1, or preData would be called on nothing.
    this._partVec = partsOfAnimal(1).map(() => GObj.create(MythicalPartItem));
    rotateFrame.addItem(
      this._partVec.map((thisObj) => {
        // The wheel moves and scales the outer item, while the part inside it is the one that
        // updateView fills through _partVec.
        const item = Object.assign(GObj.create(BaseSunRotateItem), CELL, { thisObj });
        item.callBack = thisObj.__openPopHandler;
        item.addChild(thisObj);
        return item;
      }),
    );
    Object.assign(figure, ANIMAL);
    rotateFrame.addCenterIndex([{ item: figure, fixIndex: BETWEEN }]);
    this.wheelGroup.addChild(rotateFrame);
  }

  /** The first piece of a secret one brings it in, and the chosen one stays chosen. */
  private updateList(): void {
    const { animals } = App.ma;
    if (animals.length === this.animals.length) return;
    this.animals.replaceAll(animals);
    // Looked up anew because a newcomer may stand before the chosen animal: if it comes in at
    // index 1, the one chosen at 2 is now at 3.
    this.itemList.selectedIndex = animals.indexOf(this._subType);
  }

  private updateView(): void {
    // Goes first, so that the list already holds a newcomer when the rest is drawn.
    this.updateList();
    const { _subType: animal } = this;
    const template = templateOf(mythicalAnimals, animal);
    // Leaving here also keeps shown as it was, so an event that comes too early does not count as
    // drawn.
    if (!this.initFinish || !template) return;
    const level = App.ma.getAniLv(animal);
    // Three things must hold: the same animal as last time, level 0 then, and a level now. Going
    // from 0 to 1 while it is shown plays the effect; switching to another animal at level 2 does
    // not.
    const isWoken = this.shown.animal === animal && !this.shown.level && level > 0;
    if (isWoken && !ComConst.RES_MOBILE)
      App.uiEffFactory.showEffect(EffectData.RETINUE_LEVEL_UP, INTERVAL, 0, OVER_ANIMAL);
    // Must follow the test above, which needs the old values. From here on the same level no
    // longer counts as waking.
    this.shown = { animal, level };
    for (const [index, part] of partsOfAnimal(animal).entries()) this._partVec[index].preData(part);
    this.figure.show({ beast: String(template.p5 ?? '') });
    this.figure.tint = level ? AWAKE : ASLEEP;
    setScene(this, {
      name: template.name,
      note: level
        ? `${Language.getString('public028', level)} · ${Language.getString('power_held')}`
        : Language.getString('power_held'),
      value: App.ma.getAniCap(animal),
    });
    const [name, desc] = App.ma.getAniSkillDesc(animal);
    // At level 0 the skill is shown locked, just as the figure is tinted dark, though its name and
    // text can be read.
    this.skillBtn.look = { icon: IconManager.getMaSkill(animal), quality: template.qua, locked: !level };
    this.skillName.text = Language.getString(name);
    this.skillDesc.textFlow = Language.getFlow(desc, ' ');
    this.updateActiveView();
  }

  private updateActiveView(): void {
    const { _subType: animal } = this;
    const { grade, limit } = headroom(mythicalAnimals, animal);
    // Without any progress to report the counts fall back to 0 and all to false, so the text is
    // still complete.
    const { have = 0, need = 0, all = false } = mythicalAnimals.progress(animal) ?? {};
    const isTop = grade >= limit;
    // The threshold is that of the next grade: at grade 2 it is asked for 3, the number that the
    // text below also names last.
    const [asked, colour] = [mythicalAnimals.threshold(animal, grade + 1), all ? Color.B_S : Color.C_S];
    const { name = '' } = templateOf(mythicalAnimals, animal) ?? {};
    this.activeBtn.raise(mythicalAnimals, animal);
    // Grade 0 means not yet woken, and has its own label and its own text, which names the animal
    // instead of the next grade.
    this.activeBtn.label = Language.getString(grade ? 'public098' : 'public122');
    this.descLab.textFlow = parseMarkup(
      grade
        ? Language.getString('ma_5', asked, colour, have, need, grade + 1)
        : Language.getString('ma_4', asked, colour, have, need, name),
    );
    // Button and text give way to the label for the highest grade, so exactly one of the two sides
    // is asked to show.
    showPart(this.activeBtn, !isTop);
    showPart(this.descLab, !isTop);
    showPart(this.maxGrade, isTop);
  }

  private __aniHandler(): void {
    const isStill = this.stopAniBox.selected;
    // Written back to App.ma, from where initData sets the box the next time the view opens.
    App.ma.model = isStill ? 'HAND' : 'AUTO';
    if (!isStill) this.rotateFrame.start();
    else {
      // Stopped before the largest item is brought to the centre, so that the turning does not
      // carry it away again.
      this.rotateFrame.stop();
      this.rotateFrame.maxScaleItemToCenter();
    }
  }

  /** Where the first piece comes from that is still missing. */
  private __jumpHandler(): void {
    const parts = partsOfAnimal(this._subType);
    // Sorts a copy, and parts of equal level keep their order: levels 1, 0, 2, 0 lead to the
    // second part.
    const lowest = parts.toSorted((a, b) => App.ma.getPartLv(a) - App.ma.getPartLv(b))[0];
    OutputAlert.show(piecesOf(lowest), 1);
  }
}
