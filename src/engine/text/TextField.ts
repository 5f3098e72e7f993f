import { DisplayObject, picture, type Size, type TouchEvent } from '../display/index.ts';
import { colorAt, isRole } from '../display/palettes.ts';
import { type EngineEvent, Events } from '../events/index.ts';
import { fonts } from './fonts.ts';
import { layoutText, type StyledText, type TextLayout } from './layoutText.ts';
import { alignFactor, paintText, SHADOW_REACH, type TextAlign } from './paintText.ts';
import { type Picture, TextNode } from './TextNode.ts';
import type { TextRun } from './TextRun.ts';

/** How the lines stand, and what every run looks like unless it says otherwise. */
export interface TextLook {
  size: number;
  textColor: number;
  bold: boolean;
  italic: boolean;
  fontFamily: string;
  /** Width of the outline; 0 for none. */
  stroke: number;
  strokeColor: number;
  /** How far a soft shadow reaches, for texts on pictures; 0 for none. */
  shadow: number;
  textAlign: TextAlign;
  verticalAlign: 'top' | 'middle' | 'bottom';
  /** Room between two lines. */
  lineSpacing: number;
  /** What goes beyond ends in an ellipsis; 0: as many as the text has. */
  maxLines: number;
  /** A text that needs more lines is written smaller before it is cut. */
  shrinks: boolean;
  /** Off: a set width breaks no lines. */
  wordWrap: boolean;
}

const lookNames: readonly (keyof TextLook)[] = [
  'size',
  'textColor',
  'bold',
  'italic',
  'fontFamily',
  'stroke',
  'strokeColor',
  'shadow',
  'textAlign',
  'verticalAlign',
  'lineSpacing',
  'maxLines',
  'shrinks',
  'wordWrap',
];

/** What a role stands for never is. */
const isDark = (color: number) =>
  !isRole(color) && [16, 8, 0].every((shift) => ((color >> shift) & 255) < 0x80);

const NOTHING = { x: 0, y: 0, width: 0, height: 0 };
/** How small letters get that have no room, and in what steps. */
const SMALLEST = 0.7;
const SHRINK_STEP = 0.05;
/** A finger that misses a link by this much still means it. */
const LINK_SLACK = 10;

/** Fields on the stage. When a font arrives late, their texts are set anew. */
const onStage = new Set<TextField>();
fonts.onChange(() => {
  for (const field of onStage) field.refresh();
});

/**
 * Text of one look or of several runs. A set width wraps its lines, else the field is as wide as its text. Its sizes
 * are right as soon as the text is set; the picture is drawn when somebody sees it.
 */
export class TextField extends DisplayObject implements TextLook, Picture {
  static {
    for (const name of lookNames) {
      Object.defineProperty(TextField.prototype, name, {
        get(this: TextField) {
          return this.look[name];
        },
        set(this: TextField, value: never) {
          if (value === this.look[name]) return;
          this.look[name] = value;
          this.refresh();
        },
      });
    }
  }

  static default_fontFamily: string = fonts.body;
  static default_size = 20;
  static default_textColor = 0xffffff;
  static default_bold = false;
  /** Every font size is drawn this much smaller than it reads. */
  static offset_size = 0;
  /** Colours of markup that were chosen for paper, and what takes their place in texts for dark ground. */
  static inks: ReadonlyMap<number, number> = new Map();

  declare size: number;
  declare textColor: number;
  declare bold: boolean;
  declare italic: boolean;
  declare fontFamily: string;
  declare stroke: number;
  declare strokeColor: number;
  declare shadow: number;
  declare textAlign: TextAlign;
  declare verticalAlign: 'top' | 'middle' | 'bottom';
  declare lineSpacing: number;
  declare maxLines: number;
  declare shrinks: boolean;
  declare wordWrap: boolean;

  declare node: TextNode;

  private readonly look: TextLook = {
    size: TextField.default_size,
    textColor: TextField.default_textColor,
    bold: TextField.default_bold,
    italic: false,
    fontFamily: TextField.default_fontFamily,
    stroke: 0,
    strokeColor: 0,
    shadow: 0,
    textAlign: 'left',
    verticalAlign: 'top',
    lineSpacing: 0,
    maxLines: 0,
    shrinks: false,
    wordWrap: true,
  };
  /** Of the letters, beside the size that was asked for. */
  private scale = 1;
  private runs: TextRun[] = [];
  /** Whether the text came as one, without runs. */
  private isPlain = true;
  /** The lines, with the width and the fonts that they were made for. */
  private laidOut: { block: TextLayout; width: number | undefined; revision: number } | null = null;
  /** The size that the layout of the screen counts on. */
  private reported: Size | null = null;

  constructor() {
    super(new TextNode());
    this.node.picture = this;
  }

  /** Plain text; "\n" breaks the line. Setting it replaces all runs. */
  get text(): string {
    return this.runs.length === 1 ? this.runs[0].text : this.runs.map((run) => run.text).join('');
  }

  set text(text: string) {
    // Records bring numbers, and now and then nothing.
    const plain = String(text ?? '');
    if (this.isPlain && plain === this.text) return;
    this.isPlain = true;
    this.runs = [{ text: plain }];
    this.refresh();
  }

  /** Runs of different looks; what a run leaves out it has from the field. */
  get textFlow(): TextRun[] {
    return this.runs;
  }

  set textFlow(runs: TextRun[]) {
    this.isPlain = false;
    this.runs = runs;
    if (runs.some((run) => run.link !== undefined)) {
      this.addEventListener(Events.TOUCH_TAP, this.tapped, this);
    }
    this.refresh();
  }

