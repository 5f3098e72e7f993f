/*
 * Lists the goods that are neither boxes nor generated gear and turns them into rows for export.
 * Most are short tuples that toRow gives field names; spirit stones are generated, and the
 * fleeting goods and one sword have shapes of their own. While the groups are joined, each gets a
 * default for where its goods come from, and all but money get a selling price by quality.
 * Defaults are spread first, so whatever a row says itself wins.
 */
import { type Row, sequence } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { sources } from './sources.ts';

/**
 * Position alone tells the fields apart. Name, icon and description are all text, so the compiler
 * won't notice when two of them are swapped.
 */
type Item = readonly [tid: number, name: string, icon: string, quality: number, desc: string];

/**
 * Names the fields of a tuple and adds the source if sources has one for this tid. Without one the
 * field is left out rather than set to undefined, because an undefined outsrc would still
 * overwrite the group's default when the row is spread over it. Money has no such default, so
 * there a missing source means no outsrc at all.
 */
const toRow = ([tid, name, icon, qua, desc]: Item): Row => ({
  tid,
  name,
  icon,
  qua,
  desc,
  ...(sources[tid] && { outsrc: sources[tid] }),
});

/** What selling one brings, so that the better goods are worth keeping. */
const sold = (quality: number) => 50 * 2 ** Math.min(quality, 10);

/** Money and points. They lie in no bag. */
const money: readonly Item[] = [
  [100101401, 'Coins', 'two-coins', 2, 'Square holes, so that they can be strung.'],
  [100201601, 'Gold', 'gold-bar', 5, 'Opens gates that no sword can.'],
  [101201601, 'Jade', 'emerald', 6, 'The stone of heaven. The shops of the capital take nothing else.'],
  [101301601, 'Fairy Coins', 'crown-coin', 6, 'Minted in the clouds, weightless on the palm.'],
  [Known.TID_EXP_ID, 'Experience', 'sparkles', 3, 'What remains of a road when the dust has settled.'],
  [Known.TID_FAIRYISM_ID, 'Insight', 'meditation', 4, 'Spent on skills, gained in silence.'],
  [101001501, 'Sect Merit', 'star-medal', 4, 'Given by the elders for deeds, not for words.'],
  [101501601, 'Family Offering', 'incense', 4, 'Burnt for the ancestors, remembered by the family.'],
  [101701601, 'Honour', 'laurels', 5, 'Counts the feats that others still talk about.'],
  [Known.TID_GOODS_22, 'Couple Coins', 'linked-rings', 5, 'Two halves of one coin.'],
  [Known.TID_GOODS_104001601, 'Spirit Stones', 'rune-stone', 5, 'The family hall teaches for these.'],
  [Known.GOLD_BEAN, 'Gold Bean', 'coffee-beans', 5, 'Small enough to hide, heavy enough to bribe.'],
  [Known.TID_GOODS_101901601, 'Reiki', 'aura', 4, 'Breath of the mountains. It gathers where it is quiet.'],
  [Known.TIPS_GOODS_102401601, 'Festival Points', 'paper-lantern', 4, 'Traded at the lantern stalls.'],
  [Known.TID_GOODS_16, 'Friendship Tokens', 'token', 4, 'Thanks for a story shared.'],
  [Known.TID_GOODS_18, 'Pledge Seals', 'wax-seal', 5, 'For goals that were kept.'],
  [Known.TID_GOODS_20, 'Realm Seals', 'wax-seal', 5, 'Valid on every server under the sky.'],
  [Known.TIDS_GOODS_301901601, 'Star Sand', 'sands-of-time', 4, 'Swept up where a star came down.'],
  [Known.TIDS_GOODS_301901602, 'Moon Sand', 'moon', 5, 'It only shines while nobody counts it.'],
  [Known.TIPS_GOODS_301901603, 'Cloud Marks', 'cloud-ring', 5, 'The theatre at the market takes them.'],
  [Known.TIPS_GOODS_301901620, 'Dawn Marks', 'sunrise', 6, 'Given to those who were there first.'],
  [Known.TIPS_GOODS_302501601, 'Spirit Dew', 'drop', 4, 'Spirits come down for a taste of it.'],
  [Known.TIPS_GOODS_302502601, 'Bond Threads', 'ribbon', 5, 'Red, thin, and stronger than rope.'],
  [301901619, 'Skyhall Score', 'pagoda', 5, 'The guards of the hall keep count.'],
  [340101601, 'Snake Scales', 'snake', 4, 'Shed by the river guardian.'],
  [340901601, 'Talisman Ink', 'quill-ink', 4, 'Cinnabar, soot, and a little lightning.'],
  [341001601, 'Temple Favours', 'prayer', 5, 'Gods forget nothing, favours least of all.'],
  [321001601, 'Charm', 'glass-heart', 4, 'A smile that was returned.'],
  [321001602, 'Great Charm', 'flower-twirl', 6, 'The whole street turned its head.'],
  [Known.FAIRYLAND_ITEM_NC, 'Fairyland Points', 'butterfly', 5, 'Won where the war is fought with petals.'],
  [Known.DRAGON_YGJH, 'Dragon Essence', 'sea-dragon', 6, 'The cold light of a dragon at rest.'],
  [Known.DRAGON_GSYB, 'Dragon Ingots', 'gold-stack', 6, 'From a hoard that had to be left in a hurry.'],
  [Known.DRAGON_JF, 'Dragon Score', 'dragon-head', 5, 'Counted in scales.'],
];

