import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'couple');

/** What somebody reads who was away when the partner left. */
export const Letter = { LEFT: first, LEFT_TEXT: first + 1 } as const;

export const letters: Row[] = [
  { tid: Letter.LEFT, text: 'You are single again' },
  { tid: Letter.LEFT_TEXT, text: '{0} has left you. The road goes on.' },
];
