/*
 * Sums what a partner and her worn equipment give and writes it as lines into one label. With no
 * grade and nothing worn, it shows a general description from the settings instead.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { attributesAt } from '#core/growth/attributes';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { piecesOf } from '../core/battlePartners.ts';
import { battleEquip } from '../core/growth/battle.ts';
import { partnerOf, partners } from './battlers.ts';

/** All that a partner who fights by herself gives together with her equipment. */
export class ImmBattleAttrView extends PopUI {
  declare attrDesc: Label;

  protected override draw(partner: UpgradeTemp): void {
    const { battleHimeEquipInfo } = App.imm.immBattleInfo;
    const pieces = piecesOf(partner);
    // Without pieces the label is left as it is.
    if (!pieces.length) return;
    // A piece without an entry is undefined, which is not above 0, so it counts as not worn.
    const worn = pieces.filter((piece) => battleHimeEquipInfo[piece] > 0);
    // May be 0 for a partner not yet won. With a piece worn, her own share is then reckoned as at
    // grade 1.
    const grade = App.imm.getSkinGrade(partner.tid);
    const given = [
      ...worn.map((piece) => attributesAt(battleEquip, piece, battleHimeEquipInfo[piece])),
      attributesAt(partners().raise, partnerOf(partner), Math.max(grade, 1)),
    ];
    const text =
      grade > 0 || worn.length
        ? linesOf(AttributeUtil.multiAttrAdd2(given))
        : String(TemplateManager.getConfigValue(ConfigConst.BATTLE_HIME_DESC) ?? '');
    this.attrDesc.textFlow = parseMarkup(text);
  }
}

/**
 * Stands below the class but is called only on drawing, when the module has long been evaluated.
 */
const linesOf = (sum: AttrTemp) => AttributeUtil.getAttrStringArrByAttrTemp(sum, 'attrType3').join('\n');
