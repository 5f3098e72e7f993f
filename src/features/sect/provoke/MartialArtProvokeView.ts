/*
 * Shows the opponents, the tries left, today's score, the player's standing and the last fights.
 * Opening it calls MartialArtMsgProxy.provoke(), and what comes back arrives as events: the
 * opponents, the log and the general info each have their own handler. Between those events the
 * heartbeat counts down to the next try and adds it to the shared App.martialArt.info, from which
 * the rows read their tries, too. MARTIART_SHRESH ties things together: purchases, sweeps and taps
 * without a try dispatch it, and its handler fetches everything anew.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { askRank } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type Image,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { triesText } from '#widgets/fights/Tries';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { MorePurchases } from '../state/MorePurchases.ts';
import { DUTIES, type Opponent, type ProvokeLog } from '../state/protocol.ts';
import { PLAYER_RANK, PROVOKE_PRICE, SECT_RANK, victoryRewards } from '../state/rules.ts';
import { showLog } from './logText.ts';
import type { MartialArtProvokeItem, Rival } from './MartialArtProvokeItem.ts';
import { maySweep } from './maySweep.ts';
import { ProvokeSweepFrame } from './ProvokeSweepFrame.ts';
import './parts.ts';

const { MARTIALT_PROVOKE_MAX: MOST, MARTIALT_PROVOKE_TIME: PERIOD } = StaticData;
/** So many opponents there are at a time. */
const OPPONENTS = 3;
const ROWS_COME = 100;
/** Each victory changes the places, and a fight leads away from here and back. */
const ANEW = { age: 0 };
/**
 * Looked up by the sect's id minus one: 1 is the cloud, 2 the broadsword, 3 the moon.
 */
const EMBLEMS = ['cloud', 'broadsword', 'moon'];

/** Three disciples of other sects, whom the player can provoke. */
export class MartialArtProvokeView extends BaseUI {
  declare refreshBtn: Button;
  declare checkBtn: Button;
  declare rankBtn: Button;
  declare awardBtn: Button;
  declare addBtn: Button;
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare powerLab: Label;
  declare numLab: Label;
  declare timeLab: Label;
  declare integralLab: Label;
  declare awardBar: ProgressBar;
  declare vipdesctxt: Label;
  declare martialImg: Image;
  declare prestigeNum: Label;
  declare medalNum: Label;
  declare myRankTxt: Label;
  declare gangRankTxt: Label;
  declare officialTxt: Label;
  declare opponentList: List;
  declare logLab1: Label;
  declare logLab2: Label;
  declare logLab3: Label;
  private readonly opponents = new ArrayCollection<Rival>();
  /** Seconds until the next try is back; 0 while all are there. */
  private countdown = 0;
  /** The opponents were there once. */
  private isShown = false;
  /**
   * Set in initEvent, hence the optional calls where it is used.
   */
  private more: MorePurchases | undefined;

  override initView(): void {
    this.opponentList.dataProvider = this.opponents;
    const { name, sex, currentHead: head, currentFrame: hfrm } = App.playerVo;
    this.headCell.showPlayer({ sex: sex || 1, head, hfrm });
    this.nameLab.text = name;
    // The hint at the bottom is only for players who can't sweep yet; it is set once and doesn't
    // follow a later change.
    this.vipdesctxt.text = maySweep() ? '' : Language.getString('martialart115');
  }

  override initEvent(): void {
    const popup = (name: string) => () => void App.ui.popupByName(UIConst.SPORTS, name);
    this.onTap(this.refreshBtn, MartialArtMsgProxy.newOpponents);
    this.onTap(this.rankBtn, popup('ProvokeRankFrame'));
    this.onTap(this.awardBtn, popup('MartialArtAwardFrame'));
    this.onTap(this.checkBtn, popup('MartialArtCheckFrame'));
    this.more = new MorePurchases(this, {
      question: () => {
        // The question quotes the rewards for the highest level among the opponents. The 1 covers
        // a list that hasn't arrived: the maximum of nothing would be minus infinity.
        const { medal, prestige } = victoryRewards(Math.max(1, ...this.opponents.source.map(({ lv }) => lv)));
        return Language.getString('sect_ask_try', PROVOKE_PRICE, medal, prestige);
      },
      before: [
        gate(() => (App.martialArt.info.fobct ?? 1) > 0, '304'),
        gate(() => App.martialArt.info.foct < MOST, 'martialart123'),
      ],
      gates: [gate(() => App.playerVo.fjade >= PROVOKE_PRICE, 'moneyType6')],
      buy: MartialArtMsgProxy.purchaseCount,
      // Dispatched without the flag, so the handler fetches and updates the count but doesn't
      // suggest yet another purchase.
      bought: () => DispatcherManager.dispatch(GEvent.MARTIART_SHRESH),
    });
    this.onTap(this.addBtn, () => this.more?.ask());
    this.listen(GEvent.MARTIALT_PROVOKE, this.__opponentsHandler);
    this.listen(GEvent.MARTIALT_PROVOKE_LOG, this.__logHandler);
    this.listen(GEvent.MARTIALT_INFO, this.__infoHandler);
    this.listen(GEvent.MARTIART_SHRESH, this.__refreshHandler);
    this.listen(GEvent.PROVOKE_RESULT, this.__resultHandler);
    this.listen(KsEvent.HEARTBEAT, this.__tickHandler);
    // Others may stand there by now, and a fight may have ended unheard.
    this.listen(KsEvent.GAME_RECONNECTION, () => MartialArtMsgProxy.provoke());
  }

