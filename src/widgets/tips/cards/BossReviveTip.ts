import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { UIConst } from '#core/tables/UIConst';
import { later } from '#core/time/later';
import { type CheckBox, Events, type Label } from '#engine';
import { IconManager } from '../../base/IconManager.ts';
import type { ImageIcon } from '../../base/ImageIcon.ts';
import { SpecialBaseTip } from './SpecialBaseTip.ts';

interface Boss {
  templateInfo?: { name?: string; icon?: string | number };
}

const PATIENCE = 60_000;
const BOX_WIDTH = 34;

const campaign = neighbour('campaign', { getBossById: (_id: number): Boss | undefined => undefined });

/** Proposes to fight a boss that is there again. It leaves by itself after a minute. */
export class BossReviveTip extends SpecialBaseTip {
  declare nameTxt: Label;
  declare iconView: ImageIcon;
  declare checkBox: CheckBox;

  private get boss(): Boss | undefined {
    return campaign.getBossById(this.specialInfo?.data.id ?? 0);
  }

  override initView(): void {
    // The words need two lines.
    Object.assign(this.checkBox.labelDisplay ?? {}, { size: 15, width: this.checkBox.width - BOX_WIDTH });
  }

  override initEvent(): void {
    super.initEvent();
    this.checkBox.addEventListener(Events.CHANGE, () => {
      App.specialTips.bossRevive = this.checkBox.selected;
    });
  }

  override checkShow(): boolean {
    return this.boss !== undefined && !App.specialTips.bossRevive;
  }

  override updateView(): void {
    const template = this.boss?.templateInfo;
    if (!this.initFinish || !template) return;
    this.nameTxt.text = template.name ?? '';
    this.iconView.source = IconManager.getBossHeadIconById(template.icon);
  }

  override execute(): void {
    App.ui.open(UIConst.BOSS);
  }

  override tweenOver(): void {
    later(this, PATIENCE, () => this.dispose());
  }
}
