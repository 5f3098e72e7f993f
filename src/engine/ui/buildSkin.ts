import { Container, type DisplayObject } from '../display/index.ts';
import { engineLog } from '../events/engineLog.ts';
import type { PartData, SkinData } from '../skin/data.ts';
import { type PartClass, partClass } from './parts.ts';
import { SkinStates } from './SkinStates.ts';

export interface BuiltSkin {
  /** The parts that stand directly in the component, from back to front. */
  readonly parts: DisplayObject[];
  /** Every part at any depth. */
  readonly all: DisplayObject[];
  readonly named: Map<string, DisplayObject>;
  readonly states: SkinStates;
}

interface SkinPart extends DisplayObject {
  completeSkin?(): void;
}

/** Makes the parts of a skin. Parts with skins of their own are complete before the component sees them. */
export function buildSkin(skin: SkinData): BuiltSkin {
  const built: BuiltSkin = { parts: [], all: [], named: new Map(), states: new SkinStates() };
  for (const data of skin.children ?? []) built.parts.push(buildPart(data, built));
  return built;
}

function buildPart(data: PartData, skin: BuiltSkin): DisplayObject {
  const part = make(data.kind);
  skin.all.push(part);
  for (const name in data.props)
    setProperty(part as object as Record<string, unknown>, name, data.props[name]);
  part.completeSkin?.();
  if (data.children)
    addParts(
      part,
      data.children.map((child) => buildPart(child, skin)),
    );
  if (data.id) {
    part.name = data.id;
    skin.named.set(data.id, part);
  }
  if (data.states) skin.states.add(part, data.states);
  return part;
}

function setProperty(part: Record<string, unknown>, name: string, value: unknown): void {
  if (name !== 'itemRenderer') part[name] = value;
  else {
    // Skins name the class of a list's rows; the list wants the class itself.
    const type = partClass(String(value));
    if (type) part[name] = type;
    else engineLog.warn(`No row "${value}" is registered`);
  }
}

function make(kind: string): SkinPart {
  const type: PartClass | undefined = partClass(kind);
  if (type) return new type();
  // A screen with a hole in it is worth more than no screen.
  engineLog.warn(`No part "${kind}" is registered`);
  return new Container();
}

function addParts(part: DisplayObject, children: DisplayObject[]): void {
  // What a scroller holds is its viewport, not a child beside its bars.
  if ('viewport' in part) part.viewport = children[0];
  else for (const child of children) (part as Container).addChild(child);
}
