/*
 * Answers a player's basic requests and supplies the base of his state: heartbeat, name, sex,
 * head, settings, level and visits. At log-in the phases send the time and the switches first,
 * then close any visit still open, open a new one and send the role with all the records that
 * clients mirror. Later requests change the same records, mostly through `change`, which updates
 * the store and the client together. Changes of name, sex or head end in `showFace`, which hands
 * the player to each feature that contributes `newFace`. The visit slice ties heartbeat, log-in,
 * leaving and the change of month together.
 */
import { ConfigConst } from '#core/tables/ConfigConst';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { monthNumber } from '#core/time/dayStart';
import { defineWorld, mirror } from '../defineWorld.ts';
import { Code, nameFault } from '../names.ts';
import type { Player } from '../Player.ts';
import { record, text, whole } from '../values.ts';
import { pay } from './bag.ts';
import { Deed, deed } from './deed.ts';
import { wishRaised } from './journey.ts';
import { experienceOf } from './levels.ts';
import { sendPledges } from './pledge.ts';
import {
  counters,
  fairy,
  fashions,
  gearGroups,
  heads,
  looks,
  mounts,
  privileges,
  rebirth,
  role,
  settings,
  superEquipment,
  tellAttributes,
  turnup,
} from './records.ts';
import { switches } from './switches.ts';
import { templates } from './templates.ts';
import { inTongueOf } from './tongue.ts';
import { reachVip, VIP_GRADES } from './vip.ts';
import { visit } from './visit.ts';
import { readWords } from './word.ts';

declare module '../defineWorld.ts' {
  interface WorldFeature {
    /** Runs when a player has another name, sex or head: tells those who have it before their eyes. */
    newFace?: (player: Player) => void;
  }
}

/**
 * The tables are named from the client's side: `Incoming` ids are sent from here, `Outgoing` ids
 * are the requests answered below.
 */
const { CommonMsgProxy: Common, PlayerMsgProxy: Own } = Incoming;
const { CommonMsgProxy: Ask } = Outgoing;
const NOVICE_ACTIVE = 76;
const CHANGE_SEX = 2;
/** A new name was refused because nothing pays for it. */
const NO_CARD = 104;

/** What players who start further on have come to. */
const FURTHEST_LEVEL = 500;
const CHAPTERS_A_VIP = 50;
const MOST_VIP = 8;

/** The first levels carry a new player. What later ones give is a share of that: then what is raised counts. */
const FULL_LEVELS = 20;
const LATER = 0.18;

/** 1 while the player hides the others on the map. */
const avatars = mirror('avatars', Common.avatarShow, () => ({ status: 0 }));

const MINUTE = 60;

const RECORDS = [
  looks,
  heads,
  turnup,
  rebirth,
  fairy,
  superEquipment,
  fashions,
  mounts,
  gearGroups,
  privileges,
  settings,
  avatars,
];

