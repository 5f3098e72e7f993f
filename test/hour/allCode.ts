import { contributedTable, contributions } from '#core/contributions';

/** Loads the code of all screens and maps, so that none takes longer to open here than the network would have it. */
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
  const maps = Object.values(contributedTable('maps')).flatMap(({ scene, observer }) => [scene, observer]);
  const loads = [...frames, ...tabs, ...popups, ...maps].filter((load) => load !== undefined);
  await Promise.all(loads.map((load: () => Promise<unknown>) => load()));
}
