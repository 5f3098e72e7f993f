/*
 * Takes the server's harmony messages into App.harmony and raises the events that tell views of
 * them; the static members are the requests going the other way. What an event tells of is stored
 * before it is dispatched, so a listener can read App.harmony at once. Messages may be partial,
 * and a field that is left out keeps its former value.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DateUtil } from '#core/text/DateUtil';
import type { HarmonyBoss, HarmonyDraw, HarmonyKing } from './HarmonyManager.ts';

const { HarmonyMsgProxy: Tell } = Incoming;
const { HarmonyMsgProxy: Ask } = Outgoing;

/**
 * Lets a field be missing or null. The handlers use ?? on both, so either means that there is no
 * news.
 */
type Maybe<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

type Panel = Maybe<{
  nextChallengeTime: number;
  count: number;
  enterHarmony: number;
  redBagStatus: number;
  kingInfo: HarmonyKing;
  areas: number;
  offline: number;
}>;

/**
 * The sender's fields are typed from SENDER, so the list decides both what a message may hold and
 * what is stored.
 */
type RedBag = Maybe<{ status: number; uid: number | string; redBagStatus: number }> &
  Partial<Record<(typeof SENDER)[number], unknown>>;

interface BossMessage {
  bossInfo?: HarmonyBoss;
  bossstage?: number;
  damage?: number;
  /** So much of it was done in the fight that goes on. */
  counted?: number;
  /** The second at which the player's fight ends. */
  until?: number;
}

/** What the armour's message may hold, where it goes, and what is raised then. */
const ARMOUR = {
  steps: ['stepInfo', GEvent.HARMONY_ARMOR_STEP_INFO],
  grades: ['gradeInfo', GEvent.HARMONY_ARMOR_GRADE_INFO],
  stepSuit: ['stepSuitInfo', GEvent.HARMONY_ARMOR_STEP_SUIT_INFO],
  gradeSuit: ['gradeSuitInfo', GEvent.HARMONY_ARMOR_GRADE_SUIT_INFO],
  gifts: ['armorGiftStatus', GEvent.HARMONY_ARMOR_GIFT_STATUS],
} as const;
type ArmourMessage = { [Field in keyof typeof ARMOUR]?: Record<string, number> };

/** What is kept of whoever sends a red bag, in this order. */
const SENDER = ['h', 'hm', 'n', 's', 'u', 'v'] as const;
const RED_BAG = 'HarmonyRedBagPopUi';

declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.harmonySelfMsg]: Panel | null;
    [Tell.harmonySendRed]: RedBag | null;
    [Tell.harmonyBossUpdate]: BossMessage;
    [Tell.harmonyArmorStepInfo]: ArmourMessage;
    [Tell.harmonyTreasureInfo]: Record<string, number>;
    [Tell.harmonyDrawInfo]: HarmonyDraw;
    [Tell.harmonyBattleResult]: { won: boolean; king?: HarmonyKing };
  }
}

export class HarmonyMsgProxy extends MessageProxy {
  /**
   * The private handlers are handed over as bare methods. None of them uses `this`; one that did
   * would depend on how hear calls it.
   */
  protected override addEvent(): void {
    this.hear(Tell.harmonySelfMsg, this.__harmonySelfMsg);
    this.hear(Tell.harmonySendRed, this.__harmonySendRed);
    this.hear(Tell.harmonyBossUpdate, this.__harmonyBoss);
    this.hear(Tell.harmonyBattleResult, (result) =>
      DispatcherManager.dispatch(GEvent.HARMONY_BATTLE_RESULT, result),
    );
    this.hear(Tell.harmonyArmorStepInfo, this.__armour);
    // Merging keeps the entries that a message doesn't mention, so a single claim can arrive
    // alone. The record itself stays the same object.
    this.hear(Tell.harmonyTreasureInfo, (treasure: Record<string, number>) => {
      Object.assign(App.harmony.hmtreasureInfo, treasure);
      DispatcherManager.dispatch(GEvent.HARMONY_TREASURE_INFO);
    });
    // The message at login holds only the step, so won in drawInfo can be that of an earlier draw.
    // The event carries the message itself, which shows whether prizes came with it.
    this.hear(Tell.harmonyDrawInfo, (draw: HarmonyDraw) => {
      Object.assign(App.harmony.drawInfo, draw);
      DispatcherManager.dispatch(GEvent.HARMONY_DRAW_INFO, draw);
    });
  }

  private __armour(message: ArmourMessage): void {
    // One message may hold several of the fields, and each one present raises its own event.
    for (const [field, [record, event]] of Object.entries(ARMOUR)) {
      const values = message[field as keyof ArmourMessage];
      if (!values) continue;
      const known: Record<string, number> = App.harmony[record];
      // This has to come before the merge, or the old values would be gone. An unknown part counts
      // as 0: with { 1: 2 } known, { 1: 3 } and { 2: 1 } are both a rise, { 1: 2 } is not.
      const hasRisen = Object.entries(values).some(([part, grade]) => grade > (known[part] ?? 0));
      // A higher suit opens gifts that the player hasn't looked at yet.
      if (hasRisen && (field === 'stepSuit' || field === 'gradeSuit')) App.harmony.armorGiftRed = 0;
      Object.assign(known, values);
      DispatcherManager.dispatch(event);
    }
  }

