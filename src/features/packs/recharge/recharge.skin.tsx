/*
 * Lays out the recharge pages: the gifts and packs, the total recharge, the rebates, the daily
 * goods, the pack of power and the draw. Layouts that several pages have in common are built once
 * and reused, the gift page through a function that takes the cell's name. Views and cells find
 * their parts by id, so ids are a contract with their code, while the texts given by key need no
 * code at all.
 */
import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Frame, Gallery, Laurels, MainAction, RowOfGoods } from '#widgets/look/index';
import { onEllipse } from '#widgets/prizes/places';

/**
 * Only the shell with its title and tabs; the pages inside have skins of their own further down.
 */
const frame = (
  <Frame
    family="shop"
    scene={{ view: 'frost-pine-lantern-thanks', hours: ['frost', 'dawn'], relic: 'coins' }}
    titleKey="gift_title"
    height={740}
    tabs
  />
);

/** The gifts above, and below them what is in the chosen one. */
const page = (item: 'TierGiftItem' | 'BuyPackItem'): SkinData => (
  <Skin>
    <Gallery id="tierList" itemRenderer={item} top={0} bottom={172} />
    <Group left={0} width={250} bottom={2} layout={rows({ gap: 6 })}>
      <Label id="worthLab" style="gold" maxWidth={250} maxLines={1} shrinks />
      <Part is="PreviewList" id="goodsList" maxWidth={444} />
      <Label id="rechargedLab" style="text" />
    </Group>
    <Button id="actBtn" kind="main" width={190} right={0} bottom={0} />
    <Label id="getImg" textKey="activity_claimed" style="heading" size={20} right={52} bottom={18} />
  </Skin>
);

/**
 * One row for three kinds of cell, so a change here reaches all of them. The ground ends 8 above
 * the row's lower edge, which leaves a gap between rows in a list without one. The progress bar
 * ends at 284 and the button starts at 304, so the right side stays free for the button or the
 * claimed label, which share that place. The two hidden labels take no part in the look, but their
 * ids are there for the cells.
 */
const row = (
  <Skin width={444} height={128}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={8} />
    <Label id="titleLab" style="text" left={14} top={9} width={410} maxLines={1} shrinks />
    <ProgressBar id="proBar" kind="thin" left={14} top={34} width={270} />
    <Label id="proLab" visible={false} />
    <Label id="rewardLab" visible={false} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={14} y={50} />
    <Button id="actionBtn" kind="small" x={304} y={52} width={124} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" x={330} y={62} />
  </Skin>
);

/**
 * The scroller takes the height that the description leaves. The list is virtual, so cells are
 * reused for other rows while scrolling, and a cell has to set all its parts anew for each row.
 */
const total = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={444} textAlign="center" />
      <Scroller width={444} percentHeight={100} horizontal="off">
        <List id="bagList" itemRenderer="NewTotalRechargeItem" layout={rows({ virtual: true })} />
      </Scroller>
    </Group>
  </Skin>
);

const power = (
  <Frame
    family="shop"
    scene={{ view: 'dawn-gate-crystal-power', hours: ['dawn', 'aurora'], relic: 'trophy' }}
    titleKey="power_title"
    height={780}
    tabs
  />
);

/**
 * The upper group grows with its contents, but the track is fixed at 188 from the top, so a longer
 * description or taller goods would run into it. Button and laurels share the bottom edge: one is
 * for buying, the other for a pack already bought.
 */
const powerPack = (
  <Skin>
    <Group left={0} right={0} top={0} layout={rows({ gap: 12, align: 'center' })}>
      <Label id="descLab" style="text" width={400} textAlign="center" />
      <Label textKey="power_now" style="heading" size={19} />
      <Part is="PreviewList" id="nowList" maxWidth={430} />
      <Group width={436} height={26}>
        <Label textKey="power_later" style="heading" size={19} />
        <Label id="powerLab" style="text" right={0} bottom={0} />
      </Group>
    </Group>
    <Part is="RewardTrack" id="track" left={0} right={0} top={188} />
    <Button id="buyBtn" kind="gold" width={300} height={56} horizontalCenter={0} bottom={0} />
    <Part
      is="Laurels"
      id="boughtImg"
      style="heading"
      size={22}
      textKey="power_bought"
      horizontalCenter={0}
      bottom={12}
    />
  </Skin>
);

