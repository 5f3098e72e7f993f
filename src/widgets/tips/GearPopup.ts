import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { membersAbove } from '#core/growth/membersAbove';
import { player } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from './SkillPopup.ts';

/** Where its template says nothing. */
const QUALITY = 5;
const MASTER_QUALITY = 6;

/** Explains and raises a piece of some gear, which it is opened with: what it gives now, and a grade on. */
export abstract class PiecePopup extends SkillPopup<number> {
  protected abstract readonly growth: Growth;

  protected iconOf(_piece: number): string | null {
    return null;
  }

  protected effectAt(piece: number, grade: number): string {
    return givenAt(this.growth, piece, grade);
  }

  protected override textsOf(piece: number): SkillTexts | undefined {
    const { growth } = this;
    const template = templateOf(growth, piece);
    if (!template) return undefined;
    const grade = growth.grade(player.stateOf(growth), piece);
    return {
      icon: this.iconOf(piece),
      quality: template.qua ?? QUALITY,
      name: template.name ?? '',
      note: grade ? Language.getString('465', grade) : Language.getString('public010'),
      // What isn't there yet shows what it will give.
      effect: grade ? this.effectAt(piece, grade) || Language.getString('public030') : '',
      next: grade < growth.top(piece) ? { effect: this.effectAt(piece, grade + 1) } : undefined,
    };
  }

  protected override raises(piece: number): readonly [Growth, number] {
    return [this.growth, piece];
  }
}

/** The same for the master of all pieces, who rises once they stand above him. */
export abstract class GearMasterPopup extends PiecePopup {
  protected abstract readonly pieces: Growth;

  protected override iconOf(): string {
    return 'icons/sign/laurel-crown.png';
  }

  protected override textsOf(master: number): SkillTexts | undefined {
    const { growth, pieces } = this;
    const texts = super.textsOf(master);
    const grade = growth.grade(player.stateOf(growth), master);
    const state = player.stateOf(pieces);
    const { have, need, all } = membersAbove(
      partsOf(pieces).map((piece) => pieces.grade(state, piece)),
      grade + 1,
    );
    const waits = !all && grade < growth.top(master);
    return (
      texts && {
        ...texts,
        quality: MASTER_QUALITY,
        needs: waits ? Language.getString('growth_pieces', grade + 1, have, need) : '',
      }
    );
  }
}
