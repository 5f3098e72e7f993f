import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

const { TaskMsgProxy: In } = Incoming;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message31084]: number;
  }
}

/** What the server says of a chapter roll: first the number drawn, then what the chapters on the way have brought. */
export class ChapterMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.message31084, this.__rollHandler);
    this.hear(In.taskJumpGood, this.__jumpHandler);
  }

  private __rollHandler(chapters: number): void {
    App.task.rollChapter = chapters;
    DispatcherManager.dispatch(GEvent.TASK_JUMP_UPDATE);
  }

  private __jumpHandler(): void {
    App.task.rollChapter = 0;
    DispatcherManager.dispatch(GEvent.TASK_JUMP_UPDATE);
  }
}
