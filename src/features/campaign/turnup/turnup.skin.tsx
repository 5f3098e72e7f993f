/*
 * Describes the look of the boss page, its two popups, a row of the stage list, the strip of won
 * goods and the strip of records. Everything is plain data that `skins` hands out by name. Code
 * reaches the elements through their ids, so an id can't be renamed here alone.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, GALLERY, Popup, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * The board covers 144 to 178 and comes before the two labels that lie on it. Both labels are
 * centred at nearly the same height, so they overlap if they hold text together.
 */
const page = (
  <Skin>
    <List id="itemList" itemRenderer="GalleryCell" requireSelection layout={columns({ gap: GALLERY.gap })} />
    <Rectangle
      id="revivalBoard"
      left={0}
      right={0}
      top={144}
      height={34}
      radius={17}
      color={0x5a1f1c}
      fillAlpha={0.8}
    />
    <Label id="hoursLab" style="quiet" width={430} textAlign="center" horizontalCenter={0} top={152} />
    <Label id="revivalTxt" style="text" horizontalCenter={0} top={150} />
    <Group left={0} right={0} top={190} height={112}>
      <Card fill />
      <Label style="gold" textKey="pboss37" left={12} top={7} />
      <Part is="PreviewList" id="preGroup1" left={10} width={206} top={32} />
      <Label style="gold" textKey="turnup_first" left={236} top={7} />
      <Part is="PreviewList" id="preGroup2" right={6} width={206} top={32} />
    </Group>
    <Group left={0} right={0} top={314} layout={columns({ gap: 10, align: 'middle', justify: 'center' })}>
      <Button id="rankBtn" kind="plain" labelKey="revivie8" />
      <Button id="stageBtn" kind="plain" labelKey="107" />
      <Button id="celerityBtn" kind="gold" labelKey="turnup_quick" />
    </Group>
    <Part is="VipBossCrossRecordView" width={300} height={38} horizontalCenter={0} top={372} />
    <Part is="TriesView" id="triesView" left={0} width={200} bottom={8} />
    <Button id="challengeBtn" kind="main" labelKey="213" left={206} right={0} bottom={0} />
  </Skin>
);

const ranking = (
  <Popup family="battle" titleKey="revivie8" width={470}>
    <Part is="RankBoard" id="board" width={444} height={520} />
  </Popup>
);

/**
 * Four rows of 104 with gaps of 8 take 440 of the 470; a fifth would need 552.
 */
const stages = (
  <Popup family="battle" titleKey="107" width={460}>
    <RowList id="itemList" itemRenderer="TurnupBossStageItem" gap={8} width={430} height={470} />
  </Popup>
);

/**
 * Neither the labels nor the button have a text key, so the row's code has to fill them for each
 * stage.
 */
const stage = (
  <Skin width={426} height={104}>
    <Card fill padding={[12, 8]}>
      <Label id="targetLab" style="text" />
      <Label id="currLab" style="quiet" right={2} />
      <Part is="PreviewList" id="previewList" left={-2} width={270} top={22} />
      <Button id="getBtn" kind="smallPrimary" right={0} bottom={4} />
    </Card>
  </Skin>
);

const won = (
  <Skin height={70}>
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" />
  </Skin>
);

/**
 * It has no size of its own: the page gives it 300 by 38, and `clip` cuts off what reaches beyond.
 */
const records = (
  <Skin>
    <Group id="recordGroup" fill clip />
  </Skin>
);

/**
 * TurnupBossStageItem and VipBossCrossRecordView must be spelt as in parts.ts, where the
 * components are registered.
 */
export const skins: Record<string, SkinData> = {
  VipBossCrossRecordView: records,
  TurnupBossFrame: page,
  TurnupBossRankFrame: ranking,
  TurnupBossStageFrame: stages,
  TurnupBossStageItem: stage,
  TurnupBossRewardView: won,
};