export default defineWorld({
  requests: {
    [Ask.message31001]: (player) => {
      // `heard` is written once a minute at most and otherwise read through `seen`, so that
      // heartbeats do not have the slice stored again each time. It may therefore lag by up to a
      // minute, which is the precision of a visit that ends without `leave`.
      const now = player.game.clock.second();
      if (now - visit.seen(player).heard >= MINUTE) visit(player).heard = now;
      player.send(Common.heartbeat, { t: player.game.clock.second() });
    },
    [Ask.getUiData]: (player, _1, _2, _3, key) => tellScreenData(player, text(key, 100)),
    [Ask.newbie]: (player) => {
      player.record.introduced = true;
    },
    [NOVICE_ACTIVE]: () => {},
    [Ask.reNameAndSex]: (player, kind, name, chosen) => {
      // A name that is not empty wins over `kind`; without one, kind 2 changes the sex, and
      // whatever else comes is taken as settings.
      if (name) rename(player, text(name, 100));
      else if (kind === CHANGE_SEX) changeSex(player, whole(record(chosen).sex, 1, 2));
      else changeSettings(player, record(chosen));
    },
    [Ask.headAndSex]: (player, head) => wear(player, 'head', 'currentHead', whole(head)),
    [Ask.frameAndSex]: (player, frame) => wear(player, 'frame', 'currentFrame', whole(frame)),
    // No screen shows mark 1, so only mark 2 is kept.
    [Ask.displayHideMark]: (player, mark, shown) => {
      if (whole(mark, 1, 2) === 2) counters.change(player, { isFrequency: whole(shown, 0, 1) });
    },
    [Ask.sendAvatarStatus]: (player, hide) => avatars.change(player, { status: whole(hide, 0, 1) }),
    [Ask.sendBulletinInfo]: (player) =>
      player.send(Common.bulletinInfo, {
        t: inTongueOf(player, 'News of the cloud road'),
        c: inTongueOf(
          player,
          'The realm is quiet today. Raise your companions, and look after your friends.',
        ),
        f: true,
      }),
  },

  login: {
    time: (player) => player.send(Common.time, { t: player.game.clock.second() }),
    switches: (player) => player.send(Common.switch, switches),
    player: (player) => {
      const now = player.game.clock.second();
      // Must come before `since` and `heard` are overwritten: a visit that `leave` never closed is
      // counted here up to the last stored heartbeat. After a proper leave `since` is 0 and this
      // adds nothing.
      endVisit(player, visit(player).heard);
      Object.assign(visit(player), { since: now, heard: now });
      // Only fills a month that is still unset. Overwriting an older one would hide the change of
      // month from `beginMonth`, and the monthly charge would not be reset.
      visit(player).month ||= monthNumber(now);
      player.send(Own.initPlayerInfo, { ...role(player), ...identity(player) });
      for (const record of RECORDS) record.tell(player);
      tellAttributes(player);
    },
    counters: (player) => counters.tell(player),
    tasks: (player) => {
      sendPledges(player);
      readWords(player);
    },
  },

  leave: (player) => endVisit(player, player.game.clock.second()),

  newDay: (player) => {
    role.change(player, { days: role(player).days + 1, onlinedaytime: 0, daycharge: 0 });
    beginMonth(player);
    deed(player, Deed.RISE);
  },

  attributes: (player) => {
    const { grade } = role(player);
    // Levels up to 20 count in full, later ones at 0.18 each. Grade 70 gives 20 + 0.18 * 50 = 29
    // steps, hence 1000 + 120 * 29 = 4480 hp and 500 + 60 * 29 = 2240 cap.
    const steps = Math.round(Math.min(grade, FULL_LEVELS) + LATER * Math.max(0, grade - FULL_LEVELS));
    return {
      hp: 1000 + 120 * steps,
      atk: 100 + 12 * steps,
      atkmax: 110 + 13 * steps,
      def: 40 + 5 * steps,
      hit: 20 + steps,
      dodge: 10 + steps,
      crit: 10 + steps,
      recr: 5 + steps,
      cap: 500 + 60 * steps,
    };
  },

  /** `upblood`, which fashions give, raises the life by so many thousandths. */
  enlarges: (_player, { hp = 0, upblood = 0 }) => ({ hp: Math.round((hp * upblood) / 1000) }),

  starts: {
    day: (player, day) => player.openServerOnDay(whole(Number(day), 1, 10_000)),
    rebirth: (player, grade) =>
      rebirth.change(player, { 1: whole(Number(grade), 0, MaxLevel.REVOLVE_LIFE_MAX_LEVEL) }),
    level: (player, level) => reachLevel(player, whole(Number(level), 1, MaxLevel.PLAYER_NORMAL_MAX_LEVEL)),
    /** Whoever is that far has risen by three levels in two chapters, and paid now and then. */
    chapter: (player, text) => {
      const chapter = whole(Number(text), 1, 10_000);
      // Chapter 100 leads to level 150 and VIP 2. The level stops at 500 from chapter 334 on, the
      // VIP grade at 8 from chapter 400 on.
      role.change(player, { chapter, days: player.day });
      reachLevel(player, Math.min(Math.floor(1.5 * chapter), FURTHEST_LEVEL));
      reachVip(player, Math.min(Math.floor(chapter / CHAPTERS_A_VIP), MOST_VIP));
    },
    vip: (player, grade) => reachVip(player, whole(Number(grade), 0, VIP_GRADES)),
    /** How much of everything is raised, in percent. */
    raised: (player, percent) => wishRaised(player, whole(Number(percent), 0, 100) / 100),
  },
});

function reachLevel(player: Player, grade: number): void {
  // Grade and experience are set together, so that the experience always fits the level reached.
  role.change(player, { grade, gp: experienceOf(grade) });
}

