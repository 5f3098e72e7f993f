/** How far something has come that takes several steps or members. */
export interface Reached {
  have: number;
  need: number;
  all: boolean;
}

/** How many of a group have a grade or a higher one, and whether all of them do. */
export function membersAbove(grades: readonly (number | undefined)[], grade: number): Reached {
  return reached(grades.filter((own = 0) => own >= grade).length, grades.length);
}

export function reached(have: number, need: number): Reached {
  return { have, need, all: need > 0 && have >= need };
}
