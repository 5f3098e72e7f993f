import { App } from '#core/App';
import { modelOf, type Wearable } from '#core/growth/Look';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ownFigure } from '../../figure/ownFigure.ts';
import type { Subject } from '../../figure/SubjectView.ts';

/** The player with a look on, whatever is worn otherwise; or a companion by itself. */
export function figureOf(look: Wearable, template: UpgradeTemp): Subject['figure'] {
  const shown = { [look.part]: modelOf(look, template, App.playerVo.sex) };
  return look.alone ? shown : { ...ownFigure(), ...shown };
}

/** Before the fighting power of a look: "+5  Power". */
export function noteOf(grade: number): string {
  return grade
    ? `${Language.getString('specia002', grade)}  ${Language.getString('power_held')}`
    : Language.getString('power_preview');
}
