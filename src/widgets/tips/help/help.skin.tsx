/*
 * Lays out the views of this folder as plain data, looked up by class name. The ids tie both sides
 * together: they are the names of the fields that the classes declare, such as descTxt or
 * recordGroup, so the two must change together.
 */
import {
  Button,
  Group,
  Image,
  Label,
  type PartData,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround, color, Frame, Popup } from '#widgets/look/index';

/**
 * Serves two popups. Up to a height of 540 it grows with its text, beyond that it scrolls.
 */
const help = (
  <Popup titleKey="harry9" width={440}>
    <Scroller width={408} maxHeight={540}>
      <Group>
        <Label id="descTxt" style="text" width={396} minHeight={120} lineSpacing={6} />
      </Group>
    </Scroller>
  </Popup>
);

/**
 * The size comes from the view's initView; the clipping hides the copy that is outside the box.
 */
const ticker = (
  <Skin>
    <Group id="recordGroup" clip />
  </Skin>
);

/** One kind of money on its pill. */
const Money = ({ name, sign, x }: { name: string; sign: string; x: number }): PartData => (
  <Group x={x} y={8} width={104} height={30}>
    <Group id={`${name}BgImg`} fill>
      <CardGround radius={15} fillAlpha={0.8} />
      <Image source={sign} width={22} height={22} left={6} verticalCenter={0} />
    </Group>
    <Label id={`${name}Txt`} style="text" size={17} left={34} verticalCenter={0} />
  </Group>
);

/**
 * Money builds its ids from the name: point gives pointBgImg and pointTxt. The title's x is only a
 * start, as the frame centres the loaded picture in a slot of 84: one 60 wide moves to 204 + 12 =
 * 216.
 */
const events = (
  <Frame family="festival" scene={{ view: 'gate-lantern-bar', relic: 'lanterns' }} height={740} tabs>
    <Group left={-16} right={-16} top={-330} height={46}>
      <Rectangle
        id="topbarBg"
        fill
        radius={10}
        color={color.panel[1]}
        fillAlpha={0.94}
        lineColor={color.panelLine}
      />
      <Money name="point" sign="game_json.icon_gold_png" x={8} />
      <Money name="gold" sign="game_json.icon_coins_png" x={118} />
      <Money name="jade" sign="game_json.icon_jade_png" x={228} />
      <Button id="rechargeBtn" kind="gold" label="+" width={44} height={34} x={340} y={6} />
      <Button id="rechargeBtn1" labelKey="funny3" kind="gold" width={90} height={34} x={390} y={6} />
    </Group>
    <Image id="titleDisplay" x={204} y={-264} />
    <Rectangle id="footImg" left={0} right={0} bottom={0} height={2} color={color.panelLine} />
  </Frame>
);

export const skins: Record<string, SkinData> = {
  CelebrityPopup: help,
  HelpDescFrame: help,
  GeneralRecordAllView: ticker,
  FrameActivityGroup1: events,
};
