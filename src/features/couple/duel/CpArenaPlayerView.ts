/*
 * Shows one couple of a duel as a small panel at the left or right edge, with a row for each
 * fighter. The caller hands over the fighters and their side with preData, adds the panel by show,
 * and calls updateHp as blows fall. Data may arrive before the skin is ready: it is kept, and
 * initData draws it later.
 */
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import type { ListedFighter } from '#scene/dungeon/FighterItem';
import type { RobotVO } from '#scene/fighters/RobotVO';
import { SidePanel } from '#widgets/base/SidePanel';

export const Side = { OWN: 1, OTHER: 3 } as const;
export type Side = (typeof Side)[keyof typeof Side];

export type Fighter = Pick<RobotVO, 'name' | 'sex' | 'head' | 'attr'>;

const SHOWN = 2;
/** Below the middle of the map, where the fight is. */
const BELOW = 104;
/** Longer names are cut, with so many characters left. */
const LONGEST = 8;
const KEPT = 6;

/** Two who fight together, at their edge of the map: their heads, names and life. */
export class CpArenaPlayerView extends SidePanel {
  declare titleLab: Label;
  declare roleList: List;
  private readonly rows = new ArrayCollection<ListedFighter>();
  private roleaList: readonly Fighter[] = [];
  private type: Side = Side.OWN;

  constructor() {
    super('CpArenaPlayerView');
    this.verticalCenter = BELOW;
  }

  override initData(): void {
    this.roleList.dataProvider = this.rows;
    this.updateShow();
  }

  override preData(list?: readonly Fighter[], type: Side = Side.OWN): void {
    // Without a list nothing changes, so data given earlier survives an opening without any.
    if (!list) return;
    this.roleaList = list.slice(0, SHOWN);
    this.type = type;
    // One edge is set and the other cleared, or the panel would be tied to both.
    this.left = type === Side.OWN ? 0 : undefined;
    this.right = type === Side.OWN ? undefined : 0;
    this.updateShow();
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  updateShow(): void {
    // Before the skin is there, titleLab doesn't exist.
    if (!this.initFinish) return;
    this.titleLab.text = Language.getString(this.type === Side.OWN ? 'CpArena26' : 'CpArena27');
    this.skinState = this.type === Side.OWN ? undefined : 'other';
    this.updateHp();
  }

  /**
   * Builds all rows anew from the attr objects that were handed over, so changes made within them
   * show at the next call. A name of nine letters, Moonleafs, becomes Moonle... with six of them
   * left.
   */
  updateHp(): void {
    this.rows.replaceAll(
      this.roleaList.map(({ name = '', sex, head, attr }) => ({
        name: name.length > LONGEST ? `${name.slice(0, KEPT)}...` : name,
        life: shareOf(attr),
        sex,
        head,
      })),
    );
  }
}

/** Life in percent, with one decimal. */
function shareOf({ lefthp, maxhp }: Fighter['attr']): number {
  // The || 0 catches 0 / 0, which is NaN. 123 of 1000 gives 12.3, and 1999 of 1000 is held at 100.
  // Cutting instead of rounding keeps 99.96 at 99.9, so 100 means full life.
  const share = Math.min(1, Math.max(0, lefthp / maxhp || 0));
  return Math.trunc(share * 1000) / 10;
}
