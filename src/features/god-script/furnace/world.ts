import { type Person, whoCould } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { raiserOf } from '#server/core/growthBook';
import { tellAttributes } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { membersOf } from '../../family/state/sample/families.ts';
import type { Alchemy, ArrayMember, FurnaceHelper } from '../board/GodScriptManager.ts';
import { ArrayOp, FurnaceOp } from '../board/GodScriptMsgProxy.ts';
import { arrayTemplate, joinable } from './array.ts';
import { foodTemplate, isWanted, recipeOf } from './recipes.ts';
import { furnaceMenu } from './sample.ts';

const { GodScriptMsgProxy: Tell } = Incoming;
const { GodScriptMsgProxy: Ask } = Outgoing;

// The furnace

const NOTHING: Alchemy = { at_: 0, ae_: 0 };
const furnace = slice('blastFurnace', () => ({
  cooks: {} as Record<number, Alchemy>,
  /** The food that the family helps with, and who has brought something for it that was taken. */
  helped: 0,
  taken: [] as number[],
  /** Whom the player has helped today. */
  thanked: [] as number[],
}));

const FAMILY = 6;
/** So many come to help, one after the other. */
const HELPERS = 3;
const COMES_AFTER = 6;
/** What each of them saves, as a share of the whole time. */
const SAVED = 0.15;
const THANKS = 2;

const second = (player: Player) => player.game.clock.second();
const cookOf = (player: Player, food: number) => furnace(player).cooks[food] ?? NOTHING;
const isFree = (player: Player, food: number) => !cookOf(player, food).ae_;
const isDone = (player: Player, food: number) =>
  !isFree(player, food) && cookOf(player, food).ae_ <= second(player);

/** Whoever has stayed away today still has the list of another day. */
const hasHelped = (one: Player, other: Player) =>
  one.record.day === one.game.clock.today() && furnace.seen(one).thanked.includes(other.id);

/** Relatives who have a hand free, and those who have lent one today. */
function family(player: Player): Person[] {
  const members = membersOf(player);
  return whoCould(player, {
    count: FAMILY,
    played: members.flatMap(({ role }) => (role && (role.session || hasHelped(role, player)) ? role : [])),
    madeUp: members.flatMap(({ madeUp }) => madeUp ?? []),
  });
}

/** They help with one food until it is ready, and then with whatever takes longest. */
function helpedFood(player: Player): number {
  const state = furnace(player);
  const endOf = (food: number) => cookOf(player, food).ae_;
  if (endOf(state.helped) > second(player)) return state.helped;
  const [next] = furnaceMenu
    .filter((food) => endOf(food) > second(player))
    .sort((a, b) => endOf(b) - endOf(a));
  if (next) Object.assign(state, { helped: next, taken: [] });
  return state.helped;
}

function helpers(player: Player): FurnaceHelper[] {
  const { at_: begun, ae_: end } = cookOf(player, helpedFood(player));
  const { taken, thanked } = furnace(player);
  const isOn = end > second(player);
  const here = isOn ? Math.min(HELPERS, Math.floor((second(player) - begun) / COMES_AFTER)) : 0;
  const relatives = family(player);
  const played = relatives.filter(({ role }) => role).length;
  return relatives.map((member, index) => {
    const { head = 1, hfrm = 1 } = member.card;
    const brings = Number(member.role ? isOn && hasHelped(member.role, player) : index - played < here);
    return {
      uid: member.id,
      name: member.name,
      sex: member.sex,
      vip: member.vip,
      head: Number(head),
      hfrm,
      cap: member.power,
      get: taken.includes(member.id) ? 2 : brings,
      set: thanked.includes(member.id) ? 1 : 0,
    };
  });
}

const tellHelpers = (player: Player) =>
  player.send(Tell.godSeatHelpInfo, { sonType: helpedFood(player), list: helpers(player) });

