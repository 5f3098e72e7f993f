import { GConfig } from '../tables/GConfig.ts';
import { StaticData } from '../tables/StaticData.ts';
import { AvatarVO } from './AvatarVO.ts';

type Look = string | number;

/**
 * A figure with a player's looks: the player, another one, or a robot. Looks are written as their ids and read as
 * the names of their art, which end in a sex. Only bodies come for both.
 */
export class RoleVO extends AvatarVO {
  lv = 1;
  r = false;
  fid = 0;
  duty = 0;
  within = 0;
  head = 1;
  /** The fighting power. */
  cap = 0;
  familyid: Look = '';
  familyname = '';
  /** Whom the player is married to. */
  partnerName = '';
  rtime = 0;
  type = 1;
  showName = true;
  /** The worn title. */
  apid = 0;
  speed = StaticData.ROLE_SPEED;
  /** The side in a fight of several. */
  camp = 0;
  bs: Look = '';
  /** Followers by their place. */
  godwillVo: Record<string, unknown> = {};
  dbVo: Record<string, unknown> = {};

  private _uid: number | string = 0;
  private _sex = 1;
  private _body: Look = '';
  private _mount: Look = '';
  private _weapon: Look = '';
  private _wing: Look = '';
  private _treasure: Look = '';
  private _spirit: Look = '';

  get uid(): number | string {
    return this._uid;
  }

  set uid(uid: number | string) {
    this._uid = uid;
    this.id = uid;
  }

  get sex(): number {
    return this._sex === StaticData.SEX_BOY ? StaticData.SEX_BOY : StaticData.SEX_GIRL;
  }

  set sex(sex: number) {
    this._sex = sex;
  }

  get model(): string {
    return `${this._body || GConfig.AVATAR_DEFAULT}${this.sex}`;
  }

  set model(body: Look) {
    this._body = body;
  }

  get b(): string {
    return this.model;
  }

  set b(body: Look) {
    this._body = body;
  }

  get m(): string {
    return forAll(this._mount || GConfig.AVATAR_DEFAULT);
  }

  set m(mount: Look) {
    this._mount = mount;
  }

  get w(): string {
    return forAll(this._weapon || GConfig.AVATAR_DEFAULT);
  }

  set w(weapon: Look) {
    this._weapon = weapon;
  }

  get wing(): string {
    return forAll(this._wing);
  }

  set wing(wing: Look) {
    this._wing = wing;
  }

  get treasure(): string {
    return forAll(this._treasure);
  }

  set treasure(treasure: Look) {
    this._treasure = treasure;
  }

  /** The form that the player has taken. */
  get bsmodel(): string {
    return forAll(this.bs);
  }

  get spirit(): Look {
    return this._spirit || '';
  }

  set spirit(spirit: Look) {
    this._spirit = spirit;
  }

  set fairyRb(camp: number) {
    this.camp = camp;
  }
}

/** Art that is the same for both sexes has the boy's name. */
function forAll(look: Look): string {
  return look ? `${look}${StaticData.SEX_BOY}` : '';
}
