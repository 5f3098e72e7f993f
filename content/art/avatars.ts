import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { StaticData } from '#core/tables/StaticData';
import type { AnimationData, ArmatureData, AtlasData, Key } from '#engine/skeleton/SkeletonData';
import { hash } from '../define.ts';
import { FIRST_FASHION, FIRST_ROBE } from '../looks.ts';
import { ancientOf } from './ancients.ts';
import { BEASTS } from './beasts.ts';
import { boneDragon } from './boneDragon.ts';
import {
  apart,
  type Canvas,
  chance,
  clear,
  darker,
  disc,
  lighter,
  mix,
  outwards,
  type Pen,
  qualityColour,
  shape,
} from './canvas.ts';
import { childOf } from './children.ts';
import { drawCloak } from './cloaks.ts';
import { drawSoul, drawWeapon, drawWings, type Gear } from './gear.ts';
import { goddessOf } from './goddesses.ts';
import { godOf } from './gods.ts';
import { drawPerson, type Person } from './human.ts';
import type { Drawing, Folder } from './index.ts';
import { HERO, HEROINE } from './newcomers.ts';
import { ACTIONS, type Pose } from './poses.ts';
import { drawQuadruped, QUADRUPEDS } from './quadrupeds.ts';
import { paintRelic } from './relicKit.ts';
import { RELICS } from './relics.ts';
import { pack, packFrames } from './sheet.ts';
import { soulFolk } from './soulFolk.ts';
import { paint, shadow, View } from './space.ts';

/** The turns of the five drawn directions, from down over right to up. */
const TURNS = [0, 45, 90, 135, 180];
/** Half the width, the height and the place of the feet, as parts of a model's reach. */
const ROOM = { w: 2, h: 2, feet: 1.5 };

/** The reach of the great: their sheets are large. */
const LARGE = 150;

interface Model {
  draw(pen: Pen, turn: number, pose: Pose): void;
  /** What lies on the ground below it, shadows above all. */
  ground?(pen: Pen, pose: Pose): void;
  /** Height of the head over the feet, for names and bars. */
  head: number;
  /** How far a mount raises its rider. */
  seat?: number;
  /** The rider stands on it, and so before it in all directions. */
  below?: boolean;
  /** Half the width and the height that its pictures may need. */
  reach?: number;
}

/** Ids such as 20003 name the third of their kind. */
const numberIn = (name: string) => Number(/(\d{1,4})\D*$/.exec(name)?.[1] ?? 0);
/** The quality that a number in a name stands for, from 1 to 7. */
const rankOf = (number: number) => (number < 1 ? 1 : ((number - 1) % 7) + 1);

const ROBES = ['#eef2f4', '#86c99a', '#7db2ea', '#b892ea', '#efb062', '#e2705c', '#f3d894'];
const TRIMS = ['#2f9a82', '#2b6f5c', '#27507f', '#5a3490', '#9a5a1c', '#f0c86a', '#b5452f'];
const HAIR = ['#1d202b', '#2a2230', '#3a2a26', '#20303f'];

/** What belongs to the night is numbered from here on. */
const DARK_FROM = 700;
const NIGHT = '#20172f';

/** What everybody wears who has nothing else, so that nobody looks like the player. */
const PLAIN: Partial<Person> = { robe: '#a9bfcb', trim: '#45647a' };

/** People's models end with their sex, unless their names say it. */
function person(model: string): Person {
  const woman = model.includes('lady') || model.endsWith(String(StaticData.SEX_GIRL));
  const kind = /\d$/.test(model) && !model.includes('lady') ? model.slice(0, -1) : model;
  const newcomer = woman ? HEROINE : HERO;
  if (kind === FIRST_ROBE) return newcomer.person;
  if (kind === FIRST_FASHION) return { ...newcomer.person, ...newcomer.silk };
  const rank = rankOf(numberIn(kind));
  const roll = chance(kind);
  const tint = qualityColour(1 + Math.floor(roll() * 7));
  const isDark = numberIn(kind) > DARK_FROM;
  return {
    woman,
    rank,
    robe: isDark
      ? mix(NIGHT, qualityColour(rank), 0.2)
      : mix(ROBES[rank - 1], tint, numberIn(kind) > 7 ? 0.25 : 0),
    trim: isDark ? qualityColour(rank) : TRIMS[rank - 1],
    inner: isDark ? '#4a3a66' : '#fbf7ee',
    hair: HAIR[Math.floor(roll() * HAIR.length)],
    skin: woman ? '#fbe3cf' : '#f3d6b8',
    ...(kind === GConfig.AVATAR_DEFAULT && PLAIN),
  };
}