/** All foods, also those that don't cook: the client forgets the others. */
function tellFurnace(player: Player): void {
  const cooks = furnaceMenu.map((food) => [food, cookOf(player, food)]);
  player.send(Tell.godSeatAlchemInfo, Object.fromEntries(cooks));
  tellHelpers(player);
}

/** Puts on the fire whatever there is enough for. */
function start(player: Player, foods: readonly number[]): void {
  const at = second(player);
  const started = foods.filter((food) => {
    const { seconds, cost } = recipeOf(foodTemplate(food));
    if (!furnaceMenu.includes(food) || !isFree(player, food) || !cost.length || !pay(player, cost))
      return false;
    furnace(player).cooks[food] = { at_: at, ae_: at + seconds };
    return true;
  });
  if (!started.length) {
    player.notice('godscript_21');
    return;
  }
  const times = Array.from({ length: HELPERS }, (_, helper) => (helper + 1) * COMES_AFTER);
  for (const seconds of [...times, ...started.map((food) => recipeOf(foodTemplate(food)).seconds)])
    player.game.clock.after(seconds * 1000, () => tellHelpers(player));
  tellFurnace(player);
}

/** All at once spares what the player would rather eat as it is. */
const wantedFoods = (player: Player) => furnaceMenu.filter((food) => isWanted(food, raiserOf(player)));

function collect(player: Player, foods: readonly number[]): void {
  const done = foods.filter((food) => isDone(player, food));
  for (const food of done) delete furnace(player).cooks[food];
  // Cooked again, it takes as much help as before.
  if (done.includes(furnace(player).helped)) Object.assign(furnace(player), { helped: 0, taken: [] });
  const goods = done.map((food) => ({
    tid: Number(foodTemplate(food)?.cost),
    count: recipeOf(foodTemplate(food)).count,
  }));
  if (goods.length) give(player, goods, { show: true });
  tellFurnace(player);
}

/** Somebody helps, and leaves some of what they cook with. */
function help(player: Player, uid: number): void {
  const { thanked } = furnace(player);
  const index = family(player).findIndex(({ id }) => id === uid);
  if (index >= 0 && !thanked.includes(uid)) {
    thanked.push(uid);
    const { cost } = recipeOf(foodTemplate(furnaceMenu[index]));
    give(player, [{ tid: cost[0].tid, count: THANKS }], { show: true });
    const helped = player.game.players.get(uid);
    if (helped) tellHelpers(helped);
  }
  tellHelpers(player);
}

function take(player: Player, food: number, uid: number): void {
  const waits = helpers(player).some((helper) => helper.uid === uid && helper.get === 1);
  const state = furnace(player);
  if (food !== state.helped || !waits) {
    player.notice('furnace_cold');
  } else {
    const cook = state.cooks[food];
    const saved = Math.ceil(recipeOf(foodTemplate(food)).seconds * SAVED);
    state.taken.push(uid);
    state.cooks[food] = { ...cook, ae_: Math.max(cook.ae_ - saved, second(player)) };
  }
  tellFurnace(player);
}

// The array of spirits

const array = mirror('arrayOfSpirits', Tell.godSeatExtendInfo, () => ({
  list: [] as (ArrayMember | null)[],
  poly_count: 0,
  grade: 0,
}));
/** The seconds at which those come who were invited. */
const guests = slice('arrayGuests', () => ({ due: [] as number[] }));

const JADE = 30;
const COMPANY = 24;
/** Between two guests, in seconds. */
const GUEST = 8;

/** Whoever has come by now takes the first free place. */
function seat(player: Player): void {
  const { due } = guests(player);
  const come = due.filter((at) => at <= second(player)).length;
  if (!come) return;
  guests(player).due = due.slice(come);
  const list = Array.from(
    { length: StaticData.POLY_SPIRIT_NUM },
    (_, place) => array(player).list[place] ?? null,
  );
  for (let guest = 0; guest < come && list.includes(null); guest++) {
    const free = whoCould(player, {
      count: COMPANY,
      fits: ({ id }) => !list.some((one) => one?.uid === id),
    });
    const turn = array(player).grade * 3 + guest;
    const {
      id: uid,
      name,
      sex,
      card,
      power: cap,
    } = free.find(({ role }) => role) ?? free[turn % free.length];
    const { head = 1, hfrm = 1 } = card;
    list[list.indexOf(null)] = { uid, name, sex, head: Number(head), hfrm, cap };
  }
  array.change(player, { list });
}