function identity({ id, name, sex, realm, opened, record, game }: Player): object {
  return {
    uid: id,
    name,
    sex,
    serverID: realm.id,
    areaname: realm.nameIn(record.language),
    ssite: `S${realm.id}.`,
    openServerTime: opened * 1000,
    ctime: record.created,
    logintime: game.clock.second(),
  };
}

/** Adds a visit to the online time of the day, once. */
function endVisit(player: Player, until: number): void {
  const { since } = visit(player);
  // Only the part since the day began counts: a visit from 23:50 to 00:10 adds ten minutes to the
  // new day. The outer `max` keeps an end that lies before that start from taking time away.
  if (since) role(player).onlinedaytime += Math.max(0, until - Math.max(since, player.game.clock.today()));
  // Marks the visit as closed, so a second call adds nothing until a log-in sets `since` again.
  visit(player).since = 0;
}

/** What minors may pay is counted by the month. */
function beginMonth(player: Player): void {
  const month = monthNumber(player.game.clock.second());
  // Compares with the month stored at the last change, so the charge is reset once a month, on the
  // first new day that falls into another month.
  if (visit(player).month !== month) role.change(player, { monthcharge: 0 });
  visit(player).month = month;
}

function tellScreenData(player: Player, key: string): void {
  // The first feature that has the key answers alone. The key comes from the client, and `hasOwn`
  // keeps inherited names such as `toString` from matching.
  const table = player.game.contributions('screenData').find((answers) => Object.hasOwn(answers, key));
  if (table) table[key](player);
  else player.game.turns.blame(`No feature has the screen data ${JSON.stringify(key)}`);
}

function rename(player: Player, wanted: string): void {
  const name = wanted.trim();
  // Upper and lower case are ignored here, so that a player who only changes the case of his name
  // is not refused because he holds it himself. He still pays, since `payForName` compares
  // exactly.
  const own = name.toLowerCase() === player.name.toLowerCase();
  const taken = !own && player.game.players.isNameTaken(player.realm.id, name);
  // The order matters, because `payForName` takes the payment: it runs only once the name has no
  // fault and is free, so a refused name costs nothing.
  const res = nameFault(name) ?? (taken ? Code.TAKEN : payForName(player, name) ? Code.DONE : NO_CARD);
  if (res === Code.DONE) {
    // Compared before the rename, while `player.name` is still the old one.
    const isOther = name !== player.name;
    player.game.players.rename(player, name);
    player.send(Own.initPlayerInfo, { name });
    if (isOther) showFace(player);
  }
  player.send(Common.renameResult, { res });
}

/** A card, or without one what the configuration asks. The name that the player has costs nothing. */
function payForName(player: Player, name: string): boolean {
  // The card is tried first; `||` leaves the configured price alone once the card has paid.
  const price = templates.configtemp?.[ConfigConst.CHANGE_NAME_CON]?.value;
  return name === player.name || pay(player, StaticData.TID_RENAME_CARD) || pay(player, price);
}

function changeSex(player: Player, sex: number): void {
  const isOther = sex !== player.sex;
  player.record.sex = sex;
  player.send(Own.initPlayerInfo, { sex });
  // Whatever shows the figure or its head draws it anew.
  looks.tell(player);
  if (isOther) showFace(player);
}

function showFace(player: Player): void {
  for (const tell of player.game.contributions('newFace')) tell(player);
}

function changeSettings(player: Player, chosen: Record<string, unknown>): void {
  const own: Record<string, unknown> = settings(player);
  // Only fields that the settings already hold as numbers are taken over, so a client can neither
  // add fields nor change one of another type.
  const known = Object.entries(chosen).filter(([name]) => typeof own[name] === 'number');
  settings.change(player, Object.fromEntries(known.map(([name, value]) => [name, whole(value)])));
}

function wear(
  player: Player,
  kind: 'head' | 'frame',
  worn: 'currentHead' | 'currentFrame',
  id: number,
): void {
  // Only a head or frame entered among his own can be worn; a request for another one is dropped
  // without an answer.
  if (!heads(player)[kind][id]) return;
  const isOther = heads(player)[worn] !== id;
  heads.change(player, { [worn]: id });
  if (isOther) showFace(player);
}
