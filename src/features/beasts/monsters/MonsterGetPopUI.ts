/*
 * Fills the popup from a single piece of goods. The goods' p1 picks the monster's template in
 * monsterStars, which gives picture, name and words, while p2 of the goods is the power shown.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { templateOf } from '#core/growth/attributes';
import { Events, type Group, type Image, type Label, motion, Tween } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { monsterStars } from './growth.ts';

const TURN = 2500;

/** A monster that the player hasn't met before, in a light that turns. A tap on it ends the meeting. */
export class MonsterGetPopUI extends PopUI {
  declare lightGroup: Group;
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare descLab: Label;
  declare powerView: PowerView;
  declare closeImg: Image;

  protected override draw(goods?: GoodsInfo): void {
    const { templateInfo } = goods ?? {};
    const monster = templateOf(monsterStars, Number(templateInfo?.p1));
    // Goods that lead to no monster leave the parts as they are.
    if (!monster) return;
    this.subjectView.relic = IconManager.getMonsterIcon(monster.p6);
    this.nameLab.text = monster.name ?? '';
    this.descLab.text = monster.desc ?? '';
    this.powerView.update(Number(templateInfo?.p2));
  }

  override initEvent(): void {
    this.closeImg.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    // A full turn ends where it began, so the loop starts again without a jump. Players who don't
    // want motion see the light stand still.
    if (motion.isWanted) Tween.get(this.lightGroup, { loop: true }).to({ rotation: 360 }, TURN);
  }
}
