/*
 * Checks how skills are told on the screen: as a name over the caster, as a title and as a face.
 * The loader is replaced by a list of answers, so a test decides when a picture arrives and can
 * count what was asked for. Names are looked up among the avatar layers, title and face by the
 * number of children in the scene layer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { StaticData } from '#core/tables/StaticData';
import { type Container, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { SkillNameAction } from '../SkillNameAction.ts';
import { SkillNameView } from './SkillNameView.ts';

let game: TestGame;
let answers: (() => void)[];
beforeEach(async () => {
  game = await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  answers = [];
  vi.spyOn(LoaderManager, 'load').mockImplementation((_url, complete, receiver, _priority, args) => {
    const record = { args, data: Texture.from({ width: 90, height: 30 }) };
    answers.push(() => complete?.call(receiver, record as unknown as LoaderVO<never, never>));
  });
});

const names = () =>
  App.avatarLayer.children
    .flatMap((layer) => (layer as Container).children)
    .filter((view) => view instanceof SkillNameView);

it('pops up where it was last asked for, once its picture is there', async () => {
  SkillNameAction.do('gale', 100, 100);
  SkillNameAction.do('', 500, 500);
  SkillNameAction.do('ember', 200, 300);
  expect(names()).toEqual([]);
  // This answers the request for gale, yet the name appears at the place of the last call, which
  // was for ember.
  answers[0]();
  expect(names()).toMatchObject([{ x: 200, y: 300 }]);
  SkillNameAction.do('gale', 50, 60);
  // The picture of gale is there by now, so its second name comes without a third load; the empty
  // key asked for none either.
  expect([answers.length, names().length]).toEqual([2, 2]);
  await game.advance(1300);
  expect(names()).toEqual([]);
});

it('tells the flash form in words, for which nothing is loaded', () => {
  for (const key of [StaticData.FLASH_SKILL_NAME, `3${StaticData.FLASH_SKILL_ID}`])
    SkillNameAction.do(key, 200, 300);
  expect([answers.length, names().length]).toEqual([0, 2]);
});

it('slides in as a title, and the caster looks in; the next map knows neither', async () => {
  const { sceneLayer } = App.layer;
  SkillNameAction.do('gale', 0, 0);
  answers[0]();
  const shown = sceneLayer.numChildren;
  SkillNameAction.do('gale', 0, 0, true);
  SkillNameAction.bust();
  expect(sceneLayer.numChildren).toBe(shown + 2);
  await game.advance(1000);
  expect(sceneLayer.numChildren).toBe(shown);

  SkillNameAction.bust();
  SkillNameAction.do('ember', 200, 300);
  App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
  // The picture of ember arrives after the change of map and must not bring up a name there.
  for (const answer of answers.slice(1)) answer();
  expect([sceneLayer.numChildren, names()]).toEqual([shown, []]);
});