/** What the ways of growth ask for. */
const materials: readonly Item[] = [
  [Known.TID_GOODS_2, 'Whetstone', 'stone-block', 3, 'Strengthens gear. Patience is the better half of it.'],
  [
    Known.TID_STAR_1,
    'Perfect Star Stone',
    'polar-star',
    6,
    'From the eleventh star on, none fails with this stone.',
  ],
  [Known.EUQIP_EVO, 'Evolution Stone', 'crystal-shine', 6, 'Lets old gear remember what it wanted to be.'],
  [Known.ENCHANT_STONE, 'Enchanting Stone', 'floating-crystal', 5, 'Floats a finger above the table.'],
  [Known.TID_GOD_FRAGMENT, 'God Fragment', 'shattered-glass', 6, 'Enough of them, and the statue wakes.'],
  [Known.ZHU_STORE, 'Lucky Pebble', 'stone-pile', 3, 'Smooth from a thousand wishes.'],
  [Known.JI_STORE, 'Lucky Agate', 'amethyst', 4, 'Striped like good days and better ones.'],
  [Known.JUE_STORE, 'Lucky Star Opal', 'rupee', 5, 'Fortune likes to live in small places.'],
  [Known.LANG_HUN, 'Wolf Soul', 'wolf-head', 4, 'It still howls in the forge.'],
  [Known.HU_HUN, 'Tiger Soul', 'tiger-head', 5, 'Handle with respect.'],
  [
    Known.LONG_HUN,
    'Dragon Soul',
    'spiked-dragon-head',
    6,
    'The forge bows before it, not the other way round.',
  ],
  [Known.KNIFE_SOUL, 'Blade Soul', 'sword-hilt', 5, 'An edge without steel.'],
  [Known.WING_SOUL, 'Wing Soul', 'feathered-wing', 5, 'Light enough to fall upwards.'],
  [Known.TID_GOODS_1, 'Training Notes', 'notebook', 3, 'Passive skills grow from them, and from sore arms.'],
  [Known.TID_GOODS_10, 'Manual of All Schools', 'spell-book', 5, 'Any epic art can be learnt from it.'],
  [
    Known.TID_GOODS_11,
    'Scripture of All Schools',
    'secret-book',
    7,
    'The last page is different for every reader.',
  ],
  [Known.TID_GOODS_17, 'Golden Rune Dust', 'pollen-dust', 6, 'Runes turn to gold in it.'],
  [Known.TID_BONDS_SOUL, 'Bond Soul', 'glass-heart', 5, 'Two companions, one heartbeat.'],
  [Known.TID_FASHION_ID, 'Silkworm Pill', 'pill', 4, 'Fashions grow finer with it.'],
  [Known.TID_MOUNT, 'Saddle Pill', 'horse-head', 4, 'Smells of hay and far places.'],
  [Known.TID_KNIGHT_SOUL, 'Hero Soul', 'mounted-knight', 5, 'Old heroes rise for a good cause.'],
  [Known.TID_TALISMAN_SOUL, 'Talisman Soul', 'scroll-unfurled', 5, 'Whispers when ink is near.'],
  [Known.TID_GOODS_302801601, 'Soul Pill', 'medicine-pills', 5, 'Deepens the great arts.'],
  [Known.TID_GOODS_302801602, 'Gift Pill', 'pill', 6, 'Raises what talent alone cannot reach.'],
  [Known.TID_GOODS_305701601, 'Soul Force', 'soul', 5, 'Pours from one vessel into the next.'],
  [Known.TID_GOODS_305801601, 'Fusion Core', 'double-ringed-orb', 6, 'Two souls go in, one comes out.'],
  [Known.TID_GOODS_21, 'Rebate Voucher', 'ticket', 4, 'The merchants insist that it is a gift.'],
  [Known.IMM_41, 'Sword Spirit Bloom', 'lotus-flower', 5, 'Feeds the spirit of a weapon.'],
  [Known.IMM_43, 'Companion Tea', 'teapot-leaves', 5, 'Best when it is shared.'],
  [Known.IMM_45, 'Windfeather', 'feather', 5, 'Wings take it for their own.'],
  [Known.IMM_47, 'Honeyed Treats', 'honey-jar', 5, 'No pet has ever said no.'],
  [Known.IMM_124, 'Sprout Water', 'full-wood-bucket', 5, 'Zedlings drink it at sunrise.'],
  [Known.ARTIFACT_PCTPILL, 'Pill of Keen Edges', 'sword-smithing', 6, 'Raises the strength of all weapons.'],
  [Known.AVATAR_PCTPILL, 'Pill of Fine Silk', 'rolled-cloth', 6, 'Raises the strength of all fashions.'],
  [Known.FERE_PCTPILL, 'Pill of Friendship', 'shaking-hands', 6, 'Raises the strength of all partners.'],
  [Known.FIRT_PCTPILL, 'Pill of Bright Flames', 'flame', 6, 'Raises the strength of all emperor fires.'],
  [Known.MOUNT_PCTPILL, 'Pill of Swift Hooves', 'hoof', 6, 'Raises the strength of all mounts.'],
  [Known.PET_PCTPILL, 'Pill of Loyal Paws', 'paw', 6, 'Raises the strength of all pets.'],
  [Known.PINION_PCTPILL, 'Pill of High Winds', 'fluffy-wing', 6, 'Raises the strength of all wings.'],
  [Known.SPIRIT_PCTPILL, 'Pill of Clear Water', 'droplets', 6, 'Raises the strength of all spirits.'],
  [Known.ZEDLING_PCTPILL, 'Pill of Deep Roots', 'tree-roots', 6, 'Raises the strength of all zedlings.'],
  [
    Known.TID_GOODS_310001501,
    'Bridle of the First Mount',
    'horseshoe',
    5,
    'Ten mounts follow whoever holds it.',
  ],
  [310001502, 'Bridle of the Tenth Mount', 'horseshoe', 6, 'The tenth one comes last, and fastest.'],
  [310002501, 'Pill of Practice', 'medicine-pills', 5, 'Bitter now, useful for ever.'],
  [
    Known.FENG_HUANG_HUO,
    'Firebird Ember',
    'burning-embers',
    6,
    'The last rebirths want to see some, ten at most. None is used up.',
  ],
  [Known.QIAN_CHENG_MENG, 'Dream of the Road', 'dream-catcher', 6, 'Whoever wakes from it is somebody else.'],
];

