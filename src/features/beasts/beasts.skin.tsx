/*
 * Lays out a card that sets present gains beside the next ones, with an arrow between them. Code
 * reaches the labels and groups by their ids, so these must keep their names.
 */
import { Group, Label, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, NextArrow } from '#widgets/look/index';

/**
 * Centred 100 to the right, the next column reaches from 12 to 188, inside the half width of 196.
 */
const COLUMN = 176;

const gains = (
  <Skin width={392} height={96}>
    <Card fill padding={[8, 10]}>
      <Group id="currGroup" width={COLUMN} layout={rows({ gap: 5, align: 'center' })}>
        <Label id="currDescLab" style="quiet" size={15} />
        <Label id="currAttrLab" style="text" size={17} lineSpacing={3} textAlign="center" />
      </Group>
      <NextArrow id="arrowImg" size={26} horizontalCenter={0} verticalCenter={0} />
      <Group id="nextGroup" width={COLUMN} horizontalCenter={100} layout={rows({ gap: 5, align: 'center' })}>
        <Label id="nextDescLab" style="quiet" size={15} />
        <Label id="nextAttrLab" style="gold" size={17} lineSpacing={3} textAlign="center" />
      </Group>
    </Card>
  </Skin>
);

export const skins: Record<string, SkinData> = { GainsView: gains };