function awaitGuests(player: Player): void {
  for (const at of guests(player).due) ringAt(player, 'a guest', at, () => seat(player));
}

/** Calls somebody for every free place. */
function invite(player: Player): void {
  const state = guests(player);
  const free = StaticData.POLY_SPIRIT_NUM - array(player).list.filter(Boolean).length;
  if (state.due.length || free <= 0) return;
  state.due = Array.from({ length: free }, (_, guest) => second(player) + GUEST * (guest + 1));
  awaitGuests(player);
}

export default defineWorld({
  requests: {
    [Ask.sendGodSeatAlchemy]: (player, op, value, uid) => {
      const food = whole(value);
      if (op === FurnaceOp.START) start(player, [food]);
      else if (op === FurnaceOp.START_ALL) start(player, wantedFoods(player));
      else if (op === FurnaceOp.COLLECT) collect(player, [food]);
      else if (op === FurnaceOp.COLLECT_ALL) collect(player, furnaceMenu);
      else if (op === FurnaceOp.HELP) help(player, whole(uid));
      else if (op === FurnaceOp.TAKE) take(player, food, whole(uid));
      else tellFurnace(player);
    },
    /** The client names whom it sees; those who stand there count. */
    [Ask.sendGodSeatExtend]: (player, op) => {
      if (op === ArrayOp.INVITE) {
        invite(player);
        player.notice('array_called');
        return;
      }
      const state = array(player);
      if (joinable(state as Parameters<typeof joinable>[0]) !== 'ready') {
        player.notice('godscript_20');
        return array.tell(player);
      }
      const grade = Math.min(state.grade + 1, arrayTemplate()?.maxgrade ?? 0);
      Object.assign(state, { list: [], poly_count: state.poly_count + 1, grade });
      give(player, { tid: StaticData.TID_JADE_ID, count: JADE });
      player.send(Tell.godSeatExtendInfo, { ...state, jade: JADE });
      tellAttributes(player);
    },
  },

  /** A share without a purpose is an invitation. */
  shared: (player, { type }) => {
    if (!type) invite(player);
  },

  attributes: (player) => {
    const { grade } = array(player);
    const sum: Record<string, number> = {};
    const template = TemplateManager.getAttriTempsById(arrayTemplate()?.attrid ?? 0);
    addAttributes(sum, template);
    sum.cap = Number(template?.p1) || 0;
    return Object.fromEntries(Object.entries(sum).map(([name, value]) => [name, value * grade]));
  },

  login: {
    tasks: (player) => {
      seat(player);
      awaitGuests(player);
      array.tell(player);
      tellFurnace(player);
    },
  },

  newDay: (player) => {
    furnace(player).thanked = [];
    array.change(player, { poly_count: 0 });
    tellHelpers(player);
  },

  starts: {
    /** `furnace:3`: the first foods are on the fire, and the family has come to help. */
    furnace: (player, count) => {
      const foods = furnaceMenu.slice(0, whole(Number(count)));
      const at_ = second(player) - HELPERS * COMES_AFTER;
      for (const food of foods)
        furnace(player).cooks[food] = { at_, ae_: at_ + recipeOf(foodTemplate(food)).seconds };
      furnace(player).helped = foods.at(-1) ?? 0;
    },
    /** `array:5`: so many stand in the array of spirits. */
    array: (player, count) => {
      guests(player).due = Array.from({ length: whole(Number(count), 0, 5) }, () => 0);
      seat(player);
    },
  },
});
