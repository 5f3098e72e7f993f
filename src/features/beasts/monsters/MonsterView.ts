/*
 * Shows the monsters one type at a time and offers one button that raises everything it can. The
 * set object tells the base page which types and monsters there are and how each card looks; the
 * view adds the scene, the type's bonus and two doors to popups. Choosing a type runs showGroup,
 * which redraws all of this and ends by refreshing the button and the doors. Grades are read
 * afresh from App.monster each time, so the page keeps no copy of them.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Reached } from '#core/growth/membersAbove';
import { canRaise } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Button, type Image, type Label, parseMarkup } from '#engine';
import { Doors } from '#hud/base/doors';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import { activateAll } from '#widgets/growth/sets/activateAll';
import { type PartSet, PartSetPage } from '#widgets/growth/sets/PartSetPage';
import { PhasesPopup } from '#widgets/growth/sets/PhasesPopup';
import {
  AT_ONCE,
  bonusOf,
  MONSTER_FRAME,
  monsterLevels,
  monsterStars,
  monstersOf,
  monsterTypes,
} from './growth.ts';
import './MonsterItemView.ts';
import { MonsterMsgProxy } from './MonsterMsgProxy.ts';
import { MonsterRankPopui } from './MonsterRankPopui.ts';
import { MonsterUpGradePopUI } from './MonsterUpGradePopUI.ts';

const nameOf = (type: number): string => templateOf(monsterTypes, type)?.name ?? '';

/**
 * A monster without a template counts as 0 and so comes before those with a positive sort.
 */
const placeOf = (monster: number): number => templateOf(monsterLevels, monster)?.sort ?? 0;

const home: PartSet = {
  ways: [monsterLevels, monsterStars],
  group: monsterTypes,
  groups: () => partsOf(monsterTypes),
  // Sorting happens in place, which is fine here because monstersOf filters out a new array on
  // each call.
  partsOf: (type) => monstersOf(type).sort((a, b) => placeOf(a) - placeOf(b)),
  reach: (type) => monsterTypes.progress(type),
  signOf: (type) => ({ text: nameOf(type) }),
  // No star means not let in yet: the card is locked, has a black icon and carries no note. Three
  // stars give the note ★3.
  cardOf(monster) {
    const { name = '', qua, p6 } = templateOf(monsterLevels, monster) ?? {};
    const star = monsterStars.grade(App.monster, monster);
    return {
      name,
      quality: qua,
      note: star ? `★${star}` : '',
      locked: !star,
      relic: star ? IconManager.getMonsterIcon(p6) : IconManager.getBlackMonsterIcon(p6),
    };
  },
};

type DoorName = 'typeBtn' | 'rankBtn';

/** The monsters by their types, each in a lantern of its own, which lights up once it has moved in. */
export class MonsterView extends PartSetPage {
  /**
   * These parts come from the skin, where their ids must match. With declare no field is created,
   * so nothing set by a base constructor is overwritten with undefined.
   */
  declare attrTxt: Label;
  declare maxLab: Label;
  declare typeBtn: Button & { artImg: Image };
  declare rankBtn: Button;
  declare oneKeyBtn: RaiseAllButton;
  protected override readonly set = home;
  private doors: Doors<DoorName> | undefined;

  override initEvent(): void {
    super.initEvent();
    this.doors = new Doors(this, {
      typeBtn: {
        label: 'beasties_types',
        // The type is read at the press, so the popup opens on the one chosen then.
        open: () => App.ui.popup(MONSTER_FRAME, PhasesPopup, null, monsterTypes, this.group),
      },
      rankBtn: {
        label: 'beasties_parade',
        art: 'icons/sign/podium.png',
        open: () => App.ui.popup(MONSTER_FRAME, MonsterRankPopui),
        dot: () => App.monster.mayParade,
      },
    });
  }

  protected override openPart(monster: number): void {
    App.ui.popup(MONSTER_FRAME, MonsterUpGradePopUI, null, monster);
  }

  protected override conditionOf(_type: number, { have, need, all }: Reached): string {
    return Language.getString('beasties_progress', all ? Color.B_S : Color.C_S, have, need);
  }

  protected override showGroup(type: number): void {
    const { monster } = App;
    const level = monsterTypes.grade(monster, type);
    // The monster with the highest value stands for its type in the scene. The number beside it is
    // totalCap, which does not depend on the type shown.
    const [best] = monstersOf(type).sort((a, b) => monster.getMonsterCar(b) - monster.getMonsterCar(a));
    const isThere = monsterStars.grade(monster, best) > 0;
    const { p6 } = templateOf(monsterLevels, best) ?? {};
    setScene(this, {
      name: Language.getString('beasties_type', nameOf(type)),
      note: Language.getString('power_held'),
      value: monster.totalCap,
      relic: isThere ? IconManager.getMonsterIcon(p6) : IconManager.getBlackMonsterIcon(p6),
    });
    this.typeBtn.artImg.source = IconManager.getMonsterTypeImg(type);
    // Each type has a text of its own, found by its number. The bonus is a tenth of the stored
    // attribute, so 25 reads as 2.5, and it is 0 at level 0.
    const gives = Language.getString(`monster08_${type}`, Color.A_S, Color.B_S, bonusOf(type, level));
    this.attrTxt.textFlow = parseMarkup(`${Language.getString('public028', level)}   ${gives}`);
    showPart(this.maxLab, level >= monsterTypes.top(type));
    this.updateAll();
    // The doors are made only after super.initEvent(), so a group shown before that finds none.
    this.doors?.update();
  }

  /** One press lets in all who can come. After these it gives out stars, and then food. */
  private updateAll(): void {
    const { oneKeyBtn } = this;
    const all = partsOf(monsterStars);
    const isWaiting = all.some(
      (monster) => !monsterStars.grade(App.monster, monster) && canRaise(monsterStars, monster),
    );
    // Stars come before levels: if one monster can gain a star and another a level, the press goes
    // to stars first.
    const growth = [monsterStars, monsterLevels].find((one) => all.some((monster) => canRaise(one, monster)));
    // Letting in goes before raising, even if others could gain stars. The same branch serves when
    // nothing can be raised at all.
    if (isWaiting || !growth) {
      oneKeyBtn.label = Language.getString('knight45');
      activateAll(oneKeyBtn, monsterStars, (monster) => MonsterMsgProxy.sendMonsterStar(monster));
      return;
    }
    oneKeyBtn.label = Language.getString('public051');
    oneKeyBtn.raiseAll(growth, all, () => MonsterMsgProxy.sendRaiseAll(growth.master), AT_ONCE);
    showPart(oneKeyBtn, true);
  }
}
