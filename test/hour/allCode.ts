import { contributedTable, contributions } from '#core/contributions';

/** Loads the code of all screens, so that none takes longer to open here than the network would have it. */
export async function loadAllCode(): Promise<void> {
  const frames = Object.values(contributedTable('frames')).map((entry) =>
    typeof entry === 'function' ? entry : entry.load,
  );
  const tabs = contributions('tabs').flatMap((table) =>
    Object.values(table)
      .flat()
      .map(({ view }) => view),
  );
  const popups = Object.values(contributedTable('popups'));
  await Promise.all([...frames, ...tabs, ...popups].map((load: () => Promise<unknown>) => load()));
}
