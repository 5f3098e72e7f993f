import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { type AttributeStyle, attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { layerGrades, layerPart, mainPath, practicePills, WHOLE } from './growth.ts';

/** Pills and layers give too little for an attack in fives; where they are raised it stands like this, too. */
const FINE: AttributeStyle = { attack: attackMean };

/** What something gives at a grade. Before the first one its attributes stand there at nothing. */
function linesAt(growth: Growth, part: number, grade: number, style?: AttributeStyle): string {
  const given = attributesAt(growth, part, grade || 1) as AttrTemp | undefined;
  return attributeLines(given, style)
    .map((line) => `${line.name} +${grade ? shownValue(line) : 0}`)
    .join('\n');
}

/** What the main path gives, and the pills along it. */
export class MagicPracticeAttrPopUI extends PopUI {
  declare baseAttrLab: Label;
  declare pillAttrLab: Label;

  override initData(): void {
    const { g_1, gat2_1 } = App.magicPractice.info;
    this.baseAttrLab.text = linesAt(mainPath as Growth, WHOLE, g_1);
    this.pillAttrLab.text = linesAt(practicePills as Growth, WHOLE, gat2_1, FINE);
  }
}

/** What a layer gives. */
export class MagicPracticeStageAttrPopUI extends PopUI {
  declare baseAttrLab: Label;

  protected override draw(template?: UpgradeTemp): void {
    if (!template) return;
    const { tid } = template;
    const part = layerPart(UpgradeTemplate.getSubTypeByTid(tid), UpgradeTemplate.getGradeByTid(tid));
    const grade = layerGrades.grade(App.magicPractice, part);
    this.baseAttrLab.text = linesAt(layerGrades as Growth, part, grade, FINE);
  }
}
