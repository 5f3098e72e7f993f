/*
 * Joins the books of all companion lines, weapons and wings with those for battle, bonds, god
 * pets, arrays and evolution, and offers them to the server as one world. Requests and used goods
 * end in a line's book; its hook then tells the work places or the arrays, which read their powers
 * back through powersOf. Player state lives in the records reached through lineOf, while the
 * constants here hold rules and drops. For players who start further on, grown and gather write
 * that state themselves and must afterwards recount what depends on it.
 */
import { familyOf } from '#core/companions/lines';
import { suitGates } from '#core/companions/suit';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Bag } from '#core/goods/bags';
import { addAttributes } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give, setInto } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { growthBook, raiserOf } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role, tellAttributes, turnup } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { flames, partners, pets, spirits, weapons, wings, zedlings } from './companions.ts';
import { evolution } from './growth/evolution.ts';
import { growthsOf } from './growth/lines.ts';
import { getAttrAdd } from './percent.ts';
import { arrayBook } from './sample/arrays.ts';
import { battleBook, battles } from './sample/battle.ts';
import { bondBook } from './sample/bonds.ts';
import { pillsOfSkins, SKIN_GOODS, trailOf } from './sample/carried.ts';
import { followers, GOODS, tokenOf } from './sample/companions.ts';
import { godPetBook, heaven, learn } from './sample/godPets.ts';
import { MATERIALS } from './sample/growths.ts';
import { lineBook } from './sample/lineBook.ts';
import { lineOf, renameFollowers, showFollower } from './sample/lineBooks.ts';
import { pieceAt } from './sample/suit.ts';
import { tellWork, workRequests } from './sample/work.ts';

const { ImmortalMsgProxy: Tell } = Incoming;
const { ImmortalMsgProxy: Ask } = Outgoing;
const { PARTNER, PET, FIRE, ZEDLING, SPIRIT, WEAPON, WINGS } = MasterType;
const { PET_GOD } = ImmortalSonType;

type Numbers = Record<string, number>;

/** The lines whose power is ranked. */
const RANKINGS = [
  [RankType.rank_pet, PET],
  [RankType.rank_fere, PARTNER],
  [RankType.rank_fire, FIRE],
  [RankType.rank_zedling, ZEDLING],
  [RankType.rank_wing, WINGS],
] as const;

/** Those who go with the player. */
const COMPANIONS = [PARTNER, PET, FIRE, ZEDLING, SPIRIT] as const;

const isGod = (pet: number) => familyOf(PET, pet) === PET_GOD;

/** By companion type. */
const lines = {
  [PARTNER]: lineBook(partners, {
    // The arrow binds the type. No hook may run while this module is still loading, since
    // changed() reaches for constants such as `arrays` that are made further down.
    changed: (player) => changed(player, PARTNER),
    strengthened: (player) => getAttrAdd(turnup(player)[1], PARTNER),
  }),
  [PET]: lineBook(pets, {
    waits: isGod,
    changed: (player) => changed(player, PET),
    strengthened: (player) => getAttrAdd(raiserOf(player).tower(), PET),
  }),
  [FIRE]: lineBook(flames, { changed: (player) => changed(player, FIRE) }),
  [ZEDLING]: lineBook(zedlings, { changed: (player) => changed(player, ZEDLING) }),
  [SPIRIT]: lineBook(spirits),
  [WEAPON]: lineBook(weapons),
  [WINGS]: lineBook(wings),
};
/**
 * Object.entries turns the types into strings. They become numbers again here, or the strict
 * comparison in bookOf would find nothing.
 */
const books = Object.entries(lines).map(([type, book]) => [Number(type), book] as const);
/**
 * Undefined for a type without a book. The callers pass over that case, so such a type has no
 * powers, counts as 0 and cannot be raised or worn.
 */
const bookOf = (type: number) => books.find(([own]) => own === type)?.[1];
const powersOf = (player: Player, type: number): Numbers => bookOf(type)?.powers(player) ?? {};

