/*
 * Carries the messages of the star town. Building and claiming go out through the socket; what
 * comes in is first written to App.theStars and then announced as an event without a body, so
 * listeners fetch the state from there.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Builder, Town } from './TheStarsManager.ts';

const In = Incoming.TheStarsMsgProxy;
const Out = Outgoing.TheStarsMsgProxy;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.thestarsServer]: Town;
    [In.thestarsPerson]: Builder;
  }
}

export class TheStarsMsgProxy extends MessageProxy {
  /** Builds so many houses of a kind. */
  static sendBuild(type: number, count?: number): void {
    // The server is told the activity by the id of its first bag. Without a record the id is
    // undefined.
    const bag = App.funny.theStarsVo?.bagList[0]?.id;
    App.socket.sendArgs(Out.sendBuild, undefined, undefined, undefined, bag, { type, count });
  }

  static sendReward(bagId: number): void {
    App.socket.sendArgs(Out.sendReward, undefined, undefined, undefined, bagId);
  }

  protected override addEvent(): void {
    this.hear(In.thestarsServer, (town: Town) => {
      App.theStars.parseServer(town);
      DispatcherManager.dispatch(GEvent.THESTARS_SERVER);
    });
    // Parsing must come first: whoever hears the event takes the finds out of App.theStars at
    // once.
    this.hear(In.thestarsPerson, (builder: Builder) => {
      App.theStars.parsePersion(builder);
      DispatcherManager.dispatch(GEvent.THESTARS_PERSON);
    });
  }
}
