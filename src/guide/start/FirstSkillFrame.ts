/*
 * Offers the player one active skill, with its icon and name above a single button. The draw
 * method fills the picture from the skill's template, and show adds the pointer. The tap and the
 * timeout of GateFrame both end in dispose, so whatever must follow the taking is announced there.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { Button, Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { GateFrame } from './GateFrame.ts';

/** The first skill of all lies there to be taken. */
export class FirstSkillFrame extends GateFrame {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare takeBtn: Button;

  protected override get gateBtn(): Button {
    return this.takeBtn;
  }

  protected override draw(subType: number): void {
    const skill = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, subType, 1);
    // Without a template the icon and the name stay unset, but the button still closes the frame.
    if (!skill) return;
    this.iconImg.source = IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(skill.tid));
    this.nameLab.text = skill.name ?? '';
  }

  override show(): void {
    super.show();
    this.point('guid21');
  }

  override dispose(): void {
    // Once the frame is destroyed a further call stops here, so the two events aren't sent again.
    if (this.destory) return;
    super.dispose();
    // Now the slots show what the server has put there.
    DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
    DispatcherManager.dispatch(GEvent.NEWBEI_ACTIVE_SKILL);
  }
}
