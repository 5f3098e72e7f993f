import { getGragonArtifactFighting, getGragonArtifactFighting2 } from '#core/data/fightingPower';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { AttributeUtil } from '#core/text/AttributeUtil';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { bonusOf } from './growth.ts';

const { EXCLUSIVE_CARD, EXCLUSIVE_CARD_RANK } = MasterType;

/** What a card gives at a grade, with the effect that it has beside. */
export function cardGives({ temp }: ExclusiveVo, grade: number): string {
  const { tid, attrid = 0, p3 } = temp;
  const quality = UpgradeTemplate.getQualityByTid(tid);
  const lines = AttributeUtil.getAttrAsStringArrByFormula(
    attrid,
    grade,
    EXCLUSIVE_CARD_RANK,
    false,
    false,
    0,
    quality,
    temp,
  );
  const effect = TemplateManager.getAttriTempsById(Number(p3) || 0)?.desc;
  return [lines, effect].filter(Boolean).join('\n');
}

export const cardPower = ({ temp }: ExclusiveVo, grade: number): number =>
  getGragonArtifactFighting(temp, grade, EXCLUSIVE_CARD);

/** What the fans of the own card, or the VIP grade of another one's owner add. */
export function bonusGives({ isMy, allFans, rankVo }: ExclusiveVo) {
  const { attributes, times } = bonusOf(isMy, allFans, rankVo.vip);
  return { attributes, times, power: getGragonArtifactFighting2(attributes, times, EXCLUSIVE_CARD) };
}
