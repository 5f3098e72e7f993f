/*
 * Runs a visit to the garden from init to dispose. It places other players around the pool, turns
 * question events into walks and answers, and uses the heartbeat to ask for pay, to send somebody
 * strolling and to see where the player stands. The current question is shared by these paths:
 * while it is set nobody strolls, and without it no answer is sent. Rewards are summed during the
 * visit and shown once at its end. The three panels exist only in a watched scene, so the handlers
 * work without them too.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { OfflineRevenueInfo } from '#core/player/OfflineRevenueInfo';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { rolls } from '#scene/battle/rolls';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import { MapSharedObiter } from '#scene/observers/MapSharedObiter';
import type { RoleMessage } from '#scene/observers/roles';
import { LeisureAnswerView } from './LeisureAnswerView.ts';
import { LeisureChatBar } from './LeisureChatBar.ts';
import { LeisureHelpBar } from './LeisureHelpBar.ts';
import { LeisureMsgProxy } from './LeisureMsgProxy.ts';
import type { Choice, Question } from './protocol.ts';
import { AREAS, COMMENTS, POOL, RADIUS } from './rules.ts';

interface Place {
  x: number;
  y: number;
}

/** Seconds between two payments, and between two walks of somebody. */
const PAY = 10;
const STROLL = 3;
/** How far from the pool people walk. */
const AROUND = { x: 430, y: 240 } as const;

/** The peach garden: people rest by the pool, and answer questions by where they go. */
export class MapLeisureObiter extends MapSharedObiter {
  private readonly areaDict = AREAS;
  private readonly poolCenter = POOL;
  private readonly radius = RADIUS;
  /** What this visit has brought, by goods. */
  readonly totalReward: Record<number, number> = {};
  private inTime = 0;
  /**
   * Counts heartbeats of this visit; PAY and STROLL are measured against it.
   */
  private seconds = 0;
  /**
   * Null between questions, and again as soon as the right answer is shown.
   */
  private question: Question | null = null;
  private help: LeisureHelpBar | null = null;
  private chatBar: LeisureChatBar | null = null;
  private answerView: LeisureAnswerView | null = null;

