import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { Image } from '#engine';
import { ImageIcon } from '#widgets/base/ImageIcon';
import { frameScript } from '../../frameScript.ts';
import { Told } from '../Told.ts';

const BACKGROUND = 'games_json.map_name_bg_png';
/** Between the columns of buttons at both sides. */
const LEFT = 86;
/** How far it slides down. */
const SLIDE = 128;
/** News pass right below the buttons at the top, and the name comes to rest below those. */
const ROOM_FOR_NEWS = 44;

const topBar = neighbour('topToolsBar', { lowerEdge: 140 });

/** Slides in when a map is entered, and says where the player is. */
export class MapName extends Told {
  private static readonly script = frameScript<MapName>([
    [
      1,
      10,
      (view) => {
        view.alpha += 0.1;
        view.y += 14;
      },
    ],
    [11, 12, (view) => (view.y -= 4)],
    [15, 16, (view) => (view.y -= 2)],
    [11, 20, ({ words }) => (words.alpha += 0.1)],
    [181, 190, ({ back }) => (back.alpha -= 0.1)],
    [
      181,
      200,
      ({ words }) => {
        words.alpha -= 0.05;
        words.y += 5;
      },
    ],
    [201, 201, (view) => view.hide()],
  ]);

  private readonly back = this.addChild(new Image());
  private readonly words = this.addChild(new ImageIcon());

  static get instance(): MapName {
    return instanceOf(MapName);
  }

  /** A map without the picture of a name stays nameless. */
  static show(map: { nameicon?: string } | null | undefined): void {
    MapName.instance.$show(map?.nameicon);
  }

  constructor() {
    super();
    this.back.x = 10;
    this.words.x = 70;
    this.words.loadCompleteCall(this.begin, this);
  }

  end(): void {
    this.hide();
  }

  hide(): void {
    this.stopTelling();
    this.removeFromParent();
  }

  override update(): void {
    MapName.script(this, ++this._enterFrame);
  }

  private $show(name: string | undefined): void {
    const address = name ? ComConst.RES_URL + PATH.map_name + name + FileConst.png : null;
    if (address && address === this.words.source && this.words.texture) this.begin();
    // A name that comes after another one was asked for is dropped.
    else this.words.source = address;
  }

  private begin(): void {
    const { back, words } = this;
    back.source = BACKGROUND;
    back.alpha = 1;
    words.alpha = 0;
    words.y = (back.height - words.height) / 2;
    this.x = LEFT;
    this.y = topBar.lowerEdge + ROOM_FOR_NEWS - SLIDE;
    this.alpha = 0;
    if (!this.parent) App.layer.addToLayer(this, LayerManager.UI);
    this.tell();
  }
}
