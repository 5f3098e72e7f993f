/*
 * Runs the great looks on the server: it answers requests to raise talents and fill slots, turns
 * tokens into grades, sums attributes, tells what others see and lists the boss drops. Each line
 * is paired by position with its trail of parts that can be had, so the order of the lines must
 * stay that of the trails. Tokens, growth and made-up players all find their parts through these
 * trails. The same condition, isOpen, holds for all three.
 */
import { skinsIn } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { areOpen } from '#core/gates/passes';
import { addAttributes, partsOf } from '#core/growth/attributes';
import { chapterOfRival } from '#core/ranks/world';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { raiserOf } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { mountMedicines, nineMedicine } from './medicines.ts';
import { MOUNT_DANS, NINE_MEDICINE } from './sample/arts.ts';
import { besideBook, type GreatLine, greats } from './sample/greatLine.ts';
import { TOKENS, trails } from './sample/greats.ts';
import { immortalLine, knifeLine, mountLine, wingLine } from './sample/lines.ts';
import { type Art, bandFor, knifeArt, TalentKind, talentKind, tenMountSkill, wingArt } from './talents.ts';

/** With where their tokens are found. */
const lines = [immortalLine, knifeLine, wingLine, mountLine].map((line, index) => ({
  line,
  trail: trails[index],
}));

/**
 * The two mount medicines are told apart only by their position here, the first kept in mountsnum1
 * and the second in mountsnum2.
 */
const medicines = [
  besideBook(nineMedicine, 'mediansDic', immortalLine),
  besideBook(mountMedicines[0], 'mountsnum1', mountLine),
  besideBook(mountMedicines[1], 'mountsnum2', mountLine),
];
/**
 * Unlike the books of the medicines, which only join the requests, these also add attributes and
 * take part in growth.
 */
const arts = [
  besideBook(knifeArt.skill, 'ksgrade'),
  besideBook(knifeArt.talents, knifeArt.grades),
  besideBook(wingArt.skill, 'ewgrade'),
  besideBook(wingArt.talents, wingArt.grades),
  besideBook(tenMountSkill, 'tenmountSkillGrade'),
];

/** Places a look into a slot that is open. One look lies in one slot. */
function place(player: Player, { opens, talents, slots, look }: Art, slot: number, skin: number): void {
  const kind = talentKind(talents.master, slot);
  // The gates ask that the talent before is raised or filled and that enough looks of the line are
  // owned.
  const isOpen = areOpen(...opens(raiserOf(player), slot));
  const placed = greats(player)[slots];
  // A look that was never raised has no grade, and undefined > 0 is false, so it counts as not
  // owned.
  const isOwned = (look === wingLine.look ? wingLine : knifeLine).gradesOf(player)[skin] > 0;
  // The bands of bandFor start at -1, so one is added: an ordinary slot asks for band 0, an
  // immortal slot for band 1. A look that already lies in some slot is refused, even for the same
  // slot.
  const fits =
    skinsIn(look.master, bandFor(kind) + 1).includes(skin) && !Object.values(placed).includes(skin);
  // Whatever has no template is no slot.
  if (kind <= TalentKind.RAISED || !isOpen || !isOwned || !fits) player.notice('skill006');
  else greats.change(player, { [slots]: { ...placed, [slot]: skin } });
}

/** The same requests raise talents. Those name no look. */
const slotRequests = {
  requests: Object.fromEntries(
    [knifeArt, wingArt].map((art) => [
      art.place,
      (player: Player, slot: unknown, skin: unknown) => {
        if (skin) place(player, art, whole(slot), whole(skin));
      },
    ]),
  ),
};

/** One of two conditions opens the great looks. */
function isOpen(player: Player): boolean {
  // Without the setting both comparisons are with undefined and therefore false, so the looks stay
  // closed.
  const needs = TemplateManager.getConfigValue3<Record<string, number>>(ConfigConst.NINE_OPEN_COND) ?? {};
  return role(player).vipGrade >= needs[5] || player.day >= needs[6];
}