  protected override init(): void {
    super.init();
    this.addEvent();
    this.inTime = App.clock.serverSecond;
    // The events are already bound at this point, so an unwatched scene goes on earning and
    // answering the server; it merely gets no panels.
    if (!App.scene.watched) return;
    this.help = new LeisureHelpBar();
    this.chatBar = new LeisureChatBar();
    this.answerView = new LeisureAnswerView();
    for (const panel of [this.help, this.chatBar, this.answerView]) panel.show();
    BottomToolsBar.instance.hideChatBar();
    App.barrage.curView.limitTopBarrage(true);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.QUESTION_PRE, (next?: { time?: number }) => this.answerView?.announce(next?.time));
    this.listen(GEvent.QUESTION_UPDATE, this.__questionHandler);
    this.listen(GEvent.SELECT_LEISURE_ANSWER, this.__selectHandler);
    this.listen(GEvent.OTHER_PLAYER_SELECT, this.__otherSelectHandler);
    this.listen(GEvent.UPDATE_LEISURE_REWARD, this.__rewardHandler);
    this.listen(GEvent.LEISURE_RESET_POSITION, this.__resetHandler);
    this.listen(GEvent.BACK_TO_CHARTER, () => App.scene.enterChapter());
    this.listen(KsEvent.GAME_RECONNECTION, () => LeisureMsgProxy.sendLeisureReconnect());
    this.listen(KsEvent.HEARTBEAT, this.__heartHandler);
  }

  // People

  protected override __addRoleHandler(messages: readonly RoleMessage[]): void {
    // The new place is spread last, so it replaces any x and y of the message.
    super.__addRoleHandler(messages.map((message) => ({ ...message, ...this.byThePool() })));
    for (const { id } of messages) this._roleDict[id]?.disposeFollow();
  }

  private byThePool(): Place {
    const angle = rolls.between(0, 2 * Math.PI);
    // The share of the ellipse's reach, never below 0.45, which keeps the middle free. With angle
    // 0 and a share of 0.5 somebody stands 215 to the right of the centre.
    const far = rolls.between(0.45, 1);
    const { x, y } = this.poolCenter;
    return {
      x: Math.round(x + far * AROUND.x * Math.cos(angle)),
      y: Math.round(y + far * AROUND.y * Math.sin(angle)),
    };
  }

  private within(area: number): Place {
    const { x, y } = this.areaDict[area];
    // At most 0.7 of the radius on each axis. Even with both at their greatest the distance is
    // about 0.99 of the radius, so the place still lies in the circle that areaAt tests.
    const off = () => Math.round(rolls.between(-this.radius, this.radius) * 0.7);
    return { x: x + off(), y: y + off() };
  }

  /** Somebody takes a walk. The player rests until he is led. */
  private stroll(): void {
    const roles = Object.values(this._roleDict);
    // An empty list gives no role here, which the check below passes over.
    const role: RoleHandler | undefined = roles[Math.floor(rolls.between(0, roles.length))];
    // During a question nobody strolls, or people would wander out of the areas they have chosen.
    if (role && !this.question) role.paths = [this.byThePool()];
  }

  // Questions

  private __questionHandler(question: Question): void {
    // Compared before the field is overwritten. The message that shows the right answer carries
    // the same number and so doesn't count as new.
    const isNew = question.no !== this.question?.no;
    this.question = question.right ? null : question;
    this.answerView?.ask(question);
    // Somebody who already stands in an area when a question begins answers at once, without
    // waiting for the next heartbeat.
    if (isNew) this.checkArea();
  }

  private __selectHandler(area: number): void {
    if (!this.question || !this.areaDict[area]) return;
    // Noted before the walk begins, so that checkArea doesn't choose the same area again when the
    // player arrives.
    this.question.own = area;
    LeisureMsgProxy.sendAnswer(this.question.no, area);
    // Whoever chose by walking is already inside and stays where he is; only a choice made from
    // elsewhere starts a walk.
    if (this._playerHandler && this.areaAt(this._playerHandler) !== area)
      this._playerHandler.paths = [this.within(area)];
  }

  private __otherSelectHandler({ id, area }: Choice): void {
    const role = this._roleDict[id];
    if (role && this.areaDict[area]) role.paths = [this.within(area)];
  }

  /** After the last question all come back to the pool. */
  private __resetHandler(): void {
    for (const role of [this._playerHandler, ...Object.values(this._roleDict)])
      if (role) role.paths = [this.byThePool()];
  }

  /**
   * Gives the number of the area around a point, its edge included, or 0 outside of them all.
   * checkArea relies on 0 being no area.
   */
  private areaAt({ x, y }: Place): number {
    const near = Object.entries(this.areaDict).find(
      ([, area]) => Math.hypot(area.x - x, area.y - y) <= this.radius,
    );
    return Number(near?.[0] ?? 0);
  }

  /** Whoever walks into an area has answered. */
  private checkArea(): void {
    const area = this._playerHandler ? this.areaAt(this._playerHandler) : 0;
    // Standing still in the area already chosen sends nothing more, while a move to the other one
    // is a new choice.
    if (!this.question || !area || area === this.question.own) return;
    this.answerView?.choose(area);
  }

  // Earnings

  private __heartHandler(): void {
    this.seconds++;
    if (this.seconds % PAY === 0) LeisureMsgProxy.sendUpdateProfit();
    if (this.seconds % STROLL === 0) this.stroll();
    // On a heartbeat only a player at rest is checked, so crossing an area on the way elsewhere is
    // no answer.
    if (this._playerHandler?.isIdle) this.checkArea();
  }

  private __rewardHandler(won: Record<string, number> = {}): void {
    // Each message brings an addition, not a total: 5 and then 7 of the same goods make 12.
    for (const [tid, count] of Object.entries(won))
      this.totalReward[Number(tid)] = (this.totalReward[Number(tid)] ?? 0) + count;
  }

  private showOffline(): void {
    const { TID_GOLD_ID, TID_EXP_ID, TID_FAIRYISM_ID, GOLD_PIG_TIDS } = StaticData;
    const earned = Object.entries(this.totalReward);
    // A visit that brought nothing ends without a window.
    if (!earned.length || !App.scene.watched) return;
    // Both sums start at 0 because several goods can be added to each; gold, experience and
    // fairyism have a single id and are simply assigned.
    const info = Object.assign(new OfflineRevenueInfo(), { isLeisure: 1, gwz: 0, ic: 0 });
    for (const [id, count] of earned) {
      const tid = Number(id);
      if (tid === TID_GOLD_ID) info.gold = count;
      else if (tid === TID_EXP_ID) info.gp = count;
      else if (tid === TID_FAIRYISM_ID) info.fairyism = count;
      else if (GOLD_PIG_TIDS.includes(tid)) info.gwz += count;
      else info.ic += count;
    }
    info.time = App.clock.serverSecond - this.inTime;
    info.grade = App.playerVo.grade;
    void App.ui.popupByName(null, 'OfflineRevenueFrame', info, 0);
  }

  override exit(): void {
    App.scene.enterChapter();
  }

  override dispose(): void {
    // Read before anything is taken down, and used below to decide whether the usual chat bar
    // returns.
    const { watched } = App.scene;
    super.dispose();
    for (const panel of [this.help, this.chatBar, this.answerView]) GObj.disposeObject(panel);
    // Set to null so that the optional calls in the handlers skip panels that are gone.
    this.help = this.chatBar = this.answerView = null;
    App.barrage.changType(0);
    App.barrage.curView.limitTopBarrage(false);
    App.barrage.barrgageDict[COMMENTS]?.splice(0);
    if (watched) BottomToolsBar.instance.showChatBar();
    this.showOffline();
    // The array is readonly on the manager, so it is emptied in place, and the next visit starts
    // without old comments.
    App.leisure.chatInfo.length = 0;
  }
}
