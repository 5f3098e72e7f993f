/*
 * Has the platform play a video and turns its answer into the daily reward, a feature's call or a
 * message. Both public ways to play end in `play` and differ in what they run on success. The
 * count of today is only read here, and `init` must have set the limit before it means anything.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { openSdk } from './openSdk.ts';
import type { PlatformResult } from './TavrelSDKManager.ts';

const SWITCH = 1070;

const PLAYED = 0;
const CLOSED_EARLY = 2;

const alert = neighbour('alert', {
  show: (_text: string, _title: string | null, _flag: number, _confirm: () => void, _receiver: unknown) => {},
});
const BOTH = 3;

/** Video advertisements that pay a reward when watched to their end. */
export class RewardedVideoManager {
  /** The server's count. */
  todayPlayNum = 0;
  maxPlayNum = -1;

  static get instance(): RewardedVideoManager {
    return instanceOf(RewardedVideoManager);
  }

  init(): void {
    // A missing setting gives NaN. Like the -1 before `init`, it makes `hasTodayTimes` false, so
    // no daily reward is requested.
    this.maxPlayNum = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.VIDEO_AD) ?? '', 10);
  }

  isOpenVideAd(): boolean {
    return App.tavrelSDK.isQQGame() && isopen(SWITCH) && App.playerVo.chapter >= StaticData.VIDEO_AD;
  }

  hasTodayTimes(): boolean {
    return this.todayPlayNum < this.maxPlayNum;
  }

  /** Plays for the daily reward. Once all of today's are taken, the player is asked first. */
  playVideoAd(): void {
    // `reward` checks the count again after the video: with 3 of 3 taken, a player who agrees
    // still watches, but gets only the message 'video2'.
    const play = () => this.play(() => this.reward());
    if (this.hasTodayTimes()) play();
    else alert.show(Language.getString('video1', this.maxPlayNum), null, BOTH, play, this);
  }

  /** Plays for a feature, which gets its call instead of the daily reward. */
  playVideoOther(callback: () => void, receiver?: unknown): void {
    this.play(() => callback.call(receiver));
  }

  private play(onPlayed: () => void): void {
    // No answer is passed over in silence. Closing early brings a hint only while a daily reward
    // is left, even when a feature started the video.
    openSdk().playVideoAd((result?: PlatformResult) => {
      if (!result) return;
      if (result.retCode === PLAYED) onPlayed();
      else if (result.retCode !== CLOSED_EARLY) msgTip(Language.getString('video4'));
      else if (this.hasTodayTimes()) msgTip(Language.getString('video3'));
    }, this);
  }

  private reward(): void {
    if (this.hasTodayTimes()) whenConnected(() => App.socket.sendArgs(Outgoing.Other.message808, null));
    else msgTip(Language.getString('video2'));
  }
}
