import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';

/** A piece of news: a picture, and over its foot the words that the texts have for its name. */
export class NewsPicture extends BaseUI {
  declare pictureIcon: ImageIcon;
  declare wordsGroup: DisplayObject;
  declare titleLab: Label;
  declare lineLab: Label;

  constructor(
    private readonly news: string,
    private readonly most: number,
    private readonly loaded: () => void,
  ) {
    super('NewsPicture');
    // One that never comes takes no room.
    this.height = 0;
  }

  override initView(): void {
    showPart(this.wordsGroup, false);
    this.pictureIcon.loadCompleteCall(() => this.fit());
    this.pictureIcon.source = IconManager.getAnnounceImg(this.news);
  }

  /** What is too wide is made smaller as a whole. */
  private fit(): void {
    const { width = 0, height = 0 } = this.pictureIcon.texture ?? {};
    const scale = Math.min(1, this.most / width);
    this.width = width * scale;
    this.height = height * scale;
    const title = Language.getString(`news_${this.news}` as 'news_moon');
    this.titleLab.text = title;
    this.lineLab.text = Language.getString(`news_${this.news}_line` as 'news_moon_line');
    showPart(this.wordsGroup, !!title);
    this.loaded();
  }
}
