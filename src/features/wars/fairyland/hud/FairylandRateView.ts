/*
 * Draws the state of the running match out of App.fairyland and the match rules, and keeps nothing
 * itself but the second at which the match ends. An update of the battle info redraws everything
 * and works out that end anew, while a heartbeat rewrites only the clock. So updateView has to run
 * before the clock means anything, which initData sees to.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Label, ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { matchRules } from '../rules.ts';

/** Both camps' scores and towers at the upper edge, and the time that is left. */
export class FairylandRateView extends BaseUI {
  declare redLab: Label;
  declare blueLab: Label;
  declare redBar: ProgressBar;
  declare blueBar: ProgressBar;
  declare redTowerLab: Label;
  declare blueTowerLab: Label;
  declare timeLab: Label;
  private endTime = 0;

  constructor() {
    super('FairylandRateView');
    this.horizontalCenter = 0;
    this.top = 30;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initEvent(): void {
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.updateView);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { redScore, blueScore, fairylandInfo } = App.fairyland;
    const { lasts, fullScore } = matchRules();
    this.redLab.text = Language.getString('421', redScore);
    this.blueLab.text = Language.getString('421', blueScore);
    // 400 of 1600 fills a quarter: 25. matchRules puts 1600 for a missing or zero full score, so
    // this doesn't divide by zero.
    this.redBar.value = (redScore / fullScore) * 100;
    this.blueBar.value = (blueScore / fullScore) * 100;
    this.redTowerLab.text = String(towersOf(1));
    this.blueTowerLab.text = String(towersOf(2));
    // A missing or unreadable start counts as 0. A start of 1000 with 600 seconds to last gives
    // 1600, so at server second 1450 the clock stands at 150.
    this.endTime = Math.trunc(Number(fairylandInfo.startTime) || 0) + lasts;
    this.updateTime();
  }

  private updateTime(): void {
    this.timeLab.text = DateUtil.format2(Math.max(0, this.endTime - App.clock.serverSecond));
  }
}

function towersOf(camp: number): number {
  // The same record also holds startTime, so the keys have to be sifted before owners are counted.
  const towers = Object.entries(App.fairyland.fairylandInfo).filter(([key]) => key.includes('npc'));
  return towers.filter(([, owner]) => Number(owner) === camp).length;
}
