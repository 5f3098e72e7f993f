import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { OPENING_TASK } from '#core/tasks/opening';
import { Image } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';
import { ImageIcon } from '#widgets/base/ImageIcon';
import { frameScript } from '../../frameScript.ts';
import { Told } from '../Told.ts';

const BACKGROUND = 'core_json.announcement_bg_png';
const HEIGHT = 44;
/** How far it slides down. */
const SLIDE = 24;
/** Whoever is underway for longer knows where he is. */
const PATIENCE = 5000;

/** Slides in when a map is entered, and says where the player is. */
export class MapName extends Told {
  private static readonly script = frameScript<MapName>([
    [
      1,
      10,
      (view) => {
        view.alpha += 0.1;
        view.y += 3;
      },
    ],
    [11, 12, (view) => (view.y -= 2)],
    [15, 16, (view) => (view.y -= 1)],
    [4, 13, ({ words }) => (words.alpha += 0.1)],
    [121, 130, ({ back }) => (back.alpha -= 0.1)],
    [
      121,
      140,
      ({ words }) => {
        words.alpha -= 0.05;
        words.y += 1;
      },
    ],
    [141, 141, (view) => view.hide()],
  ]);

  private readonly back = this.addChild(new Image());
  private readonly words = this.addChild(new ImageIcon());
  private over = () => {};

  static get instance(): MapName {
    return instanceOf(MapName);
  }

  /** A map without the picture of a name stays nameless. */
  static show(map: { nameicon?: string } | null | undefined): void {
    MapName.instance.$show(map?.nameicon);
  }

  constructor() {
    super();
    this.words.loadCompleteCall(this.announce, this);
  }

  end(): void {
    this.hide();
  }

  hide(): void {
    this.stopTelling();
    this.removeFromParent();
    this.over();
  }

  override update(): void {
    // Whoever opens a frame has seen where he is.
    if (App.ui.existUI) this.hide();
    else MapName.script(this, ++this._enterFrame);
  }

  private $show(name: string | undefined): void {
    const address = name ? ComConst.RES_URL + PATH.map_name + name + FileConst.png : null;
    if (address && address === this.words.source && this.words.texture) this.announce();
    // A name that comes after another one was asked for is dropped.
    else this.words.source = address;
  }

  private announce(): void {
    App.announcements.add({
      turn: Turn.MAP,
      kind: 'map',
      patience: PATIENCE,
      onMap: true,
      // The opening's stories tell where he is.
      mayBegin: () => App.task.taskVo.tid !== OPENING_TASK,
      begin: (over) => this.begin(over),
    });
  }

  private begin(over: () => void): void {
    const { back, words } = this;
    this.over = over;
    back.source = BACKGROUND;
    back.alpha = 1;
    back.x = -back.width / 2;
    words.alpha = 0;
    words.scaleX = words.scaleY = Math.min(1, HEIGHT / (words.texture?.height || HEIGHT));
    words.x = (-words.width * words.scaleX) / 2;
    words.y = (HEIGHT - words.height * words.scaleY) / 2;
    this.y = -SLIDE;
    this.alpha = 0;
    App.announcements.line.show(this);
    this.tell();
  }
}