/** Tickets, keys and other things with one use. */
const tools: readonly Item[] = [
  [Known.TID_RENAME_CARD, 'Name Scroll', 'scroll-quill', 5, 'A new name, written once.'],
  [
    Known.TID_HORN_ID,
    'Herald Horn',
    'hunting-horn',
    4,
    'Shows the whole realm what you have. From VIP 2 on you need none.',
  ],
  [Known.TID_PRESTIGE, 'Letter of Praise', 'love-letter', 4, 'Signed by an elder with a steady hand.'],
  [Known.TID_GOODS_13, 'Wheel Ticket', 'ticket', 4, 'One turn of the wheel.'],
  [Known.TID_GOODS_15, 'Disk Ticket', 'ticket', 4, 'One turn of the magic disk.'],
  [Known.TID_GOODS_19, 'Treasure Ticket', 'ticket', 5, 'One dip into the treasure.'],
  [Known.TID_303901601, 'Spring Ticket', 'ticket', 4, 'One draw, while the peaches bloom.'],
  [Known.TID_304201601, 'Autumn Ticket', 'ticket', 4, 'One draw, while the leaves fall.'],
  [Known.TID_CLOCK_29, 'Lucky Button', 'clover', 4, 'Press it and hope.'],
  [Known.GUI_XU_LUCK_COST, 'Abyss Ticket', 'ticket', 5, 'One cast of the net into the deep.'],
  [318701601, 'Spring Pearl', 'pearl-necklace', 5, 'Thrown into the pool, it comes back as something else.'],
  [318601601, 'Lion Coin', 'token', 5, 'The stone lion bites on it first.'],
  [318801601, 'Tomb Key', 'skeleton-key', 5, 'The door has waited a thousand years for it.'],
  [Known.TID_GOODS_DRAGON, 'Dragon Ball', 'dragon-orb', 6, 'Seven would be too many to carry.'],
  [Known.TID_GOODS_SHOP, 'Dragon Scale', 'fish-scales', 5, 'The dragon shop takes its own back.'],
  [Known.TID_VALENTINES_ID1, 'Dice of Two Hearts', 'rolling-dices', 5, 'Both must throw.'],
  [Known.KILL_BOSS_TOKEN, 'Hunting Order', 'wanted-reward', 5, 'One more boss, today.'],
  [Known.SACRIFICIAL_COINS, 'Offering Coins', 'coins-pile', 4, 'For the altar of the family.'],
  [
    Known.SOUTH_RELIC_SOMMON,
    'Relic Lantern',
    'lantern-flame',
    5,
    'Something in the relic turns towards its light.',
  ],
  [Known.SOUTH_RELIC_HIGHER, 'Relic Beacon', 'fire-bowl', 6, 'Something larger turns towards its light.'],
  [Known.TID_GOODS_500420001, 'Tale Bookmark', 'bookmark', 4, 'Reads one chapter of a tale again.'],
  [306301601, 'Star Chart', 'star-formation', 5, 'Leads through the first ring of the sky.'],
  [306302601, 'Moon Chart', 'moon-orbit', 6, 'Leads through the second ring of the sky.'],
  [306303601, 'Sun Chart', 'sunrise', 7, 'Leads to the gate behind the noon.'],
  [314001601, 'Sword Tower Spoils', 'sword-array', 5, 'What a sweep of the tower leaves behind.'],
  [340201601, 'Red Rose', 'rose', 5, 'Says more than the chat allows.'],
  [Known.TID_GOODS_333118000, 'Flame Mountain Crest', 'fire-shield', 7, 'Proof of a climb that few repeat.'],
  [
    Known.TID_GOODS_639423701,
    'Card of the Sea Queen',
    'tarot-07-the-chariot',
    8,
    'The tide obeys its holder.',
  ],
  [Known.TID_GOODS_639517701, 'Card of the Sky King', 'tarot-19-the-sun', 8, 'Noon, whenever it is needed.'],
  [Known.TIPS_GOODS_300255001, 'Archery Box', 'archery-target', 4, 'Ten arrows and a steady wind.'],
];

