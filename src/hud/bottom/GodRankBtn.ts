import { neighbour } from '#core/neighbours';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { Button, registerPart } from '#engine';
import { NumberView } from '#widgets/effects/NumberView';

const GAP = -4;

/** The god rank, as far as bars ask. */
export const godRank = neighbour('godRank', { info: { currPro: 0 } });

/** The way to the god rank, with the grade that the player has there. */
export class GodRankBtn extends Button {
  readonly gradeNum = new NumberView();

  constructor() {
    super();
    this.skinName = 'GodRankBtn';
  }

  showGrade(): void {
    const grade = godRank.info.currPro || 0;
    if (!this.gradeNum.parent)
      this.addChild(
        Object.assign(this.gradeNum, { horizontalCenter: 20, top: 22, scaleX: 0.6, scaleY: 0.6 }),
      );
    this.gradeNum.visible = grade > 0;
    if (grade > 0) this.gradeNum.setNumber(grade, BitmapNumberType.GOD_NUM1, GAP);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodRankBtn: GodRankBtn;
  }
}

registerPart('GodRankBtn', GodRankBtn);
