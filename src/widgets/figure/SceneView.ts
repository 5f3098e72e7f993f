import type { GoodsInfo } from '#core/data/GoodsInfo';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  Component,
  Container,
  columns,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  rows,
  theme,
} from '#engine';
import type { TextNames } from '#engine/ui/Label';
import { showPart } from '../dialogs/showPart.ts';
import { rollNumber } from '../effects/rollNumber.ts';
import type { BaseItemView } from '../goods/BaseItemView.ts';
import type { Subject, SubjectView } from './SubjectView.ts';

/** Something to have there, and a word or two before its name. */
export interface Prize {
  goods: GoodsInfo;
  note: string;
}

/** What a frame opens on. What is left out stays as the skin has it. */
export interface Scene extends Subject {
  name?: string;
  /** A word or two before the number. */
  note?: string;
  /** A number that grows rolls up. */
  value?: string | number;
  /** In the place of a name. */
  prize?: Prize;
  /** How long it lasts. */
  time?: string;
  /** How much larger than others the subject is. */
  scale?: number;
}

/** Long names are written smaller, and whole sentences more so. */
const LONG_NAME = 11;
const SENTENCE = 20;
const NAME_SIZES = [36, 28, 24] as const;
/** A lower scene has room for one line under the title of its frame, or for two small ones. */
const LOW = 150;
const SMALL_NAME = 20;
/** The room beside round tabs for a word and its number on one line, and what parts them there. */
const ONE_LINE = 150;
const GAP = 7;
/** How tall things are, and people and beasts. Those beside tabs are smaller. */
const HEIGHTS = [176, 164] as const;
const ASIDE = [122, 150] as const;
const BROAD = 214;
/** What the subject takes of a narrow scene, and the edges: the name ends before it. */
const BESIDE_SUBJECT = 208;
const FULL_WIDTH = 436;
/** Between a name and tabs. */
const NARROW = 126;
const RISE = 20;
const WING_RISE = 40;
/** From the right edge to the subject's middle. Wings of large figures need more room. */
const MIDDLE = 112;
const WINGS = 72;

/** Name, number and subject over the landscape of a frame. */
export class SceneView extends Component {
  /** With the shade that lies behind them. */
  declare wordsGroup: DisplayObject;
  declare nameLab: Label;
  declare noteLab: Label;
  declare valueLab: Label;
  declare numberGroup: Group;
  declare prizeGroup: DisplayObject;
  declare prizeView: BaseItemView;
  declare prizeNoteLab: Label;
  declare prizeLab: Label;
  declare timeLab: Label;
  declare subjectView: SubjectView;
  private own: Scene = {};
  private scene: Scene = {};
  /** What the views say that are here now. Who spoke last comes last. */
  private readonly said = new Map<DisplayObject, Scene>();

  set relic(relic: string) {
    this.show({ relic });
  }

  set beast(beast: string) {
    this.show({ beast });
  }

  set nameKey(key: keyof TextNames) {
    this.show({ name: theme.textOf(key) });
  }

  set noteKey(key: keyof TextNames) {
    this.show({ note: theme.textOf(key) });
  }

  /** What it shows by itself. */
  show(scene: Scene): void {
    this.own = over(this.own, scene);
    if (this.hasSkin) this.fill();
  }

  /** What it shows as long as the view is here. */
  showFor(view: DisplayObject, scene: Scene): void {
    this.said.delete(view);
    this.said.set(view, scene);
    // What a part of the view says stays above that.
    for (const [part, own] of [...this.said])
      if (part !== view && view instanceof Container && view.contains(part)) {
        this.said.delete(part);
        this.said.set(part, own);
      }
    if (this.hasSkin) this.fill();
  }

  /** The view has gone, and with it what it said. */
  forget(view: DisplayObject): void {
    if (this.said.delete(view) && this.hasSkin && !this.disposed) this.fill();
  }

  protected override get defaultSkin(): string {
    return theme.pathOf('SceneView');
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.fill();
  }

