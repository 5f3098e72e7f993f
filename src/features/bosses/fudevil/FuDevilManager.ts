import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { BossTemp } from '#core/tables/templates';
import { type DevilState, DevilTrack } from './DevilTrack.ts';
import { GROUP, TRIES } from './rules.ts';

/** Phases of the second track; the previews of the second one follow those of the first. */
const SECOND = 2;

/** `App.fuDevil`: devils that the player seals, and those that have broken out again. */
export class FuDevilManager {
  readonly fuDevilInfo: DevilState = { chapter: 0, left: 0, drop: 0 };

  readonly first = new DevilTrack(
    () => TemplateManager.getFuDevilBossList(),
    () => this.fuDevilInfo,
    (chapter) => `623_${chapter}`,
    (index) => `624_${this.getCheckIndex(index)}`,
  );

  readonly second = new DevilTrack(
    () => this.getNewBossList(),
    () => this.fuDevilInfo2,
    (chapter) => `633_${chapter + (this.isJiuLS() ? GROUP : 0)}`,
    () => `634_${this.phase}`,
  );

  private get phase(): number {
    return Number(App.funny.fuDevilVo?.p1) || 1;
  }

  get fuDevilInfo2(): DevilState {
    const { actData, endTime = 0, isExist } = App.funny.fuDevilVo ?? {};
    return {
      chapter: actData?.p1 ?? 0,
      left: isExist ? Math.max(0, TRIES - (actData?.p2 ?? 0)) : 0,
      drop: endTime,
    };
  }

  /** Those that are out now. */
  getNewBossList(): BossTemp[] {
    return TemplateManager.getNewFuDevilBossList().slice(GROUP * (this.phase - 1), GROUP * this.phase);
  }

  isJiuLS(): boolean {
    return this.phase === SECOND;
  }

  /** The group that a devil of the first track belongs to, by its place. */
  getCheckIndex(index: number): number {
    return 1 + Math.trunc(index / GROUP);
  }

  getCheckChapter(): number {
    return this.getCheckIndex(this.first.getCheckpoint());
  }
}
