import { avatars, backs, figures, skeletons } from './avatars.ts';
import type { Canvas, Pen } from './canvas.ts';
import { picture } from './canvas.ts';
import { damage, drops } from './damage.ts';
import { interfaceEffects } from './effects.ts';
import { emblems } from './emblems.ts';
import { emoticons } from './emoticons.ts';
import { fightEffects } from './fight.ts';
import { icon, iconFor } from './icons.ts';
import { kites } from './kites.ts';
import { maps } from './landscape.ts';
import { pictures } from './pictures.ts';
import { plaques } from './plaques.ts';
import { portraits } from './portraits.ts';
import { props } from './props.ts';
import { puzzles } from './puzzles.ts';
import { relics } from './relics.ts';
import { scenes } from './scenes.ts';
import { shipDecks } from './shipDeck.ts';
import { skies } from './skies.ts';
import { sounds } from './sound.ts';

/** A picture, a sound's bytes, or a description to be written as JSON. */
export type Art = Canvas | Buffer | object;
/** What is drawn in one go, by address. */
export type Drawing = Record<string, Art>;

export interface Folder {
  /** The start of the addresses. */
  start: string;
  /** Addresses with the same batch are drawn together. */
  batch(name: string): string;
  draw(batch: string, name: string): Drawing;
}

const withoutEnding = (name: string) => name.replace(/\.\w+$/, '');

/** A picture for whatever nobody drew. */
const anything: Folder = {
  start: '',
  batch: (name) => name,
  draw(name) {
    if (!/\.(png|jpg)$/.test(name)) return {};
    const size = 96;
    const draw = (pen: Pen) =>
      icon(pen, iconFor(withoutEnding(name)), size / 2, size / 2, size * 0.8, '#ebe6d5');
    return { [name]: picture(size, size, draw) };
  },
};

const FOLDERS: readonly Folder[] = [
  ...plaques,
  avatars,
  figures,
  backs,
  skeletons,
  maps,
  fightEffects,
  interfaceEffects,
  damage,
  drops,
  sounds,
  emblems,
  emoticons,
  scenes,
  relics,
  kites,
  puzzles,
  props,
  portraits,
  shipDecks,
  skies,
  ...pictures,
];

export const folderOf = (name: string): Folder =>
  FOLDERS.find(({ start }) => name.startsWith(start)) ?? anything;
