/*
 * Builds four skins and exports them in one record keyed by name: two are laid out here, and two
 * come from functions shared with other screens.
 */
import { Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { CardGround, Lineup } from '../../look/index.ts';
import { PillLook } from './pillLook.tsx';
import { RaiseLook } from './raiseLook.tsx';
import { SMALL_CARD, smallCard } from './smallCard.tsx';

/**
 * The list takes its height from the constant that sizes its cards, so one line of them fits
 * exactly and a change there moves both.
 */
const lineup = (
  <Skin height={SMALL_CARD.height}>
    <Lineup
      right={0}
      height={SMALL_CARD.height}
      itemRenderer="GalleryCell"
      itemRendererSkinName={smallCard}
    />
  </Skin>
);

/**
 * Sizes the frame and limits the name: 218 - 62 leaves 156, and a name starting at 54 ends at most
 * at 210, 8 short of the right edge.
 */
const ATTRIBUTE = 218;

/** One of the attributes that a great look gives. */
const attribute = (
  <Skin width={ATTRIBUTE} height={54}>
    <CardGround />
    <Part is="ImageIcon" id="iconImg" left={10} verticalCenter={0} width={34} height={34} />
    <Label
      id="nameLab"
      style="quiet"
      size={15}
      left={54}
      top={7}
      maxLines={1}
      shrinks
      maxWidth={ATTRIBUTE - 62}
    />
    <Label id="valueLab" style="heading" size={20} left={54} bottom={5} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  GreatAttrItem: attribute,
  LookLineup: lineup,
  LookUpFrame: RaiseLook({ titleKey: 'store087', family: 'companions', view: 'pavilion-peony' }),
  PctPillView: PillLook('looks_pills'),
};
