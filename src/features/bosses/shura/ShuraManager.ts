import { App } from '#core/App';
import { instanceOf } from '#core/services';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { groupOf, isMaster } from './rules.ts';

/** `App.shura`: the bosses of tales, sorted once into the masters of their groups and those who fight for them. */
export class ShuraManager {
  readonly masBossList: readonly CampVO[];
  readonly subBossList: readonly CampVO[];
  /** What those who use the lists remember of them. */
  click = false;
  selectedBoss: CampVO | null = null;
  idsList: number[] = [];

  static get instance(): ShuraManager {
    return instanceOf(ShuraManager);
  }

  constructor() {
    const tales = App.campaign.taleBossList ?? [];
    this.masBossList = tales.filter(({ tid }) => isMaster(tid));
    this.subBossList = tales.filter(({ tid }) => !isMaster(tid));
  }

  /** The first one that fights for the group of any of its members. */
  getSubBossByTid(tid: number): CampVO | null {
    return this.subBossList.find((boss) => boss && groupOf(boss.tid) === groupOf(tid)) ?? null;
  }
}
