import { COUNTED } from '#core/data/fightingPower';
import { attributesAt } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { player } from '#core/growth/raiseState';
import type { AttrTemp } from '#core/tables/templates';
import { type AttributeStyle, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { followGrowth } from './followGrowth.ts';

export interface NowNextStyle extends AttributeStyle {
  /** How a grade is written. */
  grade?: (grade: number) => string;
  /** So many lines on each side, and one more for everything that the fighting power doesn't tell of. */
  lines?: number;
  /** Stands in place of the next grade while that can't come. */
  waits?: string;
}

/** Of the width, what is left of the arrow and right of it; and between a grade and its lines. */
const [SIDE, GAP] = [0.43, 10];
/** As long as nobody has said how wide it is. */
const LEAST = 100;

/** What a part of a growth gives now and a grade on, or that there is no higher one. */
export class NowNext extends BaseUI {
  declare nowLab: Label;
  declare nowLines: Label;
  declare arrowImg: DisplayObject;
  declare nextLab: Label;
  declare nextLines: Label;
  declare topLab: Label;
  private show = () => {};

  override initEvent(): void {
    this.addEventListener(Events.RESIZE, this.fit, this);
  }

  /** Shows a part, and changes with it from then on. */
  follow<State extends object>(growth: Growth<State>, part: number, style: NowNextStyle = {}): void {
    this.show = () => this.compare(growth, part, style);
    followGrowth(this, growth, () => this.show());
    this.initData();
  }

  override initData(): void {
    if (this.initFinish) this.show();
  }

  private compare<State extends object>(
    growth: Growth<State>,
    part: number,
    { grade: written = (grade) => `+${grade}`, lines = 2, waits, ...look }: NowNextStyle,
  ): void {
    const grade = growth.grade(player.stateOf(growth), part);
    const isTop = !!waits || grade >= growth.top(part);
    const [now, next] = [grade, grade + 1].map((at) => attributesAt(growth, part, at));
    this.nowLab.text = written(grade);
    this.nowLines.text = linesOf(now ?? blank(next), lines, look);
    this.nextLab.text = isTop ? '' : written(grade + 1);
    this.nextLines.text = isTop ? '' : linesOf(next, lines, look);
    this.topLab.text = isTop ? waits || Language.getString('public014') : '';
    this.arrowImg.visible = !isTop;
    this.fit();
  }

  /** Long names are written smaller, or they would run into the arrow. */
  private fit(): void {
    const sides = [
      [this.nowLab, this.nowLines],
      [this.nextLab, this.nextLines],
    ] as const;
    for (const [grade, lines] of sides)
      shrinkToFit(lines, Math.max(SIDE * this.width - GAP - grade.textWidth, LEAST));
  }
}

function linesOf(attributes: AttrTemp | undefined, most: number, look: AttributeStyle): string {
  return attributeLines(attributes, { zeros: true, ...look })
    .filter(({ key }, index) => index < most || !COUNTED.includes(key))
    .map((line) => `${line.name} ${shownValue(line)}`)
    .join('\n');
}

/** The same attributes, each at nothing. */
function blank(attributes: AttrTemp | undefined): AttrTemp | undefined {
  const entries = Object.entries(attributes ?? {}).map(([key, value]) => [
    key,
    typeof value === 'number' ? 0 : value,
  ]);
  return attributes && Object.fromEntries(entries);
}
