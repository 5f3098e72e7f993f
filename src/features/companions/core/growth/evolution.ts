/*
 * Describes the evolution of the pets as a growth whose parts are the nodes of a tree for each
 * skin. `parts` takes the root from `p3` of a skin, `nodesOf` follows `p6` from there, and `gates`
 * reads in `p5` which nodes must be finished first. An `evoId` joins skin and node, so the
 * templates are asked only after `nodeOfEvo` has taken the node out.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { evoIdOf, nodeOfEvo, skinOfEvo } from '../ImmotalEvoVo.ts';

/** The pets' record holds how far their nodes are. */
interface Evolved {
  evoInfo: Record<string, number>;
}

const nodeAt = (node: number, grade: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.PET_EVOLUTION_NODE, node, grade);

/** The nodes of a skin's tree, from its root on. */
function nodesOf(root: number): number[] {
  // A node that several paths reach is listed once, which also ends a loop in the data. Nodes
  // without a template are left out.
  const found = [root];
  // More join while it runs.
  for (const node of found)
    for (const next of parseNotation(nodeAt(node, 1)?.p6, 'numbers'))
      if (!found.includes(next) && nodeAt(next, 1)) found.push(next);
  return found;
}

/** The evolution of the pets, node by node. A part is the node of a skin, by its `evoId`. */
export const evolution: Growth<Evolved> = {
  master: MasterType.PET_EVOLUTION_NODE,
  get parts() {
    const skins = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.PET_SKIN) ?? {};
    return Object.entries(skins).flatMap(([skin, { 1: temp }]) =>
      Number(temp?.p3) ? nodesOf(Number(temp?.p3)).map((node) => evoIdOf(Number(skin), node)) : [],
    );
  },
  subType: nodeOfEvo,
  state: () => App.imm.getImmInfoByType(MasterType.PET) ?? { evoInfo: {} },
  grade: ({ evoInfo }, evoId) => evoInfo[evoId] ?? 0,
  top: (evoId) => nodeAt(nodeOfEvo(evoId), 1)?.maxgrade ?? 0,
  // The price stands in the row of the grade to be reached: at grade 0 it is row 1.
  cost: (evoId, grade) => nodeAt(nodeOfEvo(evoId), grade + 1)?.cost,
  gates(who, evoId) {
    const before = parseNotation(nodeAt(nodeOfEvo(evoId), 1)?.p5, 'numbers');
    const isDone = (node: number) => {
      // `p5` names bare nodes, so each is joined with the skin in question: for 501009, node 2
      // becomes 501002.
      const own = evoIdOf(skinOfEvo(evoId), node);
      return evolution.grade(who.stateOf(evolution), own) >= evolution.top(own);
    };
    // A node that waits for none is open, since `every` holds for an empty list.
    return [gate(() => before.every(isDone), 'immevo6')];
  },
  attributes: (evoId, grade) =>
    TemplateManager.getAttriTempsById(nodeAt(nodeOfEvo(evoId), grade)?.attrid ?? 0),
  send: [Outgoing.ImmortalMsgProxy.sendEvopet, thePart],
  event: GEvent.PET_EVO_UPDATE,
  texts: { top: 'imm21', sent: 'immevo7' },
};
