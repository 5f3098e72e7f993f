/*
 * Decides from the name of a sign what it is made of, and paints its outline as a solid thing in
 * those colours. materialOf looks through MADE_OF and falls back on a hash of the name, so no sign
 * is left without a material. paintGoods then fills the icon's path, lays light and shade on the
 * filled pixels, and puts the dark line beneath them, in that order.
 */
import { hash } from '../define.ts';
import { apart, clear, downwards, mix, outwards, type Pen } from './canvas.ts';
import { iconPath } from './icons.ts';

// What things are made of. Every treasure and every single piece of goods is painted in these colours.

/** Its light, its own tone and its shade. */
export type Material = readonly [light: string, tone: string, shade: string];

/** The line around things. */
export const OUTLINE = '#231620';

/**
 * The check with satisfies demands three colours in each entry but keeps the exact keys, from
 * which MaterialName is made.
 */
export const MATERIALS = {
  gold: ['#fff0b0', '#f2b93f', '#a9601a'],
  brass: ['#f6dc9c', '#c9944a', '#7a4c22'],
  bronze: ['#f4c69a', '#c07a48', '#6f3a24'],
  iron: ['#f2f6f9', '#a9b7c5', '#596879'],
  dark: ['#8f93a8', '#565a70', '#2e3042'],
  jade: ['#baf6dc', '#3fb894', '#16665a'],
  wood: ['#e2ac78', '#a06a3c', '#5c3620'],
  red: ['#ffa68a', '#dc4a3c', '#861d24'],
  paper: ['#fff8e2', '#efd9ac', '#b98e5c'],
  blue: ['#d0f2ff', '#58a8ec', '#28559f'],
  violet: ['#ecd4ff', '#a874e2', '#58358f'],
  pink: ['#ffe2ec', '#f391b4', '#a94672'],
  fire: ['#fff2ac', '#ff9c3c', '#cf3a26'],
  leaf: ['#dcf6a6', '#7dba4a', '#38702f'],
  leather: ['#e0b488', '#a56e46', '#5c3a28'],
  bone: ['#fffcf4', '#ebe0cf', '#a8927c'],
  stone: ['#dfe0dc', '#a2a49f', '#5f625f'],
  ink: ['#a3b4da', '#5b6c98', '#2c3860'],
} as const satisfies Record<string, Material>;

/**
 * Follows the keys above, so a misspelt material in MADE_OF or ANY fails to compile.
 */
export type MaterialName = keyof typeof MATERIALS;

/** The words of a sign, with what the thing is made of. */
const MADE_OF: readonly (readonly [words: RegExp, material: MaterialName])[] = [
  [/^amber|tiger|fox|eagle|fire|flame|burn|lava|explo|ember/, 'fire'],
  [/yin-yang|panda|rabbit|pearl-neck|medicine|full-moon|fishbone|daisy|fluffy-cloud|^fog|steam/, 'bone'],
  [/crow-|bird-mask|^oil/, 'dark'],
  [/^well$|brick/, 'stone'],
  [/crate|gavel|cookie|barrel/, 'wood'],
  [/spoon|metal|saber/, 'iron'],
  [/wolf|ancient-sword|meteor|coal/, 'stone'],
  [/horse|hoof|paw|deer|archery|bear|boar/, 'leather'],
  [/moon|sun|polar|star-med|triquetra|ringed|cloud-ring|coffee-beans/, 'gold'],
  [/dress|kimono/, 'red'],
  [/robe|cloak|ribbon|cloth/, 'jade'],
  [
    /heart|envelope|rose|lantern|lips|cherry|apple|drum|firework|dynamite|blood|meat|wax|seal|party|mushroom/,
    'red',
  ],
  [
    /crystal|gems?$|cut-diamond|ice|snow|frozen|water|drop|wave|sapphire|rupee|fish|boot|rain|chalice/,
    'blue',
  ],
  [/emerald|jade|bamboo-f|potion-ball|round-bottom|dragon|teapot|pagoda|shaking/, 'jade'],
  [/lotus|flower|petal|blossom|bloom|butterfly|pollen|round-potion/, 'pink'],
  [
    /amethyst|rune|magic|orb|ball|star-|spiral|swirl|spirit|soul|ghost|spectre|aura|cosmic|artifact/,
    'violet',
  ],
  [/scroll|map|paper|letter|book|ticket|token|card|dumpling|bao|rice|wanted/, 'paper'],
  [/chest|key|crown|coin|gold|trophy|medal|ring|bell|grail|cup|candle|diamond-|necklace|lamp|laurel/, 'gold'],
  [
    /sword|blade|katana|knife|sabre|helm|armor|mail|plate|gauntlet|bracer|anvil|axe|spear|dagger|safe|strongbox/,
    'iron',
  ],
  [/leaf|tree|herb|plant|leaves|clover|sprout|seed|grass|vine|snake/, 'leaf'],
  [/bag|sack|pack|belt|saddle|glove|tabi/, 'leather'],
  [/feather|wing|bone|skull|egg|horn|tooth|claw/, 'bone'],
  [/stone|rock|ore|mineral|brick/, 'stone'],
  [/barrel|bucket|box|bow|drum|chess|table|boat|ship|pole|flute|guitar/, 'wood'],
  [/quill|ink/, 'ink'],
];
/**
 * Changing the length or order of this list gives other colours to signs that no pattern knows.
 */
