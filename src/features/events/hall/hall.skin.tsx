/*
 * Lays out the frames, popups, icons and pages of the festival grounds and of the gift as skin
 * data. Each layout is a constant, and `skins` at the end files it under a view's name. The code
 * of a view reaches the parts by `id`, so an `id` has to change together with the field declared
 * for it, as with `goodsList` and `buyBtn` in `GodGiftView`.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Frame, Popup, RedDot } from '#widgets/look/index';

const GROUNDS = 576;

/**
 * The frame is 576 + 108 = 684 high. The places in `ACTIVITY_ENTRY` are fixed numbers and don't
 * move along when `GROUNDS` changes.
 */
const entryFrame = <Frame family="festival" titleKey="festival_title" height={GROUNDS + 108} tabs />;

/** The painted land with its road, on which the icons stand. */
const grounds = (
  <Skin>
    <Group fill clipRadius={10}>
      <Part is="ImageIcon" id="bgImg" width={472} height={640} x={-14} />
    </Group>
    <Group id="iconGroup" fill />
    <Label
      id="emptyLab"
      textKey="festival_none"
      style="text"
      width={300}
      textAlign="center"
      horizontalCenter={0}
      top={40}
    />
    <Button id="themeBtn" kind="pill" labelKey="festival_theme" right={8} bottom={8} />
  </Skin>
);

/**
 * One item of `iconGroup`, which the grounds leave empty. The dark plate runs from 102 to 130, so
 * it covers the last 2 of the picture's 104, and the name at 106 sits on it.
 */
const icon = (
  <Skin width={110} height={132}>
    <Part is="ImageIcon" id="iconImg" width={104} height={104} horizontalCenter={0} />
    <Rectangle left={0} right={0} top={102} height={28} radius={14} color={0x1e1822} fillAlpha={0.82} />
    <Label id="nameLab" style="text" size={16} horizontalCenter={0} top={106} maxLines={1} />
    <RedDot id="redImg" right={-2} top={94} />
  </Skin>
);

const theme = (
  <Popup family="festival" titleKey="festival_title" width={430}>
    <Part is="TimeLabel" id="timeLab" style="quiet" />
    <Label id="descLab" style="text" width={380} textAlign="center" lineSpacing={4} />
    <Label textKey="festival_prizes" style="quiet" />
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
    <Button id="goBtn" labelKey="festival_visit" kind="primary" />
  </Popup>
);

/**
 * The negative `top` lifts `coinGroup` above the pages. It is hidden on a page of goals and shown
 * on an exchange that has its money in `p1`.
 */
const funny = (
  <Frame family="festival" scene={{ view: 'gate-lantern-festival' }} height={750} tabs>
    <Group id="coinGroup" left={0} top={-226} height={32}>
      <Rectangle fill radius={16} color={0x1e1822} fillAlpha={0.75} />
      <Group layout={columns({ gap: 6, align: 'middle', padding: { left: 8, right: 14 } })} height={32}>
        <Part is="ImageIcon" id="coinImg" width={24} height={24} />
        <Label id="coinLab" style="text" />
      </Group>
    </Group>
  </Frame>
);

const shop = <Frame family="festival" scene={{ view: 'gate-lantern-gift' }} height={476} tabs />;

/**
 * `buyBtn` has no label here, as `GodGiftView` puts the price on it or, for a bought bag,
 * `funny40`.
 */
const gift = (
  <Skin>
    <Group fill layout={rows({ gap: 20, align: 'center' })}>
      <Label id="descLab" style="text" width={400} textAlign="center" />
      <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 16 })} />
      <Button id="buyBtn" kind="gold" width={280} height={54} />
    </Group>
  </Skin>
);

/**
 * The window for the picture, which is 183 high, so that the clip cuts off 15. `titleImg` ends at
 * 12 + 150 = 162 and stays whole.
 */
const ALERT = { width: 332, height: 168 };

const alert = (
  <Popup family="festival" titleKey="festival_alert" width={360}>
    <Group {...ALERT} clipRadius={10}>
      <Part is="ImageIcon" id="bgImg" width={ALERT.width} height={183} />
      <Part is="ImageIcon" id="titleImg" width={150} height={150} right={10} top={12} />
    </Group>
    <Label id="descLab" style="text" width={ALERT.width} textAlign="center" />
    <Button id="goBtn" labelKey="103" kind="primary" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  ActivityEntryFrame: entryFrame,
  ActivityEntryItem: icon,
  ActivityEntryThemeFrame: theme,
  ActivityEntryView: grounds,
  CardShopFrame: shop,
  FunnyAlertPopUi: alert,
  FunnyFrame: funny,
  GodGiftView: gift,
};