  private fill(): void {
    this.scene = [...this.said.values()].reduce(over, this.own);
    const {
      name = '',
      note = '',
      value = '',
      prize,
      time = '',
      scale = 1,
      ...subject
    } = [...this.said.values()].reduce(over, this.scene);
    const isAside = this.skinState === 'aside';
    // Above round tabs it shares the scene with small buttons.
    const isLong = isAside || this.skinState === 'lifted' || name.length > LONG_NAME;
    const isLow = this.height < LOW;
    const isSentence = name.length > SENTENCE;
    this.nameLab.size = isLow && isSentence ? SMALL_NAME : NAME_SIZES[isSentence ? 2 : isLong ? 1 : 0];
    // A single word is written smaller rather than broken.
    const isWord = !/[\s-]/.test(name);
    this.nameLab.maxLines = isWord || (isLow && !isSentence) ? 1 : 2;
    if (this.width < FULL_WIDTH) this.nameLab.maxWidth = this.width - BESIDE_SUBJECT;
    this.nameLab.text = name;
    showPart(this.nameLab, name !== '');
    showPart(this.prizeGroup, !!prize);
    this.prizeView.data = prize?.goods ?? null;
    this.prizeNoteLab.text = prize?.note ?? '';
    this.prizeLab.text = prize?.goods.name ?? '';
    this.noteLab.text = note;
    showPart(this.noteLab, note !== '');
    showPart(this.numberGroup, note !== '' || value !== '');
    this.timeLab.text = time;
    showPart(this.timeLab, time !== '');
    this.wordsGroup.visible = !!(name || note || value !== '' || prize || time);
    if (this.skinState === 'aloft')
      this.numberGroup.layout = this.isOneLine(value)
        ? columns({ gap: GAP, align: 'bottom' })
        : rows({ gap: 0 });
    if (typeof value === 'number') rollNumber(this.valueLab, value, NumberUtil.grouped);
    else this.valueLab.text = value;
    const isSmall = isAside || this.skinState === 'aloft';
    const [thing, being] = isSmall ? ASIDE : HEIGHTS;
    // It may look out above its frame, but not far.
    this.subjectView.tall = Math.min((subject.relic ? thing : being) * scale, this.height + RISE);
    this.subjectView.roof = this.height - Number(this.subjectView.bottom ?? 0) + WING_RISE;
    this.subjectView.broad = (isAside ? NARROW : BROAD) * scale;
    if (!isSmall) this.subjectView.right = MIDDLE + (subject.figure ? WINGS * Math.max(scale - 1, 0) : 0);
    this.subjectView.show(subject);
  }

  /** Whether the note and the number find room beside each other, also once the number has rolled up. */
  private isOneLine(value: string | number): boolean {
    const { noteLab, valueLab } = this;
    const shown = valueLab.text;
    valueLab.text = typeof value === 'number' ? NumberUtil.grouped(value) : value;
    const width = noteLab.textWidth + GAP + valueLab.textWidth;
    valueLab.text = shown;
    return width <= ONE_LINE;
  }
}

/** A scene with more said about it. There is one subject: another one takes its place. */
function over(scene: Scene, more: Scene): Scene {
  const { relic, beast, figure, company, floats } = more;
  return { ...scene, ...more, ...((relic || beast || figure) && { relic, beast, figure, company, floats }) };
}

const scenes = new WeakMap<DisplayObject, { scene: Scene; on?: SceneView }>();

/** Says what the scene of the frame shows while this screen or view is there. The rest is as the skin has it. */
export function setScene(view: DisplayObject, scene: Scene): void {
  const told = scenes.get(view);
  scenes.set(view, { ...told, scene: over(told?.scene ?? {}, scene) });
  if (!told) {
    view.addEventListener(Events.ADDED_TO_STAGE, () => showScene(view));
    view.addEventListener(Events.REMOVED_FROM_STAGE, () => scenes.get(view)?.on?.forget(view));
  }
  showScene(view);
}

/** The view has nothing more to say: the scene is as the others have it. */
export function clearScene(view: DisplayObject): void {
  const told = scenes.get(view);
  if (!told) return;
  told.scene = {};
  told.on?.forget(view);
}

function showScene(view: DisplayObject): void {
  const told = scenes.get(view);
  if (!told) return;
  for (let up: DisplayObject | null = view; up; up = up.parent) {
    if ('sceneView' in up && up.sceneView instanceof SceneView) {
      told.on = up.sceneView;
      told.on.showFor(view, told.scene);
      return;
    }
  }
}
