/*
 * Finds a picture for a resource's name and fills it on a pen. iconFor turns the name into that of
 * an icon in the set, iconPath turns this into an outline and keeps it, and icon scales the
 * outline and fills it. The table of words is narrowed once, when the module loads, to icons that
 * the set has. Nothing is left to chance: a number in the name, or else a hash of it, chooses
 * among several icons.
 */
import { createRequire } from 'node:module';
import { Path2D } from '@napi-rs/canvas';
import { hash } from '../define.ts';
import { apart, type Pen } from './canvas.ts';

/**
 * JSON is loaded through a require made for this module. The cast is a promise that nothing
 * checks: every entry needs a body with SVG markup.
 */
const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as {
  icons: Record<string, { body: string }>;
};
/**
 * The side of the square that the outlines are drawn in; icon divides by it to get its scale.
 */
const SIZE = 512;

/** The words of the game, with the pictures that stand for them. Numbers in a name choose among several. */
const MEANINGS: readonly (readonly [words: RegExp, icons: string])[] = [
  [
    /^equip_20\d\d$/,
    'ringing-bell jewel-crown pearl-necklace ring mirror-mirror lantern handheld-fan ribbon crystal-ball feather',
  ],
  [/cp_skill/, 'crossed-swords linked-rings shaking-hands back-pain heart-beats'],
  [/worship|pray/, 'prayer incense'],
  [/(^|_)pace/, 'fast-forward-button'],
  [/temple/, 'temple-gate'],
  [/red_?bag/, 'envelope'],
  [/(^|_)team/, 'three-friends'],
  [/companion/, 'fox-head'],
  [/heart/, 'glass-heart hearts'],
  [/dice|luck/, 'rolling-dices perspective-dice-six-faces-random clover'],
  [/loading/, 'cycle'],
  [/equal/, 'play-button'],
  [/name|(^|_)pen\b|write/, 'quill-ink'],
  [/lock|not_?open/, 'padlock plain-padlock'],
  [/award|reward/, 'open-treasure-chest locked-chest'],
  [/(^|_)box/, 'locked-chest open-treasure-chest'],
  [/score|point/, 'star-medal'],
  [/coin|money|cash/, 'two-coins coins coins-pile'],
  [/gold(?!en)/, 'gold-bar gold-stack'],
  [/jade|emerald/, 'emerald cut-diamond'],
  [/diamond|crystal|gem/, 'gems crystal-growth rupee emerald cut-diamond amethyst'],
  [/exp|culture|reiki/, 'sparkles aura meditation'],
  [/charge|pay|wallet/, 'receive-money coins-pile two-coins'],
  [/vip|privilege|noble/, 'queen-crown crown imperial-crown jewel-crown'],
  [
    /weapon|sword|knife|blade|baojian/,
    'broadsword katana energy-sword pointy-sword sword-spade two-handed-sword',
  ],
  [/armou?r|cloth|body|fashion|robe|dress/, 'robe kimono ample-dress lamellar'],
  [/helm|hat|head/, 'samurai-helmet crested-helmet light-helm'],
  [/boot|shoe/, 'boots tabi-boot leg-armor'],
  [/glove|wrist|hand/, 'gauntlet gloves bracers'],
  [/belt|waist/, 'belt-armor belt belt-buckles'],
  [/ring/, 'ring diamond-ring power-ring big-diamond-ring'],
  [/neck|amulet|pendant/, 'gem-pendant gem-necklace necklace'],
  [/wing|pinion|feather/, 'feathered-wing angel-wings feather spiky-wing'],
  [/mount|horse|ride/, 'horse-head pegasus unicorn deer'],
  [/pet|animal|beast/, 'fox-head tiger-head wolf-head rabbit bear-head'],
  [/dragon/, 'dragon-head spiked-dragon-head double-dragon wyvern'],
  [/fairy|immortal|fere|partner|retinue|companion/, 'spark-spirit fairy meditation woman-elf-face'],
  [/ghost|soul|spirit/, 'soul-vessel ghost spectre soul'],
  [/demon|devil|evil|monster|mons/, 'oni evil-minion daemon-skull horned-skull'],
  [/boss/, 'horned-skull daemon-skull dragon-head minotaur'],
  [/child|baby/, 'baby-face new-born'],
  [/fire|flame|flash|burn/, 'fire fireball flame small-fire'],
  [/(^|_)ice|snow|frost/, 'snowflake-1 ice-bolt snowflake-2 frozen-orb'],
  [/thunder|lightning/, 'lightning-storm lightning-trio lightning-branches'],
  [/star|season|constel/, 'star-formation stars-stack polar-star ringed-planet'],
  [/moon|lunar|midautumn/, 'moon moon-orbit'],
  [/sun|day|daily/, 'sun sunrise'],
  [/skill|magic|godwill/, 'wind-slap lightning-storm sword-array star-swirl spiral-bloom magic-swirl'],
  [/rune|seal/, 'rune-stone rune-sword triquetra'],
  [/talisman|hallow|treasure|fabao|relic/, 'crystal-ball bell-shield magic-gate holy-grail glowing-artifact'],
  [/artifact/, 'glowing-artifact orb-wand star-altar'],
  [/suit/, 'chest-armor breastplate lamellar'],
  [/book|technique|manual|sealedbook|handbook/, 'spell-book open-book book-cover bookmarklet'],
  [/scroll|task|quest|bounty|notice/, 'scroll-unfurled scroll-quill tied-scroll'],
  [/mail|email|letter/, 'envelope love-letter'],
  [/pill|potion|elixir|medic|alchemy/, 'health-potion potion-ball round-bottom-flask pill magic-potion'],
  [/furnace|forge|smelt|cast|anvil/, 'anvil anvil-impact cauldron'],
  [/stone|ore|mine|mat(?:erial)?\b/, 'rune-stone stone-pile ore minerals crystal-cluster'],
  [/box|chest|bag_?box|award|reward|gift|pack/, 'open-treasure-chest locked-chest present chest swap-bag'],
  [/bag|store|warehouse/, 'knapsack swap-bag backpack'],
  [/shop|auction|vendue|market/, 'shop price-tag'],
  [/card|knight/, 'card-pick card-joker tarot-07-the-chariot mounted-knight'],
  [/key/, 'key skeleton-key house-keys'],
  [/ticket|token|coupon/, 'ticket token id-card'],
  [/rank|cup|trophy/, 'trophy-cup podium laurels-trophy'],
  [/achiev|medal|goal|honou?r/, 'achievement medal star-medal trophy-cup'],
  [/arena|fight|battle|war|martial|pk|wulin/, 'crossed-swords swords-emblem crossed-sabres'],
  [/tower/, 'pagoda tower-flag stone-tower'],
  [/family|gang|guild|sect/, 'family-house pagoda'],
  [/friend|social|mentor|master/, 'conversation meditation person'],
  [/marr[iy]|couple|love|valentine|qixi|heart|cpsuit|charm/, 'hearts linked-rings lovers glass-heart'],
  [/flower|rose|peach|lotus/, 'lotus-flower flower-twirl vine-flower rose'],
  [/festival|holiday|funny|activity|celebr/, 'lotus-flower paper-lantern party-popper drum'],
  [/lottery|draw|wheel|turntable|luck|dice/, 'cartwheel clover perspective-dice-six-faces-random'],
  [/fish/, 'fishing-pole clownfish'],
  [/ship|boat/, 'junk-ship galleon sailboat'],
  [/map|world|journey|chapter|travel/, 'mountain-road treasure-map mountains'],
  [/calendar|time|clock/, 'calendar hourglass stopwatch'],
  [/set(?:ting)?\b|config|switch/, 'gears cog'],
  [/role|player|self|person/, 'person meditation monk-face'],
  [/shield|defen/, 'shield rosa-shield round-shield'],
  [/egg/, 'dinosaur-egg cosmic-egg'],
  [/food|gruel|cake|dish/, 'dumpling-bao hot-meal noodles'],
  [/help|info|tip/, 'info scroll-unfurled'],
  [/hp|blood|life/, 'hearts heart-drop'],
  [/atk|attack/, 'sword-brandish crossed-swords'],
  [/share/, 'paper-plane share'],
  [/phone|app\b/, 'smartphone'],
  [/chat|say|talk/, 'conversation talk'],
];
/** What unknown things look like. */
const ANYTHING =
  'gems rune-stone health-potion crystal-growth scroll-unfurled spell-book feather lotus-flower ' +
  'crystal-ball gem-pendant tied-scroll potion-ball star-swirl glowing-artifact yin-yang holy-grail';