const DEMON: Partial<Person> = {
  horns: true,
  rank: 4,
  skin: '#d9705a',
  hair: '#2a1420',
  robe: '#5c2a44',
  trim: '#e8a23c',
  inner: '#2a1822',
  size: 1.25,
  bulk: 1.3,
};
const BANDIT: Partial<Person> = { mask: true, hat: true, hair: '#22201c', robe: '#5b6b3a', trim: '#31391f' };
/** What a player becomes who calls the dark. */
const SHADE: Partial<Person> = {
  rank: 6,
  skin: '#efe6f7',
  hair: '#9d7fe0',
  robe: '#1c1430',
  trim: '#b657f0',
  inner: '#0e0917',
  size: 1.12,
};
const SHADE_GLOW = '#8b3fe0';
/** By the word in their names. */
const FIGHTERS: Record<string, Partial<Person> | undefined> = { demon: DEMON, bandit: BANDIT, shade: SHADE };

/** Whoever fights on foot carries the same broad blade. */
const ARMS: Gear = { colour: '#8d97a5', rank: 2, shape: 1 };

/** What wanders around when a name says nothing. */
const MONSTERS = [
  'wolf',
  'boar',
  'tiger',
  'spider',
  'ghost',
  'golem',
  'snake',
  'slime',
  'mushroom',
  'bandit',
  'demon',
  'bear',
];
const BOSSES = ['dragon', 'demon', 'golem', 'phoenix', 'tiger', 'qilin', 'spider', 'lion'];
const PETS = ['fox', 'rabbit', 'panda', 'crane', 'deer', 'turtle', 'tiger', 'phoenix', 'qilin', 'wolf'];
/** Five-digit ids begin with the kind: 2 people, 5 pets, 6 bosses, 7 monsters. */
const PET = /pet|animal|beast|^5\d{4}$/;
const GREAT = /boss|king|lord|^6\d{4}$/;
const WILD = /^(npc|monster|mon|enemy|foe|elite)|^7\d{4}$/;

/** A word in the name decides what somebody is; a number, which colours it has. */
function creatureOf(name: string): string | undefined {
  const word = [...Object.keys(BEASTS), ...Object.keys(FIGHTERS)].find((creature) => name.includes(creature));
  if (word) return word;
  const choose = (list: readonly string[]) => list[(numberIn(name) || hash(name)) % list.length];
  if (GREAT.test(name)) return choose(BOSSES);
  if (PET.test(name)) return choose(PETS);
  return WILD.test(name) ? choose(MONSTERS) : undefined;
}

/** Green fur would look ill, so the second of a kind is golden. */
const coatOf = (rank: number) => (rank === 2 ? '#dfa45c' : qualityColour(rank));

/** Beings whom the game names by itself. */
const NAMED: Record<string, string | undefined> = { pet_nezhab1: 'rabbit_3' };

function body(model: string): Model {
  const name = NAMED[model.toLowerCase()] ?? model.toLowerCase();
  const creature = creatureOf(name);
  const great = GREAT.test(name);
  const size = great ? 1.7 : 1;
  const number = numberIn(name);
  const tint = number > 1 ? coatOf(rankOf(number)) : undefined;
  const beast = creature ? BEASTS[creature] : undefined;
  const who = {
    ...person(model),
    ...(FIGHTERS[creature ?? ''] ??
      godOf(model) ??
      goddessOf(model) ??
      soulFolk(model) ??
      ancientOf(model) ??
      childOf(model)),
  };
  return {
    head: (beast ? 78 : 92) * size * (who.size && !beast ? who.size : 1),
    reach: 100 * size * (beast ? 1 : (who.size ?? 1)),
    ground(pen, pose) {
      if (great) aura(pen, tint ?? '#ff7a4c', size, pose);
      if (creature === 'shade') aura(pen, SHADE_GLOW, 0.9, pose);
      shadow(pen, (beast ? 27 : 20) * size);
    },
    draw(pen, turn, pose) {
      apart(pen, () => {
        pen.scale(size, size);
        if (beast) beast(pen, turn, pose, tint);
        else if (creature) drawArmed(pen, turn, pose, who);
        else drawPerson(pen, turn, pose, who);
      });
    },
  };
}