/** The power of a companion line. */
export const powerOf = (player: Player, type: number): number => bookOf(type)?.attributes(player).cap ?? 0;

/** Somebody comes to the player, or gains a star, as if the token had been found and used. */
export function welcome(player: Player, type: number, skin: number): void {
  // The token has to be in the bag first, because the raise takes its price from there.
  give(player, { tid: tokenOf(type, skin), count: 1 });
  bookOf(type)?.raise(player, skin);
}

const arrays = arrayBook(powersOf);

/** What else counts the skins of a line hears of new ones and of new stars. */
function changed(player: Player, type: number): void {
  // Pets and partners can be at work, so their powers are told anew; other types concern the
  // arrays. Spirits have no hook in their book and come here by way of gather.
  if (type === PET) learn(player);
  if (type === PET || type === PARTNER) tellWork(player, type, powersOf(player, type));
  else arrays.tell(player);
}

const evolving = growthBook(evolution, {
  state: (player) => lineOf(player, PET),
  // Stores the nodes before the follower is shown, so that it is shown with them in place. The
  // message carries just the nodes written now; login sends the whole evoInfo.
  write(player, nodes) {
    Object.assign(lineOf(player, PET).evoInfo, nodes);
    player.send(Tell.petEvoUpdate, nodes);
    showFollower(player, PET);
  },
});

/** Skins are used out of the bag. The raise pays by itself. */
const use =
  (type: number) =>
  (player: Player, { template: { utid = 0 }, count }: { template: { utid?: number }; count: number }) => {
    const skin = UpgradeTemplate.getSubTypeByTid(utid);
    // Raises once for each piece used and stops at the first raise that fails. With a count of 3
    // and room for two raises, two are paid for and the third piece stays in the bag.
    for (let left = count; left && bookOf(type)?.raise(player, skin); left--);
    return false;
  };
/**
 * Cuts off the last five digits: 100_201_601 gives 1002. A token's number is its line's base plus
 * the skin, so one entry by kind under `uses` serves the tokens of a whole line.
 */
const kindOf = (tid: number) => Math.floor(tid / 100_000);

/** Those who come by themselves, and the chapter that brings them. */
const FIRST: Readonly<Record<number, number>> = {
  [PET]: StaticData.IMM_PET_CH,
  [PARTNER]: StaticData.IMM_FERE_CH,
};

/**
 * Runs on every deed and may be repeated without harm: a line whose `use` is not 0 already has
 * somebody and is passed over. A player who skipped ahead still gets both, since the chapter is a
 * lower bound.
 */
function welcomeFirst(player: Player): void {
  for (const [type, chapter] of Object.entries(FIRST).map(([type, from]) => [Number(type), from])) {
    if (role(player).chapter < chapter || lineOf(player, type).use) continue;
    welcome(player, type, 1);
  }
}

/** Chapters that players have behind them who fight beside a partner, one after the other. */
const BATTLES = [70, 140, 230];
const FULL_STARS = 20;

/** Lets everybody follow whom players of this chapter have won. */
function grown(player: Player): void {
  const { chapter } = role(player);
  // Counts the chapters strictly behind the player: at 140 there is one such battle, at 141 there
  // are two.
  const beside = BATTLES.filter((from) => from < chapter).length;
  // Leaves out companions without a chapter of their own, which no drop brings, and those of the
  // current chapter, which is not yet finished.
  const found = (type: number) =>
    followers[type].filter(({ from }) => from && from < chapter).map(({ skin }) => skin);
  for (const type of COMPANIONS) lines[type].grown(player, found(type));
  // Partners without a chapter are the ones won through battle. They are taken in list order, so
  // the order in `followers` decides who comes first.
  const fighters = followers[PARTNER].filter(({ from }) => !from).slice(0, beside);
  battleBook.grow(
    player,
    fighters.map(({ skin }) => skin),
  );
  if (fighters.length) {
    const { sgradeDict } = lineOf(player, PARTNER);
    // The line's own growth above was given only those found on the road, so the battle partners
    // need their star entered here.
    for (const { skin } of fighters) sgradeDict[skin] = 1;
  }
  // Later nodes wait for those before them.
  for (let rounds = 0; rounds < 4; rounds++) evolving.grown(player);
  if (found(PET).some(isGod)) godPetBook.grow(player);
  // The arrays work with the powers of the lines, which therefore have to be grown by now.
  arrays.grow(player);
  for (const type of [WEAPON, WINGS] as const) {
    const carried = trailOf(type).filter(({ from }) => from < chapter);
    lines[type].grown(
      player,
      carried.map(({ part }) => part),
    );
  }
  // Waits for weapons and wings as well, because bonds are measured by the power of whole lines.
  // The bonds grow last, on these fresh counts.
  count(player);
  bondBook.grow(player);
}

