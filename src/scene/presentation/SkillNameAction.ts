import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { LoaderConst } from '#core/tables/LoaderConst';
import { Language } from '#core/text/Language';
import type { Texture } from '#engine';
import { SkillBustView } from './names/SkillBustView.ts';
import { SkillNameView } from './names/SkillNameView.ts';
import { SkillTitleView } from './names/SkillTitleView.ts';

/** Shows the names of skills, and the picture of who casts them. */
export class SkillNameAction {
  /** The names that have been shown. There are few, and each comes again and again. */
  private readonly pictures = new Map<string, Texture>();
  /** Where the last name was asked for, and on which map. */
  private x = 0;
  private y = 0;
  private scene: object | null = null;
  private bustView: SkillBustView | null = null;
  private titleView: SkillTitleView | null = null;

  static get instance(): SkillNameAction {
    return instanceOf(SkillNameAction);
  }

  /** Pops a name at a point, or lets it slide in as a title. The first time it waits for its picture. */
  static do(key: string, x: number, y: number, title = false): void {
    if (App.scene.watched) SkillNameAction.instance.show(key, x, y, title);
  }

  static bust(): void {
    if (!App.scene.watched) return;
    const action = SkillNameAction.instance;
    action.bustView ??= GObj.create(SkillBustView);
    action.bustView.start();
  }

  /** Nobody counts blows at present. */
  static combo(_count: number): void {}

  static comboEnd(): void {}

  /** The map is left, and with it whoever cast. */
  clear(): void {
    this.bustView?.dispose();
    this.titleView?.dispose();
  }

  private show(key: string, x: number, y: number, title: boolean): void {
    if (!key) return;
    this.x = x;
    this.y = y;
    this.scene = App.scene.scene;
    const picture = this.pictures.get(key);
    if (!picture) {
      const address = ComConst.RES_URL + Language.getString('fight_skill_names') + key + FileConst.png;
      LoaderManager.load(address, this.__loadComplete, this, LoaderConst.PRIORITY_DEFAULT, key);
    } else if (title) {
      this.titleView ??= GObj.create(SkillTitleView);
      this.titleView.setName(picture);
      this.titleView.start();
    } else this.pop(picture);
  }

  private __loadComplete({ data, args }: LoaderVO<Texture, string>): void {
    if (!data || !args) return;
    this.pictures.set(args, data);
    if (this.scene === App.scene.scene) this.pop(data);
  }

  private pop(picture: Texture): void {
    const view = GObj.create(SkillNameView);
    view.setName(picture);
    view.start(this.x, this.y);
  }
}
