import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { TaskVO } from '#core/tasks/TaskVO';

const templateOf = (master: number, subType: unknown) =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, Number(subType), 1);

const skinOf = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);

/** The partners who fight by themselves, by their sub types. */
export function getImmortalsBattleTemp(): Record<string, UpgradeTemp> {
  const partners = App.imm.getSkinUpgradeTemp(ImmortalSonType.FERE_FIGHT);
  return Object.fromEntries(partners.map((partner) => [skinOf(partner), partner]));
}

/** One after the other can be won: the partner before this one is with the player. */
export function getLastBattleIsActive(partner: UpgradeTemp): boolean {
  const all = Object.values(getImmortalsBattleTemp());
  const last = all[all.findIndex(({ tid }) => tid === partner.tid) - 1];
  return !last || App.imm.getSkinGrade(last.tid) > 0;
}

/** What the player does to win a partner. The first field of a task's template names her. */
export function getTaskList(partner: number): TaskVO[] {
  return App.task.immBattleTaskList.filter(({ taskTemplate }) => Number(taskTemplate.p1) === partner);
}

/** The pieces of a partner's equipment. */
export function piecesOf({ p2 }: Pick<UpgradeTemp, 'p2'>): number[] {
  return parseNotation(templateOf(MasterType.BATTLE_PARTNER_GROUP, p2)?.p5, 'numbers');
}

/** A partner's power with her equipment and its master. */
export function getImmBattleCap(partner: number): number | undefined {
  const line = App.imm.getImmInfoByType(MasterType.PARTNER);
  if (!line) return undefined;
  const temp = templateOf(MasterType.PARTNER_SKIN, partner);
  if (!temp || !templateOf(MasterType.BATTLE_PARTNER_GROUP, temp.p2)) return 0;
  const { battleEquipCapInfo, battleMasterCapInfo } = App.imm.immBattleInfo;
  const equipment = piecesOf(temp).reduce((sum, piece) => sum + (battleEquipCapInfo[piece] ?? 0), 0);
  return (line.scapDict[partner] ?? 0) + equipment + (battleMasterCapInfo[String(temp.p2)] ?? 0);
}
