import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { instanceOf } from '#core/services';
import { StaticData } from '#core/tables/StaticData';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { bandOf, bossAttr, npcAttr } from './foes.ts';

/** How strong the foes of the player's chapter are. Every call makes a new record. */
export class BattleManager {
  static get instance(): BattleManager {
    return instanceOf(BattleManager);
  }

  get npcAttr(): BattleAttr {
    const { chapter } = App.playerVo;
    return npcAttr(new BattleAttr(), bandOf(StaticData.NPC_ATTR, chapter), chapter);
  }

  get bossAttr(): BattleAttr {
    const { chapter } = App.playerVo;
    return bossAttr(bandOf(StaticData.BOSS_ATTR, chapter), chapter);
  }

  /** A foe as its map describes it: by its own attribute template, else as strong as its kind in this chapter. */
  attrOf({ attr, isboss }: { attr?: number; isboss?: unknown }): BattleAttr {
    const template = attr && TemplateManager.getAttriTempsById(attr);
    if (!template) return isboss ? this.bossAttr : this.npcAttr;
    const own = new BattleAttr().setAttrTemp(template);
    own.isboss = !!isboss;
    return own;
  }
}