/** Players carry their weapon as a part of its own; those who are met have it on their picture. */
function drawArmed(pen: Pen, turn: number, pose: Pose, who: Person): void {
  const { size = 1, bulk = 1 } = who;
  const [side, ahead, up] = pose.right;
  const isBehind = turn > 90;
  const blade = () =>
    apart(pen, () => {
      pen.scale(size, size);
      drawWeapon(pen, turn, { ...pose, right: [side * bulk, ahead, up] }, ARMS);
    });
  if (isBehind) blade();
  drawPerson(pen, turn, pose, who);
  if (!isBehind) blade();
}

/** The great stand in a ring of light, and flames rise around them until they fall. */
function aura(pen: Pen, colour: string, size: number, pose: Pose): void {
  const radius = 38 * size;
  const strength = 1 - pose.fall;
  // Plain colours keep these large sheets light.
  for (const [scale, tone] of [
    [1, clear(colour, 0.42)],
    [0.62, clear(lighter(colour, 0.45), 0.5)],
  ] as const) {
    for (let i = 0; i < 9; i++) {
      const part = i / 8 - 0.5;
      const [x, y] = [part * radius * 1.9, -Math.sqrt(0.25 - part * part) * radius * 0.5];
      const beat = Math.sin(i * 2.4 + pose.sway * 3 + pose.bob);
      const height = size * strength * scale * (30 + 30 * (1 - Math.abs(part) * 1.6) + beat * 13);
      const width = 9 * size * scale;
      pen.beginPath();
      pen.moveTo(x - width, y);
      pen.quadraticCurveTo(x - width * 0.7, y - height * 0.5, x + beat * 5, y - height);
      pen.quadraticCurveTo(x + width * 0.7, y - height * 0.4, x + width, y);
      pen.closePath();
      pen.fillStyle = tone;
      pen.fill();
    }
  }
  for (const [scale, width, alpha] of [
    [1, 2, 0.95],
    [1, 6, 0.3],
    [0.78, 1.4, 0.7],
  ] as const) {
    pen.beginPath();
    pen.ellipse(0, 0, radius * scale, radius * scale * 0.36, 0, 0, Math.PI * 2);
    pen.strokeStyle = clear(lighter(colour, 0.3), alpha);
    pen.lineWidth = width;
    pen.stroke();
  }
}

/** What both sexes carry and ride has the boy's digit behind its id. */
const withoutSex = (name: string) => (/\d{6}$/.test(name) ? name.slice(0, -1) : name);

/** What legends tell of is numbered from here on. */
const GREAT_FROM = 500;

function gear(model: string): Gear {
  const name = withoutSex(model);
  const number = numberIn(name);
  const rank = rankOf(number);
  const colour = mix(qualityColour(rank), NIGHT, number > DARK_FROM ? 0.5 : 0);
  return { colour, rank, shape: number || hash(name) % 12, great: number > GREAT_FROM };
}

type Carried = (pen: Pen, turn: number, pose: Pose, gear: Gear, name: string) => void;

const carried = (draw: Carried) => (name: string) => {
  const look = gear(name);
  return {
    head: 92,
    reach: 112,
    draw: (pen: Pen, turn: number, pose: Pose) => draw(pen, turn, pose, look, name),
  };
};

/** How large a spirit is that floats at somebody's shoulder, and a thing. */
const BESIDE = 0.42;
const RELIC = 46;

