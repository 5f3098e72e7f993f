import { App } from '#core/App';
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { GEvent } from '#core/tables/GEvent';
import { BaseUI } from '#widgets/base/BaseUI';
import { CpMsgProxy } from '../../couple/core/CpMsgProxy.ts';

/** Seconds for which what somebody lets others see is new. */
const NEW = 300;

/**
 * A tab of the card of another player, to extend: it asks for what is missing or old, and draws again when it comes. The
 * server tells what a feature's `shown` of its `world.ts` lets others see.
 */
export abstract class CardView extends BaseUI {
  /** Whose card it is. */
  protected uid = '0';
  /** The section of the answer whose age counts. */
  protected readonly section: string = 'player';

  override initEvent(): void {
    this.listen(GEvent.UPDATE_OTHER_INFO, this.update);
  }

  override preData(uid?: unknown): void {
    this.uid = String(uid || 0);
    const told = this.player?.updateTime[this.section];
    // Of himself the player knows each change.
    const isNewFor = this.uid === String(App.playerVo.uid) ? 0 : NEW;
    if (!this.player || (told !== undefined && told + isNewFor < App.clock.serverSecond))
      CpMsgProxy.sendAskForOthersInfo(this.uid);
    this.update();
  }

  /** What is known of the player; nothing before the first answer. */
  protected get player(): OtherPlayerVo | undefined {
    return App.chat.playerInfoList[this.uid];
  }

  private update(): void {
    const { player } = this;
    if (player && this.initFinish) this.draw(player);
  }

  protected abstract draw(player: OtherPlayerVo): void;
}
