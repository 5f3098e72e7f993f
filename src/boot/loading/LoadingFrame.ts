import {
  clock,
  type EngineEvent,
  engineLog,
  type Label,
  page,
  type Rectangle,
  type ResourceEventData,
  ResourceEvents,
  resources,
} from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { label, look, panel } from '../base/look.ts';
import { complete } from '../base/viewHooks.ts';
import { ChannelType } from '../ChannelType.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { getLanguage, loadingText } from '../loadingText.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import { LoginBackView } from '../login/LoginBackView.ts';
import { getUrlParameter, tavrel } from '../tavrel.ts';
import { LoadingBar } from './LoadingBar.ts';
import { LoadProgress } from './LoadProgress.ts';
import { type LoadItem, loadItem } from './loadItems.ts';
import { SkillCard } from './SkillCard.ts';

type Callback = (value?: unknown) => void;

interface LoadList {
  readonly items: LoadItem[];
  index: number;
  readonly done: () => void;
}

/** Roughly how long items load, beside each other: groups hold pictures, and the code is large. */
const WEIGHTS: Partial<Record<LoadItem['type'], number>> = { 1: 20, 5: 6 };
const weightOf = ({ type }: LoadItem) => WEIGHTS[type] ?? 1;

const PAUSE = 100;
/** The running bar fills in 100 frames and rests full for ten. */
const RUN_FRAMES = 110;
const TIPS = 6;
/** What the bars and texts lie on. */
const PLATE_TOP = 768;

/** The progress on the way to the game, over the log-in's backdrop. It loads lists of items one after another. */
export class LoadingFrame extends LoadingBaseUI {
  private static inst: LoadingFrame | undefined;

  /** What the player reads under the bars. */
  msgTxt!: Label;
  private readonly progress = new LoadProgress();
  private plate!: Rectangle;
  private percentLab!: Label;
  private progBar!: LoadingBar;
  private runBar!: LoadingBar;
  private skillCard: SkillCard | undefined;
  private loopFrame = 0;
  private tip = 0;
  private current: LoadList | undefined;
  private wait = 0;

  constructor() {
    super('LoadingFrame');
  }

  static get instance(): LoadingFrame {
    LoadingFrame.inst ??= complete(new LoadingFrame());
    return LoadingFrame.inst;
  }

  /** Up to where the progress may run, in percent. */
  get totalProg(): number {
    return this.progress.total;
  }

  set totalProg(percent: number) {
    this.progress.total = percent;
  }

  override initView(): void {
    this.width = 496;
    this.height = 880;
    this.horizontalCenter = this.verticalCenter = 0;
    const plate = { left: 24, right: 24, top: PLATE_TOP, bottom: undefined, height: 84, color: look.card };
    this.plate = panel({ ...plate, colorTo: undefined, fillAlpha: 0.55, lineColor: undefined });
    this.percentLab = label('', { style: 'title', size: 20, horizontalCenter: 0, y: PLATE_TOP + 4 });
    this.msgTxt = label('', { size: 17, left: 32, right: 32, y: PLATE_TOP + 54, textAlign: 'center' });
    this.msgTxt.visible = false;
    if (LoadingConst.isIosTest)
      this.msgTxt.text = loadingText('正在解壓縮本地資源，此過程不消耗流量，資源共76.6MB');
    for (const part of [this.plate, this.percentLab, this.msgTxt]) this.addChild(part);
  }

  /** Shows the frame with the progress at 0. */
  setup(): void {
    this.loopFrame = 0;
    this.progress.reset();
    const backdrop = LoginBackView.instance;
    this.makeBars(backdrop);
    this.showSkillCard();
    this.addChildAt(backdrop, 0);
    if (!this.parent) LoadingLayer.instance.addToLayer(this);
    this.updateProgBar(0);
    clock.onFrame(this.update, this);
    resources.addEventListener(ResourceEvents.GROUP_PROGRESS, this.groupGrows, this);
  }

  /** Another screen takes the display, until the next `setup`. */
  pause(): void {
    clock.offFrame(this.update, this);
    this.removeFromParent();
  }

  /** Loads the items in order, then calls back. It takes the place of a list that is still loading. */
  load(items: LoadItem[], callback: Callback, receiver?: unknown, value?: unknown): void {
    if (!items?.length) return;
    const list: LoadList = { items: [...items], index: -1, done: () => callback.call(receiver, value) };
    this.current = list;
    this.after(() => this.loadNext(list));
  }

  updateProgBar(percent: number): void {
    this.percentLab.text = `${Math.floor(percent)}%`;
    this.progBar.show(percent);
  }