  private __harmonySelfMsg(panel?: Panel | null): void {
    if (!panel) return;
    const { dsaInfo } = App.harmony;
    const { nextChallengeTime, count, enterHarmony, redBagStatus } = panel;
    // A 0 is news and gets stored, which || would not do: redBagStatus 0 sets isGet back to 0.
    dsaInfo.ct = nextChallengeTime ?? dsaInfo.ct;
    dsaInfo.count = count ?? dsaInfo.count;
    dsaInfo.io = enterHarmony ?? dsaInfo.io;
    dsaInfo.isGet = redBagStatus ?? dsaInfo.isGet;
    dsaInfo.kingInfo = panel.kingInfo ?? dsaInfo.kingInfo;
    dsaInfo.areas = panel.areas ?? dsaInfo.areas;
    dsaInfo.offline = panel.offline ?? dsaInfo.offline;
    // Raised only when the panel speaks of the red bag, and 0 counts as speaking of it.
    if (redBagStatus !== undefined && redBagStatus !== null) DispatcherManager.dispatch(GEvent.HARMONY_RB);
    DispatcherManager.dispatch(GEvent.HARMONY_PANEL_INFO);
  }

  private __harmonySendRed(bag?: RedBag | null): void {
    if (!bag) return;
    const { harmony } = App;
    harmony.isSendRedBag = bag.status ?? harmony.isSendRedBag;
    harmony.kingUid = bag.uid ?? harmony.kingUid;
    harmony.dsaInfo.isGet = bag.redBagStatus ?? harmony.dsaInfo.isGet;
    // Without n the message changes the states above but neither the stored sender nor the popup.
    if (bag.n !== undefined && bag.n !== null) {
      harmony.sender = JSON.stringify(Object.fromEntries(SENDER.map((field) => [field, bag[field]])));
      // The popup opens only for a bag that is sent, not yet taken and within its hours. The
      // states were updated above, so this judges by the new ones.
      const isWaiting = Number(harmony.isSendRedBag) === 1 && Number(harmony.dsaInfo.isGet) === 0;
      if (isWaiting && isRedBagTime() && App.ui.hasPopup(RED_BAG)) App.ui.popupByName(null, RED_BAG);
    }
    DispatcherManager.dispatch(GEvent.HARMONY_RED_BAG);
  }

  private __harmonyBoss({ bossInfo, bossstage, damage, counted, until }: BossMessage): void {
    const { harmony } = App;
    if (until !== undefined) harmony.mapTime = until;
    harmony.damage = damage ?? harmony.damage;
    harmony.counted = counted ?? harmony.counted;
    // The boss is replaced as a whole, not merged. Damage and counted are stored by now, but
    // bossstage is not, so listeners to this event still see the former stage.
    if (bossInfo) {
      harmony.bossInfo = bossInfo;
      DispatcherManager.dispatch(GEvent.HARMONY_BOSS_UPDATE);
    }
    // Only a missing stage ends here; 0 is stored and announced, as when no stage is claimed.
    if (bossstage === undefined) return;
    harmony.bossstage = bossstage;
    DispatcherManager.dispatch(GEvent.HARMONY_BOX_STATE_UPDATE);
  }

  static readonly reqDarkShadowInfo = request<[operation: number]>(Ask.reqDarkShadowInfo);
  static readonly sendHarmonyBoss = request<[operation: number]>(Ask.sendHarmonyBoss);
  static readonly sendHarmonyBossStage = request<[stage: number]>(Ask.sendHarmonyBossStage);
  static readonly armorStepSuitUpgrade = request(Ask.armorStepSuitUpgrade);
  static readonly armorGradeSuitUpgrade = request(Ask.armorGradeSuitUpgrade);
  /**
   * The server takes 10 as ten notes and any other count as one.
   */
  static readonly sendHarmonyDraw = request<[count: number]>(Ask.sendHarmonyDraw);
  static readonly getArmorGift = request<[key: string]>(Ask.getArmorGift);
  static readonly sendGetGiftBag = request<[operation: number, points: number, track: number]>(
    Ask.sendGetGiftBag,
  );
  static readonly sendGetAllGiftBag = request<[operation: number]>(Ask.sendGetAllGiftBag);
}

function isRedBagTime(): boolean {
  const [from, to] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.HARMONY_SHOW_RED_BAG),
    'numbers',
  );
  // Both ends are left out: between 100 and 200, second 100 is too early and 101 is in time. A
  // missing bound makes the comparison false, and the popup stays shut.
  const now = DateUtil.getTodaySecond();
  return from < now && now < to;
}
