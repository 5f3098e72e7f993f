/*
 * Works out the power and the text blocks that the info popup shows for one part. The attributes
 * of the piece come from baseOf, the master's addition is a rounded share of them, and evolution
 * and skills come from power.ts. Nothing here changes the suit record.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { attributesAt } from '#core/growth/attributes';
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { Section } from '#widgets/goods/details/goodsKinds';
import { devilMasterDamage, devilMasterShare, devilMasterTop } from '../core/devilMaster.ts';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { devilEvolution, devilGrades } from './growth.ts';
import { evolutionGives, skillGives, unlockedSkills } from './power.ts';

/** What the master adds to attributes. */
const mastered = (record: AttrTemp | undefined, { devilSuitMasterGrade }: SuperSuitRecord) =>
  AttributeUtil.computeAttrByFun(record, (value) =>
    Math.round(value * devilMasterShare(devilSuitMasterGrade)),
  );

/** What a part gives by itself; a missing one shows its first grade. */
const baseOf = (part: number, { devilGradeInfo }: SuperSuitRecord) =>
  attributesAt(devilGrades, part, devilGradeInfo[part] || 1);

/** The power of a part with all that belongs to it, and how much of it isn't the piece's own. */
export function partPower(part: number, suit: SuperSuitRecord): { total: number; more: number } {
  const base = baseOf(part, suit);
  // Example: a base p1 of 700, a master share of 0.1 and 50 from evolution give 70 + 50 = 120 more
  // and a total of 820. Passing [part] keeps the other parts out of the sum.
  const more = Math.round((mastered(base, suit).p1 ?? 0) + (evolutionGives(suit, [part]).p1 ?? 0));
  return { total: (base?.p1 ?? 0) + more, more };
}

export function partSections(part: number, suit: SuperSuitRecord): Section[] {
  // A part that has never evolved has grade 0, and its evolution section is left out.
  const evolved = suit.devilEvoGradeInfo[part] ?? 0;
  return [
    pieceSection(part, suit),
    ...(evolved ? [evolutionSection(part, evolved, suit)] : []),
    masterSection(suit),
  ];
}

function pieceSection(part: number, suit: SuperSuitRecord): Section {
  const record = baseOf(part, suit);
  const lines = AttributeUtil.getAttrStringArrByAttrTemp(record, 'attrType3');
  const more = AttributeUtil.getAttrStringArrByAttrTemp(mastered(record, suit), 'attrType7', 0, true);
  // An addition without a digit from 1 to 9 is only zeros and becomes an empty string. It isn't
  // filtered out, because the lines are matched by index and would slip against each other.
  const added = more.map((text) => (/[1-9]/.test(text) ? ` ${text}` : ''));
  const content = lines.map((line, index) => `${line}${added[index] ?? ''}`).join('\n');
  return { title: Language.getString('ssuit23'), content };
}

function evolutionSection(part: number, grade: number, suit: SuperSuitRecord): Section {
  const lines = AttributeUtil.getAttrStringArrByAttrTemp(
    attributesAt(devilEvolution, part, grade),
    'attrType8',
  );
  const skills = unlockedSkills(part, suit).map((skill) => {
    const record = TemplateManager.getAttriTempsById(skill.attribute);
    // skillGives multiplies by the grade of the part, which would turn everything to 0 for a part
    // not yet owned. The plain record is shown then, which is the gain for one grade.
    const given = suit.devilGradeInfo[part] ? skillGives(skill, suit) : record;
    // Only the first attribute line is used, split at its comma into name and value. The text
    // takes them in the other order.
    const [name = '', value = ''] =
      AttributeUtil.getAttrStringArrByAttrTemp(given, 'attrType6')[0]?.split(',') ?? [];
    return Language.getString('ssuit26', String(record?.desc ?? ''), value, name);
  });
  return { title: Language.getString('ssuit24', grade), content: [...lines, ...skills].join('\n') };
}

function masterSection({ devilSuitMasterGrade }: SuperSuitRecord): Section {
  // A master at grade 0 is shown as grade 1, so the player sees what the first grade would bring.
  const grade = Math.min(devilSuitMasterGrade, devilMasterTop()) || 1;
  const share = Math.round(100 * devilMasterShare(grade));
  return {
    title: Language.getString('ssuit28', grade),
    content: Language.getString('ssuit6', share, Math.trunc(devilMasterDamage(grade))),
  };
}
