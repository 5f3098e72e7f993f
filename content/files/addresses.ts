/*
 * Works out the addresses of a build's files from the world's tables, maps and skins. `addresses`
 * joins what `art` finds with a few fixed names and the files that the code names itself, then
 * repeats the list for each language. `art` leans on `models` for the figures and on `valuesOf` to
 * collect ids from nested data. The generators hand over one address at a time; `art` can yield
 * the same one twice, and the sets in `addresses` drop such repeats.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { EffectData } from '#core/tables/EffectData';
import { GConfig } from '#core/tables/GConfig';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { PATH } from '#core/tables/PATH';
import { StaticData } from '#core/tables/StaticData';
import { CLOAKS } from '../art/cloaks.ts';
import { RELICS } from '../art/relics.ts';
import { LAND, TILE } from '../art/route.ts';
import { THEMES } from '../art/themes.ts';
import type { Row } from '../define.ts';
import type { GameWorld } from '../load.ts';
import { plainLooks } from '../looks.ts';
import type { Resources } from '../resources.ts';

/**
 * `version` stands right before the ending, so `1` gives `default.res1.json`; `templateVersion`
 * goes into the `temp_md5_` names.
 */
export interface BuildNames {
  version: string;
  templateVersion: string;
  languages: readonly string[];
}

const { PART_BODY, PART_WEAPON, PART_WING, PART_MOUNT, PART_CLOAK } = AvatarConsts;
const ACTIONS = Object.entries(AvatarConsts).flatMap(([name, value]) =>
  name.startsWith('ACTION_') ? String(value) : [],
);
/** Screens show people at rest or in a fight, and what they ride on the move. */
const screenActions = (part: string) =>
  part === PART_MOUNT ? [AvatarConsts.ACTION_WALK] : [AvatarConsts.ACTION_STAND, AvatarConsts.ACTION_ATTACK];
/** People, and what hangs down their backs. */
const hasBack = (part: string, model: string) =>
  part === PART_CLOAK || (part === PART_BODY && /^\d+$/.test(model));
const sheet = (address: string) => [`${address}.json`, `${address}.png`];

const BONES = [GConfig.BONES_DATA_FILE, GConfig.BONES_TEXTURE_DATA_FILE, GConfig.BONES_TEXTURE_FILE];

/** Every value that the world's data has under one of these names, however deep it stands. */
export function valuesOf(data: unknown, names: ReadonlySet<string>, found = new Set<string>()): Set<string> {
  if (typeof data !== 'object' || data === null) return found;
  for (const [name, value] of Object.entries(data)) {
    // A matching name with an object or a list under it is searched further instead of being
    // taken. Numbers become strings, so 7 and '7' count once: `{ res: 7, nodes: [{ res: 'a' }] }`
    // gives '7' and 'a' for `res`. The one `found` set is handed down through all levels.
    if (names.has(name) && (typeof value === 'string' || typeof value === 'number')) found.add(String(value));
    else valuesOf(value, names, found);
  }
  return found;
}

/**
 * Pairs of part and model as they stand in the picture addresses. The sources overlap, so a pair
 * can come more than once.
 */
function* models(game: GameWorld): Iterable<[part: string, model: string]> {
  const people = [...plainLooks.robes, ...StaticData.ROBOT_BODY_LIST, StaticData.ROBOT_BODY_ID];
  for (const body of new Set(people)) {
    for (const sex of [StaticData.SEX_BOY, StaticData.SEX_GIRL]) yield [PART_BODY, `${body}${sex}`];
  }
  // Creatures carry their full model name in the data, so no sex is appended to it, unlike the
  // robes above.
  const creatures = valuesOf([game.world.templates, game.world.maps], new Set(['res', 'model']));
  for (const body of new Set([...creatures, ...StaticData.ROBOT_PET_LIST, StaticData.BOSS_DEF_ID]))
    yield [PART_BODY, body];
  for (const weapon of StaticData.ROBOT_WEAPON_LIST) yield [PART_WEAPON, weapon];
  for (const sword of plainLooks.swords) yield [PART_WEAPON, `${sword}${StaticData.SEX_BOY}`];
  for (const wing of StaticData.ROBOT_WING_LIST) yield [PART_WING, wing];
  for (const mount of StaticData.ROBOT_MOUNT_LIST) yield [PART_MOUNT, mount];
  for (const cloak of CLOAKS) yield [PART_CLOAK, cloak];
  // What goods put on a figure.
  for (const { p7 } of Object.values(game.world.templates.itemtemp ?? {}) as Row[]) {
    // `p7` reads as `key,model`. A row without it gives an empty key and no model, and the check
    // of `part && model` below then skips it.
    const [key, model] = String(p7 ?? '').split(',');
    const { part, sex = 0 } = GoodsSonList.AVATAR_DIC[Number(key)] ?? {};
    // A negative sex stands for both; a missing one counts as 0 and is still appended, so model
    // `35` becomes `350`.
    const sexes = sex < 0 ? [StaticData.SEX_BOY, StaticData.SEX_GIRL] : [sex];
    if (part && model) for (const one of sexes) yield [part, `${model}${one}`];
  }
}

