/*
 * Lays out the card of ImmWorkItem, whose fields itemView and condLab match the ids here.
 */
import { Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { SMALL_CARD, smallCard } from '#widgets/growth/looks/index';

const { width, height } = SMALL_CARD;

/**
 * The label starts 4 below the card, which leaves it 38 of the added 42.
 */
const place = (
  <Skin width={width} height={height + 42}>
    <Part is="GalleryCell" id="itemView" skinName={smallCard} />
    <Label id="condLab" style="quiet" left={0} right={0} top={height + 4} textAlign="center" maxLines={2} />
  </Skin>
);

export const skins: Record<string, SkinData> = { ImmWorkItem: place };
