import { NumberUtil } from '#core/text/NumberUtil';
import { Component, type DisplayObject, Events, type Label, theme } from '#engine';
import type { TextNames } from '#engine/ui/Label';
import { rollNumber } from '../effects/rollNumber.ts';
import type { Subject, SubjectView } from './SubjectView.ts';

/** What a frame opens on. What is left out stays as the skin has it. */
export interface Scene extends Subject {
  name?: string;
  /** A word or two before the number. */
  note?: string;
  /** A number that grows rolls up. */
  value?: string | number;
  /** How much larger than others the subject is. */
  scale?: number;
}

/** Long names are written smaller. */
const LONG_NAME = 13;
const NAME_SIZES = [36, 28] as const;
/** How tall things are, and people and beasts. Those beside tabs are smaller. */
const HEIGHTS = [176, 164] as const;
const ASIDE = [122, 150] as const;
const BROAD = 214;
/** Between a name and tabs. */
const NARROW = 140;
const RISE = 20;

/** Name, number and subject over the landscape of a frame. */
export class SceneView extends Component {
  declare nameLab: Label;
  declare noteLab: Label;
  declare valueLab: Label;
  declare subjectView: SubjectView;
  private scene: Scene = {};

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

  show(scene: Scene): void {
    this.scene = { ...this.scene, ...scene };
    if (scene.relic || scene.beast || scene.figure) {
      const { relic, beast, figure, company } = scene;
      Object.assign(this.scene, { relic, beast, figure, company });
    }
    if (this.hasSkin) this.fill();
  }

  protected override get defaultSkin(): string {
    return theme.pathOf('SceneView');
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.fill();
  }

  private fill(): void {
    const { name = '', note = '', value = '', scale = 1, ...subject } = this.scene;
    const isAside = this.skinState === 'aside';
    this.nameLab.size = NAME_SIZES[isAside || name.length > LONG_NAME ? 1 : 0];
    this.nameLab.text = name;
    this.noteLab.text = note;
    if (typeof value === 'number') rollNumber(this.valueLab, value, NumberUtil.grouped);
    else this.valueLab.text = value;
    const isSmall = isAside || this.skinState === 'aloft';
    const [thing, being] = isSmall ? ASIDE : HEIGHTS;
    // It may look out above its frame, but not far.
    this.subjectView.tall = Math.min((subject.relic ? thing : being) * scale, this.height + RISE);
    this.subjectView.broad = (isAside ? NARROW : BROAD) * scale;
    this.subjectView.show(subject);
  }
}

const scenes = new WeakMap<DisplayObject, Scene>();

/** Says what the scene of the frame shows around this screen or view, now and whenever the view comes back. */
export function setScene(view: DisplayObject, scene: Scene): void {
  if (!scenes.has(view)) view.addEventListener(Events.ADDED_TO_STAGE, () => showScene(view));
  scenes.set(view, { ...scenes.get(view), ...scene });
  showScene(view);
}

function showScene(view: DisplayObject): void {
  const scene = scenes.get(view);
  for (let up: DisplayObject | null = view; up; up = up.parent) {
    if ('sceneView' in up && up.sceneView instanceof SceneView) {
      if (scene) up.sceneView.show(scene);
      return;
    }
  }
}
