import { Container, DisplayObject, type Size } from '../display/index.ts';
import { Events, engineLog } from '../events/index.ts';
import type { SkinData } from '../skin/data.ts';
import { type BuiltSkin, buildSkin } from './buildSkin.ts';
import { theme } from './theme.ts';

interface SkinSizes {
  width?: number;
  height?: number;
  minWidth?: number;
  minHeight?: number;
}

const EMPTY: SkinData = { kind: 'Skin' };

/**
 * An object that is drawn by a skin. The skin's named parts become fields of the same name, which a class declares
 * with `declare` or `!`, never with a value.
 */
export class Component extends Container {
  // Hidden by #, as in all controls: skins and the game's classes name their parts as they like.
  #skin: string | SkinData | undefined;
  #built: BuiltSkin | null = null;
  #sizes: SkinSizes = {};
  #complete = false;
  #state: string | undefined;
  #enabled = true;

  /** The path of a skin in the theme, or the skin itself. Another one replaces the parts at once. */
  get skinName(): string | SkinData | undefined {
    return this.#skin;
  }

  set skinName(skin: string | SkinData | undefined) {
    if (skin === this.#skin) return;
    this.#skin = skin;
    this.skinChanged();
  }

  /**
   * Builds the skin, the first time it is called; later calls do nothing. `GObj.create` and skins call it when all
   * constructors have run, and at the latest it happens as the component enters the stage.
   */
  completeSkin(): void {
    if (this.#complete || this.disposed) return;
    this.#complete = true;
    this.#buildParts();
    this.dispatch(Events.SKIN_COMPLETE);
  }

  /** Runs for each named part, after it has become a field. */
  partAdded(_name: string, _part: DisplayObject): void {}

  /** Whether the skin's parts are there. */
  protected get hasSkin(): boolean {
    return this.#built !== null;
  }

  /** Runs when all parts of a skin are in place, also of one that replaces another. */
  protected skinBuilt(): void {}

  /** Replaces the parts when there is another skin than before. */
  protected skinChanged(): void {
    if (this.#complete && !this.disposed) this.#buildParts();
  }

  /** A state set by code, in place of the one that `getCurrentState` finds. */
  get skinState(): string | undefined {
    return this.#state;
  }

  set skinState(state: string | undefined) {
    this.#state = state;
    this.invalidateState();
  }

  getCurrentState(): string {
    return this.#state ?? (this.#enabled ? 'up' : 'disabled');
  }

  /** Shows the parts as the skin wants them in the current state, at once. */
  invalidateState(): void {
    this.#built?.states.enter(this.#state ?? this.getCurrentState());
  }

  /** Off: neither the component nor anything in it takes a touch. */
  get enabled(): boolean {
    return this.#enabled;
  }

  set enabled(enabled: boolean) {
    if (enabled === this.#enabled) return;
    this.#enabled = enabled;
    this.invalidateState();
  }

  override dispose(): void {
    if (this.disposed) return;
    super.dispose();
    for (const part of this.#built?.all ?? []) part.dispose();
    this.#built = null;
  }

  /** The skin of a component that names none. */
  protected get defaultSkin(): string | SkinData | undefined {
    return undefined;
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.completeSkin();
  }

  protected override measure(): Size {
    const { width, height, minWidth = 0, minHeight = 0 } = this.#sizes;
    if (width !== undefined && height !== undefined) return { width, height };
    const content = super.measure();
    return {
      width: width ?? Math.max(content.width, minWidth),
      height: height ?? Math.max(content.height, minHeight),
    };
  }

  protected override hit(x: number, y: number): DisplayObject | null {
    return this.#enabled ? super.hit(x, y) : null;
  }

  #buildParts(): void {
    this.#dropParts();
    const source = this.#skin ?? this.defaultSkin;
    const skin = (typeof source === 'string' ? theme.require(source) : source) ?? EMPTY;
    const built = buildSkin(skin);
    this.#built = built;
    this.#sizes = skin.props ?? {};
    // Below whatever code has added.
    for (const [index, part] of built.parts.entries()) this.addChildAt(part, index);
    for (const [name, part] of built.named) {
      setField(this, name, part);
      this.partAdded(name, part);
    }
    this.contentChanged();
    this.invalidateState();
    this.skinBuilt();
  }

  #dropParts(): void {
    if (!this.#built) return;
    const fields = this as object as Fields;
    for (const [name, part] of this.#built.named) if (fields[name] === part) fields[name] = undefined;
    for (const part of this.#built.all) part.dispose();
  }
}

type Fields = Record<string, unknown>;

/** A part that is called like something else of the component must not take its place. */
function setField(component: Component, name: string, part: DisplayObject): void {
  const fields = component as object as Fields;
  const old = fields[name] ?? part;
  if (old instanceof DisplayObject) fields[name] = part;
  else
    engineLog.warn(`A part of ${component.constructor.name} can't be called "${name}": it has that already`);
}
