/*
 * Opens frames, tabs, popups and dialogs in one language, measures their texts and writes what
 * looks cut, overlapping or untranslated to a text file. The set-up empties that file and swaps
 * the sample's tables before the game starts. Each view then goes through attempt, which opens it,
 * has judge measure it and clears the stage for the next. judge compares rectangles that textsIn
 * gathers in global coordinates. Nothing is asserted: a view that throws while opening becomes a
 * line in the file.
 */
import { appendFileSync, writeFileSync } from 'node:fs';
import { beforeAll, it, vi } from 'vitest';
import { game as sample } from '#content/load';
import { Phrases } from '#content/Phrases';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { type Container, type DisplayObject, page, Scroller, TextField } from '#engine';
import type { TabFrame } from '#widgets/base/TabFrame';
import { gameFeatures } from '../../src/gameFeatures.ts';
import { experienced } from '../experienced.ts';
import { nameOf } from '../hour/eyes.ts';
import { dialogs, popupRecords } from '../samplePopups.ts';
import { startGame, type TestGame } from '../startGame.ts';

const language = process.env.CUT_LANGUAGE ?? 'de_de';
/**
 * Splitting an empty setting gives one empty string. Dropping it leaves a length of 0, which below
 * means no restriction.
 */
const folders = (process.env.CUT_FOLDERS ?? '').split(',').filter(Boolean);
const OUT = process.env.CUT_OUT ?? `/tmp/lb/cut-${language}.txt`;
let game: TestGame;

beforeAll(async () => {
  writeFileSync(OUT, '');
  if (language !== 'en_us') {
    const phrases = new Phrases(sample.world.phrases[language]);
    const world = sample.world as any;
    // The other language goes in under the key en_us, so whatever reads the English texts gets the
    // translated ones.
    world.texts.en_us = world.texts[language];
    world.templates = phrases.translate(world.templates);
    world.constants = phrases.translate(world.constants);
  }
  for (const { tabs } of Object.values(gameFeatures))
    for (const tab of Object.values(tabs ?? {}).flat()) if (tab.gates) vi.spyOn(tab, 'gates').mockReturnValue([]);
  game = await startGame({ art: true, startAs: experienced });
  game.player.record.language = language;
  vi.spyOn(App.socket, 'leave').mockReturnValue();
  vi.spyOn(page, 'reload').mockReturnValue();
  vi.spyOn(App.scene, 'enter').mockReturnValue();
}, 200_000);

interface Rect { x: number; y: number; r: number; b: number }
/**
 * Rectangles that don't meet give a negative size: 0..10 and 20..30 become 20..10, a width of -10.
 * Callers therefore test the size first.
 */
const meet = (a: Rect, b: Rect): Rect => ({ x: Math.max(a.x, b.x), y: Math.max(a.y, b.y), r: Math.min(a.r, b.r), b: Math.min(a.b, b.b) });
/**
 * Sorting the two corners keeps x <= r and y <= b for a mirrored object too.
 */
function rectOf(o: DisplayObject, x: number, y: number, w: number, h: number): Rect {
  const p = o.localToGlobal(x, y), q = o.localToGlobal(x + w, y + h);
  return { x: Math.min(p.x, q.x), y: Math.min(p.y, q.y), r: Math.max(p.x, q.x), b: Math.max(p.y, q.y) };
}
interface Text { field: any; rect: Rect; seen: Rect; scrolled: boolean }
/**
 * The clip narrows on the way down, while scrolled stays true for everything below a Scroller.
 * rect is the whole text, seen the part that its clips leave.
 */
function textsIn(object: DisplayObject, clip: Rect, scrolled = false): Text[] {
  if (!object.visible || object.alpha === 0) return [];
  let inner = clip;
  if (object instanceof Scroller) { inner = meet(clip, rectOf(object, 0, 0, object.width, object.height)); scrolled = true; }
  else if ((object as any).clip || (object as any).clipRadius) inner = meet(clip, rectOf(object, 0, 0, object.width, object.height));
  if (object instanceof TextField) {
    const f = object as any;
    if (!f.text.trim()) return [];
    const m = f.block.overhang + f.stroke + f.shadow * 4;
    const a = TextField.prototype as any; void a;
    // Two units come off the top and the bottom, so lines that barely touch don't count as
    // overlapping: 20 high at 5 becomes 7..23.
    const rect = rectOf(f, f.blockX, f.blockY + 2, f.block.width, f.block.height - 4);
    return [{ field: f, rect, seen: meet(rect, inner), scrolled }];
  }
  return ((object as Container).children ?? []).flatMap((child) => textsIn(child, inner, scrolled));
}
const say = (f: any) => `${nameOf(f)} "${f.text.slice(0, 50).replaceAll('\n', '/')}"`;

