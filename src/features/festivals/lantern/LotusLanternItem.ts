/*
 * Draws one row of the lantern's levels and decides whether it is lit, ready or closed. The level
 * and its power come with the row's data, but the state is worked out from the player's lantern
 * and rebirth, so the row also redraws itself when the lantern changes.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { getRevolveLifeName } from '#scene/formulas/growth';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

export interface LanternLevel {
  level?: number;
  /** The fighting power that it gives. */
  fight: number;
}

/**
 * The names double as states of the skin, so they have to match there.
 */
const LOOKS = {
  lit: ['public009', Color.B],
  ready: ['445', Color.DQ4],
  closed: ['public010', Color.A],
} as const;

/** A level of the lantern: the rebirth that it belongs to, what it gives, and whether it burns. */
export class LotusLanternItem extends BaseItemRenderer<LanternLevel | undefined> {
  declare levelLab: Label;
  declare statusLab: Label;

  override initEvent(): void {
    this.listen(GEvent.LOTUS_LANTERN, this.dataChanged);
  }

  override dataChanged(): void {
    const { data } = this;
    const isKnown = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.LOTUS_LANTERN_LEVEL);
    if (!this.initFinish || !data || !isKnown) return;
    const { level = 0, fight } = data;
    this.levelLab.text = Language.getString('lotus_lantern2', getRevolveLifeName(level), fight);
    // Without a record of the sale, the row keeps its text but gets no state.
    if (!App.funny.lotusLanternVo) return;
    const burning = App.lotusLantern.level;
    const rebirth = standing.rebirth();
    // With level 2 burning and three rebirths, rows 1 and 2 are lit, 3 is ready and 4 is closed.
    const state = burning >= level ? 'lit' : rebirth >= Math.max(level, burning) ? 'ready' : 'closed';
    const [key, color] = LOOKS[state];
    this.skinState = state;
    this.statusLab.text = Language.getString(key);
    this.levelLab.textColor = this.statusLab.textColor = color;
  }
}
