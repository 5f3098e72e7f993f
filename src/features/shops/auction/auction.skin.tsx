/*
 * Lays out the auction's frame with its tabs, the page with the lots and the page for the time
 * between auctions. The ids are the names of the fields that AuctionView and AuctionNoneView
 * declare, so an id and its field have to be renamed together.
 */
import { Button, Group, Image, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Frame, Gallery, MainAction } from '#widgets/look/index';

const JADE = 'game_json.icon_jade_png';

const frame = (
  <Frame
    family="clan"
    scene={{
      view: 'gate-pagoda-lantern-auction',
      hours: ['noon', 'dusk', 'dawn'],
      relic: 'bell',
      nameKey: 'auction_name',
    }}
    titleKey="auction_title"
    height={760}
    tabs
  />
);

/**
 * The gallery ends 184 above the bottom. The card reaches up to 70 + 106 = 176, which leaves a gap
 * of 8; a higher card needs a higher gallery edge.
 */
const lots = (
  <Skin>
    <Gallery id="itemList" itemRenderer="AuctionItem" bottom={184} />
    <Card left={0} right={0} bottom={70} height={106} padding={[14, 10]}>
      <Part is="GoodsItemView" id="itemView" width={72} height={72} left={0} verticalCenter={0} />
      <Label id="timeLabel" style="text" left={86} />
      <Label id="lastPriceLabel" style="gold" size={16} left={86} top={22} />
      <Button id="helpBtn" kind="round" label="?" right={-4} top={-2} />
      <Part is="CountPicker" id="countPicker" horizontalCenter={40} bottom={0} />
    </Card>
    <MainAction id="priceBtn" labelKey="auction02">
      <Image source={JADE} width={32} height={32} />
      <Label id="countLabel" style="number" size={24} />
    </MainAction>
  </Skin>
);

/**
 * Caption and countdown share timeGroup because the view hides them together while an auction is
 * on.
 */
const none = (
  <Skin>
    <Group left={0} right={0} top={40} layout={rows({ gap: 16, align: 'center' })}>
      <Label id="descLabel" style="heading" />
      <Group id="timeGroup" width={444} height={96}>
        <Card fill padding={[14, 12]} layout={rows({ gap: 4, align: 'center' })}>
          <Label textKey="auction_next" style="quiet" />
          <Label id="timeLabel" style="number" size={36} />
        </Card>
      </Group>
      <Label textKey="auction09" style="text" width={420} textAlign="center" />
      <Part is="PreviewList" previewKey="562_1" width={444} />
      <Button id="helpBtn" kind="small" labelKey="auction_rules" />
    </Group>
  </Skin>
);

/**
 * The keys are the class names of the frame and its two views.
 */
export const skins: Record<string, SkinData> = {
  AuctionFrame: frame,
  AuctionView: lots,
  AuctionNoneView: none,
};
