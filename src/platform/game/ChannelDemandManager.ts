import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { openSdk } from './openSdk.ts';

/** Another game that the platform recommends. All of it goes back to the platform when the player chooses it. */
export interface Poster {
  pic: string;
  to_game_name: string;
  to_appid: string;
}

const POPUPS: Record<number, string> = { 1: 'PosterFrame' };

/** What the channel wants shown beside the game. */
export class ChannelDemandManager {
  /** The list of recommended games. */
  static readonly TYPE_1 = 1;

  infoList: Poster[] = [];
  /** The games that the player has looked at, by their ids. */
  readonly posterRedInfo: Record<string, 1> = {};

  init(): void {
    const list = openSdk().getShareRecommend();
    this.infoList = Array.isArray(list) ? list.filter(isPoster) : [];
  }

  openFrameByType(type: number): void {
    const popup = POPUPS[type];
    if (popup) void App.ui.popupByName(null, popup);
  }

  choose(poster: Poster): void {
    this.posterRedInfo[poster.to_appid] = 1;
    DispatcherManager.dispatch(GEvent.POSTER_UPDATE);
    App.tavrelSDK.shareRecommend(poster);
  }
}

function isPoster(value: unknown): value is Poster {
  const { pic, to_game_name, to_appid } = (value ?? {}) as Partial<Record<keyof Poster, unknown>>;
  return typeof pic === 'string' && typeof to_game_name === 'string' && !!to_appid;
}