/** A treasure that floats there, by its name behind `relic_`. */
function floatingRelic(name: string): Model | undefined {
  const pieces = RELICS[name.slice('relic_'.length)];
  if (!name.startsWith('relic_') || !pieces) return undefined;
  return {
    head: 92,
    reach: 112,
    draw(pen, turn, pose) {
      const { x, y } = new View(pen, turn).see([36 + pose.sway * 2, -4, 72 + pose.bob * 2 + pose.sway * 3]);
      apart(pen, () => {
        pen.translate(x - RELIC / 2, y - RELIC / 2);
        paintRelic(pen, RELIC, pieces());
      });
    },
  };
}

/** A spirit in its own shape, or else a light. */
function soul(name: string): Model {
  const thing = floatingRelic(name);
  if (thing) return thing;
  const beast = BEASTS[creatureOf(name) ?? ''];
  if (!beast) return carried(drawSoul)(name);
  const number = numberIn(name);
  return {
    head: 92,
    reach: 112,
    draw(pen, turn, pose) {
      const { x, y } = new View(pen, turn).see([36 + pose.sway * 3, -4, 70 + pose.bob * 2 + pose.sway * 4]);
      apart(pen, () => {
        pen.translate(x, y + 46 * BESIDE);
        pen.scale(BESIDE, BESIDE);
        beast(pen, turn, pose, number > 1 ? coatOf(rankOf(number)) : undefined);
      });
    },
  };
}

const MOUNTS = ['horse', 'deer', 'flyingsword', 'tiger', 'cloud', 'qilin', 'lion', 'ox', 'turtle', 'wolf'];

function mount(name: string): Model {
  const lower = name.toLowerCase();
  const number = numberIn(withoutSex(name));
  const kind = MOUNTS.find((word) => lower.includes(word)) ?? MOUNTS[(number || hash(name)) % MOUNTS.length];
  const { colour, rank, great: isGreat } = gear(name);
  const hovering = { head: 92, ground: (pen: Pen) => shadow(pen, 28, 0.2) };
  if (kind === 'cloud') return { ...hovering, seat: 22, draw: (pen, _, pose) => cloud(pen, pose, colour) };
  if (kind === 'flyingsword')
    return {
      ...hovering,
      seat: 20,
      below: true,
      draw: (pen, turn, pose) => flyingSword(pen, turn, pose, colour),
    };
  const beast = QUADRUPEDS[kind];
  // Its harness and mane show the quality, the coat a touch of it.
  const painted = {
    ...beast,
    ...(rank > 1 && { colour: mix(beast.colour, colour, 0.2), ...(beast.mane && { mane: colour }) }),
    saddle: rank > 1 ? darker(colour, 0.2) : '#a8382f',
  };
  return {
    head: 92,
    seat: Math.round((beast.height + beast.girth * 0.4) * 1.4),
    reach: 110,
    ground: (pen) => shadow(pen, 34),
    draw(pen, turn, pose) {
      if (isGreat) apart(pen, () => aura(pen, colour, 0.9, pose));
      apart(pen, () => {
        pen.scale(1.12, 1.12);
        drawQuadruped(pen, turn, { ...pose, lean: 0 }, painted);
      });
    },
  };
}

function cloud(pen: Pen, pose: Pose, colour: string): void {
  const tone = mix(colour, '#ffffff', 0.75);
  for (const [x, y, size] of [
    [-24, -15, 11],
    [24, -15, 11],
    [-11, -19, 14],
    [13, -20, 14],
    [0, -13, 16],
    [-33, -11, 7],
    [34, -12, 7],
  ]) {
    const [cx, cy] = [x + pose.sway * 3, y - pose.bob];
    disc(
      pen,
      cx,
      cy,
      size,
      outwards(pen, cx - 3, cy - 5, size * 1.5, '#ffffff', tone, mix(colour, '#ffffff', 0.4)),
    );
  }
}

