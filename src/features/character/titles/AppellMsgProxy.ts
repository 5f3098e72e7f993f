/*
 * Takes the server's news about titles and writes it into the shared title templates, then
 * announces which ones changed. Lists and rows hold those same template objects, so they need only
 * redraw. It also offers the request to wear a title or take it off.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { AppellTemp } from '#core/tables/templates';
import type { TAKE_OFF, WEAR } from './operations.ts';

/** How a title stands. */
type TitleState = Pick<AppellTemp, 'value' | 'isact' | 'date' | 'grade' | 'p4' | 'p5'>;

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.AppellMsgProxy.appellInfoUpdate]: Record<string, TitleState> & { cap?: number };
  }
}

export class AppellMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.AppellMsgProxy.appellInfoUpdate, this.__appellInfoHandler);
  }

  private __appellInfoHandler(body: Record<string, TitleState> & { cap?: number }): void {
    // A missing or zero cap leaves the last total standing.
    if (body.cap) App.appell.totalCap = body.cap;
    const changed = Object.keys(body).flatMap((key) => {
      // The body mixes title ids with cap, so only keys made of digits count, and ids without a
      // template are skipped.
      const title = /^\d+$/.test(key) ? TemplateManager.getAppellTempById(key) : undefined;
      if (!title) return [];
      const { value, isact, date, grade, p4, p5 } = body[key];
      // The first four fields are overwritten even when absent. p4 and p5 replace the template's
      // goods only if they were sent.
      Object.assign(title, { value, isact, date, grade }, p4 && { p4 }, p5 && { p5 });
      return Number(key);
    });
    // Comes after the loop, so listeners find all titles up to date.
    DispatcherManager.dispatch(GEvent.APPELL_INFO_UPDATE, changed);
  }

  static readonly sendAppellAct = request<[op: typeof WEAR | typeof TAKE_OFF, title: number]>(
    Outgoing.AppellMsgProxy.sendAppellAct,
  );
}
