import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { UpgradeTemp } from '#core/tables/templates';
import {
  type GoddessRecord,
  goddesses,
  goddessPieces,
  goddessSkills,
  goddessStage,
  levelOf,
} from './growth.ts';

type Numbers = Record<string, number | undefined>;

/** Takes what a message brings. One that says nothing but the power has nothing else to say: all else is gone. */
function merge(held: Numbers, record: Numbers): void {
  const keys = Object.keys(record);
  if (keys.length === 1 && keys[0] === 'cap') for (const key of Object.keys(held)) delete held[key];
  else Object.assign(held, record);
}

/** The template of a part, or all of them where there is no such part. */
function templatesOf(growth: Growth<GoddessRecord>) {
  function find(part: number): UpgradeTemp | UpgradeTemp[];
  function find(): UpgradeTemp[];
  function find(part = 0) {
    return templateOf(growth, part) ?? partsOf(growth).flatMap((one) => templateOf(growth, one) ?? []);
  }
  return find;
}

/** The goddesses of moon and sun, whom the player raises. */
export class GoddessWarManager implements GoddessRecord {
  private readonly bodies: Numbers = {};
  private readonly pieces: Numbers = {};
  private readonly skills: Numbers = {};
  readonly getbodyTempTemp = templatesOf(goddesses);
  readonly getSkillTemp = templatesOf(goddessSkills);
  readonly getEquipTemp = templatesOf(goddessPieces);

  get bodyData(): Numbers {
    return this.bodies;
  }

  set bodyData(record: Numbers) {
    merge(this.bodies, record);
  }

  get equipData(): Numbers {
    return this.pieces;
  }

  set equipData(record: Numbers) {
    merge(this.pieces, record);
  }

  get skillData(): Numbers {
    return this.skills;
  }

  set skillData(record: Numbers) {
    merge(this.skills, record);
  }

  getBodyLevel(goddess: number): number {
    return levelOf(this, goddess);
  }

  getSubEquipLevel(piece: number): number {
    return this.pieces[piece] || 0;
  }

  getSkillLevel(goddess: number): number {
    return this.skills[goddess] || 0;
  }

  getBodyExp(goddess: number): number {
    return this.bodies[`gp_${goddess}`] || 0;
  }

  getCap(): number {
    return this.bodies.cap || 0;
  }

  /** Whether one of the two has left her first stage. */
  canActive(goddess: number): boolean {
    return [1, 2].includes(goddess) && goddessStage(1, this.getBodyLevel(goddess)).stage >= 1;
  }
}
