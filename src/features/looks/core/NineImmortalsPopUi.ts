/*
 * Fills a popup with two blocks of attributes for the look that a template names: what its grade
 * and medicines give, and what its worships add. `draw` subscribes to the worship events and
 * renders once; each event then renders again from the current state, so no figures are kept here.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt, grownAttributes } from '#core/growth/attributes';
import { wearableBy } from '#core/growth/Look';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { mountMedicines, nineMedicine } from './medicines.ts';
import { Worshipped, worshipBonus } from './powers.ts';

const { NINE_WORSHIP_INFO, TENMOUNT_WORSHIP_INFO } = GEvent;

/** What one of the great looks gives: by itself with what it has eaten, and by the worships that it has received. */
export class NineImmortalsPopUi extends PopUI {
  declare descLabel: Label;
  declare baseAttr: Label;
  declare descLabel2: Label;
  declare worshipAttr: Label;

  protected override draw(template?: UpgradeTemp): void {
    if (!template) return;
    // Both events are heard whatever the look is, since the same popup serves mounts and
    // immortals.
    this.listen([NINE_WORSHIP_INFO, TENMOUNT_WORSHIP_INFO], () => this.updateView(template));
    this.updateView(template);
  }

  private updateView({ tid }: UpgradeTemp): void {
    const [masType, subType] = [
      UpgradeTemplate.getMasterTypeByTid(tid),
      UpgradeTemplate.getSubTypeByTid(tid),
    ];
    const look = wearableBy(masType, subType);
    if (!look) return;
    const isMount = masType === MasterType.MOUNT;
    const medicines = isMount ? mountMedicines : [nineMedicine];
    // A look at grade 0 is shown with what grade 1 gives. The medicines below keep their real
    // grade, even 0.
    const grade = look.raise.grade(look.state(), subType) || 1;
    const own = [
      attributesAt(look.raise, subType, grade),
      ...medicines.map((one) => attributesAt(one, subType, one.grade(one.state(), subType))),
    ];
    const { tenMountkWcount, nineWcount } = App.skinManager;
    // A look without an entry counts as 0 worships. With 3 worships, a bonus value of 20 becomes
    // 60 below.
    const worships = (isMount ? tenMountkWcount : nineWcount)[subType] ?? 0;
    const bonus = worshipBonus(isMount ? Worshipped.MOUNTS : Worshipped.IMMORTALS);
    this.descLabel.text = Language.getString(isMount ? 'looks_mount_gives' : 'nineimmortal07');
    this.baseAttr.text = textOf(AttributeUtil.multiAttrAdd2(own));
    this.descLabel2.text = Language.getString('nineimmortal08', worships);
    this.worshipAttr.text = textOf(grownAttributes(bonus?.tid, (value) => value * worships));
  }
}

/**
 * Joins one line per attribute; `zeros` is set so that attributes worth 0, as before the first
 * worship, keep their lines.
 */
const textOf = (attributes: AttrTemp | undefined) =>
  attributeLines(attributes, { zeros: true })
    .map((line) => Language.getString('attrType3', line.name, shownValue(line)))
    .join('\n');
