/*
 * Gathers what a popup shows about a skill or a talent. Both ways start from a template id, go on
 * to a row of attributes and split its description into name and effect; if either row is missing,
 * there is no popup text.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { SkillTexts } from '#widgets/tips/SkillPopup';

/** A description names something before the first bar, and tells of it behind. */
export function inWords(description: unknown): readonly [name: string, effect: string] {
  // Only the first bar divides: a|b|c gives a and b|c. Without a description both parts are empty.
  const [name, ...effect] = String(description ?? '').split('|');
  return [name, effect.join('|')];
}

/** What a skill of a child does. */
export function skillTexts(tid: number): SkillTexts | undefined {
  const template = TemplateManager.upgradeTempCate?.getGradeTempByTId(tid);
  const given = TemplateManager.getAttriTempsById(template?.attrid ?? 0);
  if (!template || !given) return undefined;
  const [name, effect] = inWords(given.desc);
  // Fixed skills carry a written sentence. For the others the effect is listed from the
  // attributes, one to a line.
  const isFixed = template.qua === GoodsQuality.QUALITY_8;
  const lines = attributeLines(given).map((line) => `${line.name} +${shownValue(line)}`);
  return {
    icon: IconManager.getChildSkillIcon(UpgradeTemplate.getSubTypeByTid(tid)),
    quality: template.qua,
    name,
    caption: Language.getString('child41'),
    effect: isFixed ? effect : lines.join('\n'),
  };
}

/** What a child is good at from its birth on. */
export function talentTexts(tid: number): SkillTexts | undefined {
  const child = TemplateManager.upgradeTempCate?.getGradeTempByTId(tid);
  // The talent hangs on p2, not on attrid, which belongs to the look. A missing or unreadable p2
  // becomes 0.
  const talent = TemplateManager.getAttriTempsById(Number(child?.p2) || 0);
  if (!child || !talent) return undefined;
  const [name, effect] = inWords(talent.desc);
  return {
    icon: IconManager.getChildTalentIcon(UpgradeTemplate.getSubTypeByTid(tid)),
    quality: child.qua,
    name,
    caption: Language.getString('childage01'),
    effect,
  };
}
