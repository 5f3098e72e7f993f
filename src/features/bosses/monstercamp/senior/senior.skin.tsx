/*
 * Lays out the five skins of the senior bosses: the page with its row of cards, one card, one
 * piece of goods, the ranking and the question about an inspiration. `skins` gives each its name,
 * and the page's two lists use two of these names as `itemRenderer`, so those strings and the keys
 * have to agree.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Chosen, color, MainAction, NameStrip, OnShow, Popup, Showcase } from '#widgets/look/index';

const SCENE = 250;
const CARD = { width: 104, height: 122 } as const;
/**
 * The cards begin 8 below the scene and are 122 high, so they end at 250 + 8 + 122 = 380; UNDER is
 * 386 and leaves 6 free.
 */
const UNDER = SCENE + CARD.height + 14;

/**
 * What follows the cards is placed from UNDER, so a change of SCENE or CARD moves it along; only
 * the tries hang from the bottom by a number of their own. `bossTimeTxt` lies on the same row as
 * the life bar.
 */
const peaks = (
  <Skin>
    <Showcase family="realm" view="aurora-stupa-pine-elders" height={SCENE}>
      <Part is="DarkPowerView" id="supBtn" left={14} top={12} />
      <Group right={10} top={12} layout={columns({ gap: 8, align: 'middle' })}>
        <Button id="rankBtn" kind="pill" />
        <Button id="helpBtn" kind="round" label="?" />
      </Group>
    </Showcase>
    <List
      id="itemList"
      itemRenderer="SeniorVipItem"
      requireSelection
      layout={columns({ gap: 9 })}
      left={0}
      top={SCENE + 8}
    />
    <ProgressBar id="statusBar" kind="life" left={4} right={70} top={UNDER + 8} />
    <Label id="statusLab" style="count" size={16} right={4} top={UNDER + 5} />
    <Label id="bossTimeTxt" style="count" size={16} horizontalCenter={0} top={UNDER + 5} />
    <Label id="winnerTxt" style="quiet" left={4} top={UNDER + 32} />
    <Card left={0} right={0} top={UNDER + 58} height={98} />
    <List
      id="previewGroup"
      itemRenderer="SeniorVipGoodsItem"
      layout={columns({ gap: 14 })}
      horizontalCenter={0}
      top={UNDER + 68}
    />
    <Part is="TriesView" id="triesView" horizontalCenter={0} bottom={68} />
    <MainAction id="challengeBtn" labelKey="moncamp2" />
  </Skin>
);

/**
 * The model stands in the middle of the card, at x = 104 / 2 = 52.
 */
const elder = (
  <Skin {...CARD}>
    {OnShow({})}
    <Part is="SubjectView" id="vipModel" tall={72} broad={92} x={CARD.width / 2} y={86} />
    <ProgressBar id="statusBar" kind="life" left={6} right={6} top={4} />
    {NameStrip({ id: 'condDesc', size: 16 })}
    {Chosen({})}
  </Skin>
);

/**
 * The badge overlaps the goods; with touch off, it doesn't catch the taps meant for the item
 * beneath.
 */
const spoils = (
  <Skin width={78} height={78}>
    <Part is="GoodsItemView" id="item" width={78} height={78} />
    <Group id="belongImg" left={-4} top={-6} height={20} touchEnabled={false} touchChildren={false}>
      <Rectangle fill radius={10} color={0x8a5a12} lineColor={color.title} lineWidth={1} />
      <Label style="count" size={14} textKey="senior_owner" left={8} right={8} top={1} />
    </Group>
  </Skin>
);

const ranking = (
  <Popup family="battle" titleKey="revivie8" width={472}>
    <Part is="RankBoard" id="board" width={444} height={480} />
  </Popup>
);

/**
 * Neither the text nor the buttons have words here, so the view has to set them.
 */
const inspire = (
  <Popup family="battle">
    <Label id="descLab" style="text" width={360} textAlign="center" />
    <Group layout={columns({ gap: 14 })}>
      <Button id="noBtn" kind="plain" />
      <Button id="yesBtn" kind="primary" />
    </Group>
  </Popup>
);

export const skins: Record<string, SkinData> = {
  SeniorVipView: peaks,
  SeniorVipItem: elder,
  SeniorVipGoodsItem: spoils,
  SeniorVipRankPopui: ranking,
  SeniorVipInspireView: inspire,
};
