/** The type of the garden's map, whose comments pass over it. */
export const GARDEN_MAP = 37;

export const LeisureOp = { ANSWER: 1, PROFIT: 2, COMMENT: 3, RECONNECT: 4 } as const;

/** The two areas to answer from, and the pool between them. */
export const AREAS: Readonly<Record<number, { x: number; y: number }>> = {
  1: { x: 700, y: 750 },
  2: { x: 1875, y: 750 },
};
export const POOL = { x: 1250, y: 900 } as const;
export const RADIUS = 100;

/** Seconds of a question: for its answers, and for a look at the right one. */
export const ASKED = 26;
export const SHOWN = 8;

export const USUAL_HOURS = '18:30,18:40';

/** Comments of the garden, by their kind in thousands. */
export const COMMENTS = 2;
export const COMMENT_TYPE = 2001;

/** What is quickly said. */
export const QUICK = ['leisure_quick_1', 'leisure_quick_2', 'leisure_quick_3', 'leisure_quick_4'] as const;