/**
 * The order sets both id and quality: Pale is 300100001 with quality 1, Heavenly is 300100014 with
 * quality 14. A new name belongs at the end, or the later stones change their ids, which boxes.ts
 * and gifts.ts write as numbers. Names are split at spaces, so each must be a single word. Three
 * stones in a row share an icon, and the five icons last for fifteen names; a sixteenth would have
 * none.
 */
const SPIRIT_STONES =
  'Pale Mossy Azure Violet Amber Crimson Gilded Blossom Lagoon Sunset Golden Twilight Radiant Heavenly'.split(
    ' ',
  );

/** One for each quality, from the river bed to the sky. They fall in heaps, so each is worth little. */
const spiritStones = sequence(300100001, SPIRIT_STONES.length, (index) => ({
  name: `${SPIRIT_STONES[index]} Spirit Stone`,
  icon: ['stone-sphere', 'minerals', 'crystal-growth', 'crystal-cluster', 'gems'][Math.floor(index / 3)],
  qua: index + 1,
  revGold: 100 * (index + 1),
  desc: 'Traders weigh it in coins, dreamers hold it against the light.',
}));

/** Portraits that are collected into sets: those of one kind count up in thousands. */
const cards: readonly Item[] = [
  [390101601, 'Card: The Ferryman', 'canoe', 5, 'He never asks who is coming along.'],
  [390102601, 'Card: The Tea Master', 'teapot', 5, 'Serves friend and foe at one table.'],
  [390103601, 'Card: The Bell Ringer', 'ringing-bell', 5, 'The town sleeps while he is awake.'],
  [390104601, 'Card: The Night Watch', 'old-lantern', 6, 'Knows every thief by the sound of the steps.'],
  [390201601, 'Card: The Paper Ghost', 'floating-ghost', 6, 'Folds itself up when it rains.'],
  [390202601, 'Card: The Well Spirit', 'well', 6, 'Answers every question with its echo.'],
  [390203601, 'Card: The Bone Merchant', 'bone-knife', 6, 'Pays well. Too well.'],
  [390204601, 'Card: The Mist Widow', 'mist-widow', 7, 'Waits at the bridge since the old dynasty.'],
  [390301601, 'Card: The Herb Girl', 'herbs-bundle', 5, 'Talks to roots, and they talk back.'],
  [390302601, 'Card: The Map Painter', 'treasure-map', 5, 'Draws the places first, then visits them.'],
  [390303601, 'Card: The Kite Boy', 'kite', 5, 'His letters travel by wind.'],
  [390304601, 'Card: The Old Gardener', 'gardening-shears', 6, 'Planted the forest when he was young.'],
];

