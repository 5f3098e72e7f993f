import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { Direction } from '#widgets/figure/AvatarHelp';

/** What a timed action can move. */
export interface Movable {
  x: number;
  y: number;
  alpha: number;
  visible: boolean;
  readonly disposed: boolean;
}

/** What everybody on a map has. */
export interface AvatarRecord {
  id: number | string;
  x: number;
  y: number;
  name?: string;
  speed?: number;
  model?: string;
}

/** The picture of somebody on a map, as handlers use it. Its place is the point between the feet, in map pixels. */
export interface AvatarView extends Movable {
  direction8: Direction;
  readonly height: number;
  /** Where skills start, and the height of the head over the feet. */
  readonly footy: number;
  readonly heady: number;
  /** The ring under the chosen foe. */
  selected: boolean;
  isPlayer: boolean;
  setAction(action: string): void;
  updatePart(resId: string | number | null | undefined, part?: string): void;
  /** Hides one part, or shows it again. */
  updateVisible(resId: string | number | null | undefined, part: string, visible: boolean): void;
  /** Names, colours and titles follow the record. */
  updateData(record: AvatarRecord): void;
  updateHp(): void;
  updateRealm(within: number): void;
  /** Enters and leaves the map. */
  show(): void;
  hide(): void;
  /** A timed action begins and ends. */
  acrAction(): void;
  acrOver(): void;
  addShield(): void;
  removeShield(): void;
  hideName(): void;
  hideBody(): void;
  hideMount(): void;
  showMount(): void;
  hideWeapon(): void;
  showWeapon(): void;
  dispose(): void;
}

/** Makes a view; in a fight that nobody watches, one without a picture. */
export function createView<View extends AvatarView>(type: new () => View): View {
  return App.scene.watched ? GObj.create(type) : (new UnseenView() as AvatarView as View);
}

/** Stands for a view where nobody looks: it only knows where it is. */
export class UnseenView implements AvatarView {
  x = 0;
  y = 0;
  alpha = 1;
  visible = true;
  disposed = false;
  direction8: Direction = AvatarConsts.B_B;
  readonly height = 0;
  readonly heady = 0;
  selected = false;
  isPlayer = false;

  get footy(): number {
    return this.y;
  }

  dispose(): void {
    this.disposed = true;
  }

  setAction(): void {}
  updatePart(): void {}
  updateVisible(): void {}
  updateData(): void {}
  updateHp(): void {}
  updateRealm(): void {}
  show(): void {}
  hide(): void {}
  acrAction(): void {}
  acrOver(): void {}
  addShield(): void {}
  removeShield(): void {}
  hideName(): void {}
  hideBody(): void {}
  hideMount(): void {}
  showMount(): void {}
  hideWeapon(): void {}
  showWeapon(): void {}
}