const ANY: readonly MaterialName[] = ['jade', 'violet', 'gold', 'blue', 'red', 'bronze'];

export const materialOf = (sign: string): Material => {
  // The first pattern that fits decides, so exceptions stand above the general words:
  // 'ancient-sword' turns to stone before 'sword' could make it iron, and 'star-medal' to gold
  // before 'star-' could make it violet. With no match, a hash of 13 leaves 13 % 6 = 1, which is
  // violet.
  const name = MADE_OF.find(([words]) => words.test(sign))?.[1] ?? ANY[hash(sign) % ANY.length];
  return MATERIALS[name];
};

/**
 * Paints a sign as a thing that fills an empty picture: in its own colours, lit from the upper left, with the dark line
 * around it that makes it readable on any ground.
 */
export function paintGoods(pen: Pen, sign: string, size: number): void {
  const [light, tone, shade] = materialOf(sign);
  const path = iconPath(sign);
  apart(pen, () => {
    // The path is laid out on a square of 512, with its middle at 256. At size 64 the scale is
    // 0.11: the square takes 56.32 pixels and leaves 3.84 on each side, room for the outer half of
    // the line.
    const scale = (size * 0.88) / 512;
    pen.translate(size / 2, size / 2);
    pen.scale(scale, scale);
    pen.translate(-256, -256);
    pen.fillStyle = downwards(pen, 20, 492, mix(light, tone, 0.35), tone, tone, shade);
    pen.fill(path);
    // From here on colour lands only on pixels that are already painted, so the two large squares
    // below tint the thing and not its surroundings. This is why the picture has to be empty at
    // the start.
    pen.globalCompositeOperation = 'source-atop';
    pen.fillStyle = outwards(pen, 150, 90, 330, clear(light, 0.95), clear(light, 0.3), clear(light, 0));
    pen.fillRect(0, 0, 512, 512);
    // The first two colours are equally clear, which keeps the lit part free of shade and darkens
    // only towards the lower right.
    pen.fillStyle = outwards(pen, 190, 170, 400, clear(shade, 0), clear(shade, 0), clear(shade, 0.65));
    pen.fillRect(0, 0, 512, 512);
    // The line goes under the fill, so only its outer half shows and thin parts keep their colour.
    // Drawn earlier, it would be tinted by the light and shade.
    pen.globalCompositeOperation = 'destination-over';
    pen.lineJoin = 'round';
    pen.strokeStyle = OUTLINE;
    // Measured in units of the 512 square, so small pictures get a relatively thicker line: 40 *
    // 0.11 = 4.4 pixels at size 64, of which about 2.2 show.
    pen.lineWidth = size < 200 ? 40 : 30;
    pen.stroke(path);
  });
}
