import { type Container, type DisplayObject, type Label, List, type Stage } from '#engine';

/**
 * Finds a part by the names that its screens give it: "claimBtn", "rewardView.claimBtn", and a list's rows by their
 * numbers: "itemList.0". What lies on top and can be seen comes first.
 */
export function findPart(stage: Stage, path: string): DisplayObject | undefined {
  const names = path.split('.');
  const search = (object: DisplayObject): DisplayObject | undefined => {
    if (!object.visible) return undefined;
    let part: unknown = object;
    for (const name of names) part = partOf(part, name);
    if (isShown(part)) return part;
    const children = (object as Container).children ?? [];
    for (let i = children.length - 1; i >= 0; i--) {
      const found = search(children[i]);
      if (found) return found;
    }
  };
  return search(stage);
}

function partOf(owner: unknown, name: string): unknown {
  if (owner instanceof List && /^\d+$/.test(name)) return owner.getRendererAt(Number(name));
  return (owner as Record<string, unknown> | undefined)?.[name];
}

function isShown(part: unknown): part is DisplayObject {
  const object = part as Partial<DisplayObject> | undefined;
  return !!object?.stage && !!object.isVisible;
}

/** Whether a text has less room than it needs. */
export function isCut(label: Label): boolean {
  const { lines } = Reflect.get(label, 'block') as { lines: { fragments: { text: string }[] }[] };
  return !!lines.at(-1)?.fragments.at(-1)?.text.endsWith('…') && !label.text.endsWith('…');
}
