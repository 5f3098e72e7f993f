/*
 * Carries the goddesses' requests to the server and its answers back. Each answer is first merged
 * into `App.goddessWar` and then dispatched as an event, so listeners that read the manager find
 * the new levels. Body, skills and pieces each have their own message and event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { goddessUpgrade, goddessSkillUp, goddessEquipUp } = Incoming.GoddessWarMsgProxy;
const { GoddessWarMsgProxy: Out } = Outgoing;

type Numbers = Record<string, number>;

export class GoddessWarMsgProxy extends MessageProxy {
  static readonly requestBodyData = request<[op: number, goddess: number]>(Out.requestBodyData);
  static readonly requestSkillData = request<[op: 1, goddess: number]>(Out.requestSkillData);
  static readonly requestEquipData = request<[op: 1, piece: number]>(Out.requestEquipData);

  protected override addEvent(): void {
    this.hear(goddessUpgrade, (levels: Numbers) => {
      const { 1: first = 0 } = levels;
      // The old level must be compared before the next line stores the new one, or the two would
      // never differ. The player's own attributes are touched only when the first goddess's level
      // has changed.
      if (first !== App.goddessWar.getBodyLevel(1)) App.player.playerAttrsInfo.godStage = first;
      App.goddessWar.bodyData = levels;
      DispatcherManager.dispatch(GEvent.GODDESS_WAR_BODY, levels);
    });
    this.hear(goddessSkillUp, (levels: Numbers) => {
      App.goddessWar.skillData = levels;
      DispatcherManager.dispatch(GEvent.GODDESS_WAR_SKILL, levels);
    });
    this.hear(goddessEquipUp, (levels: Numbers) => {
      App.goddessWar.equipData = levels;
      DispatcherManager.dispatch(GEvent.GODDESS_WAR_EQUIP, levels);
    });
  }
}
