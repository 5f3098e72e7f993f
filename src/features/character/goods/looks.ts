/*
 * Turns the p7 text of a goods template into a figure's model, part, sex and screen offset, using
 * the key at its front to look up two static tables.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ComConst } from '#core/tables/ComConst';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { StaticData } from '#core/tables/StaticData';

/** How goods that change a figure are worn, and where a screen places the figure. */
export interface AvatarTransform {
  offsetX: number;
  offsetY: number;
  model: string;
  part: string;
  sex: number;
}

/**
 * Marks goods without a sex of their own in AVATAR_DIC; it is replaced by the player's sex before
 * the result leaves avatarTransform.
 */
const OWN_SEX = -1;

export function avatarTransform(tid: number): AvatarTransform | undefined {
  const template = TemplateManager.getGoodsTempsById(tid);
  if (!template) return undefined;
  // Without p7 the key is empty text, which Number turns into 0 for AVATAR_DIC, while
  // AVATAR_OFFSET is asked with the text itself. Missing entries fall back to a boy's sex, no part
  // and no offset.
  const [key, model = ''] = (template.p7 ?? '').split(ComConst.SPL1);
  const { part = '', sex = StaticData.SEX_BOY } = GoodsSonList.AVATAR_DIC[Number(key)] ?? {};
  const { offsetX = 0, offsetY = 0 } = StaticData.AVATAR_OFFSET[key] ?? {};
  return {
    offsetX,
    offsetY,
    model,
    part,
    sex: sex === OWN_SEX ? App.playerVo.sex : sex,
  };
}
