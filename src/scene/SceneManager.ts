import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { loadClass, OldPageError } from '#core/loadClass';
import { LoaderManager } from '#core/loading/LoaderManager';
import { tellNotLoaded } from '#core/screens/tellNotLoaded';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { PathConst } from '#core/tables/PathConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { zup } from '#core/zup';
import { clock } from '#engine';
import { BattleScene } from './BattleScene.ts';
import { AvatarType } from './battle/AvatarType.ts';
import { hasBegunFirstRun } from './firstRun.ts';
import type { MapData } from './MapData.ts';
import { MapMsgProxy } from './MapMsgProxy.ts';
import { MultiScene } from './MultiScene.ts';
import { firstSight } from './map/firstSight.ts';
import { chapterMapId, FIRST_RUN_MAP } from './mapIds.ts';
import { type MapRow, mapRow } from './maps.ts';
import { MapBattleObiter } from './observers/MapBattleObiter.ts';
import type { MapObiter } from './observers/MapObiter.ts';
import { MapSwitchEffect } from './presentation/MapSwitchEffect.ts';
import { SceneType } from './SceneType.ts';
import type { WaitingFight } from './waitingFight.ts';

/** A map and the code that runs it, ready to be entered. */
interface Prepared {
  data: MapData;
  row?: MapRow;
  scene?: new () => BattleScene;
  observer?: new () => MapObiter;
}

/** Without any map there is no game, so the first one is tried until it comes. */
const TRY_AGAIN = 5000;

/** The map that the player is on, and the ways to others. `App.scene` */
export class SceneManager {
  /** Off for a fight that is only reckoned: the same rules, no pictures. */
  watched = true;
  /** Other players are not drawn. */
  avatarHide = false;
  /** An opponent is being looked for, for a map of the type `mapType`. */
  isMatching = false;
  mapType = 0;
  /** What the kind of map says of itself. */
  row: MapRow = {};
  /** The fight that a new page leads back into. */
  waiting: WaitingFight | null = null;
  private current: BattleScene | null = null;
  /** The map that the player is on the way to. */
  private goal: { mapId: number } | null = null;
  private cover: MapSwitchEffect | null = null;
  private covered: Promise<void> | null = null;

  end(): void {
    this.goal = null;
  }

  get scene(): BattleScene | null {
    return this.current;
  }

  /** 0 as long as there is no map. */
  get sceneType(): number {
    return this.current ? (this.current.type ?? SceneType.CHAPTER) : 0;
  }

  get mapId(): number {
    return this.current?.mapId ?? 0;
  }

  /** The player fights: nothing opens by itself meanwhile. */
  get isFighting(): boolean {
    return this.current?.obiter?.isFighting ?? false;
  }

  /** The boss of the road is on its way to the player, or there. */
  get isAtBoss(): boolean {
    return this.current?.obiter?.isAtBoss ?? false;
  }

  /** The player is on his way to another map. */
  get isLeaving(): boolean {
    return !!this.goal;
  }

  /** A wait that ends with the map. Answers a function that calls it off. */
  later(milliseconds: number, call: () => void): () => void {
    return this.current ? later(this.current, milliseconds, call) : () => {};
  }

  // Ways to a map

  /** Asked for a second map on the way, the player goes to that one. */
  enter(mapId: number): void {
    this.go(mapId, true);
  }

  /** The way home. The map that is left stays as it is until the caller has finished. */
  enterChapter(cover = true): void {
    const home = this.getMapIdByChapter();
    if (home !== this.mapId || this.goal) this.go(home, cover);
  }

  /** After a result screen. */
  resultsReturn(): void {
    this.enterChapter();
  }

  /**
   * The way home from this map, for a result that closes later: whoever has gone on to another fight meanwhile, with his
   * team or by a match, isn't called back from there.
   */
  wayHome(): () => void {
    const { current } = this;
    return () => {
      if (this.current === current && !this.goal) this.resultsReturn();
    };
  }

  /**
   * The first map after the log-in: where a fight waits for the player, or his road. The first run is for whoever hasn't
   * begun it yet: broken off, it is over.
   */
  enterWorld(): void {
    if (this.current || this.goal) return;
    const isFirst = !App.playerVo.newbie && !hasBegunFirstRun();
    if (this.waiting?.isLost) {
      this.waiting = null;
      MapMsgProxy.mapExit();
      msgTip(Language.getString('fight_over_meanwhile'));
    }
    const fight = this.waiting?.onRoad ? undefined : this.waiting?.map;
    this.go(isFirst ? FIRST_RUN_MAP : (fight ?? this.getMapIdByChapter()), false);
  }

