import type { UpgradeTemp } from '#core/tables/templates';

/**
 * What a fighter brings to a fight, under the server's names. Rates, bonuses and resistances are thousandths; `ssdamup`,
 * `sscritdam`, `dwdamup` and `dwcritdam` are plain factors.
 */
const ATTRIBUTES = [
  // Every fighter
  ...['atk', 'atkmax', 'hp', 'def', 'redef', 'hit', 'dodge', 'crit', 'recr', 'crdamrate', 'hurtadd'],
  ...['cdrate', 'vampire', 'force', 'sdpower', 'firestrike', 'decrate', 'zhitdamrate'],
  // Soul against soul
  ...['souldam', 'resouldamp', 'soulproplus', 'resoulpro'],
  // The elements
  ...['metedam', 'metedamadd', 'metedamatt', 'metecrit', 'iceconedam', 'iceconedamadd', 'iceconedamatt'],
  ...['iceconeapp', 'thunderdam', 'thunderdamadd', 'brondam', 'broncritdam', 'brondamatt', 'poisondam'],
  ...['poisondamadd', 'grudgedam', 'grudgedamatt', 'grudgeprodam', 'deifigenki', 'deifikiketsu'],
  ...['deifikonhone', 'firedam', 'firedamup', 'icedamup', 'minedamup', 'skeleres', 'skfireres'],
  ...['skiceres', 'skpoires', 'sscount', 'dwcount'],
  // Flying swords
  ...['bladedam', 'bladeatkp', 'bladereal', 'bladetak', 'bladetoboss', 'bladeredefp', 'blade2dam'],
  ...['blade5dam', 'blade10dam', 'bladedamper5level', 'flyswordresist', 'swordCount'],
  // The immortal companion
  ...['feredam', 'fereatk', 'fereatkp', 'fereatkspeed', 'ferereal', 'fereredefp', 'ferefury'],
  ...['fereatktodampre', 'ferecritodampre', 'ferehittodampre', 'ferepietodampre', 'feretobossdam'],
  ...['feretoplayerdampre', 'feretoweakdampre', 'ferefulldampre', 'feredamper5level', 'superfereresist'],
  // The pet
  ...['petdam', 'petatk', 'petatkp', 'petreal', 'petredefp', 'petfury', 'pettobosscrit', 'pvppetdam'],
  ...['petdamper5level', 'crittranspetdam', 'dodgetranspetdam', 'hittranspetdam', 'redeftranspetdam'],
  ...['deftranspetdam', 'superpetresist'],
  // The spirit, the couple, the big skill
  ...['origindam', 'originatk', 'originreal', 'originresist', 'origincrite', 'origincridam'],
  ...['origincridamplus', 'origincricut', 'coupleatkdam', 'coupleatkrate', 'couplepvp'],
  ...['coupletogetherrate', 'coupletogetheratkrate', 'childatk', 'dzdam', 'dzdamp', 'dzatkp', 'fjdamp'],
  // Demon knife and wing, the suit, dark equipment
  ...['ssdamup', 'sscritrate', 'sscritdam', 'ssplusweapon', 'ssplushit', 'sspluscrit', 'sspercentdam'],
  ...['sspvpdam', 'ssreal', 'dwdamup', 'dwcritrate', 'dwcritdam', 'dwpluswing', 'dwplusrecr'],
  ...['dwplusdodge', 'dwpercentdam', 'dwpvpdam', 'dwreal', 'zscrit', 'zscritdam', 'zsdamup', 'zsexecute'],
  ...['zspercentdam', 'zstoboss', 'dbatk', 'dbatkup', 'dbcrit', 'dbcritdam'],
  // Companions on the dragon-door map
  ...['critpluspet', 'critplusfere', 'critplusfire', 'critplusblade'],
] as const;

type Attributes = Record<(typeof ATTRIBUTES)[number], number>;

/** Followers that fight beside somebody, with the records of what they do. */
export type Followers = Record<string, Pick<UpgradeTemp, 'p1'> | undefined>;

export interface BattleAttr extends Attributes {}

/** How strong a fighter is, and how it stands. Attributes that nobody gave it are 0. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the prototype holds all of them, as 0
export class BattleAttr {
  id: number | string = 0;
  grade = 0;
  lefthp = 0;
  maxhp = 0;
  /** Attacks made on this map. */
  atkNum = 0;
  /** Charges of the shield: each takes one hit. */
  shield = 0;
  /** Attacks wait until this server time, in milliseconds. */
  kssz = 0;
  /** Transformed. */
  isbs: boolean | number = false;
  /** A player's role, not a monster. */
  isRole = false;
  /** Hits on it have the bonuses against bosses. */
  isboss = false;
  /** God-will and mythical followers. */
  gwAttrDic: Followers = {};
  dbAttrDic: Followers = {};

  init(): this {
    for (const name of Object.keys(this)) delete (this as Record<string, unknown>)[name];
    return Object.assign(this, new BattleAttr());
  }

  /** Takes an attribute template, or the attributes of a message, and begins with full life. */
  setAttrTemp(template: object | undefined): this {
    this.take(template);
    this.atkmax = Math.max(this.atk, this.atkmax);
    return this.fill();
  }

  /** Takes the numbers of a record. Its other fields are texts about it. */
  take(record: object | undefined): this {
    for (const [name, value] of Object.entries(record ?? {})) {
      if (typeof value === 'number') (this as Record<string, unknown>)[name] = value;
    }
    return this;
  }

  /** Full life. */
  fill(): this {
    this.lefthp = this.maxhp = this.hp;
    return this;
  }
}

Object.assign(BattleAttr.prototype, Object.fromEntries(ATTRIBUTES.map((name) => [name, 0])));