function flyingSword(pen: Pen, turn: number, pose: Pose, colour: string): void {
  apart(pen, () => {
    pen.translate(0, -19 - pose.bob);
    const angle = ((90 - turn) * Math.PI) / 180;
    pen.scale(1, 0.5);
    pen.rotate(angle);
    pen.shadowColor = colour;
    pen.shadowBlur = 9;
    shape(pen, [-40, -4, 40, -6, 60, 0, 40, 6, -40, 4]);
    paint(pen, lighter(colour, 0.6));
    pen.shadowBlur = 0;
    shape(pen, [-42, -13, -36, -13, -36, 13, -42, 13]);
    paint(pen, colour);
    shape(pen, [-60, -3, -42, -3, -42, 3, -60, 3]);
    paint(pen, '#5a3a2a');
  });
}

/** The light of the world lies on all figures, from above. */
const lit = (reach: number) => (pen: Pen) => {
  const light = pen.createLinearGradient(0, -reach * 0.95, 0, 0);
  light.addColorStop(0, '#fff6d64d');
  light.addColorStop(0.45, '#fff6d600');
  light.addColorStop(0.55, '#1b214800');
  light.addColorStop(1, '#1b214859');
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = light;
  pen.fillRect(-reach * 2, -reach * 2, reach * 4, reach * 4);
};

interface Part {
  model(name: string): Model;
  /** For each drawn direction, before (1) or behind (-1) the body. */
  order: readonly number[];
  /** Players who have none of it show nothing. */
  optional?: boolean;
}

const PARTS: Record<string, Part> = {
  [AvatarConsts.PART_BODY]: { model: body, order: [0, 0, 0, 0, 0] },
  [AvatarConsts.PART_WEAPON]: { model: carried(drawWeapon), order: [2, 2, 2, 2, -1] },
  [AvatarConsts.PART_WING]: { model: carried(drawWings), order: [-2, -2, -2, 1, 1], optional: true },
  [AvatarConsts.PART_CLOAK]: { model: carried(drawCloak), order: [-1, -1, -1, 1, 1], optional: true },
  [AvatarConsts.PART_SOUL]: { model: soul, order: [3, 3, 3, 3, 3], optional: true },
  // Coming towards us, its head hides the rider's feet.
  [AvatarConsts.PART_MOUNT]: { model: mount, order: [1, -3, -3, -3, -3], optional: true },
};

/** How large figures are drawn, and for whom. */
interface Purpose {
  scale: number;
  /** Pixels of the picture for one on the screen. */
  density: number;
  turns: readonly number[];
  onGround: boolean;
}

/**
 * All frames of one action: one direction after the other, `size` frames each. `ox` and `oy` say where a frame's corner
 * lies from the point between the feet.
 */
function avatarSheet(address: string, { scale, density, turns, onGround }: Purpose): Drawing {
  const [partName, name, actionName] = address.split('/').slice(-3);
  const part = PARTS[partName] ?? PARTS[AvatarConsts.PART_BODY];
  const action = ACTIONS[actionName] ?? ACTIONS.stand;
  const model = part.model(name);
  const pixels = scale * density;
  const reach = (model.reach ?? 100) * pixels;
  const size = { w: reach * ROOM.w, h: reach * ROOM.h };
  const empty = part.optional && /^(0+[12]?)?$/.test(name);
  const { canvas, frames } = packFrames(
    turns.length * action.frames,
    empty ? { w: 1, h: 1 } : size,
    empty ? { x: 0, y: 0 } : { x: size.w / 2, y: reach * ROOM.feet },
    (pen, frame) => {
      if (empty) return;
      const turn = turns[Math.floor(frame / action.frames)];
      pen.scale(pixels, pixels);
      const pose = action.pose((frame % action.frames) / action.frames);
      if (onGround) model.ground?.(pen, pose);
      model.draw(pen, turn, pose);
    },
    { finish: lit(reach), step: (model.reach ?? 100) > LARGE ? 8 : 4 },
  );
  const places = turns.map((turn) => part.order[TURNS.indexOf(turn)]);
  const order = places.map((place) => (model.below ? -Math.abs(place) : place));
  return {
    [`${address}.png`]: canvas,
    [`${address}.json`]: {
      frames: frames.map((frame) => ({ ...frame, ox: frame.ox / density, oy: frame.oy / density })),
      density,
      size: action.frames,
      order,
      head: Math.round(model.head * scale),
      seat: empty ? 0 : Math.round((model.seat ?? 0) * scale),
    },
  };
}

