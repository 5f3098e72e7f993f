import { GObj } from '#core/GObj';
import { ArrayCollection, type DisplayObject, Events, type Image, type List, partClass } from '#engine';
import { BaseItemRenderer } from '../../base/BaseItemRenderer.ts';
import { BaseUI } from '../../base/BaseUI.ts';
import type { ImageIcon } from '../../base/ImageIcon.ts';
import { showPart } from '../../dialogs/showPart.ts';
import type { Showcase, SkillSign } from './goodsKinds.ts';

/** The place of skeletons, whose class comes with the maps. */
const BONES = 'BonesDisplay';
const FEET = { x: 178, y: 128 };

/** A picture or a moving figure, and the skills that come with it. */
export class ShowcaseView extends BaseUI {
  declare pictureImg: ImageIcon;
  declare skillList: List;
  private bones: (DisplayObject & { source?: string }) | null = null;

  set data({ picture, skeleton, skills = [] }: Showcase) {
    const Bones = skeleton ? partClass(BONES) : undefined;
    GObj.disposeObject(this.bones);
    this.bones = Bones ? this.addChildAt(Object.assign(new Bones(), FEET, { source: skeleton }), 0) : null;
    // Its place is kept for the skeleton.
    this.pictureImg.source = Bones ? null : picture;
    showPart(this.pictureImg, picture !== undefined);
    this.skillList.dataProvider = new ArrayCollection(skills as SkillSign[]);
  }
}

export class SkillSignItem extends BaseItemRenderer<SkillSign> {
  declare iconImg: Image;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => this.data.open?.());
  }

  override dataChanged(): void {
    if (this.initFinish && this.data) this.iconImg.source = this.data.icon;
  }
}
