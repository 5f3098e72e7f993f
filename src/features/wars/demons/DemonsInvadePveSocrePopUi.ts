/*
 * Lists the wave rewards as goals, with progress, goods and a way to claim each. The rows are
 * built from `waveSteps` and the manager's record; a claim goes to the server, and the update
 * event then builds them anew.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { Goal } from '#widgets/goals/ClaimRow';
import { DemonsInvadeMsgProxy } from './DemonsInvadeMsgProxy.ts';
import { InvadeOp, WAVE_PREVIEW } from './rules.ts';
import { waveSteps } from './waveSteps.ts';

/** What the waves bring that the family holds against. */
export class DemonsInvadePveSocrePopUi extends PopUI {
  declare titleLab: Label;
  declare rewardList: List;
  private readonly goals = new ArrayCollection<Goal>();

  override initView(): void {
    this.titleLab.text = Language.getString('dragoncraft12');
    this.rewardList.dataProvider = this.goals;
  }

  override initEvent(): void {
    this.listen(GEvent.DEMONS_INVADE_UPDATE, this.initData);
  }

  override initData(): void {
    // Progress stops at the goal: with wave 12 held, the goal of 10 shows 10 and the goal of 15
    // shows 12.
    this.goals.replaceAll(
      waveSteps().map(({ wave, index, isClaimed }) => ({
        title: Language.getString('ark_wave', wave),
        progress: Math.min(wave, App.demonsInvade.info.wave),
        target: wave,
        claimed: isClaimed,
        goods: TemplateManager.getPreviewGInfo(WAVE_PREVIEW, index + 1),
        // Steps are numbered from 1 here, as for the preview of the goods, while the index starts
        // at 0.
        claim: () => DemonsInvadeMsgProxy.sendDemonsISupport(InvadeOp.CLAIM, index + 1),
      })),
    );
  }
}