  override initData(): void {
    MartialArtMsgProxy.provoke();
    // Draws what is already known, without waiting for the answer to the request above.
    this.__infoHandler();
    // A missing place becomes 0 through the default, and 0 gives way to the text, so players and
    // sects without a rank share one path.
    const rankOf = (place = 0) => place || Language.getString('public042');
    const show = (type: string, label: Label, key: 'rank0' | 'sect_rank') =>
      askRank(this, type, (rank) => (label.text = Language.getString(key, rankOf(rank?.order))), ANEW);
    show(PLAYER_RANK, this.myRankTxt, 'rank0');
    show(SECT_RANK, this.gangRankTxt, 'sect_rank');
  }

  override dispose(): void {
    // Without this check a second call would run the guide's step again.
    if (this.disposed) return;
    super.dispose();
    GuideManager.instance.execute(GuideConst.TYPE_MARTIALART_CHALLENGE, GuideConst.STEP_4);
  }

  // Tries and score

  private __infoHandler(): void {
    const { info } = App.martialArt;
    const now = App.clock.serverSecond;
    // A missing count is taken as 0, so the player doesn't look full before the info has come.
    const isFull = (info.foct || 0) >= MOST;
    // The next try is due one PERIOD after foclt. If PERIOD were 600, foclt 1000 and the clock
    // 1200, 400 seconds would remain. An overdue try gives 1 and not 0, because 0 means that all
    // tries are there and would stop the countdown.
    this.countdown = isFull ? 0 : Math.max(1, (info.foclt || now) + PERIOD - now);
    this.updateCount();
    showPart(this.timeLab, !isFull);
    // Called at once so that the time is drawn without waiting for a heartbeat. It also takes one
    // second off, so a countdown of 1 brings the overdue try back right here.
    this.__tickHandler();
    showDot(this.awardBtn, RedPointUtils.checkProvokeAward());
    const score = info.score || 0;
    // The first threshold above the score, which takes the list to be ascending. With thresholds
    // 10, 30 and 60, a score of 20 aims at 30 and fills the bar to 66; a score of 75 is past them
    // all, becomes its own target and fills it to 100.
    const target = App.martialArt.provokeScoreList.find((threshold) => threshold > score) ?? score;
    this.integralLab.text = Language.getString('public022', score, target);
    // The target is 0 only with no score and no threshold above it; the check avoids dividing by
    // it.
    this.awardBar.value = target ? Math.trunc((100 * score) / target) : 0;
    this.updateStanding();
  }

  private updateCount(): void {
    const tries = { left: () => App.martialArt.info.foct || 0, most: () => MOST };
    this.numLab.textFlow = parseMarkup(triesText(tries, 'martialart27'));
  }

  private updateStanding(): void {
    const { info, memberList, isHead } = App.martialArt;
    this.powerLab.text = Language.getString('martialart129', NumberUtil.goodsCount(App.player.totalCap));
    // Without a sect id the first emblem is used, so the index stays within the list.
    this.martialImg.source = `relic/${EMBLEMS[(info.fid || 1) - 1]}.png`;
    this.prestigeNum.text = Language.getString('sect_feats_have', info.feats || 0);
    this.medalNum.text = Language.getString('sect_merit_have', info.fm || 0);
    // The head is recognised by isHead, and the others by finding their uid in the map from duty
    // to member. Both sides are made strings, so a number and a string with the same digits match.
    // Who holds no duty gets the general title.
    const duty = isHead
      ? DUTIES[0]
      : DUTIES.find((each) => String(memberList.dumap[each]) === String(App.playerVo.uid));
    this.officialTxt.text = duty
      ? Language.getString(`martialart_${info.fid}_${duty}`)
      : Language.getString('martialart_duty_0');
  }

