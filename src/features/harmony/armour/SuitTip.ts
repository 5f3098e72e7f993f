import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { headroom } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { type ArmourRecord, PIECES, SUIT } from './growth.ts';

/** What a suit says of one of its levels: its caption, and what it does. */
interface Level {
  caption: string;
  effect: string;
}

/** Explains and raises a suit of the armour. */
export abstract class SuitTip extends SkillPopup<number> {
  protected abstract readonly growth: Growth<ArmourRecord>;
  protected abstract readonly icon: string;

  protected abstract now(level: number): Level;
  /** `colour` says whether enough pieces are there. */
  protected abstract next(level: number, colour: string): Level;
  /** How many pieces are there that a level takes. */
  protected abstract count(level: number): number;

  protected override draw(): void {
    super.draw(SUIT);
  }

  protected override raises(): readonly [Growth, number] {
    return [this.growth as Growth, SUIT];
  }

  override updateView(): void {
    super.updateView();
    const { grade } = headroom(this.growth, SUIT);
    this.upBtn.labelKey = grade ? 'godwill08' : 'godwill04';
  }

  protected override textsOf(): SkillTexts {
    const { grade: level } = headroom(this.growth, SUIT);
    const isTop = level >= this.growth.top(SUIT);
    return {
      icon: this.icon,
      name: templateOf(this.growth, SUIT)?.name ?? '',
      ...(level ? this.now(level) : { effect: '' }),
      next: isTop ? undefined : this.next(level + 1, this.count(level + 1) < PIECES ? Color.C_S : Color.B_S),
    };
  }
}
