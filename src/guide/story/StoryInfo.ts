/** What somebody says. */
export interface DialogNode {
  type: 1;
  name: string;
  /** The picture of who speaks. */
  head: string;
  side: 'left' | 'right';
  text: string;
}

export type StoryNode = DialogNode | { type: number };

export interface StoryEntry {
  type?: number;
  /** The scene that the story belongs to. */
  stype?: number;
  trg?: number;
  nvalue?: number;
  /** Told in passing: the fight goes on behind the words. */
  passing?: boolean;
  nodes: readonly StoryNode[];
}

const keyOf = ({ type = 0, nvalue = 0, trg = 0 }: StoryEntry) => [type, nvalue, trg].join('_');

/** All stories by name, and a reader that goes through one of them. */
export class StoryInfo {
  static _list: Record<string, StoryEntry> = {};
  /** Names by type, value and trigger. */
  static _list2: Record<string, string> = {};

  private _nodes: readonly StoryNode[] = [];
  private _index = 0;
  private _nameID: string | null = null;
  private _curXml: StoryNode | null = null;
  private entry: StoryEntry | null = null;

  static setup(stories: Record<string, StoryEntry>): void {
    StoryInfo._list = { ...stories };
    StoryInfo._list2 = Object.fromEntries(
      Object.entries(stories).map(([name, entry]) => [keyOf(entry), name]),
    );
  }

  static getNodeByName(name: string): StoryEntry | undefined {
    return StoryInfo._list[name];
  }

  get nodeType(): number {
    return this.entry?.type ?? 0;
  }

  get scene(): number | undefined {
    return this.entry?.stype;
  }

  get trg(): number {
    return this.entry?.trg ?? 0;
  }

  get isPassing(): boolean {
    return !!this.entry?.passing;
  }

  /** The story that plays, if any. */
  get currNameId(): string | null {
    return this._nameID;
  }

  get curType(): number {
    return this._curXml?.type ?? -1;
  }

  setStoryData(name: string): boolean {
    this.cleanUp();
    this.entry = StoryInfo.getNodeByName(name) ?? null;
    if (!this.entry) return false;
    this._nodes = this.entry.nodes;
    this._nameID = name;
    return true;
  }

  getNextInfo(): StoryNode | undefined {
    const node = this._nodes[this._index++];
    this._curXml = node ?? null;
    return node;
  }

  cleanUp(): void {
    this.entry = this._nameID = this._curXml = null;
    this._nodes = [];
    this._index = 0;
  }
}