  private __tickHandler(): void {
    // At 0 all tries are there, so heartbeats do nothing until new info starts the countdown
    // again.
    if (!this.countdown) return;
    this.countdown--;
    const { info } = App.martialArt;
    if (this.countdown <= 0) {
      const now = App.clock.serverSecond;
      // The time moves on by a whole PERIOD and not to the present, so waiting time beyond one try
      // counts towards the next. With a PERIOD of 600, foclt 1000 and the clock at 2900, three
      // tries are due: foclt goes to 1600, 2200 and 2800 on three ticks, and then about 500
      // seconds remain, provided that MOST isn't reached before.
      info.foclt = (info.foclt || now) + PERIOD;
      info.foct = (info.foct || 0) + 1;
      const isFull = info.foct >= MOST;
      // Several may have come back meanwhile: then one joins each second.
      this.countdown = isFull ? 0 : Math.max(1, info.foclt + PERIOD - now);
      showPart(this.timeLab, !isFull);
      // Comes after foct has been raised, as the text reads it from the shared info. When the
      // count is full, the event below leads back into __infoHandler and from there into this
      // method, which returns at once because the countdown is 0 by then.
      this.updateCount();
      // Now the opponents call.
      if (isFull) DispatcherManager.dispatch(GEvent.MARTIALT_INFO);
    }
    const text = Language.getString('martialart28', DateUtil.format1(this.countdown));
    this.timeLab.textFlow = parseMarkup(text);
  }

  // Fights

  private __opponentsHandler(list: readonly Opponent[]): void {
    // Takes the last opponent who isn't stronger, which is the strongest such one only if the list
    // ascends by strength. With 500 for the player and 300, 450 and 900 in the list, the place is
    // 1. If all are stronger, the search gives -1 and the first row is marked instead.
    const match = Math.max(
      list.findLastIndex(({ cap }) => cap <= App.player.totalCap),
      0,
    );
    // Each opponent is copied, so the mark isn't written into the objects that came with the
    // event.
    this.opponents.replaceAll(list.map((one, place) => ({ ...one, isMatch: place === match })));
    // The guide's steps run for the first list only; later lists just replace the rows.
    if (this.isShown) return;
    this.isShown = true;
    // The rows are there a moment later.
    later(this, ROWS_COME, () => {
      const first = this.opponentList.getRendererAt(0) as MartialArtProvokeItem | undefined;
      const { TYPE_MARTIALART_CHALLENGE, TYPE_ROLE_PRESTIGEBTN, STEP_1, STEP_3 } = GuideConst;
      GuideManager.instance.execute(TYPE_MARTIALART_CHALLENGE, STEP_3, first?.fightBtn);
      GuideManager.instance.execute(TYPE_ROLE_PRESTIGEBTN, STEP_1, first?.fightBtn);
    });
  }

  /** Whoever wanted to fight without a try is asked whether to buy one. */
  private __refreshHandler(lacksTry = false): void {
    // The count is updated at once from the shared info, and again when new info arrives.
    MartialArtMsgProxy.provoke();
    this.updateCount();
    if (lacksTry) this.more?.suggest();
  }

  private __logHandler(log: readonly ProvokeLog[]): void {
    showLog([this.logLab1, this.logLab2, this.logLab3], log);
  }

  private __resultHandler(result: object): void {
    // A null result and an object without keys are treated alike: a tip instead of the popup.
    if (!Object.keys(result ?? {}).length) msgTip(Language.getString('martialart147'));
    else {
      // The remainder keeps the index below OPPONENTS: 5 becomes 2. With nothing selected, -1
      // stays -1, finds no opponent, and the rewards are worked out for level 0.
      const index = this.opponentList.selectedIndex % OPPONENTS;
      const popup = GObj.create(ProvokeSweepFrame);
      // The rewards are computed from the opponent's level and not read from the result. This has
      // to come before the refresh below, which asks for opponents who may take his place in the
      // list.
      popup.preData(victoryRewards(this.opponents.source[index]?.lv ?? 0));
      App.ui.pop(UIConst.SPORTS, 'ProvokeSweepFrame', popup);
    }
    // Done after an empty result, too, so the view and both rankings are brought up to date either
    // way.
    DispatcherManager.dispatch(GEvent.MARTIART_SHRESH);
    for (const type of [PLAYER_RANK, SECT_RANK]) RankMsgProxy.getRankList(type);
  }
}