export function* art(resources: Resources, game: GameWorld): Iterable<string> {
  const { world } = game;
  const { templates, constants } = world;
  for (const { url, type } of [...resources.preloader().resources, ...resources.configuration().resources]) {
    yield url;
    // A sheet is listed by its JSON alone, but its picture is a file too: `sheets/loading.json`
    // brings `sheets/loading.png`.
    if (type === 'sheet') yield url.replace(/json$/, 'png');
  }
  // Templates can name maps that have no record in `world.maps`, so both sources count. Keys of an
  // object are strings, hence the conversion.
  const maps = [...Object.keys(world.maps), ...valuesOf(templates, new Set(['mapid']))].map(Number);
  // Maps may share a landscape; the set keeps its tiles from being listed once per map.
  const lands = new Set(maps.map((id) => resources.mapOf(id).resId ?? id));
  for (const land of lands) {
    yield `map/${land}/thumb.jpg`;
    // Tile names put the row first: `0_3.jpg` is the fourth tile of the top row.
    for (let row = 0; row < LAND / TILE; row++) {
      for (let column = 0; column < LAND / TILE; column++) yield `map/${land}/${row}_${column}.jpg`;
    }
  }
  for (const id of maps) yield `map/${id}.json`;
  for (const [part, model] of models(game)) {
    // Models with this prefix have three files in a folder of their own and no sheets by action,
    // so the rest of the loop must not run for them.
    if (model.startsWith('bones_')) {
      for (const file of BONES) yield `${GConfig.PATH_BONES_MAP}${model}/${file}`;
      continue;
    }
    // Figures on a map need a sheet for every action, those on screens only the few that
    // `screenActions` picks, and backs only the standing one.
    for (const action of ACTIONS) yield* sheet(`avatar/${part}/${model}/${action}`);
    for (const action of screenActions(part)) yield* sheet(`figure/${part}/${model}/${action}`);
    if (hasBack(part, model)) yield* sheet(`back/${part}/${model}/${AvatarConsts.ACTION_STAND}`);
  }
  const effects = valuesOf(constants, new Set(['attack', 'bruise', 'shoot', 'parabola', 'impale']));
  for (const effect of [...effects, EffectData.DIE_EFFECT, EffectData.lianyaohu_Effect])
    yield* sheet(`effect/${effect}`);
  for (const look of valuesOf(constants, new Set(['sheet']))) yield* sheet(`damage/${look}`);
  for (const name of Object.keys(RELICS)) yield `relic/${name}.png`;
  for (const land of Object.keys(THEMES)) yield `scene/backdrop_${land}.jpg`;
  // A skin's `source` can also be a resource key; only paths in these folders that have an ending
  // are addresses.
  for (const picture of valuesOf(game.theme, new Set(['source'])))
    if (/^(scene|relic|prop)\/.+\.\w+$/.test(picture)) yield picture;
  for (const name of Object.keys(EffectData.UI_EFFECT)) yield `uieffect/${name}.png`;
  for (const id of Object.keys(templates.upgradetemp ?? {})) {
    // Dropping the last four digits lets many grades share an icon: 1002000005 leads to
    // `100200.png`.
    yield `${PATH.skill_icon}${Math.floor(Number(id) / 10_000)}.png`;
  }
  for (const item of Object.values(templates.itemtemp ?? {}) as Row[])
    if (item.icon) yield `icons/${item.icon}.png`;
  yield* Object.keys(world.pictures);
  // What titles look like from a grade on: a number, or the name of an animation.
  for (const title of Object.values(templates.appelltemp ?? {}) as Row[])
    for (const [, name] of String(title.p6 ?? '').matchAll(/,([a-z][^|]*)/g))
      yield `uieffect/title_${name}.png`;
}

/** Files that the code names in full; some with the root before them. */
const named = (game: GameWorld, rooted: boolean) =>
  game.sources.flatMap((source) => source.files).filter((file) => file.startsWith('resource/') === rooted);

/** All addresses, each once. */
export function* addresses(resources: Resources, game: GameWorld, names: BuildNames): Iterable<string> {
  const { version, templateVersion, languages } = names;
  const files = new Set([
    `loading.res${version}.json`,
    `default.res${version}.json`,
    `default.thm${version}.json`,
    `gameEui${version}.json`,
    'languages.json',
    'useragree.json',
    `${PATH.staticdata}desc.json`,
    ...art(resources, game),
    ...named(game, false),
  ]);
  // These names already start with `resource/`, so they are given as they are, without a language.
  yield* new Set(named(game, true));
  for (const language of languages) {
    yield `temp/temp_md5_${templateVersion}_${language}.json`;
    // The doubled slash belongs to the address; `filesOf` in `content/index.ts` takes one or more
    // there.
    for (const file of files) yield `resource_${language}//${file}`;
  }
  // Languages can have parts of the same name, which the set lists once. Each part is offered both
  // as JSON and as a zip.
  for (const part of new Set(languages.flatMap((language) => [...resources.templates(language).keys()])))
    yield* [`temp/${part}`, `temp/${part.replace('json', 'zip')}`];
}
