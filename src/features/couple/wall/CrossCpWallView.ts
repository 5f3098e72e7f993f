/*
 * Shows the notes of one wall page by page, with proposals to the player on top and a line for
 * posting. Both walls share this code and differ in the number they send and accept. An answer
 * arrives as an event, takePage stores it, and the paged list then reads notes and asks for the
 * next page. Page 1 is asked for again whenever the view comes onto the stage.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Scroller, type TextInput } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { addPage, PagedList } from '#widgets/base/PagedList';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';
import { Wall, type WallEntry } from '../core/protocol.ts';
import type { Note } from './CpWallItem.ts';
import './CpWallItem.ts';
import { LONGEST_NOTE, PAGE } from './rules.ts';

/** Notes of those who look for a partner, whoever has asked the player first, and a line for a note of one's own. */
abstract class WallView extends BaseUI {
  declare wallScroller: Scroller;
  declare postGroup: DisplayObject;
  declare wordsInput: TextInput;
  declare postBtn: Button;
  protected abstract readonly wall: number;
  /**
   * One array for the whole life of the view: addPage changes it in place, and the getter notes
   * reads it afresh.
   */
  private readonly posts: WallEntry[] = [];
  private hasMore = false;
  private page = 0;

  override initView(): void {
    this.wordsInput.maxChars = LONGEST_NOTE;
    // The list reads what has been taken before.
    this.listen(GEvent.CP_CROSS_WALL_UADATAINFO, this.takePage);
    new PagedList<Note>(this, this.wallScroller, {
      items: () => this.notes,
      // The number of notes isn't used here, just whether more follow: infinity keeps the list
      // asking, and 0 ends it.
      total: () => (this.hasMore ? Number.POSITIVE_INFINITY : 0),
      ask: () => this.ask(this.page + 1),
      events: [GEvent.CP_CROSS_WALL_UADATAINFO, GEvent.CP_WALL_PROPOSEINFO, GEvent.CP_CPINFO],
      size: PAGE,
      again: () => this.ask(1),
    });
  }

  override initEvent(): void {
    this.postBtn.addEventListener(Events.TOUCH_TAP, this.__postHandler, this);
    this.listen(GEvent.CP_CPINFO, this.updateView);
    // Each look at the wall may find new notes.
    this.addEventListener(Events.ADDED_TO_STAGE, () => this.ask(1), this);
  }

  override initData(): void {
    // Off the stage nothing is asked, as the listener for ADDED_TO_STAGE will do so. If the view
    // is there already, that event has passed.
    if (this.stage) this.ask(1);
    this.updateView();
  }

  private get notes(): Note[] {
    const { wall } = this;
    // Compared as text, because an id may come as a number or as a string.
    const isOwn = ({ uid }: WallEntry) => String(uid) === String(App.playerVo.uid);
    // A married player can't accept anybody, so open proposals disappear from the list.
    const asked = App.cp.isMarried ? [] : App.cp.proposals;
    return [
      ...asked.map((entry): Note => ({ entry, wall, kind: 'proposal' })),
      ...this.posts.map((entry): Note => ({ entry, wall, kind: isOwn(entry) ? 'own' : 'post' })),
    ];
  }

  private ask(page: number): void {
    CpMsgProxy.sendWallPage(this.wall, page, PAGE);
  }

  /** The other wall is told by the same message. */
  private takePage(entries: readonly WallEntry[]): void {
    const { crossState, crossPageNum, crossTotalPage, crossTotalSize } = App.cp;
    if (crossState !== this.wall) return;
    addPage(this.posts, crossPageNum, entries);
    this.page = crossPageNum;
    // After page 2 of 3 more is to come, after page 3 of 3 it isn't. An empty wall with 0 pages
    // ends at once.
    this.hasMore = crossPageNum < crossTotalPage;
    setScene(this, { note: Language.getString('wall_notes'), value: crossTotalSize });
  }

  private updateView(): void {
    const { isMarried } = App.cp;
    // In the married state the skin lets the list reach down into the space of the hidden line.
    this.skinState = isMarried ? 'married' : undefined;
    showPart(this.postGroup, !isMarried);
  }

  private __postHandler(): void {
    // An empty line posts the same words that the field shows as its prompt.
    const words = this.wordsInput.text.trim() || Language.getString('wall_words');
    const request = () => CpMsgProxy.sendWallPost(this.wall, words);
    // The text is cleared only if the request went out, so a refused tap doesn't cost the player
    // what was typed.
    if (sendOnce(this.postBtn, request, GEvent.CP_CROSS_WALL_UADATAINFO)) this.wordsInput.text = '';
  }
}

/** Of this server. */
export class CpWallView extends WallView {
  protected override readonly wall = Wall.SERVER;
}

/** Of all servers. */
export class CrossCpWallView extends WallView {
  readonly isShort = true;
  protected override readonly wall = Wall.ALL;
}
