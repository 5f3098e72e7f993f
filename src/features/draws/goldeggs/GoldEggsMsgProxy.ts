/*
 * Carries the requests of the eggs to the server and its two answers back into the program.
 * Counters are written to App.funny.goldeggsvo and announced with GOLD_EGGS_INFO, so views read
 * the state there and take nothing from the event. What was in smashed eggs is not stored but
 * travels as the payload of SHELL_EGGS_INFO.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { eggPacks, eggTreasury, goldEggs } from './activities.ts';

const In = Incoming.GoldEggsMsgProxy;
const Out = Outgoing.GoldEggsMsgProxy;

type Info = { type: number } & Record<string, number | undefined>;

/** What was in the eggs. */
export interface Smashed {
  list: { tid: number; count: number }[];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.goldEggsInfo]: Info;
    [In.shellEggsInfo]: Smashed;
  }
}

export class GoldEggsMsgProxy extends MessageProxy {
  /** Smashes so many eggs of a kind, or takes something of the treasury. */
  static sendSmashEgg(bagId: number, count: number): void {
    App.socket.sendArgs(Out.sendSmashEgg, undefined, bagId, count);
  }

  static sendHaveGoldEggAward(bagId: number): void {
    App.socket.sendArgs(Out.sendHaveGoldEggAward, undefined, bagId);
  }

  static sendEggSmashRank(): void {
    // The arguments go by position, so the undefined ones hold the places before the rank type.
    App.socket.sendArgs(Out.sendEggSmashRank, undefined, undefined, undefined, RankType.GOLD_EGG_RANK);
  }

  protected override addEvent(): void {
    this.hear(In.goldEggsInfo, this.__infoHandler);
    this.hearSignal(In.shellEggsInfo, (smashed?: Smashed) =>
      DispatcherManager.dispatch(GEvent.SHELL_EGGS_INFO, smashed),
    );
  }

  private __infoHandler(info: Info): void {
    const { goldEggsVo, goldEggsTeasuryVo, goldeggsvo: eggs } = App.funny;
    // Without a standing egg activity the message is dropped whole, event included, whichever type
    // it has.
    if (!goldEggsVo?.isExist) return;
    // A message may leave a counter out. One that is absent keeps its old amount, while one that
    // is there but no number becomes 0.
    const has = (key: string) => Object.hasOwn(info, key);
    const amountOf = (key: string) => Number(info[key]) || 0;
    if (info.type === goldEggs.type) {
      // The ids are part of the keys: for activity 7 the score is read from goldEggScore_7.
      const [score, shell] = ['goldEggScore_', 'goldEggShell_'].map((key) => key + goldEggsVo.id);
      eggs.goldEggsmash = info;
      if (has(score)) eggs.goldEggScore = amountOf(score);
      if (has(shell)) eggs.goldEggShell = amountOf(shell);
    } else if (info.type === eggPacks.type) eggs.goldEggBagBuyCount = info;
    else if (info.type === eggTreasury.type) {
      const floor = `goldEggTreasureFloor_${goldEggsTeasuryVo?.id}`;
      if (has(floor)) {
        // Layer and bought counts change together, so that floorOf doesn't judge a new floor by
        // old counts.
        eggs.goldeggsTeasuryLayer = amountOf(floor);
        eggs.goldeggsTeasuryBuyCount = info;
      }
    }
    DispatcherManager.dispatch(GEvent.GOLD_EGGS_INFO);
  }
}
