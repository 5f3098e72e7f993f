import { apart, type Pen } from './canvas.ts';
import { drawWeapon, drawWings, type Gear } from './gear.ts';
import { drawPerson, type Person } from './human.ts';
import { ACTIONS } from './poses.ts';
import { shadow } from './space.ts';

/** Somebody who sets out, as the screens before the game show them. */
export interface Newcomer {
  person: Person;
  /** The first robe that is made of silk: the same colours, only stronger. */
  silk: Pick<Person, 'robe' | 'trim' | 'inner' | 'rank'>;
  wings: Gear;
  weapon: Gear;
  turn: number;
}

export const HERO: Newcomer = {
  person: {
    woman: false,
    robe: '#eef2f4',
    trim: '#2f9a82',
    inner: '#fbf7ee',
    hair: '#1d202b',
    skin: '#f3d6b8',
    rank: 3,
  },
  silk: { robe: '#2f9a82', trim: '#f0c86a', inner: '#fbf7ee', rank: 4 },
  wings: { colour: '#f0b44a', shape: 1, rank: 4 },
  weapon: { colour: '#f0b44a', shape: 0, rank: 4 },
  turn: 22,
};
export const HEROINE: Newcomer = {
  person: {
    woman: true,
    robe: '#f7c3cf',
    trim: '#c9476b',
    inner: '#fff8f2',
    hair: '#2a2230',
    skin: '#fbe3cf',
    rank: 3,
  },
  silk: { robe: '#d1456c', trim: '#f7c3cf', inner: '#fff8f2', rank: 4 },
  wings: { colour: '#f29ac0', shape: 1, rank: 4 },
  weapon: { colour: '#c79bf0', shape: 0, rank: 4 },
  turn: -20,
};

/** Somebody as on the maps, many times as large. */
export function stand(
  pen: Pen,
  x: number,
  y: number,
  size: number,
  { person, wings, weapon, turn }: Newcomer,
): void {
  const pose = ACTIONS.stand.pose(0.2);
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    shadow(pen, 24);
    drawWings(pen, turn, pose, wings);
    drawPerson(pen, turn, pose, person);
    drawWeapon(pen, turn, pose, weapon);
  });
}
