/*
 * Draws the panel for one couple: a title plate with the list of fighters below. The plate is jade
 * for the player's own side, and the state named other, set by the view, turns it red.
 */
import { Label, List, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { color, plates } from '#widgets/look/index';

/** As wide as a fighter's card. */
const WIDTH = 132;

const sides = (
  <Skin width={WIDTH}>
    <Rectangle
      width={WIDTH}
      height={28}
      radius={6}
      color={plates.jade.from}
      colorTo={plates.jade.to}
      lineColor={color.panelLine}
      states={{ other: { color: 0xb8402f, colorTo: 0x6f1f1c } }}
    />
    <Label id="titleLab" style="text" bold horizontalCenter={0} top={4} />
    <List id="roleList" itemRenderer="FighterItem" top={32} layout={rows({ gap: 4 })} />
  </Skin>
);

export const skins: Record<string, SkinData> = { CpArenaPlayerView: sides };
