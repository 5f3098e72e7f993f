import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';

const NODES = 1000;

/** The number of a node of a skin's evolution, by which the server knows it. */
export const evoIdOf = (skin: number, node: number): number => NODES * skin + node;
export const skinOfEvo = (evoId: number): number => Math.floor(evoId / NODES);
export const nodeOfEvo = (evoId: number): number => evoId % NODES;

/** A node in the evolution tree of one skin. */
export class ImmotalEvoVo {
  /** The nodes that it leads to, and those that must be finished before it. */
  readonly nextNode: ImmotalEvoVo[] = [];
  readonly preNode: ImmotalEvoVo[] = [];
  /** Its place in the picture of the tree, from 1 on. */
  index = 0;
  /** The sub type of its templates. */
  evoType = 0;
  /** The skin, its companion type, and the master type of the templates. */
  immSonType = 0;
  immMasType = 0;
  evoMasType = 0;

  get evoId(): number {
    return evoIdOf(this.immSonType, this.evoType);
  }

  get curPro(): number {
    return App.imm.getImmInfoByType(this.immMasType)?.evoInfo[this.evoId] ?? 0;
  }

  get maxPro(): number {
    return this.templateAt(1)?.maxgrade ?? 0;
  }

  get isFinish(): boolean {
    return this.curPro >= this.maxPro;
  }

  get upgradeTemp(): UpgradeTemp | undefined {
    return this.templateAt(this.curPro || 1);
  }

  get condString(): string {
    return Language.getString('immevo4', this.upgradeTemp?.desc ?? '', this.curPro, this.maxPro);
  }

  /** What the next step costs, to be shown. */
  getCostGInfo(): GoodsInfo[] {
    return Object.entries(this.getCostInfo() ?? {}).map(([tid, needCount]) =>
      Object.assign(GObj.create(GoodsInfo), { tid: Number(tid), needCount }),
    );
  }

  /** The same as counts by goods; nothing once it is finished. */
  getCostInfo(): Record<string, number> | undefined {
    const next = this.templateAt(this.curPro + 1);
    return next && parseNotation(next.cost, 'table');
  }

  private templateAt(grade: number): UpgradeTemp | undefined {
    return TemplateManager.upgradeTempCate?.getTempByParams(this.evoMasType, this.evoType, grade);
  }
}