  /** Shows that something goes on, however long the next percent takes. */
  updateFalseProg(): void {
    const full = this.loopFrame >= RUN_FRAMES;
    if (full) this.loopFrame = 0;
    if ((full || !this.msgTxt.text) && !LoadingConst.isIosTest) this.showNextTip();
    this.msgTxt.visible = true;
    this.runBar.show(this.loopFrame);
  }

  override dispose(): void {
    if (this.destory) return;
    if (LoadingFrame.inst === this) LoadingFrame.inst = undefined;
    this.current = undefined;
    clock.clearTimeout(this.wait);
    clock.offFrame(this.update, this);
    resources.removeEventListener(ResourceEvents.GROUP_PROGRESS, this.groupGrows, this);
    // The backdrop is others' as well.
    if (LoginBackView.instance.parent === this) this.removeChild(LoginBackView.instance);
    resources.destroy(LoadingConst.LOADING);
    super.dispose();
  }

  private update(milliseconds: number): void {
    this.loopFrame++;
    this.updateFalseProg();
    this.skillCard?.update(this.progress.shown);
    this.progress.advance(milliseconds);
    this.updateProgBar(this.progress.shown);
  }

  private groupGrows({ data }: EngineEvent<ResourceEventData>): void {
    const item = this.current?.items[this.current.index];
    const { groupName, loaded = 0, total = 1 } = data;
    if (item?.type === 1 && item.groupName === groupName) this.progress.share = loaded / total;
  }

  /** Its pictures are there only now. */
  private makeBars(backdrop: LoginBackView): void {
    if (this.progBar) return;
    const picture = (key: string) => backdrop.getTextureByName(key) ?? undefined;
    const pictures = {
      back: picture(LoadingConst.PROG_BACK),
      fill: picture(LoadingConst.PROG_THUMB),
      tip: picture(LoadingConst.PROG_THUMB_RUN),
    };
    this.progBar = new LoadingBar(pictures);
    this.runBar = new LoadingBar(pictures);
    Object.assign(this.progBar, { horizontalCenter: 0, y: PLATE_TOP + 32 });
    Object.assign(this.runBar, { horizontalCenter: 0, y: PLATE_TOP + 43 });
    this.addChild(this.progBar);
    this.addChild(this.runBar);
    const review = LoadingConst.LOCAL_VER_XYX > (tavrel.xversion ?? 0);
    const hidden = review && getUrlParameter('zoneKey') === ChannelType.KELB_ENG;
    for (const part of [this.plate, this.progBar, this.runBar, this.percentLab]) part.visible = !hidden;
  }

  private showSkillCard(): void {
    if (this.skillCard || !LoadingManager.instance.isNew) return;
    if (getUrlParameter('zoneKey') !== ChannelType.KELB_VEK) return;
    this.skillCard = this.addChild(new SkillCard());
  }

  private showNextTip(): void {
    const next = (this.tip % TIPS) + 1;
    const text = getLanguage(`tip${next}`);
    if (!text) return;
    this.tip = next;
    this.msgTxt.text = text;
  }

  private loadNext(list: LoadList): void {
    const { items } = list;
    if (++list.index < items.length) {
      const [weight, ...later] = items.slice(list.index).map(weightOf);
      this.progress.next(
        weight,
        later.reduce((sum, other) => sum + other, weight),
      );
      void this.loadCurrent(list);
      return;
    }
    this.current = undefined;
    this.progress.end();
    this.updateProgBar(this.progress.shown);
    this.after(list.done);
  }

  private async loadCurrent(list: LoadList): Promise<void> {
    const item = list.items[list.index];
    // Groups tell how much of them is there.
    if (item.type === 1) this.progress.share = 0;
    try {
      const more = await loadItem(item);
      if (this.current !== list) return;
      list.items.push(...more);
      this.loadNext(list);
    } catch (error) {
      if (this.current !== list) return;
      engineLog.warn('A step on the way to the game failed.', error);
      this.offerAgain(list, item);
    }
  }

  /** The game can do without single pictures, but not without its code or its templates. */
  private offerAgain(list: LoadList, { type }: LoadItem): void {
    // A browser remembers code that it failed to load until the page is loaded anew.
    const again = type === 5 ? () => page.reload() : () => void this.loadCurrent(list);
    const goOn = type === 1 ? () => this.loadNext(list) : undefined;
    const { YES, NO } = LoadingAlert;
    LoadingAlert.show(
      loadingText(LoadingConst.MSG_2),
      '',
      goOn ? YES | NO : YES,
      again,
      undefined,
      undefined,
      goOn,
    );
  }

  private after(call: () => void): void {
    clock.clearTimeout(this.wait);
    this.wait = clock.setTimeout(call, PAUSE);
  }
}