/**
 * Drops names that the set lacks, so that iconFor doesn't choose a missing picture. The order
 * stays and matters: iconFor counts along it, so a name added to a list can give other resources a
 * new picture.
 */
const known = (list: string) => list.split(' ').filter((name) => name in icons);
/**
 * Rows keep their order, because the first match wins. That is how award_box meets the row for
 * awards before the one for boxes.
 */
const table = MEANINGS.map(([words, list]) => [words, known(list)] as const);
/**
 * At least one of these names has to be in the set, since iconFor divides by the length of this
 * list.
 */
const anything = known(ANYTHING);

/** The picture that fits a resource's name best; always the same for the same name. */
export function iconFor(name: string): string {
  const lower = name.toLowerCase();
  // Sheets spell their names with underscores.
  const exact = lower.replaceAll('_', '-');
  // The name open_book becomes open-book, and if the set has such an icon it wins over the table,
  // whatever number the name carries.
  if (exact in icons) return exact;
  // The patterns see the underscores, and some need them: the one for pen takes brush_pen but not
  // pen_1, because an underscore counts as part of a word. A row left without icons is passed
  // over, so a later one may still match.
  const found = table.find(([words, list]) => list.length > 0 && words.test(lower));
  const list = found?.[1] ?? anything;
  // Takes the last run of digits, whatever follows it: item_12_bg gives 12.
  const number = /(\d+)\D*$/.exec(lower)?.[1];
  // For sword_3 the row lists six swords, and if the set has them all, 3 % 6 = 3 picks
  // pointy-sword. Of a long number the last six digits count, so 103601601 is taken as 601601. The
  // number is still text here, so a 0 is not mistaken for a missing number and picks the first
  // icon. The hash has to be a whole number from 0 up to serve as an index.
  return list[(number ? Number(number.slice(-6)) : hash(lower)) % list.length];
}

