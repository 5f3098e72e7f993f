/*
 * Draws one row of the ranking from a Runner: the place, the name and score of whoever holds it,
 * and the goods it brings. The wave is read from App.activity at each draw and not from the row,
 * which is why the frame refreshes its rows when the round changes.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Image, type Label, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPlace } from '#widgets/goals/showPlace';
import type { Runner } from './TreasureHeavenFrame.ts';
import { waveOf } from './TreasureHeavenVO.ts';

const PRIZES = 408;

/** A place of the race for treasure, and what it brings. */
export class TreasureHeavenItem extends BaseItemRenderer<Runner | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare playerNameLab: Label;
  declare treasureValueLab: Label;
  declare itemGroup: List;

  protected override draw({ place, player }: Runner): void {
    showPlace(this, place);
    // With `||`, an empty name gets the same text as a missing player.
    this.playerNameLab.text = player?.name || Language.getString('rank10');
    this.treasureValueLab.text = Language.getString('togethergift8', player?.score ?? 0);
    const wave = waveOf(App.activity.treasureHeavenVO);
    // For wave 2 and place 3 the key is `408_2_3`.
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

// The skin names this renderer by a string, so the frame imports this module for the sake of this
// call.
registerPart('TreasureHeavenItem', TreasureHeavenItem);
