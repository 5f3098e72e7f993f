/*
 * Draws one entry in the list of robbers' places from the `BossMap` it is given. The player's
 * progress in `App.hijacking` decides between an open look and a darkened one with a lock, and the
 * red point asks `RedPointUtils` about the same map. Three events lead back to `dataChanged`,
 * because the entry itself stays the same while progress, bosses and goods change.
 */
import { App } from '#core/App';
import { tierText } from '#core/gates/hijackingLevel';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Image, type Label, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { BossMap } from './HijackingManager.ts';
import { PVE_MAP } from './rules.ts';

/** A place where robbers lie in wait: its land, its strongest one, and what opens it. */
export class HijackingEnemyItemRenderer extends BaseItemRenderer<BossMap> {
  declare landImg: Image;
  declare beastView: SubjectView;
  declare nameLab: Label;
  declare kindLab: Label;
  declare lockGroup: DisplayObject;
  declare lockLab: Label;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.HIJACK_BOSS_RELIFE, GEvent.HIJACKING_INFO, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override draw({ tid, conval, layerCount, templateInfo }: BossMap): void {
    // Both numbers count all stages climbed, not levels. A place with `conval` 30 is locked at 29
    // and open at 30.
    const isOpen = conval <= App.hijacking.serverLv;
    this.landImg.source = IconManager.getHijackingMap(layerCount);
    // White leaves the colours of the beast as they are; the dark tint leaves little more than a
    // shape.
    this.beastView.tint = isOpen ? 0xffffff : 0x30282c;
    this.beastView.show({ beast: String(templateInfo.res) });
    this.nameLab.text = templateInfo.name;
    this.kindLab.text = Language.getString(
      templateInfo.type === PVE_MAP ? 'hijack_together' : 'hijack_against',
    );
    showPart(this.lockGroup, !isOpen);
    // Written even for an open place, where the hidden group keeps it out of sight.
    this.lockLab.text = tierText(conval);
    this.redPointImg.visible = RedPointUtils.checkHijackCampBoss(tid);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    HijackingEnemyItemRenderer: HijackingEnemyItemRenderer;
  }
}

registerPart('HijackingEnemyItemRenderer', HijackingEnemyItemRenderer);
