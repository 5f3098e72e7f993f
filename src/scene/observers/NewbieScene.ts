import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { ActionConst } from '../ActionConst.ts';
import { BattleAction } from '../BattleAction.ts';
import { BattleScene } from '../BattleScene.ts';
import { beginFirstRun } from '../firstRun.ts';
import { MapEndEffect } from '../presentation/banners/MapEndEffect.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import type { MapNewbieObiter } from './MapNewbieObiter.ts';
import { MountSpiral } from './MountSpiral.ts';
import type { ScriptNode, Show } from './script.ts';

const guides = neighbour('guide', {
  do: (_id: number, _callback?: () => void, _receiver?: unknown): void => {},
  currNovice: null as { tid: number } | null,
});
const stories = neighbour('story', {
  playStory: (_name: string, callback: () => void, receiver?: unknown): void => callback.call(receiver),
});
const topBar = neighbour('topToolsBar', { show: (): void => {} });

/** Popups of the tutorial: the gate to the first run, and the skill that the player finds there. */
const INTO_WORLD = 'IntoWorldFrame';
const FIRST_SKILL = 'FirstSkillFrame';
const NOVICE_ACTIVE = 76;

/** Frames from one play of the repeating effect to the next. */
const AGAIN = 120;
const SHOW_AFTER = 200;
const QUAKE_AFTER = 200;
const STAGED_ATTACK = 1000;

const { PART_BODY, PART_MOUNT } = AvatarConsts;

/** The steps that a node may name. The first one that it has is played, and goes on by itself. */
const STEPS: readonly (readonly [
  has: (node: ScriptNode) => unknown,
  play: (scene: NewbieScene, node: ScriptNode) => void,
])[] = [
  [({ pause }) => pause, (scene, { pause }) => scene.mountUp(pause!)],
  [
    ({ movecx, movecy }) => movecx || movecy,
    (scene, { movecx = 0, movecy = 0 }) => scene.toCamera(movecx, movecy),
  ],
  [({ story }) => story, (scene, { story }) => stories.playStory(story!, scene.callCompleteHandler, scene)],
  [({ guide }) => guide, (scene, { guide }) => scene.teach(guide!)],
  [({ dropskillId }) => dropskillId, (scene, { dropskillId }) => scene.awaitSkill(dropskillId!)],
  [({ eff }) => eff, (scene, node) => scene.quake(node)],
  [
    ({ fristcharge }) => fristcharge,
    (scene, { paths }) => {
      topBar.show();
      if (!paths) scene.callCompleteHandler();
    },
  ],
  [
    ({ atkid, skillid }) => atkid && skillid,
    (scene, { atkid, skillid, delay = STAGED_ATTACK }) => {
      scene.newbie?.attackFake(atkid!, skillid!);
      App.scene.later(delay, () => scene.actionOverHandler());
    },
  ],
];

/** The first minutes of a new player: a fight that goes by a script, node by node. */
export class NewbieScene extends BattleScene {
  private nodes: readonly ScriptNode[] = [];
  private nodeIndex = 0;
  private isMade = false;
  /** The player has entered the world, and the script runs. */
  private hasBegun = false;
  /** The player walks or fights; the script goes on when that has ended. */
  private awaitsPlayer = false;
  private mount: MountSpiral | null = null;
  /** Comes again and again. */
  private show: Show | null = null;
  private showFrame = 0;

  // The camera
  private isLocked = true;
  private goal = { x: 0, y: 0 };
  private way = 0;
  private stepX = 0;
  private stepY = 0;

  get newbie(): MapNewbieObiter | null {
    return this.obiter as MapNewbieObiter | null;
  }

  override start(): void {
    super.start();
    this.isMade = true;
    this.createScene();
    const { cx = 0, cy = 0, role } = this.mapData!;
    if (cx || cy) this.initCamera(cx, cy);
    this.nodes = role?.nodes ?? [];
    this.ask(INTO_WORLD, this.__intoWorldHandler);
  }

