import { instanceOf } from '#core/services';

type Numbers = Record<number, number>;

/** A getter that knows of nothing as 0, and the setter beside it. */
const reads =
  (values: Numbers) =>
  (key: number): number =>
    values[key] ?? 0;
const writes =
  (values: Numbers) =>
  (key: number, value: number): void => {
    values[key] = value;
  };

/** `App.revelry`: how the goals of a new server's carnival stand, as the server last told. */
export class RevelryManager {
  // States by the numbers of the goals: 0 open, 1 reached, 2 claimed
  readonly _bossStateDict: Numbers = {};
  readonly _equipStateDict: Numbers = {};
  readonly _godSuitStateDict: Numbers = {};
  readonly _skinStateDict: Numbers = {};
  readonly revelryBossRewState: Numbers = {};
  readonly pointRewStateDict: Numbers = {};
  readonly jadeRewStateDict: Numbers = {};
  readonly tresureRewStateDict: Numbers = {};
  martailState = 0;
  harryState = 0;

  // How many of their rewards all players together have taken
  readonly _bossAwardCountDict: Numbers = {};
  readonly _equipAwardCountDict: Numbers = {};
  readonly _godSuitAwardCountDict: Numbers = {};

  /** Bits of the levels whose rewards were claimed: those for everybody, and those for owners of the gold card. */
  upgradeRewStateDict = { award_state_0: 0, award_state_1: 0 };

  revelryPointCnt = 0;
  revelryJadeCnt = 0;
  revelryTresureCnt = 0;
  killMultiBossCount = 0;

  readonly getbossState = reads(this._bossStateDict);
  readonly setbossState = writes(this._bossStateDict);
  readonly getEquipState = reads(this._equipStateDict);
  readonly setEquipState = writes(this._equipStateDict);
  readonly getGodsuitState = reads(this._godSuitStateDict);
  readonly setGodsuitState = writes(this._godSuitStateDict);
  readonly getSkinState = reads(this._skinStateDict);
  readonly setSkinState = writes(this._skinStateDict);
  readonly getRevelryBossState = reads(this.revelryBossRewState);
  readonly setRevelryBossState = writes(this.revelryBossRewState);
  readonly getbossAwardCount = reads(this._bossAwardCountDict);
  readonly setbossAwardCount = writes(this._bossAwardCountDict);
  readonly getEquipAwardCount = reads(this._equipAwardCountDict);
  readonly setEquipAwardCount = writes(this._equipAwardCountDict);
  readonly getGodsuitAwardCount = reads(this._godSuitAwardCountDict);
  readonly setGodsuitAwardCount = writes(this._godSuitAwardCountDict);
  readonly getPointRewState = reads(this.pointRewStateDict);
  readonly setPointRewStateDict = writes(this.pointRewStateDict);
  readonly getJadeRewState = reads(this.jadeRewStateDict);
  readonly setJadeRewStateDict = writes(this.jadeRewStateDict);
  readonly getTresureRewState = reads(this.tresureRewStateDict);
  readonly setTresureRewStateDict = writes(this.tresureRewStateDict);

  static get instance(): RevelryManager {
    return instanceOf(RevelryManager);
  }
}
