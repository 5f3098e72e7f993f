/*
 * Carries the couple's messages both ways: static methods send the player's requests, and what the
 * server answers is written into App.cp and announced by an event. Plain records go through the
 * table given to stateMessages, the rest through handlers. Those write first and dispatch
 * afterwards, so that a listener reads the new state. Results of notes and proposals change no
 * state and show at most a tip. The order of messages matters for a wedding, which is told from
 * the first information only by what came before it.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { LayerManager } from '#core/screens/LayerManager';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { Events } from '#engine';
import { type CoupleInfo, postTexts, proposalTexts, type WallEntry, type WallPage } from './protocol.ts';

interface Result {
  /**
   * The key into postTexts or proposalTexts.
   */
  res: number;
}

const { CpMsgProxy: In } = Incoming;
const { CpMsgProxy: Out } = Outgoing;

/** Blossoms over the whole screen: milliseconds for each picture, how often all of them play, and how large. */
const BLOSSOMS = { interval: 100, loops: 3, scale: 2.8 };

/**
 * Ties each message to the type of its body. Both ring messages stay plain objects, since their
 * content is handed on whole to ringInfo.take.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.updataCpInfo]: CoupleInfo;
    [In.updataCrossWallInfo]: WallPage;
    [In.resultPost]: Result;
    [In.resultPost2]: Result;
    [In.resultPropose]: Result;
    [In.updataCpdivorce]: { name?: string };
    [In.updataWallInfo]: { data: readonly WallEntry[] };
    [In.updateRingInfo]: object;
    [In.updateRingMoreInfo]: object;
    [In.updateSkillInfo]: Partial<typeof App.cp.skillInfo>;
    [In.updateCpsuit]: Partial<typeof App.cp.cpSuitInfo>;
    [In.updataCpToken]: Partial<typeof App.cp.cpTokenInfo>;
    [In.doubleRepairInfo]: { doubleRepairGrade: number };
  }
}

export class CpMsgProxy extends stateMessages({
  [In.updateSkillInfo]: { record: () => App.cp.skillInfo, event: GEvent.RING_SKILL_UPDATEINFO },
  [In.doubleRepairInfo]: {
    // The record is all of App.cp here, so the one field that belongs to the message is named.
    record: () => App.cp,
    fields: { doubleRepairGrade: {} },
    event: GEvent.DOUBLE_REPAIR_INFO,
  },
  [In.updateCpsuit]: { record: () => App.cp.cpSuitInfo, event: GEvent.CP_SUIT_UPDARE },
  [In.updataCpToken]: { record: () => App.cp.cpTokenInfo, event: GEvent.CP_PARTNER_UPINFO },
}) {
  /** Asks for what another player lets others see. It comes into `App.chat.playerInfoList`. */
  static readonly sendAskForOthersInfo = request<[uid: number | string]>(Out.sendAskForOthersInfo);

  static readonly sendDivorce = request(Out.sendDivorce);

  /** Asks somebody by name. */
  static sendSeek(name: string): void {
    // The name is the fourth argument of this message; the nulls hold the three places before it.
    App.socket.sendArgs(Out.sendSeek, null, null, null, name);
  }

  static readonly sendWallPage = request<[wall: number, page: number, size: number]>(Out.sendWallPage);
  /** Hangs a note on the wall in place of the last one; without words it is taken down. */
  static readonly sendWallPost = request<[wall: number, words: string | null]>(Out.sendWallPost);
  /** Answers somebody's note, which marries the two. */
  static readonly sendWallPropose = request<[wall: number, uid: number | string]>(Out.sendWallPropose);
  /** Accepts, by 1, or refuses somebody who has asked by name. */
  static readonly sendWallReply = request<[uid: number | string, answer: number]>(Out.sendWallReply);

  /** Buys pieces of the suit by their positions, 1 to 3 in rising order. */
  static readonly buyCpsuit = request<[parts: readonly number[]]>(Out.buyCpsuit);
  static readonly upstarCpsuit = request(Out.upstarCpsuit);
  static readonly cpTkoken = request<[op: number, a: number, b?: number]>(Out.cpTkoken);

  /** The first information tells how things stand; a wedding is what changes them later. */
  private isPlay = false;

  protected override addEvent(): void {
    // Whatever the base class registers would be lost without this call.
    super.addEvent();
    this.hear(In.updataCpInfo, this.__updataCpInfoHandler);
    this.hear(In.updataCpdivorce, this.__updataCpdivorceHandler);
    this.hear(In.updataWallInfo, this.__updataWallInfoHandler);
    this.hear(In.updataCrossWallInfo, this.__updataCrossWallInfoHandler);
    this.hear(In.resultPost, this.__resultPostHandler);
    this.hear(In.resultPost2, this.__resultPostHandler);
    this.hear(In.resultPropose, this.__resultProposeHandler);
    this.hear(In.updateRingInfo, this.__updateRingInfoHandler);
    this.hear(In.updateRingMoreInfo, this.__updateRingInfoHandler);
  }

  /**
   * The animation ends after its loops and then disposes of itself through COMPLETE, so the caller
   * has nothing to keep or to remove.
   */
  static starYahuaMc(): void {
    const { interval, loops, scale } = BLOSSOMS;
    const blossoms = App.uiEffFactory.getUIEffect(EffectData.JIEHUN_HUA, interval, loops);
    Object.assign(blossoms, { horizontalCenter: 0, verticalCenter: 0, scaleX: scale, scaleY: scale });
    blossoms.addEventListener(Events.COMPLETE, blossoms.dispose, blossoms);
    LayerManager.instance.addToLayer(blossoms, LayerManager.TOP);
  }

  /**
   * Handles the first information as well as every later change. The old isWed is needed twice,
   * for the blossoms and for the partner's card, so both comparisons rest on what was there before
   * App.cp is overwritten.
   */
  private __updataCpInfoHandler(info: CoupleInfo): void {
    const { cp } = App;
    // Only a step away from 0 after the first information counts as a wedding. Somebody who logs
    // in married also goes from 0 to 1, but isPlay is still false then, and no blossoms fall.
    if (info.isWed !== cp.isWed && cp.isWed === 0 && this.isPlay) {
      CpMsgProxy.starYahuaMc();
      if (!App.ui.getUIById(UIConst.CPFRAME)) App.ui.open(UIConst.CPFRAME);
    }
    // Set after the check above; set before it, each login of a married player would look like a
    // wedding.
    this.isPlay = true;
    const wasWed = cp.isWed;
    const { isWed, body, cap } = info;
    Object.assign(cp, { isWed, body, cap });
    if (isWed === 1) {
      // Object.assign copies undefined, too, so a field that is missing and has no default here
      // overwrites the old value.
      const { ct = 0, wooer, partner, partnerName = '', partnerBody, partnerSex, m_type: mType, ol } = info;
      Object.assign(cp, { ct, wooer, partner, partnerName, partnerBody, partnerSex, mType, ol });
      cp.ringInfo.wifeName = partnerName;
    } else becomeSingle();
    // By now cp.partner is the new partner after a wedding, and still the former one after a
    // divorce, because becomeSingle leaves it alone.
    if (isWed !== wasWed) askForPartner();
    DispatcherManager.dispatch(GEvent.CP_CPINFO);
  }

  private __updataCpdivorceHandler({ name }: { name?: string }): void {
    // Has to come before becomeSingle, which sets isWed to 0. If the couple's information has
    // already told of the divorce, isMarried is false and the card isn't asked for twice.
    if (App.cp.isMarried) askForPartner();
    becomeSingle();
    DispatcherManager.dispatch(GEvent.CP_CPINFO);
    msgTip(name ? Language.getString('couple_left', name) : Language.getString('couple_parted'));
  }

  private __updataWallInfoHandler({ data }: { data: readonly WallEntry[] }): void {
    App.cp.proposals = data;
    DispatcherManager.dispatch(GEvent.CP_WALL_PROPOSEINFO);
  }

  private __updataCrossWallInfoHandler(page: WallPage): void {
    const { cp } = App;
    const { pageNum, pageSize, totalPage, totalSize, status, activity, data } = page;
    Object.assign(cp, {
      crossPageNum: pageNum,
      crossPageSize: pageSize,
      crossTotalPage: totalPage,
      crossTotalSize: totalSize,
      crossState: status,
      activity,
    });
    // The array is emptied and refilled in place, so whoever holds it sees the new page. The
    // entries are copied one level deep, which keeps changes to them out of the message's body.
    cp.cpCrossWallInfo.splice(0, cp.cpCrossWallInfo.length, ...data.map((entry) => ({ ...entry })));
    DispatcherManager.dispatch(GEvent.CP_CROSS_WALL_UADATAINFO, cp.cpCrossWallInfo);
  }

  private __resultPostHandler({ res }: Result): void {
    tell(postTexts, res);
  }

  private __resultProposeHandler({ res }: Result): void {
    tell(proposalTexts, res);
  }

  private __updateRingInfoHandler(ring: Record<string, unknown>): void {
    App.cp.ringInfo.take(ring);
    DispatcherManager.dispatch(GEvent.RING_UPDATEINFO);
  }
}

/**
 * Clears only what says that there is a marriage. The partner's id and name stay, as askForPartner
 * may still need the id afterwards. No event is sent from here: both callers dispatch CP_CPINFO
 * once they are done.
 */
function becomeSingle(): void {
  Object.assign(App.cp, { isWed: 0, ct: 0 });
  App.cp.ringInfo.wifeName = null;
}

/** To whom the partner is married stands on his card, too. It is asked for again where it was seen. */
function askForPartner(): void {
  const { partner } = App.cp;
  if (App.chat.playerInfoList[partner]) CpMsgProxy.sendAskForOthersInfo(partner);
}

/** A result without a text of its own says nothing. */
function tell(texts: Record<number, TextKey | undefined>, result: number): void {
  const key = texts[result];
  if (key) msgTip(Language.getString(key));
}
