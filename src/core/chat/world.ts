import { held } from '#server/core/bag';
import { raisedPart } from '#server/core/growthBook';
import { role, settings } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, record, text, whole } from '#server/values';
import { MaxLevel } from '../tables/MaxLevel.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { StaticData } from '../tables/StaticData.ts';
import { Channel } from './channels.ts';
import type { ItemShow } from './ItemShow.ts';
import { isMaster, run, scriptsFor } from './sample/orders.ts';
import { cardOf, cardOfMadeUp, company, speaker } from './sample/people.ts';
import { beginTalk, tell } from './sample/talk.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Who hears what a player says, by channel. One that nobody brings is closed. */
    hearers?: Record<number, (player: Player) => Player[]>;
    /** What others see of a player, by the sections of the message that carries it. */
    shown?: (player: Player) => Record<string, object>;
  }
}

const { ChatMsgProxy: Ask } = Outgoing;
const { ChatMsgProxy: Tell } = Incoming;

const LONGEST = 200;
const SHOW_WAIT = 60;
const CLOSED = 'public113';

/** Whom the player doesn't want to hear. */
const blocked = mirror('blocked', Tell.resultinstall, () => ({
  blacklist: [] as { uid: number; name: string }[],
}));

/** When the player last showed something, and how long the next show must wait. */
const shows = mirror('shows', Tell.itemShowTime, () => ({ islt: 0, send_cd: SHOW_WAIT }));

export default defineWorld({
  hearers: {
    [Channel.WORLD]: ({ game }) => game.players.online(),
    [Channel.LOCAL]: ({ game, realm }) => game.players.online(realm.id),
  },

  requests: {
    [Ask.sendChatMsg]: say,
    [Ask.sendChatMsg2]: say,
    [Ask.sendChatMsg3]: say,
    [Ask.sendItemShow]: (player, item) => show(player, record(item)),
    [Ask.sendAddBlackList]: (player, who) => block(player, whole(Number(record(who).uid), 1)),
    [Ask.sendRemoveBlackList]: (player, uid) => {
      const rest = blocked(player).blacklist.filter((one) => one.uid !== whole(Number(uid)));
      blocked.change(player, { blacklist: rest });
    },
    [Ask.sendCardTip]: (player, seen) =>
      settings.change(player, { cstatus: whole(record(seen).cstatus, 0, 1) }),
    [Ask.sendSealPlayer]: (player, uid) => {
      const sealed = player.game.players.get(whole(Number(uid)));
      if (!isMaster(player) || !sealed) throw new BadRequest('nobody to seal, or no right to');
      role.change(sealed, { isforb: 1 });
      player.send(Tell.sealResult, { name: sealed.name });
    },
    [Ask.sendGmInfo]: (player) => player.send(Tell.gmInfo, { GmInfo: scriptsFor(player) }),
    [Ask.sendGmOrder]: (player, order) =>
      player.send(Tell.gmOrder, { text: run(player, text(order, LONGEST)) }),
    [Outgoing.CpMsgProxy.sendAskForOthersInfo]: (player, uid) => tellOther(player, whole(Number(uid), 1)),
  },

  login: {
    counters: (player) => {
      blocked.tell(player);
      shows.tell(player);
      player.send(Tell.chatHorn, { horn: held(player, StaticData.TID_HORN_ID) });
    },
  },

  setup: beginTalk,
});

/** Says a line to all who can hear it, the speaker among them. Only the words come from the request. */
function say(player: Player, channel: unknown, _1: unknown, _2: unknown, typed: unknown): void {
  const words = text(typed, LONGEST).trim();
  if (words) speak(player, whole(channel), { text: words });
}

function speak(player: Player, op: number, said: object): void {
  const { game } = player;
  const hearers = game.contributions('hearers').find((channels) => Object.hasOwn(channels, op));
  if (!hearers || role(player).isforb) {
    player.notice(CLOSED);
    return;
  }
  tell(player.realm, { ...speaker(player), op, ...said }, hearers[op](player));
}

/** Shows the world a piece as the player really has it. */
function show(player: Player, { mt, st, star, pro, sw }: Record<string, unknown>): void {
  const second = player.game.clock.second();
  const { islt, send_cd } = shows(player);
  const piece = raisedPart(player, whole(mt), whole(st));
  if (!piece || (islt && islt + send_cd > second)) {
    player.notice('knight036');
    return;
  }
  const item: ItemShow = {
    mt: whole(mt),
    st: whole(st),
    gr: piece.grade,
    cap: Math.max(1, piece.power),
    star: whole(star),
    pro: text(pro ?? '', LONGEST),
    sw: whole(sw, 0, 1),
  };
  speak(player, Channel.WORLD, { item });
  shows.change(player, { islt: second });
}

function block(player: Player, uid: number): void {
  const { blacklist } = blocked(player);
  const name = player.game.players.get(uid)?.name ?? company(player.realm).find(({ id }) => id === uid)?.name;
  const isNew = uid !== player.id && !blacklist.some((one) => one.uid === uid);
  if (!name || !isNew || blacklist.length >= MaxLevel.BLACKLIST_LIMIT) return;
  blocked.change(player, { blacklist: [...blacklist, { uid, name }] });
}

function tellOther(player: Player, uid: number): void {
  const other = player.game.players.get(uid);
  const madeUp = company(player.realm).find(({ id }) => id === uid);
  const card = other ? cardOf(other) : madeUp && cardOfMadeUp(madeUp);
  if (!card) return;
  player.send(Tell.otherInfo, { clickuserid: uid, intime: player.game.clock.second(), ...card });
}
