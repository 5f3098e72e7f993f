import { held, pay } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { raisedPart } from '#server/core/growthBook';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { newsOf, readTalk, reportVictory, talkFor, tellLine } from '#server/core/news';
import { isMaster, role, settings } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import { BadRequest, record, text, whole } from '#server/values';
import type { Amount } from '../goods/enough.ts';
import type { ChatVO } from '../player/ChatVO.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { StaticData } from '../tables/StaticData.ts';
import { Channel, PUBLIC, SEEN } from './channels.ts';
import { BY_HORN, HORNLESS_VIP, type ItemShow } from './ItemShow.ts';
import { cardOf, cardOfMadeUp, company, speaker, townsfolk } from './sample/people.ts';
import { answer, beginTalk } from './sample/talk.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Who hears what a player says, by channel. One that nobody brings is closed. */
    hearers?: Record<number, (player: Player) => Player[]>;
    /**
     * What somebody who looks at a player's card sees there, by the sections of `OtherPlayerVo`. Several features may add
     * to a section.
     */
    shown?: (player: Player, asker: Player) => Record<string, object>;
    /** The same for made-up players. */
    shownOfMadeUp?: (one: MadeUpPlayer, level: number, asker: Player) => Record<string, object>;
    /** What a player has reached, as small signs beside his name in the chat. */
    marks?: (player: Player) => Partial<ChatVO>;
    /** What others see of a piece shown in the chat besides its grade and power, by master type. */
    itemShows?: Record<number, (player: Player, part: number) => Partial<ItemShow>>;
  }
}

const { ChatMsgProxy: Ask } = Outgoing;
const { ChatMsgProxy: Tell } = Incoming;

const LONGEST = 200;
const SHOW_WAIT = 60;
const CLOSED = 'public113';
const SILENCED = 'chat_silenced';
/** Victories over the guardians of every so many chapters make news. */
const GREAT_CHAPTER = 10;

/** Everybody hears each line. */
const mayTalk = pace<Player>(10, 30_000);

/** Whom the player doesn't want to hear. */
const blocked = mirror('blocked', Tell.resultinstall, () => ({
  blacklist: [] as { uid: number; name: string }[],
}));

/** When the player last showed something, and how long the next show must wait. */
const shows = mirror('shows', Tell.itemShowTime, () => ({ islt: 0, send_cd: SHOW_WAIT }));

const isHorn = ({ tid }: Amount) => tid === StaticData.TID_HORN_ID;
/** How many horns each player was told of last. The bag changes often, and rarely by a horn. */
const toldHorns = new WeakMap<Player, number>();

function tellHorns(player: Player): void {
  const horn = held(player, StaticData.TID_HORN_ID);
  if (toldHorns.get(player) === horn) return;
  toldHorns.set(player, horn);
  player.send(Tell.chatHorn, { horn });
}

export default defineWorld({
  hearers: {
    [Channel.WORLD]: ({ game }) => game.players.online(),
    [Channel.LOCAL]: ({ game, realm }) => game.players.online(realm.id),
  },

  requests: {
    [Ask.sendChatMsg]: say,
    [Ask.sendChatMsg2]: say,
    [Ask.sendChatMsg3]: say,
    [SEEN]: (player, channel) => readTalk(player, whole(channel)),
    [Ask.sendItemShow]: (player, item) => show(player, record(item)),
    [Ask.sendAddBlackList]: (player, who) => block(player, whole(Number(record(who).uid), 1)),
    [Ask.sendRemoveBlackList]: (player, uid) => unblock(player, whole(Number(uid))),
    [Ask.sendCardTip]: (player, seen) =>
      settings.change(player, { cstatus: whole(record(seen).cstatus, 0, 1) }),
    [Ask.sendSealPlayer]: (player, uid) => {
      const sealed = player.game.players.get(whole(Number(uid)));
      if (!isMaster(player) || !sealed) throw new BadRequest('nobody to seal, or no right to');
      role.change(sealed, { isforb: 1 });
      player.send(Tell.sealResult, { name: sealed.name });
    },
    [Outgoing.CpMsgProxy.sendAskForOthersInfo]: (player, uid) => tellOther(player, whole(Number(uid), 1)),
  },

  login: {
    counters: (player) => {
      blocked.tell(player);
      shows.tell(player);
      toldHorns.delete(player);
      tellHorns(player);
      const lines = [...talkFor(player), ...newsOf(player.realm)];
      if (lines.length) player.send(Tell.chatInfo, lines);
    },
  },

  came: { [Math.floor(StaticData.TID_HORN_ID / 100_000_000)]: tellHorns },
  spent: (player, amounts) => {
    if (amounts.some(isHorn)) tellHorns(player);
  },

  newFace: ({ id, name, realm }) => {
    for (const player of realm.game.players.of(realm.id)) {
      const { blacklist } = blocked.seen(player);
      if (blacklist.some((one) => one.uid === id))
        blocked.change(player, {
          blacklist: blacklist.map((one) => (one.uid === id ? { uid: id, name } : one)),
        });
    }
  },

  /** A ban holds for the rest of the day. */
  newDay: (player) => {
    if (role(player).isforb) role.change(player, { isforb: 0 });
  },

  deeds: (player, kind) => {
    const { chapter } = role(player);
    if (kind === Deed.CHAPTER_BOSS && chapter % GREAT_CHAPTER === 0) reportVictory(player, chapter);
  },

  setup: beginTalk,
});