/** Whoever starts with so many stars has everybody, and something to raise them with. */
function gather(player: Player, stars: number): void {
  for (const type of COMPANIONS) {
    const line = lineOf(player, type);
    for (const { skin } of followers[type]) line.sgradeDict[skin] = stars;
    // Five grades for each star, unless the line is further already: 3 stars ask for grade 15, 20
    // stars for grade 100. The points are set to the total of that grade so that the two agree.
    const grade = Math.max(line.grade, 5 * stars);
    Object.assign(line, { grade, gp: growthsOf(type).levels.points?.total(SHARED, grade) });
    lines[type].wear(player, line.use || 1);
    // The stars were written straight into the line without a raise, so no hook has run and the
    // news has to be passed on by hand.
    changed(player, type);
    const { food, pill, token } = GOODS[type];
    give(player, [
      { tid: food, count: 200 },
      { tid: pill, count: 20 },
      ...followers[type].map(({ skin }) => ({ tid: token + skin, count: 2 })),
    ]);
  }
  battleBook.grow(
    player,
    followers[PARTNER].filter(({ from }) => !from).map(({ skin }) => skin),
  );
  for (const [part, kind] of GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY.entries()) {
    // A kind of equipment is left out as soon as one of its gates is shut; a kind without gates
    // counts as open.
    if (!suitGates(kind, raiserOf(player)).every(({ test }) => test())) continue;
    const tid = pieceAt(part, stars);
    give(player, { tid, count: 1 }, { used: true });
    setInto(player, tid, Bag.IMMORTAL_EQUIPMENT, {});
  }
  give(
    player,
    Object.values(MATERIALS).map((tid) => ({ tid, count: 50 })),
  );
  // Comes after all gifts, so that bonds and attributes are reckoned from the finished state.
  count(player);
  tellAttributes(player);
}

/** The conditions of the bonds count what the lines have reached. */
function count(player: Player): void {
  bondBook.count(player, (type) => powerOf(player, type));
}

/** What strengthens weapons and wings comes some time after the first of them. */
const FED_FROM = { [WEAPON]: 14, [WINGS]: 19 } as const;
/**
 * Food starts at the chapter in FED_FROM, pills 2 later, percent goods 5 later: 14, 16 and 19 for
 * weapons, 19, 21 and 24 for wings. A type added to pillsOfSkins needs an entry there too, or
 * these chapters become NaN; the cast hides that from the type check.
 */
const carriedDrops = pillsOfSkins.flatMap(({ type, food, pill, percent }) => {
  const from = FED_FROM[type as keyof typeof FED_FROM];
  const [first] = trailOf(type);
  return [
    // Everybody has the first one.
    { goods: [first.tid], from: first.from, to: first.from, boss: 100 },
    ...risingDrops(trailOf(type), { road: 0.3, boss: 8 }),
    { goods: [food], from, road: 3, boss: 60, count: 3 },
    { goods: [pill], from: from + 2, road: 0.5, boss: 20 },
    { goods: [percent], from: from + 5, boss: 15 },
  ];
});
const tokenDrops = COMPANIONS.flatMap((type) => {
  const found = followers[type].filter(({ from }) => from);
  // Takes the first entry as the start of the food, so the followers must be listed by rising
  // chapter, and every line needs at least one with a chapter.
  const from = found[0].from;
  const { food, pill } = GOODS[type];
  return [
    ...risingDrops(
      found.map(({ skin, from: chapter }) => ({ tid: tokenOf(type, skin), from: chapter })),
      { road: 0.4, boss: 12 },
    ),
    { goods: [food], from, road: 8, boss: 100, count: 5 },
    { goods: [pill], from: from + 2, road: 0.5, boss: 20 },
  ];
});