/** Goods that are gone after a while: the server tells when. */
const HOUR = 3600;
/**
 * These carry a sixth value, the seconds they last: 3600, 86400 and 604800. That is why they don't
 * go through toRow, and so sources isn't asked for them and their outsrc is the group's default.
 * Each tuple is marked as const by itself, so that the destructuring below sees six typed
 * positions instead of an array of mixed values.
 */
const fleeting: Row[] = [
  [
    300200001,
    'Jar of Fireflies',
    'lantern',
    4,
    'They want to be home before the hour is over.',
    HOUR,
  ] as const,
  [300200002, 'Fresh Peach Blossom', 'flower-twirl', 5, 'Smells of spring for a day.', 24 * HOUR] as const,
  [
    300200003,
    'Moon Feast Invitation',
    'moon-orbit',
    6,
    'The tables are set for one week.',
    168 * HOUR,
  ] as const,
].map(([tid, name, icon, qua, desc, lasts]) => ({ tid, name, icon, qua, desc, lasts }));

/** A sword that no chapter drops. */
const firstDawn: Row = {
  tid: Known.TIPS_GOODS_200180001,
  name: 'Sword of the First Dawn',
  icon: 'shining-sword',
  qua: 8,
  needgrade: 1,
  desc: 'The night ended at its edge.',
  outsrc: 'A gift to generous friends of the realm',
};

/**
 * Money stays outside the second list and so gets no revGold. For the rest the price doubles with
 * each quality, 1600 at 5 and 12800 at 8, and stops growing at quality 10 with 51200. Spirit
 * stones bring their own revGold, which wins because the row is spread last: the one of quality 14
 * sells for 1400 instead of 51200. Turning the order of either spread round would let the defaults
 * replace what the rows state.
 */
export const items: Row[] = [
  ...money.map(toRow),
  ...[
    ...materials.map((item) => ({ outsrc: 'Bosses, tasks and events', ...toRow(item) })),
    ...tools.map((item) => ({ outsrc: 'Events and the shops of the capital', ...toRow(item) })),
    ...cards.map((item) => ({ outsrc: 'Card hunts', ...toRow(item) })),
    ...spiritStones.map((row) => ({ outsrc: 'Chapters and their bosses', ...row })),
    ...fleeting.map((row) => ({ outsrc: 'Gifts of the season', ...row })),
    firstDawn,
  ].map((row: Row) => ({ revGold: sold(Number(row.qua)), ...row })),
];
