/*
 * Lays out the story dialog: a dimmed ground, a panel at the bottom with name and words, a
 * portrait place on either side and a skip button. The ids are how code reaches the parts; the
 * tests find textLab and skipBtn by them.
 */
import { Button, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { color, PanelGround } from '#widgets/look/index';

/** As wide as all that stands before the map: nobody reads lines across a whole desk. */
const WIDTH = 496;
const HEAD = 116;
/**
 * The panel reaches from 6 to 186 above the bottom and the portraits start at 180 - 38 = 142, so
 * their lowest 44 units overlap it.
 */
const HEIGHT = 180;
const EDGE = 20;

const dialog = (
  <Skin>
    <Rectangle fill color={0x0a0f14} fillAlpha={0.35} />
    <Group width={WIDTH} horizontalCenter={0} top={0} bottom={0}>
      <Group left={6} right={6} bottom={6} height={HEIGHT}>
        <PanelGround radius={14} />
        <Label
          id="nameLab"
          style="heading"
          left={HEAD + 2 * EDGE}
          right={EDGE}
          top={14}
          states={{ right: { left: EDGE, right: HEAD + 2 * EDGE, textAlign: 'right' } }}
        />
        <Rectangle left={EDGE} right={EDGE} top={48} height={1} color={color.panelLine} />
        <Label
          id="textLab"
          style="text"
          size={20}
          left={EDGE + 4}
          right={EDGE + 4}
          top={62}
          lineSpacing={6}
        />
        <Label textKey="story_go_on" style="gold" right={EDGE} bottom={12} />
      </Group>
      <Part is="ImageIcon" id="headLeft" left={EDGE} bottom={HEIGHT - 38} width={HEAD} height={HEAD} />
      <Part is="ImageIcon" id="headRight" right={EDGE} bottom={HEIGHT - 38} width={HEAD} height={HEAD} />
      <Button id="skipBtn" labelKey="story_skip" kind="small" right={14} top={14} />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = { ForceDialogView: dialog };
