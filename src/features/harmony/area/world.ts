import { cardOfMadeUp, personOf, powerOfMadeUp, townsfolk } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { withBits } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { attributesOf, heads } from '#server/core/records';
import { leaveWord } from '#server/core/word';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import type { HarmonyKing } from '../state/HarmonyManager.ts';
import { isHarmonyReady } from '../state/sample/isHarmonyReady.ts';
import { AREAS, AreaOp, BAG_GOLD, PREVIEW } from './areas.ts';

const { HarmonyMsgProxy: Tell } = Incoming;

/** Entries of a day, of which each challenge takes one. */
const ENTRIES = 5;
/** Seconds away from the area, after which it has brought something by itself. */
const AWAY = 3600;
const SURE = 1.3;
/** Seconds after the beginning of its hours in which the red bag is announced. */
const LATER = 3;

/** Who holds the area of a realm; 0 for the strongest made-up player. */
const crown = slice('darkShadow', () => ({
  king: 0,
  /** The day on which the holder has last sent his red bag. */
  bag: 0,
}));
const own = slice('darkShadowArea', () => ({
  entered: 0,
  used: 0,
  last: 0,
  areas: 0,
  left: 0,
  offline: 0,
  bag: 0,
}));

const firstOf = (player: Player) => townsfolk(player.realm)[0];

function kingOf(player: Player): HarmonyKing {
  const { king } = crown(player.realm);
  const holder = king ? personOf(player, king) : undefined;
  if (holder?.role) {
    const { id: uid, name, sex, vip, power: cap } = holder;
    const { currentHead: head, currentFrame: hfrm } = heads(holder.role);
    return { uid, name, sex, vip, cap, head, hfrm };
  }
  const one = firstOf(player);
  const { head, frame } = cardOfMadeUp(one, player).player as { head?: number; frame?: number };
  const { id: uid, name, sex, vip } = one;
  return { uid, name, sex, vip, cap: powerOfMadeUp(one, player), head, hfrm: frame };
}

function tell(player: Player): void {
  const { entered, used, last, areas, offline } = own(player);
  player.send(Tell.harmonySelfMsg, {
    nextChallengeTime: last,
    count: Math.max(0, ENTRIES - used),
    enterHarmony: entered,
    kingInfo: kingOf(player),
    areas,
    offline,
  });
}

// The red bag of the day

const hours = () =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.HARMONY_SHOW_RED_BAG), 'numbers');

/** Made-up players send theirs as the hours begin. */
function isSent({ realm, game }: Player): boolean {
  const { king, bag } = crown(realm);
  const today = game.clock.today();
  return king ? bag === today : game.clock.second() >= today + hours()[0];
}

const hasOpened = (player: Player) => own(player).bag === player.game.clock.today();

/** Whoever has entered the area hears of it. */
function tellBag(player: Player): void {
  if (!own(player).entered) return;
  const { uid, name: n, sex: s, vip: v, head: h, hfrm: hm } = kingOf(player);
  const status = Number(isSent(player));
  const sender = status && { n, s, v, h, hm, u: uid };
  player.send(Tell.harmonySendRed, { status, uid, redBagStatus: Number(hasOpened(player)), ...sender });
}

const tellBags = ({ realm }: Player): void => realm.game.players.online(realm.id).forEach(tellBag);

function sendBag(player: Player): void {
  if (crown(player.realm).king !== player.id || isSent(player) || !isBagTime(player)) return;
  crown(player.realm).bag = player.game.clock.today();
  tellBags(player);
}

function isBagTime({ game }: Player): boolean {
  const [from, to] = hours();
  const second = game.clock.second() - game.clock.today();
  return from <= second && second < to;
}

function openBag(player: Player): void {
  if (!own(player).entered || !isSent(player) || !isBagTime(player) || hasOpened(player)) return;
  own(player).bag = player.game.clock.today();
  give(player, { tid: StaticData.TID_POINT_ID, count: BAG_GOLD }, { show: true });
  tellBag(player);
}

/** The stronger one mostly wins, and whoever is much stronger always does. */
function challenge(player: Player): void {
  const state = own(player);
  const king = kingOf(player);
  const now = player.game.clock.second();
  const pause = Number(TemplateManager.getConfigValue(ConfigConst.HARMONY_CIRCLE_CONFIG)) || 0;
  if (!state.entered || king.uid === player.id) player.notice('406');
  else if (state.used >= ENTRIES) player.notice('arena9');
  else if (now < state.last + pause) player.notice('406');
  else {
    const ratio = (attributesOf(player).cap ?? 0) / Math.max(1, king.cap ?? 1);
    const won = ratio * (1 + (SURE - 1) * (Math.random() - 0.5) * 2) >= 1;
    Object.assign(state, { used: state.used + 1, last: now });
    if (won) {
      // A red bag that flies already is there for all, whoever holds the area now.
      if (isSent(player)) crown(player.realm).bag = player.game.clock.today();
      crown(player.realm).king = player.id;
      const former = player.game.players.get(Number(king.uid));
      if (former) leaveWord(former, 'dsa_taken', player.name);
      // The former holder, and whoever would have challenged him.
      for (const other of player.game.players.online(player.realm.id)) if (other !== player) tell(other);
    }
    player.send(Tell.harmonyBattleResult, { won, king });
  }
}

function claim(player: Player): void {
  if (!own(player).offline) player.notice('public127');
  else {
    own(player).offline = 0;
    give(player, TemplateManager.getPreviewByKey(PREVIEW), { show: true });
  }
}

export default defineWorld({
  login: {
    player: (player) => {
      const state = own(player);
      if (state.entered && state.left && player.game.clock.second() - state.left >= AWAY) state.offline = 1;
      state.left = 0;
    },
    counters: (player) => {
      if (isHarmonyReady(player)) tell(player);
      tellBag(player);
    },
  },
  leave: (player) => {
    own(player).left = player.game.clock.second();
  },
  newDay: (player) => {
    own(player).used = 0;
    tell(player);
    tellBag(player);
  },
  windows: (game) => {
    const [openTime, endTime] = hours();
    // In the first second of the hours no client shows the bag yet.
    const opens = () => game.clock.after(1000 * LATER, () => game.players.online().forEach(tellBag));
    return { dark_shadow_bag: { openTime, endTime, opens } };
  },
  requests: {
    [Outgoing.HarmonyMsgProxy.reqDarkShadowInfo]: (player, value) => {
      const operation = whole(value, 1);
      const area = operation - AreaOp.VISIT;
      // Whoever has closed his red bag finds it where it comes from.
      if (operation === AreaOp.TELL) tellBag(player);
      else if (operation === AreaOp.CHALLENGE) challenge(player);
      else if (operation === AreaOp.CLAIM) claim(player);
      else if (operation === AreaOp.SEND_BAG) sendBag(player);
      else if (operation === AreaOp.OPEN_BAG) openBag(player);
      else if (operation === AreaOp.ENTER) {
        if (isHarmonyReady(player)) {
          // What the area brings waits for whoever enters it, and later for whoever comes back to it.
          if (!own(player).entered) Object.assign(own(player), { entered: 1, offline: 1 });
          // It may fly already.
          tellBag(player);
        } else player.notice('dsa_2');
      } else if (AREAS[area]) own(player).areas = withBits(own(player).areas, [area]);
      tell(player);
    },
  },
});