  /** The map is made when the player is there to see it. */
  protected override createScene(): void {
    if (this.isMade) super.createScene();
  }

  /** The script knows the way. */
  protected override get isSteered(): boolean {
    return false;
  }

  protected override addEvent(): void {
    super.addEvent();
    DispatcherManager.addListener(GEvent.INTO_WORLD, this.__intoWorldHandler, this);
  }

  protected override removeEvent(): void {
    super.removeEvent();
    DispatcherManager.removeListener(GEvent.INTO_WORLD, this.__intoWorldHandler, this);
    DispatcherManager.removeListener(GEvent.NEWBEI_ACTIVE_SKILL, this.callCompleteHandler, this);
  }

  override dispose(): void {
    if (this.disposed) return;
    App.playerVo.newbie = true;
    this.dressAsBefore();
    this.mount?.dispose();
    super.dispose();
    guides.do(GuideConst.ID_NEWBIE);
  }

  /** The script waits for what the player does with a popup. Where nobody can be asked it goes on at once. */
  private async ask(popup: string, goOn: () => void, ...values: unknown[]): Promise<void> {
    const isAsked = App.scene.watched && App.ui.hasPopup(popup);
    const frame = isAsked && (await App.ui.popupByName(null, popup, ...values));
    if (!frame && !this.disposed) goOn.call(this);
  }

  private __intoWorldHandler(): void {
    if (this.hasBegun) return;
    this.hasBegun = true;
    beginFirstRun();
    this.actionOverHandler();
  }

  // The script

  /** Plays the next node, or goes on with the present one as long as there are foes. */
  override actionOverHandler(): void {
    if (!this.hasBegun || !this.newbie) return;
    // A step that ends in a pause is asked for again after it.
    this.awaitsPlayer = !this.isActing;
    if (this.awaitsPlayer) return;
    const node = this.nodes[this.nodeIndex];
    if (!node) {
      this.finish();
      return;
    }
    this.prepare(node);
    if (!node.stopAtk) {
      this.awaitsPlayer = this.newbie.actionNext(false);
      if (this.awaitsPlayer) return;
    }
    this.play(node);
  }

  /** A step has ended. The next one never begins within the callback of the last. */
  callCompleteHandler(): void {
    DispatcherManager.removeListener(GEvent.NEWBEI_ACTIVE_SKILL, this.callCompleteHandler, this);
    App.scene.later(0, () => this.actionOverHandler());
  }

  /** While a step waits for something else, an idle player is no reason to go on. */
  protected override askAgain(): void {
    if (this.awaitsPlayer) super.askAgain();
  }

  /** What holds while the node lasts. It happens anew each time that somebody has been beaten there. */
  private prepare({ shove, dropItem, mountAnimation, scene, allScene }: ScriptNode): void {
    const { newbie } = this;
    if (!newbie) return;
    newbie.shove = !!shove;
    newbie.canDrop = !!dropItem;
    const { lastMonsterPoint: place } = newbie;
    if (dropItem && place) newbie.dropOnceGoods(place.x, place.y, 0);
    if (mountAnimation) {
      this.mount ??= new MountSpiral();
      this.mount.start(mountAnimation);
    }
    this.dress(!mountAnimation);
    if (scene && scene.num > 0) App.scene.later(SHOW_AFTER, () => this.playShow(scene));
    this.show ??= allScene ?? null;
  }

  private play(node: ScriptNode): void {
    if (node.lock) this.isLocked = true;
    const step = STEPS.find(([has]) => has(node));
    step?.[1](this, node);
    this.newbie?.toNode(this.nodeIndex);
    this.nodeIndex++;
    this.awaitsPlayer = !step && !!node.paths;
    if (!step && !node.paths) this.actionOverHandler();
  }

