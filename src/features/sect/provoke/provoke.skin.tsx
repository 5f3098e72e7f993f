/*
 * Lays out the view, its rows and its popups, and exports them in one record under the names of
 * their classes. The ids are the link to the code: each id that a class declares as a field has to
 * keep its name here. Texts given by key are fixed or stand until the code writes over them. The
 * sizes at the top are shared, so that the parts of the main view move together when the
 * opponents' card changes.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  LacquerGround,
  PageButtons,
  PictureButton,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * The width of the list of awards and of the log. It is also what the row of opponents takes up:
 * three cards of 142 and two gaps of 9 make 444.
 */
const WIDTH = 444;
/**
 * Also moves everything under the opponents, since BELOW is derived from the height.
 */
const CARD = { width: 142, height: 306 };
/**
 * The top of the opponents, under the line with the tries. With a card of 306 and a gap of 12,
 * BELOW comes to 366.
 */
const RIVALS = 48;
/** What follows them. */
const BELOW = RIVALS + CARD.height + 12;
/**
 * In the main view a fight has one line and shrinks to fit it; the popup shows the same text in
 * full.
 */
const LOG = { style: 'text', size: 15, maxLines: 1, shrinks: true, maxWidth: 416 } as const;

/**
 * Shared by the award button of the main view and the button in the rows of the rankings.
 */
const CHEST = { source: 'relic/chest.png', size: 52, margin: 4 } as const;

/**
 * Stacked from the top by fixed offsets: the opponents end at 354, the score takes 366 to 420, the
 * player's card 428 to 532, and the log 540 to 628. A change of one height therefore means moving
 * the offsets after it by hand. The first log label starts with a text for no fights, which stays
 * when the log is empty, since showLog writes only where it has an entry. The button for
 * refreshing and the one for buying tries share the top line with the count.
 */
const view = (
  <Skin>
    <Group fill palette="battle">
      <Group left={4} top={0} height={40} layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="numLab" style="text" size={18} />
        <Button id="addBtn" kind="round" label="+" />
        <Label id="timeLab" style="quiet" size={16} />
      </Group>
      <Button id="refreshBtn" kind="small" labelKey="martialart5" right={0} top={2} />
      <List
        id="opponentList"
        left={0}
        top={RIVALS}
        itemRenderer="MartialArtProvokeItem"
        requireSelection
        layout={columns({ gap: 9 })}
      />
      <Group left={0} right={0} top={BELOW} height={54}>
        <Label textKey="sect_today" style="text" size={17} left={4} top={0} />
        <Label id="integralLab" style="text" size={17} right={76} top={0} />
        <ProgressBar id="awardBar" kind="family" left={0} right={72} top={26} />
        <PictureButton id="awardBtn" {...CHEST} right={0} top={-5} />
      </Group>
      <Card left={0} right={0} top={BELOW + 62} height={104} padding={[12, 8]}>
        <Image
          id="martialImg"
          width={52}
          height={52}
          right={8}
          bottom={-2}
          alpha={0.5}
          touchEnabled={false}
        />
        <Part is="HeadCell" id="headCell" width={62} height={62} left={0} verticalCenter={0} />
        <Group left={76} verticalCenter={0} layout={rows({ gap: 1 })}>
          <Group layout={columns({ gap: 8, align: 'middle' })}>
            <Label id="nameLab" style="text" size={18} bold maxLines={1} shrinks maxWidth={130} />
            <Label id="officialTxt" style="gold" size={16} />
          </Group>
          <Label id="powerLab" style="text" size={15} />
          <Group layout={columns({ gap: 12 })}>
            <Label id="prestigeNum" style="quiet" size={15} />
            <Label id="medalNum" style="quiet" size={15} />
          </Group>
          <Group layout={columns({ gap: 12 })}>
            <Label id="myRankTxt" style="quiet" size={15} />
            <Label id="gangRankTxt" style="quiet" size={15} />
          </Group>
        </Group>
        <Button id="rankBtn" kind="pill" labelKey="462" right={0} top={0} />
      </Card>
      <Card left={0} right={0} top={BELOW + 174} height={88} padding={[14, 6]}>
        <Label id="logLab1" {...LOG} left={0} top={0} textKey="sect_no_fights" />
        <Label id="logLab2" {...LOG} left={0} top={24} />
        <Label id="logLab3" {...LOG} left={0} top={48} />
      </Card>
      <Button id="checkBtn" kind="pill" labelKey="martialart121" right={0} top={BELOW + 268} />
      <Label id="vipdesctxt" style="quiet" size={15} left={4} top={BELOW + 266} />
    </Group>
  </Skin>
);

/**
 * One opponent. The figure is centred at 71, half the card's width, with its y at 166, and the
 * texts begin 10 below that. The sweep button lies over the upper right corner and is shown only
 * for opponents whom the player may sweep, so nothing else makes room for it.
 */
