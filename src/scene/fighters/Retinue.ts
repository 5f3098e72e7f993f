import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { AvatarType } from '../battle/AvatarType.ts';
import type { RoleRecord } from '../battle/records.ts';
import { BattleAvo, type GodBattleVo } from './BattleAvo.ts';
import { type Companion, Follower, type Station } from './Follower.ts';
import { GodWillHandler } from './GodWillHandler.ts';

/** The followers that a role's record names, each by its model. */
export type FollowerKind = 'fere' | 'pet' | 'fire' | 'treasure';

interface Row {
  station: Station;
  /** Flies beside its owner and strikes from there. */
  isFar?: boolean;
  /** Where the owner's record has its name. */
  name?: 'fereName' | 'petName' | 'fireName';
}

const rows: Readonly<Record<FollowerKind, Row>> = {
  fere: {
    station: [62, -62],
    name: 'fereName',
  },
  pet: {
    station: [66, 54],
    name: 'petName',
  },
  fire: {
    station: [108, -4],
    isFar: true,
    name: 'fireName',
  },
  treasure: { station: [22, 84], isFar: true },
};
const KINDS = Object.keys(rows) as FollowerKind[];

type Gods = Readonly<Record<string, GodBattleVo | undefined>>;

/** All who go with a role. They follow its record and join in its attacks. */
export class Retinue {
  private readonly followers: Partial<Record<FollowerKind, Follower>> = {};
  /** By place in the formation, from 0 on. Places may be free. */
  private readonly _gwHandlerArr: GodWillHandler[] = [];
  private readonly _dbHandlerArr: GodWillHandler[] = [];

  constructor(private readonly owner: Companion & { readonly data: RoleRecord | null }) {}

  get(kind: FollowerKind): Follower | undefined {
    return this.followers[kind];
  }

  get hasAnimals(): boolean {
    return this._dbHandlerArr.length > 0;
  }

  /** Those that the record names come, the others leave. */
  update(): void {
    const role = this.owner.data;
    // In a fight that nobody watches there is nothing to see of them.
    if (!role || !App.scene.watched) return;
    for (const kind of KINDS) {
      const model = role[kind];
      if (!model) {
        this.followers[kind]?.dispose();
        delete this.followers[kind];
        continue;
      }
      this.followers[kind] ??= this.create(kind, role);
      this.dress(this.followers[kind], String(model), role, kind);
    }
  }

  show(isShown: boolean): void {
    for (const kind of KINDS) {
      if (isShown) this.followers[kind]?.show();
      else this.followers[kind]?.hide();
    }
  }

  /** Their owner, or one of them, has another name. */
  rename(): void {
    const role = this.owner.data;
    if (!role) return;
    for (const kind of KINDS) {
      const follower = this.followers[kind];
      if (follower?.data) this.dress(follower, follower.data.model, role, kind);
    }
  }

  updateGods(gods: Gods): void {
    this.call(gods, this._gwHandlerArr, 0);
  }

  updateAnimals(animals: Gods): void {
    this.call(animals, this._dbHandlerArr, AvatarType.MYTHICAL);
  }

  removeGods(): void {
    for (const god of this._gwHandlerArr.splice(0)) god?.dispose();
  }

  removeAnimals(): void {
    for (const animal of this._dbHandlerArr.splice(0)) animal?.dispose();
  }

  /** Each in its turn, with its number from 1 on. */
  attack(foe: Companion | null): void {
    for (const group of [this._gwHandlerArr, this._dbHandlerArr]) {
      group.forEach((god, index) => {
        god.attack(foe, index + 1);
      });
    }
  }

  dispose(): void {
    for (const kind of KINDS) {
      this.followers[kind]?.dispose();
      delete this.followers[kind];
    }
    this.removeGods();
    this.removeAnimals();
  }

  private create(kind: FollowerKind, { x, y }: RoleRecord): Follower {
    const follower = GObj.create(Follower, Object.assign(new BattleAvo(), { x, y }));
    const { station, isFar = false } = rows[kind];
    return Object.assign(follower, { owner: this.owner, station, isFar });
  }

  private dress(follower: Follower, model: string, role: RoleRecord, kind: FollowerKind): void {
    // Names of all who go with somebody would hide the fight; their owner knows them.
    const isOwn = role.uid === App.playerVo.uid;
    const { name: field } = rows[kind];
    const name = (isOwn && field && role[field]) || '';
    const { data } = follower;
    if (!data || (data.model === model && data.name === name)) return;
    Object.assign(data, { model, name, showName: false });
    follower.updateModel();
    if (kind === 'pet') follower.look = StaticData.PET_SKILL_INFO[role.petSkill ?? 0] ?? null;
    if (kind === 'fire') follower.look = StaticData.FIRE_SKILL_INFO;
  }

  /** Lets those come who are not there yet. Keys are places from 1 on, or the kinds of animals. */
  private call(gods: Gods, handlers: GodWillHandler[], type: number): void {
    if (!App.scene.watched) return;
    for (const [key, god] of Object.entries(gods)) {
      if (!god) continue;
      const gid = Number(key);
      const { model, gx: x, gy: y, name } = god;
      const record = Object.assign(new BattleAvo(), { gid, model, x, y, name, type, showName: false });
      const known = handlers[gid - 1];
      if (known?.data) {
        if (known.data.model === model && known.data.name === name) continue;
        Object.assign(known.data, { model, name });
        known.updateModel();
        continue;
      }
      const handler = GObj.create(GodWillHandler, record);
      handler.owner = this.owner;
      handler.initStart();
      handlers[gid - 1] = handler;
    }
  }
}