  /** The dream is over: the server hears of it, and the way leads to the first chapter. */
  private finish(): void {
    this.stop();
    CommonMsgProxy.newbie();
    whenConnected(() => App.socket.sendArgs(NOVICE_ACTIVE, null));
    const { end } = this.mapData!;
    if (end && App.scene.watched) GObj.create(MapEndEffect).show(end);
    else App.scene.enterChapter();
  }

  // Steps

  /** The player gets into the saddle of the mount that has come. */
  mountUp(after: number): void {
    App.scene.later(after, () => {
      this._playerHandler?.avatar?.showMount();
      this.mount?.hide();
      this.callCompleteHandler();
    });
  }

  /** A lesson that doesn't start is over. */
  teach(id: number): void {
    guides.do(id, this.callCompleteHandler, this);
    if (guides.currNovice?.tid !== id) this.callCompleteHandler();
  }

  /** The player finds the first skill, and takes it. */
  awaitSkill(subType: number): void {
    DispatcherManager.addListener(GEvent.NEWBEI_ACTIVE_SKILL, this.callCompleteHandler, this);
    this.ask(FIRST_SKILL, this.callCompleteHandler, subType);
  }

  quake({ eff, effdir8 = AvatarConsts.B_B, effx = 0, effy = 0 }: ScriptNode): void {
    SkillAction.do(eff!, effdir8, effx, effy);
    BattleAction.do(ActionConst.BIG_SHAKE, null, StaticData.SHAKE_RANGE, QUAKE_AFTER);
    App.scene.later(AvatarConsts.TIME_ATTACK, () => this.callCompleteHandler());
  }

  // Looks

  /** The hero of the dream rides, unless the mount is still on its way. */
  private dress(isRiding: boolean): void {
    const view = this._playerHandler?.avatar;
    if (!view) return;
    const { sex } = App.playerVo;
    view.updatePart(`${isRiding ? 'role' : 'role_newbie'}${sex}`, PART_BODY);
    if (isRiding) {
      view.updatePart('mount_newbie1', PART_MOUNT);
      view.showWeapon();
    } else {
      view.hideMount();
      view.hideWeapon();
    }
  }

  private dressAsBefore(): void {
    const player = this._playerHandler;
    if (!player?.data) return;
    player.avatar?.updatePart(player.data.b, PART_BODY);
    player.avatar?.updatePart(player.data.m, PART_MOUNT);
    player.avatar?.showWeapon();
  }

  private playShow({ show, x, y }: Show): void {
    SkillAction.do(show, AvatarConsts.T_T, x, y);
  }

  // Every frame

  protected override __enterFrameHandler(): void {
    super.__enterFrameHandler();
    this.mount?.update();
    this.sceneChange();
  }

  private sceneChange(): void {
    if (!this.show) return;
    this.showFrame += App.enterFrame.steps;
    if (this.showFrame < AGAIN) return;
    this.showFrame = 0;
    this.playShow(this.show);
  }

  // The camera

  /** Looks at a point at once, and stays there. */
  initCamera(x: number, y: number): void {
    this.isLocked = false;
    this.moveCamera(x, y);
  }

  /** Goes to a point; the script goes on when it is there. */
  toCamera(x: number, y: number): void {
    this.isLocked = false;
    this.goal = { x, y };
    this.way = Math.hypot(x - this._cx, y - this._cy);
    const frames = this.way / StaticData.CAMERA_MOVE_SPEED;
    this.stepX = frames && (x - this._cx) / frames;
    this.stepY = frames && (y - this._cy) / frames;
    if (!this.way) this.callCompleteHandler();
  }

  protected override moveMap(): void {
    if (this.isLocked) {
      super.moveMap();
      return;
    }
    if (this.way <= 0) return;
    const frames = App.enterFrame.steps;
    this.way -= StaticData.CAMERA_MOVE_SPEED * frames;
    if (this.way > 0) {
      this.moveCamera(this._cx + this.stepX * frames, this._cy + this.stepY * frames);
      return;
    }
    this.way = 0;
    this.moveCamera(this.goal.x, this.goal.y);
    this.actionOverHandler();
  }
}
