import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { ResultFrame } from '#widgets/results/ResultFrame';
import type { BattleAttr } from '../battle/BattleAttr.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { BattleRobotHandler } from '../fighters/BattleRobotHandler.ts';
import type { RobotVO } from '../fighters/RobotVO.ts';
import type { MapResult } from '../MapResult.ts';
import { MapBattleObiter } from './MapBattleObiter.ts';

/** What a duel has beside its fight. */
export interface DuelRow {
  /** Whom the player meets there. */
  rivals: () => readonly RobotVO[];
  /** One side has fallen. Whoever walks away has neither won nor lost. */
  over: (won: boolean) => void;
  /** The key of what the victor reads. */
  wonText?: string;
}

/** Where the first rival waits, from the player's side, and how far the others stand from each other. */
const OPPOSITE = { x: 190, y: -30 };
const APART = 110;
/** People strike each other as hard as bosses, and would fall before anything is seen of it. */
const LIVES = 2;
/** Milliseconds in which both sides look at each other, and until the end is spoken of. */
const GREETING = 1300;
const SEE_FALL = 1200;

/**
 * The player against somebody who isn't there, until one of them falls. The client plays both:
 * `maps: { [type]: { observer: () => import('#scene/observers/DuelObiter'), duel: { … } } }`.
 */
export class DuelObiter extends MapBattleObiter {
  override failFrame = true;
  private rivals: BattleRobotHandler[] = [];

  protected override init(): void {
    super.init();
    const { x = 0, y = 0, avatar, data: own } = this._playerHandler ?? {};
    if (own) strengthen(own.attr);
    this.rivals = (App.scene.row.duel?.rivals() ?? []).map((record, index) => {
      const place = { x: x + OPPOSITE.x, y: y + OPPOSITE.y + index * APART };
      strengthen(record.attr.fill());
      // Its life is shown as large as that of a boss.
      const rival = GObj.create(
        BattleRobotHandler,
        Object.assign(record, place, { isboss: true, hpBars: LIVES }),
      );
      if (avatar && rival.avatar) {
        avatar.direction8 = AvatarHelp.getDirection8(x, y, place.x, place.y);
        rival.avatar.direction8 = AvatarHelp.reverseDirection8(avatar.direction8);
      }
      return rival;
    });
    this.waiting = true;
    App.scene.later(GREETING, () => this.__wait2Second());
  }

  override getMonster(): BattleAvatarHandler | null {
    return this.rivals.find(({ isDie }) => !isDie) ?? null;
  }

  override update(): void {
    super.update();
    if (this._isend || !this.rivals.length) return;
    if (this._playerHandler?.isDie) this.end(false);
    else if (!this.getMonster()) this.end(true);
  }

  /** Nobody leaves anything behind here. */
  protected override groupOver(): void {}

  protected override showResult({ win }: MapResult): void {
    App.scene.row.duel?.over(!!win);
    if (!win) super.showResult({ win });
    else if (!App.scene.watched) App.scene.resultsReturn();
    else {
      const { wonText } = App.scene.row.duel ?? {};
      App.ui.popup(null, ResultFrame, {
        title: Language.getString('fight_won'),
        text: wonText && Language.getString(wonText),
        won: true,
        next: () => App.scene.resultsReturn(),
      });
    }
  }

  override dispose(): void {
    for (const rival of this.rivals.splice(0)) GObj.disposeObject(rival);
    super.dispose();
  }

  private end(won: boolean): void {
    this._isend = true;
    for (const rival of this.rivals) rival.selectedFoe = null;
    App.scene.later(SEE_FALL, () => this.showResult({ win: won }));
  }
}

function strengthen(attr: BattleAttr): void {
  attr.maxhp *= LIVES;
  attr.lefthp = attr.maxhp;
}
