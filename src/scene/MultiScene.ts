import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Outgoing } from '#core/tables/messages';
import { BattleScene } from './BattleScene.ts';
import { MapMsgProxy } from './MapMsgProxy.ts';
import { SceneType } from './SceneType.ts';

/** The server has said yes; a moment passes before the fight begins. */
const BEGIN_AFTER = 400;

/** Asks the arena for a fight: on the ladder, or in the finals, which are a state of their own. */
const askArena = request<[op: 3 | 4]>(Outgoing.ArenaMsgProxy.crossArenaRequest);
const FINALS = 3;

const arena = neighbour('arena', { crossArenaVo: { status: 0 } });
const campaign = neighbour('campaign', {
  seasonCopyFunnyId: 0 as number | string,
  seasonBossFunnyVo: { id: 0 as number | string },
});

/** Maps that are not entered from where the player stands. */
const ENTRANCES: Partial<Record<number, (mapId: number) => void>> = {
  [SceneType.CROSS_ARENA]: () => askArena(arena.crossArenaVo.status === FINALS ? 4 : 3),
  [SceneType.FAIRYLAND]: (mapId) => MapMsgProxy.mapEnter(mapId, 0, 0),
  [SceneType.SEASON_COPY]: (mapId) => MapMsgProxy.mapEnter(mapId, 0, 0, int(campaign.seasonCopyFunnyId)),
  [SceneType.SEASON_BOSS]: (mapId) => MapMsgProxy.mapEnter(mapId, 0, 0, int(campaign.seasonBossFunnyVo.id)),
};

/** A map that the game server runs with the client. */
export class MultiScene extends BattleScene {
  /** The server has let the player in. */
  private isIn = false;

  /** The server begins the play. */
  override start(): void {}

  override actionOverHandler(): void {
    const { obiter, _playerHandler: player } = this;
    if (!this.isActing || !obiter || !player || obiter.actionNext()) return;
    player.selectedFoe = obiter.selected();
    obiter.actionNext();
  }

  override dispose(): void {
    if (this.disposed) return;
    MapMsgProxy.mapExit();
    super.dispose();
  }

  protected override createScene(): void {
    super.createScene();
    this.enterMap();
  }

  protected override addEvent(): void {
    super.addEvent();
    DispatcherManager.addListener(GEvent.MAP_ENTER_OVER, this.__enterOverHandler, this);
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  protected override removeEvent(): void {
    super.removeEvent();
    DispatcherManager.removeListener(GEvent.MAP_ENTER_OVER, this.__enterOverHandler, this);
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  private __enterOverHandler(answer?: { mapid?: number }): void {
    if (answer?.mapid !== this.mapId) return;
    this.isIn = true;
    App.scene.later(BEGIN_AFTER, () => this.$start());
  }

  /**
   * With the connection the server has lost the player, or has never heard of him. An arena's fight goes on without it,
   * and whoever has heard that his fight is over is on his way home.
   */
  private __reconnectHandler(): void {
    if ((this.type === SceneType.CROSS_ARENA && this.isIn) || App.scene.isLeaving) return;
    this.obiter?.forgetOthers();
    this.enterMap();
  }

  private enterMap(): void {
    const enter = ENTRANCES[this.type ?? 0];
    const { x = 0, y = 0 } = this._playerHandler ?? {};
    if (enter) enter(this.mapId);
    else MapMsgProxy.mapEnter(this.mapId, int(x), int(y));
  }
}