  get textWidth(): number {
    return Math.ceil(this.block.width);
  }

  get textHeight(): number {
    return Math.ceil(this.block.height);
  }

  get numLines(): number {
    return this.block.lines.length;
  }

  /** How the page would write the field's own look. */
  protected get cssFont(): string {
    return this.styled({ text: '' }).style.font;
  }

  /** The size less the offset. */
  protected get drawnSize(): number {
    return this.styled({ text: '' }).style.size;
  }

  /** What is shown; an input may show something else than its text. */
  protected get shownRuns(): TextRun[] {
    return this.runs;
  }

  /** How many lines there may be; 0: as many as the text has. */
  protected get lineLimit(): number {
    return this.maxLines;
  }

  /** Sets the lines anew and has them drawn when they are seen. */
  refresh(): void {
    this.laidOut = null;
    this.redraw();
    const { reported } = this;
    // A countdown changes every frame and its size hardly ever: then nobody around it needs to move.
    if (!reported || (reported.width === this.textWidth && reported.height === this.textHeight)) return;
    this.reported = null;
    this.contentChanged();
  }

  protected redraw(): void {
    this.node.redraw();
    picture.changed = true;
  }

  protected override measure(): Size {
    this.reported = { width: this.textWidth, height: this.textHeight };
    return this.reported;
  }

  protected override sizeGiven(): void {
    this.laidOut = null;
    this.node.redraw();
  }

  protected override onAddedToStage(): void {
    onStage.add(this);
    if (this.laidOut && (this.laidOut.revision !== fonts.revision || isRole(this.textColor))) this.refresh();
  }

  protected override onRemovedFromStage(): void {
    onStage.delete(this);
    this.node.release();
  }

  private get block(): TextLayout {
    const width = this.wordWrap ? (this.givenWidth ?? this.maxWidth) : undefined;
    const { revision } = fonts;
    if (this.laidOut?.width !== width || this.laidOut?.revision !== revision) this.laidOut = null;
    this.laidOut ??= { block: this.layOut(width), width, revision };
    return this.laidOut.block;
  }

  private layOut(width: number | undefined): TextLayout {
    const { lineSpacing, lineLimit } = this;
    const runs = this.shownRuns.length ? this.shownRuns : [{ text: '' }];
    const within = (maxLines: number) =>
      layoutText(runs.map(this.styled, this), { width, lineSpacing, maxLines });
    this.scale = 1;
    const isTooLarge = ({ lines, cutsWord }: TextLayout) => lines.length > lineLimit || cutsWord;
    if (this.shrinks && lineLimit)
      while (this.scale > SMALLEST && isTooLarge(within(0))) this.scale -= SHRINK_STEP;
    return within(lineLimit);
  }

  private styled(run: TextRun): StyledText {
    const { look } = this;
    const size = Math.max(0, (run.size ?? look.size) * this.scale - TextField.offset_size);
    return {
      text: run.text,
      style: {
        font: fonts.css(look.fontFamily, size, run.bold ?? look.bold, run.italic ?? look.italic),
        size,
        baseline: fonts.baseline(look.fontFamily),
        color: colorAt(this, this.inkOf(run) ?? look.textColor),
        underline: run.underline ?? false,
        link: run.link,
      },
    };
  }

  private inkOf({ color }: TextRun): number | undefined {
    const isForPaper = color === undefined || isDark(this.look.textColor);
    return isForPaper ? color : (TextField.inks.get(color) ?? color);
  }

  // ── picture ──

  get area(): typeof NOTHING {
    const { block } = this;
    if (!block.width) return NOTHING;
    const margin = block.overhang + this.stroke + this.shadow * SHADOW_REACH;
    return {
      x: this.blockX - margin,
      y: this.blockY - margin,
      width: block.width + 2 * margin,
      height: block.height + 2 * margin,
    };
  }

  draw(context: CanvasRenderingContext2D): void {
    context.translate(this.blockX, this.blockY);
    const outline = { width: this.stroke, color: this.strokeColor };
    paintText(context, this.block, this.textAlign, outline, this.shadow);
  }

  private get blockX(): number {
    return (this.width - this.block.width) * alignFactor[this.textAlign];
  }

  private get blockY(): number {
    return (this.height - this.block.height) * alignFactor[this.verticalAlign];
  }

  // ── links ──

  private tapped({ stageX, stageY }: TouchEvent): void {
    const { x, y } = this.globalToLocal(stageX, stageY);
    const link = this.linkAt(x, y);
    if (link !== undefined) this.dispatch(Events.LINK, link);
  }

  /** The link nearest to a point. */
  private linkAt(x: number, y: number): string | undefined {
    let nearest = LINK_SLACK;
    let link: string | undefined;
    for (const line of this.block.lines) {
      const left = (this.width - line.width) * alignFactor[this.textAlign];
      const top = this.blockY + line.y;
      for (const { style, x: start, width } of line.fragments) {
        if (style.link === undefined) continue;
        const beside = Math.max(left + start - x, x - left - start - width, 0);
        const above = Math.max(top - y, y - top - line.height, 0);
        const distance = Math.max(beside, above);
        if (distance >= nearest) continue;
        nearest = distance;
        link = style.link;
      }
    }
    return link;
  }
}

declare module '../events/EventMap.ts' {
  interface EventMap {
    link: EngineEvent<string>;
  }
}