/** Says a line to all who can hear it, the speaker among them. Only the words come from the request. */
function say(player: Player, channel: unknown, _1: unknown, _2: unknown, typed: unknown): void {
  const words = text(typed, LONGEST).trim();
  if (!mayTalk(player, player.game.clock.now())) throw new BadRequest('nobody types that fast');
  const op = whole(channel);
  if (!words || !speak(player, op, { text: words }) || !PUBLIC.includes(op)) return;
  const wanted = company(player.realm).filter(({ id }) => !isBlocked(player, id));
  answer(player, op, words, wanted);
}

/** Answers whether anybody could hear it. */
function speak(player: Player, op: number, said: object): boolean {
  const { game } = player;
  const hearers = game.contributions('hearers').find((channels) => Object.hasOwn(channels, op));
  if (!hearers || role(player).isforb) {
    player.notice(hearers ? SILENCED : CLOSED);
    return false;
  }
  const marks = game.contributions('marks').map((of) => of(player));
  tellLine(
    player.realm,
    Object.assign(speaker(player), ...marks, { op, ...said }) as Partial<ChatVO>,
    hearers[op](player),
  );
  return true;
}

/** Shows the world a piece as the player really has it. */
function show(player: Player, { mt, st, star, pro, sw }: Record<string, unknown>): void {
  const second = player.game.clock.second();
  const { islt, send_cd } = shows(player);
  const piece = raisedPart(player, whole(mt), whole(st));
  const horn = { tid: StaticData.TID_HORN_ID, count: 1 };
  const isByHorn = BY_HORN.includes(whole(mt)) && role(player).vipGrade < HORNLESS_VIP;
  if (!piece || (islt && islt + send_cd > second) || (isByHorn && !held(player, horn.tid))) {
    player.notice('knight036');
    return;
  }
  const more = player.game.contributions('itemShows').find((kinds) => Object.hasOwn(kinds, whole(mt)));
  const item: ItemShow = {
    mt: whole(mt),
    st: whole(st),
    gr: piece.grade,
    cap: Math.max(1, piece.power),
    star: whole(star),
    pro: text(pro ?? '', LONGEST),
    sw: whole(sw, 0, 1),
    ...more?.[whole(mt)](player, whole(st)),
  };
  if (speak(player, Channel.WORLD, { item }) && isByHorn) pay(player, horn);
  shows.change(player, { islt: second });
}

/** Whether a player doesn't want to hear somebody. */
export const isBlocked = (player: Player, uid: number): boolean =>
  blocked.seen(player).blacklist.some((one) => one.uid === uid);

export function unblock(player: Player, uid: number): void {
  const rest = blocked(player).blacklist.filter((one) => one.uid !== uid);
  blocked.change(player, { blacklist: rest });
}

export function block(player: Player, uid: number): void {
  const { blacklist } = blocked(player);
  const name =
    player.game.players.get(uid)?.name ?? townsfolk(player.realm).find(({ id }) => id === uid)?.name;
  const isNew = uid !== player.id && !isBlocked(player, uid);
  if (!name || !isNew || blacklist.length >= MaxLevel.BLACKLIST_LIMIT) return;
  blocked.change(player, { blacklist: [...blacklist, { uid, name }] });
}

function tellOther(player: Player, uid: number): void {
  const other = player.game.players.get(uid);
  const madeUp = townsfolk(player.realm).find(({ id }) => id === uid);
  const card = other ? cardOf(other, player) : madeUp && cardOfMadeUp(madeUp, player);
  if (!card) return;
  player.send(Tell.otherInfo, { clickuserid: uid, intime: player.game.clock.second(), ...card });
}