const folder = (start: string, purpose: Purpose): Folder => ({
  start,
  batch: (name) => name.replace(/\.\w+$/, ''),
  draw: (batch) => avatarSheet(batch, purpose),
});

/** "avatar/body/wolf_2/run.json": small, as they walk on maps. */
export const avatars = folder('avatar/', { scale: 1, density: 1, turns: TURNS, onGround: true });
/** Screens show them larger and from the front, on a ground of their own. */
export const figures = folder('figure/', {
  scale: 2,
  density: 1.5,
  turns: TURNS.slice(0, 2),
  onGround: false,
});

/** For the few screens that show somebody's back. */
export const backs = folder('back/', { scale: 2, density: 2, turns: [180], onGround: false });

const BONES_SCALE = 1.25;
/** Figures on bones always look the same way. */
const BONES_TURN = 45;
const FRAME_MS = 90;

/**
 * A figure for the skeletal runtime, "bones/60001/skeleton.json" with its atlas: one bone that shows picture after
 * picture.
 */
function skeleton(folder: string): Drawing {
  const model = body(folder.slice(folder.lastIndexOf('/') + 1));
  const moments = Object.entries(ACTIONS).flatMap(([action, { frames, pose }]) =>
    Array.from({ length: frames }, (_, i) => ({ name: `${action}_${i}`, pose: pose(i / frames) })),
  );
  const reach = (model.reach ?? 100) * BONES_SCALE;
  const { canvas, frames } = packFrames(
    moments.length,
    { w: reach * ROOM.w, h: reach * ROOM.h },
    { x: reach, y: reach * ROOM.feet },
    (pen, i) => {
      pen.scale(BONES_SCALE, BONES_SCALE);
      model.ground?.(pen, moments[i].pose);
      model.draw(pen, BONES_TURN, moments[i].pose);
    },
    { finish: lit(reach), step: reach > LARGE ? 8 : 4 },
  );
  // The middle of a picture lies on its place.
  const pictures = frames.map(({ ox, oy, w, h }, i) => ({
    name: moments[i].name,
    x: ox + w / 2,
    y: oy + h / 2,
  }));
  const animations = Object.entries(ACTIONS).map(([action, { frames: count }]): [string, AnimationData] => {
    const picture: Key<string>[] = Array.from({ length: count }, (_, i) => [i * FRAME_MS, `${action}_${i}`]);
    return [action, { duration: count * FRAME_MS, slots: { body: { picture } } }];
  });
  const armature: ArmatureData = {
    bones: [{ name: 'root' }],
    slots: [{ name: 'body', bone: 'root', pictures }],
    animations: Object.fromEntries(animations),
  };
  const atlas = frames.map(({ x, y, w, h }, i) => [moments[i].name, { x, y, w, h }]);
  return armatureFiles(folder, armature, Object.fromEntries(atlas), canvas);
}

/** "bones/bones_dragon_3": the one creature that really has joints. */
function jointed(folder: string): Drawing {
  const { pictures, armature } = boneDragon(qualityColour(rankOf(numberIn(folder))));
  const names = Object.keys(pictures);
  const { canvas, places } = pack(Object.values(pictures));
  return armatureFiles(
    folder,
    armature,
    Object.fromEntries(names.map((name, i) => [name, places[i]])),
    canvas,
  );
}

function armatureFiles(folder: string, armature: ArmatureData, frames: AtlasData['frames'], canvas: Canvas) {
  return {
    [`${folder}/${GConfig.BONES_DATA_FILE}`]: { version: 5, armatures: { [GConfig.BONES_AVATAR]: armature } },
    [`${folder}/${GConfig.BONES_TEXTURE_DATA_FILE}`]: { frames },
    [`${folder}/${GConfig.BONES_TEXTURE_FILE}`]: canvas,
  };
}

export const skeletons: Folder = {
  start: 'bones/',
  batch: (name) => name.slice(0, name.lastIndexOf('/')),
  draw: (folder) => (folder.includes('dragon') ? jointed(folder) : skeleton(folder)),
};