function judge(name: string, view: DisplayObject): void {
  game.stage.layoutNow();
  const faults: string[] = [];
  const all = textsIn(view, { x: -50, y: -50, r: 546, b: 930 });
  const ground = rectOf(view, 0, 0, view.width, view.height);
  for (const { field, rect, seen, scrolled } of all) {
    if (language !== 'en_us' && /\b(the|of|and|your|you|to|with|for|is|are|has|from|left|have|level|when|after|one|more|than|this|that)\b/i.test(field.text)) faults.push(`ENG ${say(field)}`);
    // What was laid out is compared with what was set: an ellipsis at the end that the text itself
    // lacks means it was shortened.
    const drawn = field.block.lines.flatMap((l: any) => l.fragments).map((x: any) => x.text).join('');
    if (drawn.endsWith('…') && !field.text.endsWith('…')) faults.push(`CUT ${say(field)} -> ${drawn.slice(-24)}`);
    // Three units of slack: on a ground of 0..480 a text ending at 483 passes, one at 484 doesn't.
    // Scrolled texts may lie outside.
    if (!scrolled && (rect.x < ground.x - 3 || rect.r > ground.r + 3)) faults.push(`OUT ${say(field)} ${Math.round(rect.x)}..${Math.round(rect.r)} of ${Math.round(ground.x)}..${Math.round(ground.r)}`);
    // A scrolled text that is partly in sight but loses more than 4 on the right. One cut at the
    // bottom is left out, as it may just be halfway through the scroller's edge.
    if (scrolled && seen.r > seen.x && seen.b > seen.y && rect.r - seen.r > 4 && rect.b - seen.b < 2) faults.push(`EDGE ${say(field)}`);
    const b = field.parent as any;
    // Asks for 3 units on either side: in a button 100 wide, 94 passes and 95 is reported.
    if (b?.constructor?.name?.includes('Button') && rect.r - rect.x > b.width - 6) faults.push(`WIDE ${say(field)} ${Math.round(rect.r - rect.x)} in ${b.width}`);
  }
  for (let i = 0; i < all.length; i++)
    for (let j = i + 1; j < all.length; j++) {
      // The visible parts are compared, so texts scrolled out of sight can't collide.
      const m = meet(all[i].seen, all[j].seen);
      if (m.r - m.x > 4 && m.b - m.y > 4) faults.push(`OVER ${say(all[i].field)} & ${say(all[j].field)} ${Math.round(m.r - m.x)}x${Math.round(m.b - m.y)}`);
    }
  // Repeated faults count once and 30 at most are written. A view without faults leaves no line.
  if (faults.length) appendFileSync(OUT, `${name}\n  ${[...new Set(faults)].slice(0, 30).join('\n  ')}\n`);
}

const rows = Object.entries(gameFeatures).filter(([file]) => !folders.length || folders.some((f) => file.includes(f)));
it('texts', async () => {
  const clear = async () => {
    App.ui.closeAll();
    // The children are copied into a new array first, so disposing of one can't make the loop skip
    // another.
    for (const left of [...App.layer.topLayer.children, ...App.layer.stageTopLayer.children]) GObj.disposeObject(left);
    await game.advance(200);
  };
  // An error is written down instead of thrown, and the stage is cleared either way, so one bad
  // view doesn't end the walk.
  const attempt = async (name: string, open: () => Promise<DisplayObject | null | undefined>) => {
    try {
      const view = await open();
      await game.advance(500);
      if (view?.stage) judge(name, view); else appendFileSync(OUT, `${name}: closed by itself\n`);
    } catch (error) { appendFileSync(OUT, `${name}: ${String(error).slice(0, 150)}\n`); }
    await clear();
  };
  for (const [file, { frames, tabs, popups }] of rows) {
    appendFileSync(OUT, `== ${file}\n`);
    // Gathered from all features, not just the chosen rows, since a frame's tabs may be listed by
    // another feature. Such frames are seen through their tabs.
    const withTabs = new Set(Object.values(gameFeatures).flatMap((f) => Object.keys(f.tabs ?? {})));
    for (const name of Object.keys(frames ?? {})) if (!withTabs.has(name)) await attempt(name, () => game.open<DisplayObject>(name));
    for (const [fid, list] of Object.entries(tabs ?? {}))
      for (const { id, view, index } of list)
        if (view) await attempt(id, async () => {
          // A popup is opened first and then turned to its tab, while a frame opens by the tab's
          // id. Both wait for currView, or there would be nothing to measure.
          if (App.ui.hasPopup(fid)) { const p = (await App.ui.popupByName(null, fid, popupRecords[fid]?.())) as TabFrame; p?.showTab(index); await game.until(() => p.currView, id); return p; }
          const frame = await game.open<TabFrame>(id); await game.until(() => frame.currView, id); return frame;
        });
    for (const name of Object.keys(popups ?? {})) await attempt(name, async () => (await App.ui.popupByName(null, name, popupRecords[name]?.())) as DisplayObject);
  }
  for (const [name, open] of Object.entries(dialogs)) if (!folders.length || folders.includes('widgets')) await attempt(name, async () => { open(); return App.layer.topLayer.children.at(-1); });
}, 900_000);