const opponent = (
  <Skin {...CARD}>
    <LacquerGround />
    <Part is="SubjectView" id="subjectView" tall={142} broad={132} x={CARD.width / 2} y={166} />
    <Group left={2} right={2} top={176} layout={rows({ gap: 1, align: 'center' })}>
      <Label id="nameLab" style="text" size={18} bold maxLines={1} shrinks maxWidth={132} />
      <Label id="sectLab" style="quiet" size={15} maxLines={1} shrinks maxWidth={132} />
      <Label id="capLab" style="text" size={15} maxLines={1} shrinks maxWidth={132} />
      <Label id="scoreLab" style="gold" size={16} />
    </Group>
    <Button id="sweepBtn" kind="pill" labelKey="arena13" right={4} top={4} />
    <Button id="fightBtn" kind="smallPrimary" labelKey="sect_provoke_now" left={8} right={8} bottom={8} />
  </Skin>
);

/**
 * The score stands out as the heading, with prestige and medals in the card below. The labels for
 * the amounts have no text of their own, so they stay blank if the popup is drawn without a
 * reward.
 */
const sweep = (
  <Popup titleKey="martialart105" width={360}>
    <Image source="relic/medal.png" width={120} height={120} />
    <Label id="scoreLab" style="heading" size={26} />
    <Card width={300} height={76} padding={[18, 10]}>
      <Label textKey="renown2" style="text" left={0} top={0} />
      <Label id="prestigeLab" style="count" size={20} right={0} top={0} />
      <Label textKey="martialart146" style="text" left={0} bottom={0} />
      <Label id="medalLab" style="count" size={20} right={0} bottom={0} />
    </Card>
    <Button id="confirmBtn" kind="main" labelKey="7" width={220} />
  </Popup>
);

/**
 * The list is 416 wide, as wide as one award row, which leaves 14 on either side of the popup's
 * 444.
 */
const awards = (
  <Popup titleKey="martialart33" width={WIDTH}>
    <Label textKey="martialart107" style="quiet" size={17} />
    <RowList id="boxList" itemRenderer="AwardItem" gap={8} width={416} height={470} />
  </Popup>
);

/**
 * The button and the picture share the right end of the row. At its least width of 100 the button
 * has its middle 62 from the edge, and the picture has its own at 61, so one appears in the
 * other's place.
 */
const award = (
  <Skin width={416} height={100}>
    <PlaceGround />
    <Label id="descLab" style="text" size={17} left={14} top={8} />
    <RowOfGoods id="goodsList" left={14} bottom={8} gap={8} itemRenderer="GoodsItemRenderer" />
    <Button id="getBtn" kind="smallPrimary" labelKey="funny4" right={12} verticalCenter={0} minWidth={100} />
    <Image
      id="gotImg"
      source="goods_json.cell_worn_png"
      width={34}
      height={34}
      right={44}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * Unlike LOG, this sets no limit on the lines, so a long fight can wrap within its 396.
 */
const LINE = { style: 'text', size: 18, width: 396, lineSpacing: 5 } as const;

/**
 * Uses the same three ids as the main view, because showLog fills the labels of both in the same
 * way. The rows layout lets each fight push down the next when it wraps.
 */
const log = (
  <Popup titleKey="martialart133" width={WIDTH}>
    <Image source="relic/scrolls.png" width={110} height={110} />
    <Card width={416} padding={[10, 14]} layout={rows({ gap: 14 })}>
      <Label id="logLab1" {...LINE} textKey="sect_no_fights" />
      <Label id="logLab2" {...LINE} />
      <Label id="logLab3" {...LINE} />
    </Card>
  </Popup>
);

/**
 * The two labels stand in the order of the pages in ProvokeRankFrame, the player's ranking first
 * and the sects' second; swapping one without the other would mislabel them.
 */
const ranks = (
  <Popup titleKey="renown14" width={468}>
    <PageButtons labelKeys={['martialart54', 'martialart55']} minWidth={130} />
    <Group id="pageGroup" width={436} height={500} />
  </Popup>
);

/**
 * Entered under the name of the abstract view, as both rankings look alike. The list ends 40 above
 * the bottom to leave room for the player's own place.
 */
const ranking = (
  <Skin>
    <RowList id="rankList" gap={6} virtual bottom={40} />
    <Label id="myRankLab" style="gold" size={19} horizontalCenter={0} bottom={4} />
  </Skin>
);

/**
 * The value ends 70 from the right edge, which keeps it clear of the chest: that is 52 in size and
 * sits 6 from the edge, so it reaches to 58.
 */
const rankRow = (
  <Skin width={436} height={54}>
    <PlaceGround />
    <PlaceMark size={40} />
    <Group left={64} verticalCenter={0} layout={rows({ gap: 1 })}>
      <Label id="nameLab" style="text" size={18} />
      <Label id="sectLab" style="quiet" size={15} />
    </Group>
    <Label id="valueLab" style="number" size={20} right={70} verticalCenter={0} />
    <PictureButton id="boxBtn" {...CHEST} right={6} verticalCenter={0} />
  </Skin>
);

/**
 * The same row serves for players and for sects, so a change to it shows in both rankings.
 */
export const skins: Record<string, SkinData> = {
  MartialArtProvokeView: view,
  MartialArtProvokeItem: opponent,
  ProvokeSweepFrame: sweep,
  MartialArtAwardFrame: awards,
  AwardItem: award,
  MartialArtCheckFrame: log,
  ProvokeRankFrame: ranks,
  ProvokeRankView: ranking,
  KickRankingItem: rankRow,
  KickFactionRankItem: rankRow,
};
