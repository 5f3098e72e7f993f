import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { type CheckBox, Events, type Label } from '#engine';
import { IconManager } from '../../base/IconManager.ts';
import type { ImageIcon } from '../../base/ImageIcon.ts';
import { SpecialBaseTip } from './SpecialBaseTip.ts';

declare module '#core/contributions' {
  interface Feature {
    /** By the pages of the boss screen: whether a boss that is back is the one for the player to fight there. */
    revivals?: Record<number, (boss: number) => boolean>;
  }
}

interface Boss {
  templateInfo?: { name?: string; icon?: string | number };
}

const PATIENCE = 60_000;
const BOX_WIDTH = 34;

const campaign = neighbour('campaign', { getBossById: (_id: number): Boss | undefined => undefined });

/** Proposes to fight a boss that is there again. It leaves by itself after a minute, or when somebody else was faster. */
export class BossReviveTip extends SpecialBaseTip {
  declare nameTxt: Label;
  declare iconView: ImageIcon;
  declare checkBox: CheckBox;

  private get boss(): Boss | undefined {
    return campaign.getBossById(this.specialInfo?.data.id ?? 0);
  }

  /** Where the player can fight it. Many bosses are too strong for him, or long outgrown. */
  private get page(): number | undefined {
    const { id = 0 } = this.specialInfo?.data ?? {};
    const isFor = contributedTable('revivals');
    return Object.keys(isFor)
      .map(Number)
      .find((page) => SwitchHelps.openBoss.isOpen(page) && isFor[page](id));
  }

  override initView(): void {
    // The words need two lines.
    Object.assign(this.checkBox.labelDisplay ?? {}, { size: 13, width: this.checkBox.width - BOX_WIDTH });
  }

  override initEvent(): void {
    super.initEvent();
    this.checkBox.addEventListener(Events.CHANGE, () => {
      App.specialTips.bossRevive = this.checkBox.selected;
    });
    this.listen([GEvent.CAMP_INFO_UPDATE, GEvent.TALE_INFO_UPDATE, GEvent.TURNUP_BOSS_INFO], () => {
      if (!this.checkShow()) this.dispose();
    });
  }

  /** Whoever wants no more of them can still answer the one on show. */
  override checkShow(): boolean {
    const isWanted = this.stage !== null || !App.specialTips.bossRevive;
    return this.boss !== undefined && this.page !== undefined && isWanted;
  }

  override updateView(): void {
    const template = this.boss?.templateInfo;
    if (!this.initFinish || !template) return;
    this.nameTxt.text = template.name ?? '';
    this.iconView.source = IconManager.getBossHeadIconById(template.icon);
  }

  override execute(): void {
    SwitchHelps.openBoss(this.page);
  }

  override tweenOver(): void {
    later(this, PATIENCE, () => this.dispose());
  }
}
