/*
 * Keeps a player's progress with the partners who fight by themselves: begun studies, activated
 * study tasks, and the grades and powers of equipment and masters. The mirror battles holds all of
 * it, and each change here goes through battles.change. A study starts in begin, which offers its
 * tasks; a task that can be claimed goes through activate to take, and a finished study then
 * counts in taught. Equipment and masters are two growth books made by bookOf over the same
 * mirror, whose requests and attributes battleBook joins with those of the studies.
 */
import { familyOf } from '#core/companions/lines';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { claimTask, offerTasks } from '#server/core/taskBook';
import { mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { battleEquip, battleMaster } from '../growth/battle.ts';
import { isStudied } from '../growth/lines.ts';
import { ImmortalBattleVo } from '../records.ts';
import { StudyOp } from '../requests.ts';
import { studiesOf, taskOf } from './growths.ts';
import { lineOf } from './lineBooks.ts';

const { ImmortalMsgProxy: Ask } = Outgoing;
const { PARTNER } = MasterType;

/** What the player has done for partners who fight by themselves. */
export const battles = mirror('battlePartners', Incoming.ImmortalMsgProxy.immortalBattleInfo, () => ({
  ...new ImmortalBattleVo(),
}));

type Grades = 'battleHimeEquipInfo' | 'battleHimeMasterInfo';
type Powers = 'battleEquipCapInfo' | 'battleMasterCapInfo';

function bookOf(growth: Growth<ImmortalBattleVo>, field: Grades, power: Powers) {
  return growthBook(growth, {
    state: battles,
    write(player, grades) {
      // The new grades lie over the recorded ones, so parts that were not raised keep theirs. The
      // powers are then worked out again for all parts of the growth, not just the raised ones:
      // with parts 1 and 2 and grades {1: 2}, part 1 gets its power at grade 2 and part 2 that at
      // grade 0. Grades and powers change in one step and so stay in accord.
      const all: Record<string, number> = { ...battles(player)[field], ...grades };
      const powers = partsOf(growth).map((part) => [
        part,
        attributesAt(growth, part, all[part] ?? 0)?.p1 ?? 0,
      ]);
      battles.change(player, { [field]: all, [power]: Object.fromEntries(powers) });
    },
  });
}

const equipment = bookOf(battleEquip, 'battleHimeEquipInfo', 'battleEquipCapInfo');
const masters = bookOf(battleMaster, 'battleHimeMasterInfo', 'battleMasterCapInfo');

/** All partners who fight by themselves, one after the other. */
export const battlePartners = (): number[] =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.PARTNER_SKIN) ?? {})
    .map(Number)
    .filter((partner) => familyOf(PARTNER, partner) === ImmortalSonType.FERE_FIGHT);

/** How many of them are with the player. */
export const fightingPartners = (player: Player): number =>
  battlePartners().filter((partner) => lineOf(player, PARTNER).sgradeDict[partner]).length;

/** The study of one begins once the one before her is with the player. */
export function begin(player: Player, partner: number): void {
  // The keys of the templates are whole numbers, which JavaScript lists in ascending order, so the
  // one before is the partner with the next lower number. Of 4, 6 and 9, number 9 needs 6, while 4
  // stands at place 0 and needs nobody.
  const all = battlePartners();
  const place = all.indexOf(partner);
  const { battleHimeStudyInfo: begun } = battles(player);
  if (place < 0 || begun[partner] || (place && !lineOf(player, PARTNER).sgradeDict[all[place - 1]])) return;
  battles.change(player, { battleHimeStudyInfo: { ...begun, [partner]: 1 } });
  offerTasks(player, 'immBattle', studiesOf(partner));
}

/** Activates a study task that is done. */
function activate(player: Player, key: number): void {
  const task = taskOf(key);
  // An unknown key has no task and does nothing. The claim must succeed before take, which itself
  // checks nothing.
  if (task && claimTask(player, task)) take(player, [key]);
}

/** Some study tasks are done. */
export function take(player: Player, keys: readonly number[]): void {
  // The marks are set on the partners' line, which isStudied reads in taught, and a copy of all of
  // them goes into the mirror. Both must change together.
  const { studies } = lineOf(player, PARTNER);
  for (const key of keys) studies[key] = 1;
  battles.change(player, { battleHimeActiveInfo: { ...studies } });
}

const studyOf = (partner: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.BATTLE_PARTNER_STUDY, partner, 1);

/** What the studies that are done have taught. */
function taught(player: Player): Record<string, number> {
  // The cap has to start at 0, because the power p1 of each finished study is added to it.
  const sum: Record<string, number> = { cap: 0 };
  for (const partner of battlePartners()) {
    if (!isStudied(lineOf(player, PARTNER), partner)) continue;
    const given = TemplateManager.getAttriTempsById(studyOf(partner)?.attrid ?? 0);
    addAttributes(sum, given);
    sum.cap += given?.p1 ?? 0;
  }
  return sum;
}

export const battleBook = {
  requests: {
    ...joinRequests(equipment, masters),
    [Ask.sendBattleHime]: (player: Player, op: unknown, subType: unknown) => {
      // Any op other than these two, StudyOp.ASK among them, is answered with the present state.
      if (op === StudyOp.BEGIN) begin(player, whole(subType));
      else if (op === StudyOp.TASK) activate(player, whole(subType));
      else battles.tell(player);
    },
  },
  attributes: [equipment.attributes, masters.attributes, taught],
  /** Partners as far as their players have them, with so many grades of equipment. */
  grow(player: Player, partners: readonly number[]): void {
    for (const partner of partners) {
      // These keys are marked as done directly: neither the order of partners that begin asks for
      // nor a claim of the tasks applies here, and no tasks are offered.
      const keys = parseNotation(studyOf(partner)?.p5, 'numbers');
      battles.change(player, {
        battleHimeStudyInfo: { ...battles(player).battleHimeStudyInfo, [partner]: 1 },
      });
      take(player, keys);
    }
    // Without any partner the equipment and the masters stay as they are.
    if (partners.length) for (const book of [equipment, masters]) book.grown(player);
  },
};