/**
 * The list stops 66 above the bottom: 54 for the button and 12 of air. As on the page of the pack
 * itself, the laurels take the button's place and would cover it if both were visible.
 */
const powerGifts = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={66} layout={rows({ gap: 8, align: 'center' })}>
      <Label id="needLab" style="text" textKey="power_with_pack" />
      <Scroller width={444} percentHeight={100} horizontal="off">
        <List id="bagList" itemRenderer="FightCompleteItem" layout={rows({ virtual: true })} />
      </Scroller>
    </Group>
    <Button
      id="buyBtn"
      labelKey="spirit1"
      kind="gold"
      width={300}
      height={54}
      horizontalCenter={0}
      bottom={0}
    />
    <Part
      is="Laurels"
      id="boughtImg"
      style="heading"
      size={22}
      textKey="power_bought"
      horizontalCenter={0}
      bottom={12}
    />
  </Skin>
);

const rebate = (
  <Frame
    family="shop"
    scene={{ view: 'dusk-pine-house-rebate', hours: ['dusk', 'dawn', 'mist'], relic: 'calendar' }}
    titleKey="rebate_title"
    height={740}
    tabs
  />
);

/**
 * Built like the total recharge, with a line of text above a scrolling list, but with its own
 * label id and cell.
 */
const rebateDays = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="payLab" style="text" width={444} textAlign="center" />
      <Scroller width={444} percentHeight={100} horizontal="off">
        <List id="bagList" itemRenderer="NewRebateItem" layout={rows({ virtual: true })} />
      </Scroller>
    </Group>
  </Skin>
);

/**
 * All parts stand in one centred column, today's goods first and the boxes below. Button and done
 * label are both members of that column, so they do not overlap as on the gift pages.
 */
const daily = (
  <Skin>
    <Group fill layout={rows({ gap: 18, align: 'center' })}>
      <Label textKey="rebate_today" style="heading" size={19} />
      <Part is="PreviewList" id="goodsList" maxWidth={430} />
      <Button id="actBtn" kind="primary" width={260} height={54} />
      <Laurels id="doneLab" textKey="activity_claimed" />
      <Label textKey="rebate_boxes" style="heading" size={19} />
      <Part is="StepBar" id="stepBar" width={420} />
    </Group>
  </Skin>
);

/**
 * The ring holds 8 places on an ellipse 444 wide and 270 high, inside a part of 444 by 280 that
 * starts at 8. Its middle is thus at 148, and the quiet label at 136 sits about there, inside the
 * ring. Draw button and laurels are both in the lower part of the frame.
 */
const fightDraw = (
  <Frame
    family="battle"
    scene={{ view: 'dusk-rock-gate-draw', relic: 'trophy', nameKey: 'draw_title' }}
    titleKey="draw_title"
    height={650}
  >
    <Part
      is="PrizeRing"
      id="machine"
      width={444}
      height={280}
      top={8}
      places={onEllipse(8, 444, 270)}
      great="0"
      runner="wolf_5"
    />
    <Label textKey="draw_last" style="quiet" horizontalCenter={0} top={136} />
    <Label id="needLab" style="gold" horizontalCenter={0} bottom={74} />
    <MainAction id="drawBtn" labelKey="draw_entry" />
    <Laurels id="allImg" textKey="draw_all" horizontalCenter={0} bottom={20} />
  </Frame>
);

/**
 * The keys are the names of the frames, views and cells that wear the skins. The gift page is
 * built anew for each of its three views and differs only in the cell, whereas the three row cells
 * are given the very same object.
 */
export const skins: Record<string, SkinData> = {
  RechargeGiftFrame: frame,
  RechargePackView: page('TierGiftItem'),
  BuyPackView: page('BuyPackItem'),
  NewTotalRechargeView: total,
  NewTotalRechargeItem: row,
  InsideRechargeView: page('TierGiftItem'),
  NewRebateFrame: rebate,
  NewRebateView: rebateDays,
  NewRebateItem: row,
  EvDayReChgFrame: daily,
  FightDrawFrame: fightDraw,
  FightPurchaseFrame: power,
  FightPurchaseView: powerPack,
  FightCompleteView: powerGifts,
  FightCompleteItem: row,
};