export default defineWorld({
  requests: {
    ...joinRequests(
      ...books.map(([, book]) => book),
      battleBook,
      { requests: workRequests(powersOf) },
      godPetBook,
      arrays,
      bondBook,
      evolving,
    ),
    // Goes to the line's book without a token or a raise; a type that has no book changes nothing.
    [Ask.useSkin]: (player, type, skin) => bookOf(whole(type))?.wear(player, whole(skin)),
  },
  uses: {
    [SKIN_GOODS.weapon]: use(WEAPON),
    [SKIN_GOODS.wings]: use(WINGS),
    ...Object.fromEntries(
      Object.entries(GOODS).map(([type, { token }]) => [kindOf(token), use(Number(type))]),
    ),
  },
  login: {
    // Tells a client that has just loaded all it needs, the lines first and then what builds on
    // them. Advances are sent only for lines that have some.
    player(player) {
      for (const [type, book] of books) {
        book.tell(player);
        const { advanceDict } = lineOf(player, type);
        if (Object.keys(advanceDict).length) player.send(Tell.immAdvance, { [type]: advanceDict });
      }
      player.send(Tell.petEvoUpdate, lineOf(player, PET).evoInfo);
      renameFollowers(player);
      bondBook.tell(player);
      battles.tell(player);
      heaven.tell(player);
      for (const type of [PET, PARTNER]) tellWork(player, type, powersOf(player, type));
      arrays.tell(player);
    },
  },
  deeds(player, kind) {
    welcomeFirst(player);
    // Other deeds leave the bonds' counts as they are, which spares adding up the lines each time.
    if (kind === Deed.RISE) count(player);
  },
  starts: { companions: (player, stars) => gather(player, whole(Number(stars) || 1, 1, FULL_STARS)) },
  attributes(player) {
    const sum: Numbers = {};
    // These are the functions themselves, taken off their books and called without them, so none
    // may rely on `this`. A new book with attributes has to be added here to count for the player;
    // the battle, god pet and bond books bring several functions each as a list.
    const given = [
      ...books.map(([, book]) => book.attributes),
      ...battleBook.attributes,
      ...godPetBook.attributes,
      ...bondBook.attributes,
      arrays.attributes,
      evolving.attributes,
    ];
    for (const attributes of given) addAttributes(sum, attributes(player));
    return sum;
  },
  ranks: {
    ...Object.fromEntries(
      RANKINGS.map(([ranking, type]) => [ranking, (player: Player) => powerOf(player, type)]),
    ),
    // Adds up the five companion lines; weapons and wings stay out of this sum.
    [RankType.rank_celestial]: (player) => COMPANIONS.reduce((sum, type) => sum + powerOf(player, type), 0),
  },
  grown,
  drops: [
    ...carriedDrops,
    ...tokenDrops,
    { goods: [MATERIALS.knot], from: 12, road: 2, boss: 60 },
    { goods: [MATERIALS.silk], from: 25, road: 1, boss: 40 },
    { goods: [MATERIALS.seal], from: 50, road: 0.5, boss: 25 },
    { goods: [MATERIALS.pearl], from: 30, road: 2, boss: 60 },
    { goods: [MATERIALS.horn], from: 40, road: 0.5, boss: 25 },
    {
      goods: [MATERIALS.helm, MATERIALS.mail, MATERIALS.gloves, MATERIALS.boots],
      from: 45,
      road: 2,
      boss: 80,
    },
    { goods: [MATERIALS.jadeSilk], from: 40, road: 2, boss: 60, count: 2 },
    { goods: [MATERIALS.cloudIron], from: 50, road: 1, boss: 40 },
  ],
});
