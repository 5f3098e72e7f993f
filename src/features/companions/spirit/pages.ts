import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { enough } from '#core/goods/enough';
import { partsOf, templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { DotRule } from '#widgets/base/dots';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { spiritSuit } from './growth.ts';

const { SPIRIT } = MasterType;
const { IMM_INFO_UPDATE, GOODS_UPDATE, SPIRI_EQUIP_ACTIVATE, SPIRI_SUIT_ACTIVATE } = GEvent;

/** The spirits that have stars to win. */
export function listedSpirits(): ImmotalUpVo[] {
  const { all = [] } = App.imm.getImmInfoByType(SPIRIT)?.skins ?? {};
  return all.filter(({ temp }) => !(Number(temp.p2) > 0) && App.imm.isDisplay(temp));
}

/** Some suits are shown only to those who have their spirit, or what calls it. */
export function listedSuits(): UpgradeTemp[] {
  const spirit = App.imm.getImmInfoByType(SPIRIT);
  if (!spirit) return [];
  return partsOf(spiritSuit)
    .flatMap((suit) => {
      const template = templateOf(spiritSuit, suit);
      const isShown =
        !(Number(template?.hide) > 0) ||
        (spirit.sgradeDict[suit] ?? 0) > 0 ||
        enough({ tid: Number(template?.cost), count: 1 });
      return template && isShown ? [template] : [];
    })
    .sort(App.spirit.datasSort);
}

/** The place of the page with the stars among them. */
export const STARS = 1;

/** When the page of the levels, that of the stars and that of the equipment have something to do. */
export const PAGES: readonly (DotRule & { events: readonly string[] })[] = [
  {
    rule: anyRed(
      'checkSpiritUpRedpoint',
      'checkSpiritUpAllRedPoint',
      ['checkSkinActiated', SPIRIT, 2],
      ['checkPctPill', SPIRIT],
      ['checkImmSkill2', SPIRIT, 0],
      ['checkAdvanceStatusByType', 8],
    ),
    events: [IMM_INFO_UPDATE, GOODS_UPDATE],
  },
  {
    rule: () => listedSpirits().some(({ subType }) => RedPointUtils.checkSpiritStarRedpoint(subType)),
    events: [IMM_INFO_UPDATE, GOODS_UPDATE],
  },
  {
    rule: () => listedSuits().some(isSuitDue),
    events: [SPIRI_EQUIP_ACTIVATE, SPIRI_SUIT_ACTIVATE, GOODS_UPDATE],
  },
];

/** Whether a suit, or one of its pieces, can be raised. */
export function isSuitDue({ tid }: UpgradeTemp): boolean {
  const suit = UpgradeTemplate.getSubTypeByTid(tid);
  return RedPointUtils.checkSpiritSuitEquipRedpoint(suit) || RedPointUtils.checkSpiritSuitRedpoint(suit);
}
