import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { formTemplate } from '../core/forms.ts';

/** A form at its level, as small cells show it. */
export function formCell(form: number): CellLook {
  const template = formTemplate(MasterType.FLASH_COMPANION, form);
  if (!template) return { quality: 1 };
  const level = App.flash.getUpLv(form);
  return {
    icon: IconManager.getFlashIcon(`${UpgradeTemplate.getSonTypeByTid(template.tid)}_${level || 1}`),
    quality: template.qua,
    grade: level,
  };
}

/** A place of a form's helpers, with the one who stands there. */
export class FlashUpHelpItem extends GrowthRow<number> {
  protected override lookOf(helper: number): CellLook {
    return formCell(helper);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashUpHelpItem: FlashUpHelpItem;
  }
}

registerPart('FlashUpHelpItem', FlashUpHelpItem);
