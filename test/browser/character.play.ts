import { StaticData } from '#core/tables/StaticData';
import { looks, rebirth } from '#server/core/records';
import { bigSkillScrolls } from '../../src/features/character/skills/sample/greater.ts';
import { scrollOf } from '../../src/features/character/titles/sample.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const TEA_TASTER = 501;
const PLUM = 397_700_001;
const [, , furnace] = bigSkillScrolls;
const BAG = [`${furnace.tid}`, `${scrollOf(TEA_TASTER)}`, `${PLUM}x3`, `${StaticData.TID_GOLD_ID}x900000`];
/** One rebirth behind what the role is ready for. */
const ROLE = `?startAs=chapter:36,rebirth:1,goods:${BAG.join('|')}`;

/** What the new big skill looks like in a fight. */
const FIRES = 'fire_gold_5';
const PACE = 6;
/** Percent of its power. From then on time passes slowly, or what it looks like would come too late. */
const NEARLY = 70;
/** Seconds that the power may take. */
const FIGHT = 120;
const SERIES = 8;

/**
 * Learns a big skill, lights a whole series of a tendon, eats, wears a title and is reborn; then the big skill fires in
 * a fight. All of it stands after a reload.
 */
export default async function grow(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await enter(visit, 'bigSkillBtn');
  await visit.read('sceneView.nameLab', new RegExp(furnace.name));
  await visit.read('gotoFight', /Activate/);
  await visit.tap('gotoFight');
  await visit.read('gotoFight', /Deploy/);
  await visit.tap('gotoFight');
  await visit.gone('gotoFight');
  await visit.picture('art');
  await visit.tap('closeBtn');

  await enter(visit, 'meridianBtn');
  const series = await visit.read('seriesLab');
  for (let point = 0; point < SERIES && (await visit.read('seriesLab')) === series; point++) {
    const level = await visit.read('nowNext.nowLab');
    await visit.tap('activationBtn');
    await visit.read('nowNext.nowLab', other(level));
  }
  const lit = await visit.read('seriesLab', other(series));
  await visit.picture('tendons');
  await visit.tap('closeBtn');

  await enter(visit, 'foodBtn');
  await visit.tap('itemList.0');
  await visit.tap('allUseBtn');
  await visit.read('haveTxt', /0/);
  await visit.picture('food');
  await visit.tap('closeBtn');
  const eaten = await visit.read('proLab');
  await visit.tap('closeBtn');

  await enter(visit, 'titleBtn');
  await visit.openTab('AppellViewBtn');
  await visit.tap('titleList.0.wearBtn');
  await visit.read('titleList.0.wearBtn', /Wear/);
  await visit.tap('titleList.0.wearBtn');
  await visit.read('titleList.0.wearBtn', /Off/);
  await visit.picture('title');
  await visit.tap('closeBtn');

  await visit.tap('turnupBtn');
  await visit.tap('revolveBtn');
  const before = await visit.read('currTitleLab');
  await visit.tap('revolveLiftBtn');
  const reborn = await visit.read('currTitleLab', other(before));
  await visit.picture('reborn');
  await visit.tap('closeBtn');

  await visit.tap('potBtn.parent.backGroup');
  await visit.hurry(PACE);
  await until(() => visit.page.evaluate((most) => window.eyes.power() > most, NEARLY), 'power', FIGHT);
  await visit.hurryTo(FIRES, 2);
  await visit.picture('fires');

  await visit.arrive(ROLE);
  await visit.tap('turnupBtn');
  await visit.tap('revolveBtn');
  await visit.read('currTitleLab', same(reborn));
  await visit.tap('closeBtn');
  await enter(visit, 'bigSkillBtn');
  await visit.read('sceneView.nameLab', new RegExp(furnace.name));
  await visit.read('tofightImg', /^/);
  await visit.tap('closeBtn');
  await enter(visit, 'meridianBtn');
  await visit.read('seriesLab', same(lit));
  await visit.tap('closeBtn');
  await enter(visit, 'foodBtn');
  await visit.read('proLab', same(eaten));
  const [player] = visit.world.game.players.online();
  const { apid } = looks(player);
  if (apid !== TEA_TASTER || rebirth(player)[1] !== 2)
    throw new Error(`The player is called ${apid}, and was reborn ${rebirth(player)[1]} times`);
}

/** A door of the role screen. What lies behind it takes that screen's place. */
async function enter(visit: Visit, door: string): Promise<void> {
  await visit.tap('roleBtn');
  await visit.tap(door);
}

const plain = (text: string) => text.replace(/\W/g, '\\$&');
const same = (text: string) => new RegExp(`^${plain(text)}$`);
const other = (text: string) => new RegExp(`^(?!${plain(text)}$)`);
