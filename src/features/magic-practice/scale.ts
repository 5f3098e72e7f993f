/** Grades of the main path come in runs of five, each of which takes longer than the last. */
const RUN = 5;

/** What each grade of a run adds to the scale. */
function stepOf(run: number): number {
  if (run === 0) return 5;
  if (run < 9) return 15 * run;
  return run < 12 ? 120 * (run - 7) : 240 * (run - 9);
}

/** How far a grade of the main path lies from the start. Experience and attributes grow by it. */
export function gradeScale(grade: number): number {
  let scale = 0;
  for (let run = 0; RUN * run < grade; run++) scale += Math.min(grade - RUN * run, RUN) * stepOf(run);
  return scale;
}
