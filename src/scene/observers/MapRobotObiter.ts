import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RoleRecord } from '../battle/records.ts';
import { rolls } from '../battle/rolls.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { RobotHandler } from '../fighters/RobotHandler.ts';
import type { PathPoint, RouteNode } from '../MapData.ts';
import { robotOf } from './robotRecord.ts';

/** Who knows the foes of a map. */
interface Battle {
  getMonsterByNode(index: number): BattleAvatarHandler | null;
}

/** The player's own id is none of these. */
const FIRST_ID = 2;
/** How far beside the road somebody walks, and the degrees from one of them to the next. */
const ASIDE = { x: 115, y: 55 };
const APART = 137;
const FIRST_SIDE = -74;

/** Fills a map with made-up players: they walk its road and strike at the foes there, without hurting them. */
export class MapRobotObiter {
  /** Milliseconds before the first one, and from each to the next. */
  private readonly firstTime = 200;
  private readonly minTime = 500;
  private readonly maxTime = 3000;
  /** The stretches of the road on which there is a way. The first point of each names its node. */
  private paths: PathPoint[][] = [];
  private readonly robots = new Map<number | string, RobotHandler>();
  private battleObiter: Battle | null = null;
  private disposed = false;

  setBattleObiter(obiter: Battle | null): void {
    this.battleObiter = obiter;
  }

  start(nodes: readonly RouteNode[], count: number): void {
    this.paths = nodes.flatMap(({ paths = [] }, n) => {
      const [first, ...others] = paths;
      return first ? [[{ ...first, n }, ...others]] : [];
    });
    let time = this.firstTime;
    for (let index = 0; index < count; index++) {
      time += Math.trunc(rolls.between(this.minTime, this.maxTime));
      App.scene.later(time, () => this.testRobot(FIRST_ID + index));
    }
  }

  testRobot(id: number): void {
    const [way] = this.paths;
    if (this.disposed || !way) return;
    this.addRobot(robotOf(id, besideRoad(way, id)[0]), way);
  }

  addRobot(record: RoleRecord, path: readonly PathPoint[]): void {
    if (!record.id || this.robots.has(record.id)) return;
    const robot = GObj.create(RobotHandler, record);
    robot.setActionCall(this.actionHandler, this);
    robot.paths = besideRoad(path, record.id);
    this.robots.set(record.id, robot);
  }

  /** A robot has nothing to do: there may be a foe where it is, or it goes on. */
  actionHandler(robot: RobotHandler | null, node = 0): void {
    if (!robot?.data || !this.battleObiter) return;
    const foe = this.battleObiter.getMonsterByNode(node);
    if (foe) robot.selectedFoe = foe;
    else {
      const next = this.paths.find(([{ n = 0 }]) => n > node) ?? this.paths[0];
      robot.paths = besideRoad(next, robot.data.id);
    }
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    for (const robot of this.robots.values()) robot.dispose();
    this.robots.clear();
    this.paths = [];
    this.battleObiter = null;
  }
}

/** Each walks at a side of its own, so that nobody stands in somebody else. */
function besideRoad(path: readonly PathPoint[], id: number | string): PathPoint[] {
  const angle = ((FIRST_SIDE + Number(id) * APART) * Math.PI) / 180;
  const [dx, dy] = [Math.round(Math.cos(angle) * ASIDE.x), Math.round(Math.sin(angle) * ASIDE.y)];
  return path.map((point) => ({ ...point, x: point.x + dx, y: point.y + dy }));
}
