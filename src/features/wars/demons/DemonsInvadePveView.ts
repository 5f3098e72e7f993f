/*
 * Shows the week's four parts, how far the family has held and the time until the siege begins or
 * ends, and lets the player in while it is on. An update of the ark redraws everything, while each
 * heartbeat renews only the state line and the mark on the entry button. All times and states come
 * from the manager, so this view keeps none of its own.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot, showDue } from '#widgets/base/dots';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { DemonsInvadePveSocrePopUi } from './DemonsInvadePveSocrePopUi.ts';
import { DemonsInvadeRankPopUi } from './DemonsInvadeRankPopUi.ts';
import type { Stage } from './InvadeStageItem.ts';
import { Phase } from './phases.ts';
import { mayClaimWave } from './waveSteps.ts';

/** The week of the ark, and the way into its siege. */
export class DemonsInvadePveView extends BaseUI {
  declare stageList: List;
  declare stateLab: Label;
  declare waveLab: Label;
  declare goBtn: Button;
  declare rewardBtn: Button;
  declare rankBtn: Button;
  declare helpBtn: Button;
  private readonly stages = new ArrayCollection<Stage>();

  override initView(): void {
    this.stageList.dataProvider = this.stages;
  }

  override initEvent(): void {
    this.onTap(this.goBtn, this.enter);
    this.onTap(this.rewardBtn, () => App.ui.popup(UIConst.DEMONS_INVADE, DemonsInvadePveSocrePopUi));
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.DEMONS_INVADE, DemonsInvadeRankPopUi, null, 1));
    this.onTap(this.helpBtn, () =>
      App.ui.popup(
        UIConst.DEMONS_INVADE,
        CelebrityPopup,
        Language.getString('ark_title'),
        Language.getString('ark_rules'),
      ),
    );
    this.listen(KsEvent.HEARTBEAT, this.updateState);
    this.listen(GEvent.DEMONS_INVADE_UPDATE, this.initData);
  }

  override initData(): void {
    this.waveLab.text = Language.getString('ark_held', App.demonsInvade.info.wave);
    showDot(this.rewardBtn, mayClaimWave());
    // The stages are redrawn only here, not on the heartbeat; the state line is renewed by both.
    this.updateStages();
    this.updateState();
  }

  private updateStages(): void {
    const { demonsInvade: ark } = App;
    const phases = [Phase.SIEGE, Phase.SUPPORT, Phase.WAR, Phase.WORSHIP];
    this.stages.replaceAll(
      phases.map((phase, index) => ({
        index,
        times: ark.getTypeTime(phase),
        isOn: ark.getTypeStatus(phase),
      })),
    );
  }

  /**
   * While the siege is on, the line counts to its end, otherwise to the next beginning. The
   * server's clock is used throughout, so a wrong clock on the device does not matter.
   */
  private updateState(): void {
    const { demonsInvade: ark, clock } = App;
    const [start, end] = ark.getTypeTime(Phase.SIEGE);
    const isOn = ark.getTypeStatus(Phase.SIEGE);
    const now = clock.serverSecond;
    // The next one after this week's is over.
    const next = start > now ? start : start + 7 * 86_400;
    this.stateLab.text = isOn
      ? Language.getString('goldRat13', DateUtil.format1(end - now))
      : Language.getString('goldRat12', DateUtil.formatDateBySec4(next - now));
    showDue(this.goBtn, isOn);
  }

  /**
   * The state is asked again at the tap, because the siege may have ended since the last
   * heartbeat. `gotoMap` can still refuse, when the scene allows no change.
   */
  private enter(): void {
    if (App.demonsInvade.getTypeStatus(Phase.SIEGE)) App.demonsInvade.gotoMap();
    else msgTip(Language.getString('ark_quiet'));
  }
}
