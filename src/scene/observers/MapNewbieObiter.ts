import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { ActionConst } from '../ActionConst.ts';
import { approach } from '../approach.ts';
import { BattleAction } from '../BattleAction.ts';
import { AttackVO } from '../battle/AttackVO.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { SkillAttackVO } from '../battle/SkillAttackVO.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import type { MonsterHandler } from '../fighters/MonsterHandler.ts';
import type { PlayerHandler } from '../fighters/PlayerHandler.ts';
import { type HpRecord, NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { MapBattleObiter } from './MapBattleObiter.ts';

/** How near a monster is that gets pushed away, and when it is out of sight. */
const SHOVE = 100;
const OUT_OF_SIGHT = 620;
/** Milliseconds until it is on its feet again, and runs. */
const GET_UP = 700;
const RUN = 9;
/** Nobody survives a staged attack. */
const STAGED = { atk: 9_876_543, p1: 1000, p2: 35_412 };
/** Milliseconds until a blow without a delay of its own lands. */
const BLOW = 180;

/** Runs the first run's fights: one blow is enough for everybody. The scene leads through the script. */
export class MapNewbieObiter extends MapBattleObiter {
  /** The player pushes monsters out of the way. */
  shove = false;
  /** Foes leave goods. */
  canDrop = true;
  /** Where the last foe fell. */
  lastMonsterPoint: { x: number; y: number } | null = null;
  /** They have been pushed aside and fight no more. */
  private shoved: MonsterHandler[] = [];

  override update(): void {
    super.update();
    const player = this._playerHandler;
    if (!player || this._enterFrame % 2) return;
    if (this.shove) for (const monster of [...this._monsterDict]) this.pushAside(monster, player);
    this.shoved = this.shoved.filter((monster) => {
      const isNear = GMath.distance(player.x, player.y, monster.x, monster.y) < OUT_OF_SIGHT;
      if (!isNear) GObj.disposeObject(monster);
      return isNear;
    });
  }

  override actionNext(goOn = true): boolean {
    const player = this._playerHandler;
    if (!this._nodeLen || this._isend || !player) return false;
    if (this.collect(player)) return true;
    if (!player.selectedFoe || player.selectedFoe.isDie)
      player.selectedFoe = this.getMonster(player.x, player.y);
    if (player.selectedFoe) {
      this.strikeDown(player, player.selectedFoe);
      return true;
    }
    if (!goOn || (this._nodeIndex >= this._nodeLen && !this._loop)) return false;
    this.toNode(this._nodeIndex++);
    return true;
  }

  /** Only the script knows when the next step is due. */
  override checkNextAction(): void {}

  /** Somebody of the map strikes, and all monsters fall. */
  attackFake(npcId: number | string, skillId: number): void {
    const npc = this._npcList.find(({ data }) => data?.id === npcId);
    const target = npc && this.getMonster(npc.x, npc.y);
    const look = StaticData.SKILL_INFO[skillId];
    if (!npc?.avatar || !target || !look) return;
    const { x, y, avatar: view } = npc;
    view.direction8 = AvatarHelp.getDirection8(x, y, target.x, target.y);
    npc.attackFake();
    SkillAction.do(look.attack ?? '', view.direction8, x, view.footy);
    if (look.shakeRate) {
      const type = look.shakeBig ? ActionConst.BIG_SHAKE : ActionConst.SHAKE;
      BattleAction.do(type, null, StaticData.SHAKE_RANGE, look.bruiseDelay ?? 0);
    }
    const { atk, p1, p2 } = STAGED;
    this.attackAll(
      Object.assign(new AttackVO(), {
        atkAttr: new BattleAttr().setAttrTemp({ atk, hit: atk }),
        skill: Object.assign(new SkillAttackVO(), { id: skillId, p1, p2 }),
        atkIndex: 1,
        skillaction: look,
        uid: App.playerVo.uid,
        atkx: x,
        atky: y,
        direction8: view.direction8,
      }),
    );
  }

  attackAll(attack: AttackVO): void {
    for (const monster of [...this._monsterDict].reverse()) {
      monster.bruise(attack);
      if (monster.isDie) this.fallen(monster);
    }
  }

  override dispose(): void {
    for (const monster of this.shoved.splice(0)) GObj.disposeObject(monster);
    super.dispose();
  }

  /** What was granted waits until the script lets it fall. */
  override dropOnceGoods(x: number, y: number, num = 1, elite = false): number | undefined {
    return this.canDrop ? super.dropOnceGoods(x, y, num, elite) : undefined;
  }

  /** The foe falls when the blow has landed; by then the next one is chosen already. */
  private strikeDown(player: PlayerHandler, foe: BattleAvatarHandler): void {
    const { atkDis = StaticData.ROLE_ATTACK_DIS, bruiseDelay = BLOW } =
      player.getPreAttack().skillaction ?? {};
    const point = approach(player, foe, atkDis);
    if (point) {
      player.paths = [point];
      return;
    }
    if (foe.data) NpcHpView.instance.show(foe.data as HpRecord);
    if (!player.attack(foe)) return;
    this.fallen(foe);
    App.scene.later(bruiseDelay, () => foe.die());
  }

  private fallen(foe: BattleAvatarHandler): void {
    this.lastMonsterPoint = { x: foe.x, y: foe.y };
    this._monsterDict = this._monsterDict.filter((monster) => monster !== foe);
  }

  private pushAside(monster: MonsterHandler, player: PlayerHandler): void {
    if (GMath.distance(player.x, player.y, monster.x, monster.y) > SHOVE || !player.avatar) return;
    monster.shove(player.x, player.y, player.avatar.direction8);
    this._monsterDict.splice(this._monsterDict.indexOf(monster), 1);
    this.shoved.push(monster);
    App.scene.later(GET_UP, () => {
      if (monster.disposed) return;
      monster.speed = RUN;
      monster.paths = [GMath.towards(player.x, player.y, monster.x, monster.y, 2 * OUT_OF_SIGHT, true)];
    });
  }
}
