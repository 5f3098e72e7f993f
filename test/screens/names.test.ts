import { expect, it } from 'vitest';
import { App } from '#core/App';
import { contributedLists, contributedTable, contributions } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { startGame } from '../startGame.ts';

const sources = import.meta.glob<string>(
  ['../../src/**/*.ts', '!../../src/**/*.test.ts', '!../../src/core/tables/*'],
  { query: '?raw', import: 'default', eager: true },
);

/** How code asks for a screen by its row in the table, and for a popup by its name. */
const FRAME = /(?:opener\(|\b(?:open|openMain|openOnce|lead|openObiterClose)\(|open: |\]: )UIConst\.(\w+)/g;
/** The same by the screen's own name. */
const NAMED = /\bui\.open\w*\('(\w+)'/g;
const POPUP = /(?:popupByName\([^,()]*,\s*|POPUP = )'(\w+)'/g;

/** Nothing is missing where code asks first whether a feature has brought it. */
const asksFirst = (text: string, id: string) =>
  text.includes(`hasPopup('${id}')`) ||
  (text.includes(`POPUP = '${id}'`) && text.includes('hasPopup(POPUP)'));

/** Two features that bring the same name, for example. */
it('starts without a complaint', async () => {
  const { warnings } = await startGame();
  expect(warnings).toEqual([]);
});

it('has every screen and popup that some code opens', async () => {
  await startGame();
  const missing = new Set<string>();
  for (const [file, text] of Object.entries(sources)) {
    const frames = [
      ...[...text.matchAll(FRAME)].map(([, row]) => UIConst[row as keyof typeof UIConst]),
      ...[...text.matchAll(NAMED)].map(([, id]) => id),
    ];
    const popups = [...text.matchAll(POPUP)].map(([, name]) => name);
    for (const id of frames)
      if (!App.uiset.isRegistered(id) && !App.ui.hasPopup(id)) missing.add(`${file}: ${id}`);
    for (const id of popups) if (!App.ui.hasPopup(id) && !asksFirst(text, id)) missing.add(`${file}: ${id}`);
  }
  expect([...missing]).toEqual([]);
});

/** A button, tab or jump without its screen would only never appear. */
it('has the screens to which the rows of features lead', async () => {
  await startGame();
  // A popup with tabs is known by its class alone.
  const isPopup = (id: string) => Object.values(sources).some((text) => text.includes(`class ${id} `));
  const screens = {
    entries: contributions('entries').flatMap(({ open }) => (typeof open === 'string' ? open : [])),
    tabs: Object.keys(contributedLists('tabs')).filter((id) => !isPopup(id)),
    fulfilments: Object.values(contributedTable('fulfilments')).flatMap((row) => row?.screen ?? []),
    goodsHomes: Object.values(contributedTable('goodsHomes')),
  };
  for (const [rows, ids] of Object.entries(screens))
    expect(
      ids.filter((id) => !App.uiset.isRegistered(id)),
      rows,
    ).toEqual([]);
});