/**
 * Shared by all callers and never emptied, so each outline is parsed once. They get the kept path
 * itself: adding to it would change that icon everywhere.
 */
const paths = new Map<string, Path2D>();

/** The icon's outline, in a box of 512. */
export function iconPath(name: string): Path2D {
  let path = paths.get(name);
  if (!path) {
    // Takes the first outline in the markup and no other. The space before the d keeps longer
    // attributes that end in d, such as id, from matching. A name that the set lacks raises no
    // error here.
    path = new Path2D(/ d="([^"]+)"/.exec(icons[name]?.body ?? '')?.[1] ?? '');
    paths.set(name, path);
  }
  return path;
}

/** Fills the icon with the pen's colour, centred on a point. */
export function icon(
  pen: Pen,
  name: string,
  x: number,
  y: number,
  size: number,
  fill: Pen['fillStyle'],
): void {
  apart(pen, () => {
    // Moves to the upper left corner before scaling, as the outline starts there. An icon of 76.8
    // in the middle of a picture of 96 begins at 48 - 38.4 = 9.6 and is scaled by 76.8 / 512 =
    // 0.15.
    pen.translate(x - size / 2, y - size / 2);
    pen.scale(size / SIZE, size / SIZE);
    // A gradient is measured in the scaled space, so one that should cover the icon has to run
    // from 0 to 512, not over the size.
    pen.fillStyle = fill;
    pen.fill(iconPath(name));
  });
}
