import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Image, type Label, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { Runner } from './TreasureHeavenFrame.ts';
import { waveOf } from './TreasureHeavenVO.ts';

const MEDALS = 3;
const PRIZES = 408;

/** A place of the race for treasure, and what it brings. */
export class TreasureHeavenItem extends BaseItemRenderer<Runner | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare playerNameLab: Label;
  declare treasureValueLab: Label;
  declare itemGroup: List;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { place, player } = this.data;
    const hasMedal = place <= MEDALS;
    this.rankImg.source = hasMedal ? `widget_json.widget_icon_rank${place}_png` : null;
    this.rankLab.text = hasMedal ? '' : String(place);
    this.playerNameLab.text = player?.name || Language.getString('rank10');
    this.treasureValueLab.text = Language.getString('togethergift8', player?.score ?? 0);
    const wave = waveOf(App.activity.treasureHeavenVO);
    this.itemGroup.dataProvider = new ArrayCollection(
      TemplateManager.getPreviewGInfoByKey(`${PRIZES}_${wave}_${place}`),
    );
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    TreasureHeavenItem: TreasureHeavenItem;
  }
}

registerPart('TreasureHeavenItem', TreasureHeavenItem);