export default defineWorld({
  requests: joinRequests(...medicines, ...arts, slotRequests),
  joins: joinRequests(...lines.map(({ line }) => line.book)),
  login: {
    player(player) {
      greats.tell(player);
      // The mounts have a record that tells it.
      for (const line of [immortalLine, knifeLine, wingLine]) line.tell(player);
    },
  },
  uses: {
    [TOKENS]: (player, { template: { utid = 0 }, count }) => {
      // The goods carry the upgrade id of the look's first grade, and master type and part are
      // read back from it.
      const [master, part] = [
        UpgradeTemplate.getMasterTypeByTid(utid),
        UpgradeTemplate.getSubTypeByTid(utid),
      ];
      // The master type alone does not decide, since immortals and knives are both weapon skins:
      // part 603 is found only in the trail of the knives. A part that is still hidden, such as
      // 606, is in no trail, so no line is found and nothing is raised.
      const { line } =
        lines.find(
          ({ line, trail }) => line.look.master === master && trail.some((one) => one.part === part),
        ) ?? {};
      // The count is the most raises that are tried. The loop ends early at the first raise that
      // fails, or at once if there is no line.
      if (!isOpen(player)) player.notice('public066');
      else for (let left = count; left && line?.book.raise(player, part); left--);
      // The raise has paid.
      return false;
    },
  },
  attributes(player) {
    const sum: Record<string, number> = {};
    for (const { line } of lines) addAttributes(sum, line.attributes(player));
    for (const book of arts) addAttributes(sum, book.attributes(player));
    // How many of them strike along with the forms.
    const count = (line: GreatLine) => Object.keys(ownedOf(player, line)).length;
    // Looks are counted, not their grades: knives 601 at grade 3 and 603 at grade 1 give an
    // sscount of 2.
    return { ...sum, sscount: count(knifeLine), dwcount: count(wingLine) };
  },
  shown: (player) => ({
    nsw: { star: ownedOf(player, immortalLine) },
    twr: { star: ownedOf(player, mountLine) },
  }),
  // A made-up player has no records, so the chapter is worked out from strength and the asker's
  // day. While the looks are closed to the asker it is 0, and no look begins that early.
  shownOfMadeUp({ strength }, _level, asker) {
    const chapter = isOpen(asker) ? chapterOfRival(strength, asker.day) : 0;
    const [nsw, twr] = [immortalLine, mountLine].map((great) => {
      // The chapter must be past the one where a token begins: at chapter 50 the immortals give
      // only part 501, which begins at 20, and from 51 on also 502. Each is shown at grade 1.
      const found =
        lines.find(({ line }) => line === great)?.trail.filter(({ from }) => from < chapter) ?? [];
      return { star: Object.fromEntries(found.map(({ part }) => [part, 1])) };
    });
    return { nsw, twr };
  },
  grown(player) {
    if (!isOpen(player)) return;
    const { chapter } = role(player);
    for (const { line, trail } of lines) {
      const found = trail.filter(({ from }) => from < chapter);
      line.grown(
        player,
        found.map(({ part }) => part),
      );
    }
    // The arts come after the lines, because the gates of skills and talents count the looks that
    // are owned, and the loop above may add some.
    for (const book of arts) book.grown(player);
  },
  drops: [
    ...trails.flatMap((trail) => {
      const tokens = trail.map(({ token, from }) => ({ tid: token, from }));
      // Only the first token of a trail gets the drop that is bound to a single chapter, which is
      // 20 for the immortals and 24 for the knives.
      const [first] = tokens;
      return [
        // Everybody has something to begin with.
        { goods: [first.tid], from: first.from, to: first.from, boss: 100 },
        ...risingDrops(tokens, { boss: 10 }),
      ];
    }),
    { goods: [StaticData.KNIFE_SOUL, StaticData.WING_SOUL], from: 25, boss: 40 },
    { goods: [NINE_MEDICINE], from: 40, boss: 10 },
    { goods: Object.values(MOUNT_DANS), from: 40, boss: 20 },
  ],
});

/** Those of a line that somebody has, with their grades. */
function ownedOf(player: Player, { look, gradesOf }: GreatLine): Record<string, number> {
  // Parts without a grade are left out rather than kept as 0, because the attributes count the
  // keys of this result.
  const grades = gradesOf(player);
  return Object.fromEntries(
    partsOf(look.raise).flatMap((part) => (grades[part] ? [[part, grades[part]]] : [])),
  );
}
