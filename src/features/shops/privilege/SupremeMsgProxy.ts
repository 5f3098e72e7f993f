/*
 * Carries what the server tells of the privilege cards, the ten privileges and the children's
 * training into the state held by `App`, and sends the player's requests. Two messages go into the
 * records named for `stateMessages`, the other four to handlers of their own. Three of these
 * dispatch an event after writing, so listeners read the new values; the one for the peak card
 * only writes. The static senders change nothing here themselves.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TenPrivilegeVo } from './PrivilegeManager.ts';
import type { ChildAloneVo } from './places/ChildAloneVo.ts';

const In = Incoming.SupremeMsgProxy;
const Out = Outgoing.SupremeMsgProxy;

/**
 * A field may be absent or null. The card handlers take both to mean that the old value stays.
 */
type Maybe<T> = { [Field in keyof T]?: T[Field] | null };

/** Cards owned (o), rewards taken (c), and the trial of the silver card. */
export type CardMessage = Maybe<
  Record<'o1' | 'o2' | 'o3' | 'c1' | 'c2' | 'c3', boolean> & Record<'pce' | 'pcn', number>
>;
type PeakMessage = Maybe<Record<'e1' | 'g1' | 'g1_1' | 'gp1_1', number>>;

/** Places in which children train alone, by their types. */
interface ChildAloneMessage {
  places: Record<string, Partial<ChildAloneVo>>;
}

const CARD_FIELDS = {
  o1: 'isSilver',
  o2: 'isGold',
  o3: 'isPoint',
  c1: 'isgetSilver',
  c2: 'isgetGold',
  c3: 'isgetPoint',
} as const;
const CLAIMS = ['c1', 'c2', 'c3'] as const;

function tenPrivilege(): TenPrivilegeVo {
  // Created when first asked for and kept from then on. While it is null, `checkTenPrivilege`
  // answers false.
  App.privilege.tenPrivilegeVo ??= new TenPrivilegeVo();
  return App.privilege.tenPrivilegeVo;
}

function peakPrivilege(): object {
  App.privilege.peakPrivilegeVo ??= { grade: 1, gp: 0 };
  return App.privilege.peakPrivilegeVo;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.supremeCardUpdate]: CardMessage;
    [In.message1180]: PeakMessage;
    [In.childAlone]: ChildAloneMessage;
    [In.privilegeInfoUpdate]: Record<string, number[] | null>;
  }
}

export class SupremeMsgProxy extends stateMessages({
  [Incoming.PlayerMsgProxy.tenPrivilegeInfo]: {
    record: tenPrivilege,
    event: {
      grade: GEvent.TEN_PRIVILEGE_INFO,
      goodsMap: GEvent.TEN_PRIVILEGE_REWARD_INFO,
      endTime: GEvent.TEN_PRIVILEGE_EXPIRE,
    },
  },
  [In.peakPrivilege]: { record: peakPrivilege, event: GEvent.PEAK_PRIVILEGE_INFO },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.supremeCardUpdate, this.__cardHandler);
    this.hear(In.privilegeInfoUpdate, this.__checkListHandler);
    this.hear(In.message1180, this.__peakCardHandler);
    this.hear(In.childAlone, this.__childAloneHandler);
  }

  /** The event says whether a claim was told of. */
  private __cardHandler(body: CardMessage): void {
    const { supreme } = App;
    // With `??` an explicit false still counts: `o1: false` takes the silver card away, while a
    // missing or null `o1` keeps it as it was.
    for (const field of Object.keys(CARD_FIELDS) as (keyof typeof CARD_FIELDS)[])
      supreme.supremeVO[CARD_FIELDS[field]] = body[field] ?? supreme.supremeVO[CARD_FIELDS[field]];
    supreme.expSilverTime = body.pce ?? supreme.expSilverTime;
    supreme.expSilver = body.pcn ?? supreme.expSilver;
    // Has to follow the writes above, because `canTry` reads the silver card and both trial
    // fields. Without `pcn` the light of the hall stays as it is.
    if (typeof body.pcn === 'number') App.privilege.privilegePointStatus = supreme.canTry;
    // A claim that is false was told of, too: `{ c1: false }` dispatches true, while `{ o1: true
    // }` dispatches false.
    const isClaim = CLAIMS.some((field) => (body[field] ?? undefined) !== undefined);
    DispatcherManager.dispatch(GEvent.SUPREME_CARD_UPDATE, isClaim);
  }

  private __checkListHandler(lists: Record<string, number[] | null>): void {
    // Each list named here is replaced whole, and null empties it; lists not named stay. The ids
    // become keys, so [3, 5] turns into { 3: 1, 5: 1 } and duplicates fall together.
    for (const [name, ids] of Object.entries(lists))
      App.privilege.privilegeCheckDict[name] = Object.fromEntries((ids ?? []).map((id) => [id, 1]));
    DispatcherManager.dispatch(GEvent.PRIVILEGE_INFO_UPDATE);
  }

  private __childAloneHandler({ places }: ChildAloneMessage): void {
    const { privilege } = App;
    // `placeOf` makes a place at its first mention. Assigning onto it keeps the object that others
    // may hold, along with the fields this message leaves out.
    for (const [type, place] of Object.entries(places)) Object.assign(privilege.placeOf(Number(type)), place);
    App.child.getChildAloneList();
    DispatcherManager.dispatch(GEvent.CHILD_ALONE);
  }

  /** A level that no template describes leaves what it would bring, and the experience, as they were. */
  private __peakCardHandler({ e1, g1, g1_1: level, gp1_1: experience }: PeakMessage): void {
    const card = App.supreme.supremeVO;
    card.peakCardpastTime = e1 ?? card.peakCardpastTime;
    // 0 means false and any other number true; an absent or null field changes nothing.
    if (typeof g1 === 'number') card.isGetPeak = g1 !== 0;
    if (typeof level === 'number') {
      card.peakCardLvl = level;
      // Level 0 borrows the template of level 1, while `peakCardLvl` keeps the 0.
      const id = StaticData.NEW_WEEK_CARD_DATA + (level || 1);
      const template = TemplateManager.upgradeTempCate?.getGradeTempByTId(id);
      if (!template) return;
      const values = parseNotation(String(template.p5 ?? ''), 'rows').map(([, value]) => Math.trunc(value));
      // Position alone decides which value is which, so the rows of `p5` must keep this order. A
      // missing row would set its field to undefined.
      [card.peakCardDayGet, card.peakCardOutDoor, card.peakCardquipExp, card.peakCardCpGet] = values;
    }
    card.peakCardExp = experience ?? card.peakCardExp;
  }

  /** Does something with a card, by its kind: one of `CardAction`. */
  static sendActivateCard(kind: number, action: number): void {
    App.socket.sendArgs(Out.sendActivateCard, kind, action);
  }

  /** Changes a list of what is done without asking. */
  static sendPrivilegeCheckType(type: number, id: number, isOn: number): void {
    App.socket.sendArgs(Out.sendPrivilegeCheckType, type, id, isOn);
  }

  /** Takes today's jade of a time card. */
  static sendCardPrivilege(value: number): void {
    App.socket.sendArgs(Out.sendCardPrivilege, value);
  }

  /** Sends a child, by its kind, to train in a place. */
  static sendChildAlone(place: number, child: number): void {
    App.socket.sendArgs(Out.sendChildAlone, place, child);
  }
}
