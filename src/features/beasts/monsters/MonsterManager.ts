import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { partsOf, templateOf } from '#core/growth/attributes';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { clock } from '#engine';
import { SceneType } from '#scene/SceneType';
import {
  type Grades,
  levelsIn,
  type MonsterRecord,
  monsterLevels,
  monstersOf,
  monsterTypes,
} from './growth.ts';

/** Somebody whose monsters march past everybody. */
export interface Parade {
  uid: number | string;
  name: string;
  sex?: number;
  head?: number;
  hfrm?: number;
  /** The server's second. */
  endTime: number;
  /** The monsters that take part. */
  drift: readonly number[];
}

/** Who has won what at the door. Without goods it is nobody yet. */
export interface Summon {
  name?: string;
  gid?: number;
}

/** From the end of a parade to the next one. */
const PAUSE = 3000;

export class MonsterManager implements MonsterRecord {
  static get instance(): MonsterManager {
    return instanceOf(MonsterManager);
  }

  monsterUpInfo: Grades = {};
  /** Whoever has a star has been activated. */
  monsterStarInfo: Grades = {};
  monsterTypeInfos: Grades = {};
  /** What a monster gives by its level, and by its stars. */
  monsterUpgardeCapInfo: Grades = {};
  monsterStarCapInfo: Grades = {};
  /** Parts of the power of all together. */
  cap: readonly (number | string)[] = [];
  /** The first one is on show, the others wait. */
  monsterParadeInfo: Parade[] = [];
  monsterSummonInfo: readonly Summon[] = [];
  /** What came to the door last. */
  won: readonly Amount[] = [];
  /** Parades that the player may still start. */
  parterCount = 0;
  /** The player's place among all collectors; 0 without one. */
  yRank = 0;
  /** The server's second. */
  lastScatterBeanTime = 0;
  skipTenEffect = false;
  private isParading = false;
  private timer = 0;

  end(): void {
    clock.clearTimeout(this.timer);
  }

  // The collection

  getAllmonster(): UpgradeTemp[] {
    return templatesOf(partsOf(monsterLevels));
  }

  getMonsterByIndex2(type: number): UpgradeTemp[] {
    return templatesOf(monstersOf(type));
  }

  getMonsterByIndex1(): Record<number, UpgradeTemp[]> {
    return Object.fromEntries(partsOf(monsterTypes).map((type) => [type, this.getMonsterByIndex2(type)]));
  }

  getMonsterType(): Record<number, UpgradeTemp[]> {
    const types = partsOf(monsterTypes);
    return Object.fromEntries(types.map((type) => [type, [templateOf(monsterTypes, type) as UpgradeTemp]]));
  }

  /** What a level of a type asks of its monsters together; nothing where there is no such level. */
  MonsterTypeLimit(type: number, level: number): number | undefined {
    return monsterTypes.threshold(type, level) || undefined;
  }

  getMonsterLv(type: number): number {
    return levelsIn(this, type);
  }

  getMonsterCar(monster: number): number {
    return (this.monsterUpgardeCapInfo[monster] ?? 0) + (this.monsterStarCapInfo[monster] ?? 0);
  }

  get totalCap(): number {
    return this.cap.reduce<number>((sum, part) => sum + (Number(part) || 0), 0);
  }

  // Parades

  /** The best collectors may let their monsters march past everybody. */
  get mayParade(): boolean {
    const places = Number(TemplateManager.getConfigValue(ConfigConst.MONSTER_DRIFT_RANK_N)) || 0;
    return this.yRank > 0 && this.yRank <= places && this.parterCount > 0;
  }

  paradeComes(parade: Parade): void {
    this.monsterParadeInfo.push(parade);
    this.showNextParade();
  }

  /** The next one follows after a moment. */
  paradeOver(parade: Parade): void {
    this.monsterParadeInfo = this.monsterParadeInfo.filter((other) => other !== parade);
    this.timer = clock.setTimeout(() => {
      this.isParading = false;
      this.showNextParade();
    }, PAUSE);
  }

  /** There is never more than one on show. */
  private async showNextParade(): Promise<void> {
    const [first] = this.monsterParadeInfo;
    if (!first || this.isParading) return;
    // Only one's own, which one has just asked for, covers a page or a fight.
    const isBusy = App.ui.existUI || App.scene.sceneType > SceneType.CHAPTER || App.scene.isAtBoss;
    if (isBusy && String(first.uid) !== String(App.playerVo.uid)) {
      clock.clearTimeout(this.timer);
      this.timer = clock.setTimeout(() => this.showNextParade(), PAUSE);
      return;
    }
    this.isParading = true;
    const view = await App.ui.popupByName(null, 'MonsterParadeView', first);
    if (!view) this.paradeOver(first);
  }
}

const templatesOf = (monsters: readonly number[]): UpgradeTemp[] =>
  monsters.flatMap((monster) => templateOf(monsterLevels, monster) ?? []);
