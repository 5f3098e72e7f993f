import { closeWhenOver } from '#activities/closeWhenOver';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { TurntableFrame } from '#activities/turntables/TurntableFrame';
import { App } from '#core/App';
import { passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { way } from '#core/tasks/sample/ways';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { findEntityFunny, postWheel, waitingBag } from './activities.ts';
import { EntityRecordPopUI } from './EntityRecordPopUI.ts';
import { EntityRewardPopUI } from './EntityRewardPopUI.ts';

/** The bosses that bring a spin, as the player reads it. */
const BOSSES = 30;

/** A wheel whose best prizes come by post: whoever wins one is asked where to. */
export class EntityRecordFrame extends TurntableFrame {
  declare descLabel: Label;
  declare addBtn: Button;
  protected readonly event = GEvent.ENTITY_REWARD_RESULT;

  protected get state() {
    return App.entityReward.entityRewardVO;
  }

  protected find = findEntityFunny;

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, postWheel);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.askAddress);
    this.addBtn.addEventListener(Events.TOUCH_TAP, () => TaskHelp.skip(way.anyBoss));
  }

  /** The dot in the bar leads here for a prize that waits, too. */
  override initData(): void {
    super.initData();
    if (this.record && waitingBag(this.record)) this.askAddress();
  }

  protected override draw(record: FunnyVo): void {
    super.draw(record);
    const text = Language.getString('entityDraw12', BOSSES, Number(record.p2) || 0, BOSSES);
    this.descLabel.textFlow = parseMarkup(text);
  }

  protected override play(record: FunnyVo): void {
    if (this.flow.isPlay) return;
    // A prize that waits comes first, also for a player without spins.
    const waiting = waitingBag(record);
    if (waiting) App.ui.popup(null, EntityRewardPopUI, null, waiting.id);
    else if (Number(record.p1) !== 1) super.play(record);
    else if (passes(...this.gates(record))) App.ui.popup(null, EntityRewardPopUI);
  }

  protected override settled(): void {
    super.settled();
    this.askAddress();
  }

  protected ask({ id }: FunnyVo): void {
    FunnyMsgProxy.sendSuperTurnRecord2(Math.trunc(id), 1);
  }

  protected send({ bagList }: FunnyVo): void {
    FunnyMsgProxy.sendSuperTurn2(bagList[this.type].id);
  }

  protected openRecords({ id }: FunnyVo): void {
    FunnyMsgProxy.sendSuperTurnRecord2(Math.trunc(id), 0);
    App.ui.popup(null, EntityRecordPopUI);
  }

  /** Not before the wheel has told what was won, and never twice. */
  private askAddress(): void {
    const { record } = this;
    if (!record || this.flow.isPlay || App.entityReward.isShow) return;
    const waiting = waitingBag(record);
    if (waiting || Number(record.p1) === 1) App.ui.popup(null, EntityRewardPopUI, null, waiting?.id);
  }
}
