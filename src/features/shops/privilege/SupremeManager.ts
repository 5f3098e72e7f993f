import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { SupremeVO } from './SupremeVO.ts';

/** The privilege cards. Other features ask here what they allow. */
export class SupremeManager {
  readonly supremeVO = new SupremeVO();
  /** 1: the silver card may be tried out. */
  expSilver = 0;
  /** The server's second at which the trial ends; 0 before it began. */
  expSilverTime = 0;
  private isTrying = false;

  /** The silver card, or its trial. */
  checkSilverlegeOpen(): boolean {
    return this.supremeVO.isSilver || this.checkExpSilver();
  }

  checkGoldlegeOpen(): boolean {
    return this.supremeVO.isGold;
  }

  /** The point card. */
  checkPrivilegeOpen(): boolean {
    return this.supremeVO.isPoint;
  }

  /** A trial does not count. */
  checkPrivilegeAllOpen(): boolean {
    const { isSilver, isGold, isPoint } = this.supremeVO;
    return isSilver && isGold && isPoint;
  }

  /** The trial hasn't begun yet. */
  get hasTrial(): boolean {
    return this.expSilver === 1 && !this.expSilverTime && !this.supremeVO.isSilver;
  }

  /** It can begin now. It lasts an hour, and before the trials open there is nothing to sweep in it. */
  get canTry(): boolean {
    return this.hasTrial && standing.chapter() >= StaticData.CAMPAIGN_CH;
  }

  checkExpSilver(): boolean {
    return this.expSilverTime > App.clock.serverSecond;
  }

  /** Tells the game when the trial of the silver card is over. */
  updateExpSilver(): void {
    const wasTrying = this.isTrying;
    this.isTrying = this.checkExpSilver();
    if (wasTrying && !this.isTrying) DispatcherManager.dispatch(GEvent.SUPREME_CARD_UPDATE, false);
  }

  /** The silver card counts 100, the point card 200. */
  getPrivilegeByAndType(): number {
    const { isSilver, isPoint } = this.supremeVO;
    return (isSilver ? 100 : 0) + (isPoint ? 200 : 0);
  }
}