  /** On the road the boss comes to the player once more, with the wounds that it has. */
  private resumeFight(): void {
    const { waiting } = this;
    this.waiting = null;
    if (waiting?.onRoad && this.sceneType === SceneType.CHAPTER)
      DispatcherManager.dispatch(GEvent.MAP_MAIN_BOSS, waiting.map);
  }

  /** Enters a map whose record and code are there. */
  $enter({ data, row = {}, scene: Scene = BattleScene, observer: Obiter = MapBattleObiter }: Prepared): void {
    const former = this.mapId;
    this.current?.dispose();
    this.row = row;
    const scene = new Scene();
    this.current = scene;
    scene.obiter = new Obiter();
    App.layer.sceneLayer.addChildAt(scene, 0);
    scene.enter(data);
    DispatcherManager.dispatch(GEvent.SCENE_SWITCH);
    // The next fight isn't the way back from the last one.
    if (this.sceneType !== SceneType.CHAPTER && former !== data.mapId) App.ui.forgetWayBack(former);
    App.ui.$enterMap(data.mapId, row.bars);
    scene.start();
    this.resumeFight();
    // Its clouds come while nobody needs them.
    if (this.watched) this.cover ??= GObj.create(MapSwitchEffect);
  }

  getMapIdByChapter(): number {
    return chapterMapId(App.playerVo.chapter);
  }

  // What others ask

  /** Whether the player may go to another map now; with `tell` the player reads why not. */
  isCanSwitc(tell = true, _mapType?: number): boolean {
    if (this.goal) return false;
    const refusal = this.isMatching ? 'fairysland36' : this.sceneType === SceneType.FIRST_RUN ? '35' : null;
    if (refusal && tell) msgTip(Language.getString(refusal));
    return !refusal;
  }

  /** Whether hits on such a fighter follow the rules for players. */
  isPvPScene(avatarType: number): boolean {
    return avatarType === AvatarType.ROLE || avatarType === AvatarType.ROBOT;
  }

  isHarmonyCopy(): boolean {
    return this.row.harmony ?? false;
  }

  // The switch

  private async go(mapId: number, cover: boolean): Promise<void> {
    if (this.goal?.mapId === mapId) return;
    if (this.goal) App.ui.forgetWayBack(this.goal.mapId);
    const goal = { mapId };
    this.goal = goal;
    try {
      const [map] = await Promise.all([prepare(mapId), cover && this.hideStage()]);
      if (this.goal !== goal) return;
      this.goal = null;
      this.$enter(map);
    } catch (error) {
      zup.warn(`Map ${mapId} could not be entered.`, error);
      if (this.goal !== goal) return;
      this.goal = null;
      App.ui.forgetWayBack(mapId);
      const { current } = this;
      if (!current) clock.setTimeout(() => this.enterWorld(), TRY_AGAIN);
      else if (error instanceof OldPageError) tellNotLoaded(error);
      else msgTip(Language.getString('map_not_loaded'));
      // Nothing is left to do where the player stands, so the way home is tried until it is open.
      if (current && mapId === this.getMapIdByChapter())
        clock.setTimeout(() => this.current === current && !this.goal && this.enterChapter(cover), TRY_AGAIN);
    }
    this.showStage();
  }

  /** Whoever changes the way while the stage is covered waits for the same cover. */
  private hideStage(): Promise<void> | undefined {
    // Whoever reads a page doesn't look at the map, and clouds would hide what he reads.
    if (!this.watched || !this.current || App.ui.existUI) return undefined;
    this.covered ??= new Promise((done) => {
      // A cover that still opens doesn't close, and would never answer.
      if (this.cover?.playing) GObj.disposeObject(this.cover);
      if (!this.cover || this.cover.disposed) this.cover = GObj.create(MapSwitchEffect);
      this.cover.switchout(done);
    });
    return this.covered;
  }

  private showStage(): void {
    if (this.covered) this.cover?.switchover();
    this.covered = null;
  }
}

async function prepare(mapId: number): Promise<Prepared> {
  const data = await loadMap(mapId);
  const row = mapRow(data.type ?? SceneType.CHAPTER);
  const [scene, observer] = await Promise.all([
    row.scene && loadClass(row.scene),
    row.observer && loadClass(row.observer),
    App.scene.watched && firstSight(data),
  ]);
  return { data, row, scene: scene ?? (row.server ? MultiScene : BattleScene), observer };
}

function loadMap(mapId: number): Promise<MapData> {
  const url = `${ComConst.RES_URL}${PathConst.PATH_MAP}${mapId}.json`;
  return new Promise((done, fail) => {
    LoaderManager.load<MapData, void>(url, (record) => {
      const { data } = record;
      record.dispose();
      if (data) done(data);
      else {
        // The next try shall not be answered from memory.
        LoaderManager.instance.forgetFailures();
        fail(new Error(`There is no ${url}`));
      }
    });
  });
}
