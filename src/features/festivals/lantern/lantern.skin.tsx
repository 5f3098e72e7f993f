/*
 * Draws the lantern's popup, a row for one level and the small ribbon on the button. The row has a
 * dark look of its own for a closed level, and `lit` and `ready` override its colours, under the
 * state names that the row's class sets.
 */
import {
  Button,
  Group,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color, Laurels, Popup, Showcase } from '#widgets/look/index';

/**
 * Picture, text and rows share this width. In a row the level's text ends at 54 + 204 = 258 and
 * the status starts no further left than 392 - 18 - 110 = 264, so a narrower popup would need
 * smaller limits there.
 */
const WIDTH = 392;

const popup = (
  <Popup family="festival" titleKey="lantern_title">
    <Showcase family="festival" view="aurora-lantern-willow-lotuses" width={WIDTH} height={200} />
    <Label id="descLab" style="text" width={WIDTH} textAlign="center" />
    <List id="levelList" itemRenderer="LotusLanternItem" layout={rows({ gap: 6 })} />
    <Button id="buyBtn" kind="gold" width={220} height={48} />
    <Part is="RaiseButton" id="upBtn" kind="main" labelKey="lantern_light" width={260} />
    <Laurels id="topImg" textKey="lantern_top" />
  </Popup>
);

/** A flower on the water, and its flame once it burns. */
const level = (
  <Skin width={WIDTH} height={42}>
    <Rectangle
      fill={true}
      radius={21}
      color={0x17323f}
      colorTo={0x10222e}
      lineColor={color.cardLine}
      states={{
        lit: { color: 0x4a3326, colorTo: 0x2b2130, lineColor: 0xf0c674 },
        ready: { color: 0xfbeed2, colorTo: 0xe6cf9f, lineColor: 0xf0c674 },
      }}
    />
    <Rectangle x={8} y={1} width={40} height={40} radius={20} color={0xffc766} fillAlpha={0.4} showIn="lit" />
    <Group
      x={10}
      y={8}
      width={36}
      height={26}
      alpha={0.5}
      states={{ lit: { alpha: 1 }, ready: { alpha: 1 } }}
    >
      <Path d="M18 4 Q26 12 18 24 Q10 12 18 4 Z" color={0xf9b4cd} />
      <Path d="M2 10 Q14 10 18 24 Q4 24 2 10 Z M34 10 Q22 10 18 24 Q32 24 34 10 Z" color={0xe8709f} />
    </Group>
    <Label id="levelLab" style="text" left={54} verticalCenter={0} maxWidth={204} maxLines={1} shrinks />
    <Label id="statusLab" style="text" right={18} verticalCenter={0} maxWidth={110} maxLines={1} shrinks />
  </Skin>
);

/**
 * The tap is heard on `tipImage`, so that group fills the whole ribbon and holds both its colour
 * and its word.
 */
const ribbon = (
  <Skin width={44} height={18}>
    <Group id="tipImage" fill>
      <Rectangle fill radius={9} color={0xd8503c} colorTo={0x9c2420} lineColor={0xf0c674} />
      <Label textKey="lantern_hint" style="count" size={12} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Each key is the name of the class that wears the skin.
 */
export const skins: Record<string, SkinData> = {
  LotusLanternBuyPopUi: popup,
  LotusLanternItem: level,
  LotusLanternTips: ribbon,
};
