import { App } from '#core/App';
import type { BossTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { DevilTrack } from './DevilTrack.ts';

export interface DevilScroll {
  bossInfo: BossTemp;
  /** From 1 on. */
  index: number;
}

const LOCKED = 0x3a3230;
/** The ink of those who were sealed. */
const INK = 0xb84a38;

/** A talisman of a devil: a dark one, one that wants to be written, or one with its seal. */
export class FuDevilItemView extends BaseItemRenderer<DevilScroll> {
  declare headImg: SubjectView;
  declare chapterLab: Label;
  declare beatenImg: DisplayObject;
  declare darkImg: DisplayObject;

  protected get track(): DevilTrack {
    return App.fuDevil.first;
  }

  protected override draw({ bossInfo, index }: DevilScroll): void {
    const next = this.track.getCheckpoint() + 1;
    this.chapterLab.text = Language.getString('39', index);
    this.headImg.tint = index < next ? INK : index === next ? 0xffffff : LOCKED;
    this.headImg.show({ beast: String(bossInfo.res ?? '') });
    this.beatenImg.visible = index < next;
    this.darkImg.visible = index > next;
  }
}

export class FuDevilItemViewNew extends FuDevilItemView {
  protected override get track(): DevilTrack {
    return App.fuDevil.second;
  }
}
