/**
 * Mistakes in the sources: a `world.ts` that fails, two features that answer one request. Players go on without what is
 * wrong; tests set `report` to end with it.
 */
export const flaws = {
  report(what: string, cause?: unknown): void {
    console.error(what, ...(cause ? [cause] : []));
  },
};
