/*
 * Carries the messages of the cloak ring between client and server. Ring levels and set grades go
 * into the records of `App.lordOfRingManager` by way of `stateMessages`, while stars and meals
 * need a handler of their own, since their message can also announce a new cloak. The send methods
 * don't touch the records; those change when messages come in.
 */
import { App } from '#core/App';
import { getCap } from '#core/data/fightingPower';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { templateOf } from '#core/growth/attributes';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { ObjectUtil } from '#core/ObjectUtil';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { CloakOp, cloakStars } from './growth.ts';

const { upg, starAndEat, total } = Incoming.LordOfRingMsgProxy;

/** The key of a cloak that has just been found, before its number. */
const FOUND = 'a_';

declare module '#core/net/bodies' {
  interface Bodies {
    [upg]: Partial<typeof App.lordOfRingManager.upgData>;
    [total]: Partial<typeof App.lordOfRingManager.totalData>;
    [starAndEat]: Record<string, number>;
  }
}

export class LordOfRingMsgProxy extends stateMessages({
  [upg]: { record: () => App.lordOfRingManager.upgData, event: GEvent.LORD_UPG },
  [total]: { record: () => App.lordOfRingManager.totalData, event: GEvent.LORD_TOTAL },
}) {
  private static readonly sendCloak = request<[op: number, cloak: number]>(
    Outgoing.LordOfRingMsgProxy.sendStar,
  );
  private static readonly sendSet = request<[op: 1, set: number]>(
    Outgoing.LordOfRingMsgProxy.sendActivateTotal,
  );

  static sendStar(cloak: number): void {
    LordOfRingMsgProxy.sendCloak(CloakOp.STAR, cloak);
  }

  static sendWear(cloak: number): void {
    LordOfRingMsgProxy.sendCloak(CloakOp.WEAR, cloak);
  }

  static sendActivateTotal(set: number): void {
    LordOfRingMsgProxy.sendSet(1, set);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.hear(starAndEat, this.__starAndEatHandler);
  }

  /** A message that tells of a new cloak says nothing else. */
  private __starAndEatHandler(body: Record<string, number>): void {
    // Meal keys such as `gat_12` don't contain `a_`, so they aren't taken for a find. From `a_12`
    // the two characters of the prefix are cut and 12 is left, which needs the prefix to stand at
    // the very start of the key.
    const found = Object.keys(body).find((key) => key.includes(FOUND));
    if (found) {
      celebrate(Number.parseInt(found.slice(FOUND.length), 10));
      // Leaves before the copy, so the announcement key never gets into the record. No event goes
      // out either.
      return;
    }
    // The record is filled before the event goes out, because listeners read stars and meals back
    // from the manager.
    ObjectUtil.oto(body, App.lordOfRingManager.starAndEatData);
    DispatcherManager.dispatch(GEvent.LORD_STAR_EAT);
  }
}

function celebrate(cloak: number): void {
  const template = templateOf(cloakStars, cloak);
  if (!template) return;
  const { name = '', attrid = 0, p5 = '' } = template;
  // This is the power of the plain attributes behind `attrid`, without the growth by stars that
  // `cloakStars` works out.
  const power = getCap(TemplateManager.getAttriTempsById(attrid));
  App.activateTip.show(cloakStars.master, name, power, p5, AvatarConsts.PART_CLOAK);
}
