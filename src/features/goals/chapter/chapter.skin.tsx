import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Actions, Card, CornerClouds, color, Frame, PanelGround, Popup } from '#widgets/look/index';

const DICE = [1, 2, 3, 4, 5, 6];
const PLACES = [1, 2, 3, 4, 5];

const panel = (
  <Frame height={706}>
    <Card left={0} right={0} top={0} height={106}>
      <Part is="ImageIcon" id="chapterIcon" width={72} height={72} verticalCenter={0} touchEnabled />
      <Label id="chapterProDescLab" textKey="task41" style="heading" size={20} left={88} top={0} />
      <Label id="chapterProLab" style="quiet" right={0} top={3} />
      <ProgressBar id="chapterBar" kind="thin" left={88} right={0} top={32} />
      <Label id="chapterRangeLab" style="quiet" left={88} top={54} />
    </Card>

    <Card left={0} right={0} top={116} height={118}>
      <Label id="descLab" style="gold" left={0} top={0} />
      <Label id="descLab1" style="quiet" left={0} top={24} />
      <Group id="stageGroup" left={0} right={96} top={54} height={44}>
        <ProgressBar id="stageBar" kind="thin" left={0} right={0} top={0} />
        <Label id="stageLab" style="quiet" right={0} top={20} />
      </Group>
      <Group right={0} bottom={0} layout={columns({ gap: 8 })}>
        <Button id="mapBtn" labelKey="chapter_map" kind="small" />
      </Group>
    </Card>

    <Card left={0} right={0} top={244} height={138}>
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id="goldIcon" width={24} height={24} />
        <Label id="goldLab" style="text" />
      </Group>
      <Group left={200} layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id="expIcon" width={24} height={24} />
        <Label id="expLab" style="text" />
      </Group>
      <List id="itemGroup" itemRenderer="GoodsNameRenderer" left={0} top={32} layout={columns({ gap: 14 })} />
      <Group id="skillGroup" right={0} top={32} width={150} height={84}>
        <Part is="ImageIcon" id="skillIcon" width={52} height={52} horizontalCenter={0} />
        <Label id="skillNameLab" style="text" size={16} horizontalCenter={0} top={54} />
        <Label id="skillChapterLab" style="quiet" size={14} right={0} top={0} />
      </Group>
    </Card>

    <Card left={0} right={0} top={392} height={178}>
      {PLACES.map((place) => (
        <Group left={0} right={0} top={(place - 1) * 24} height={24}>
          <Label text={String(place)} style="gold" size={17} left={4} />
          <Label id={`rankLab_${place}`} style="text" size={17} left={36} />
          <Label id={`levelTxt_${place}`} style="quiet" size={17} right={4} />
        </Group>
      ))}
      <Label id="nextLab" style="quiet" left={4} bottom={4} />
      <Button id="rankBtn" labelKey="task36" kind="small" right={0} bottom={0} />
    </Card>

    <Actions>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="jumpLab" style="quiet" />
        <Button id="jumpBtn" labelKey="chapter_roll" />
        <Button id="challengeBtn" labelKey="task43" kind="primary" />
        <Label id="challengeLab" style="quiet" />
      </Group>
    </Actions>

    <Group id="rollGroup" left={0} right={0} top={116} height={266}>
      <Rectangle fill radius={8} color={color.card} fillAlpha={0.92} lineColor={color.panelLine} />
      {DICE.map((die) => (
        <Image
          id={`rollImg_${die}`}
          source="task_json.dice_1_png"
          width={64}
          height={64}
          x={92 + ((die - 1) % 3) * 94}
          y={die > 3 ? 140 : 48}
        />
      ))}
      <Label id="rollLab" style="number" horizontalCenter={0} bottom={24} />
    </Group>
  </Frame>
);

const die = (
  <Skin width={140} height={140}>
    <Image
      id="dieImg"
      source="task_json.dice_1_png"
      width={96}
      height={96}
      anchorX={48}
      anchorY={48}
      x={70}
      y={70}
    />
  </Skin>
);

const ask = (
  <Popup titleKey="chapter_roll">
    <Label id="descLab" style="text" width={340} textAlign="center" lineSpacing={4} />
    <Part is="CountPicker" id="countPicker" />
    <Button id="sureBtn" labelKey="chapter_roll" kind="primary" />
  </Popup>
);

const ranking = (
  <Frame titleKey="task36" width={430} height={640}>
    <Label id="headLab1" textKey="task37" style="quiet" left={14} />
    <Label id="headLab2" textKey="task38" style="quiet" left={110} />
    <Label id="headLab3" textKey="task39" style="quiet" right={14} />
    <Scroller left={0} right={0} top={28} bottom={64} horizontal="off">
      <List id="rankList" layout={rows({ gap: 4, align: 'justify', virtual: true })} />
    </Scroller>
    <Label id="myRankLab" style="gold" left={4} bottom={28} />
    <Label id="myChapterLab" style="gold" right={4} bottom={28} />
    <Label id="noteLab" textKey="task40" style="quiet" size={15} horizontalCenter={0} bottom={0} />
  </Frame>
);

const place = (
  <Skin height={42}>
    <Card fill />
    <Image id="rankImg" width={34} height={34} left={12} verticalCenter={0} />
    <Label id="rankLab" style="quiet" left={12} verticalCenter={0} />
    <Label id="nameLab" style="text" left={110} verticalCenter={0} />
    <Label id="levelLab" style="gold" right={14} verticalCenter={0} />
  </Skin>
);

const won = (
  <Skin width={448}>
    <PanelGround />
    <CornerClouds />
    <Part is="TaskGoItem" id="goItem" left={14} right={14} top={0} />
  </Skin>
);

const wonRow = (
  <Skin width={420}>
    <Group left={0} right={0} layout={rows({ gap: 16, align: 'center', padding: { top: 18, bottom: 16 } })}>
      <Label id="levelLab" style="title" />
      <List
        id="goodsGroup"
        itemRenderer="GoodsNameRenderer"
        layout={tiles({ columns: 4, gap: 14, align: 'center' })}
      />
    </Group>
  </Skin>
);

const map = (
  <Frame titleKey="chapter_map" height={776}>
    <Scroller id="mapScroller" fill horizontal="off">
      <List id="mapList" layout={rows({ gap: 8 })} />
    </Scroller>
  </Frame>
);

const land = (
  <Skin width={436} height={660}>
    <Rectangle fill radius={8} color={color.card} lineColor={color.cardLine} />
    <Part is="ImageIcon" id="mapIcon" width={436} height={660} />
    <Group id="nodeGroup" fill />
  </Skin>
);

const node = (
  <Skin width={40} height={40}>
    <Rectangle
      fill
      radius={20}
      color={0x2a3743}
      lineColor={color.cardLine}
      lineWidth={2}
      states={{ passed: { color: 0x1d6b5b }, present: { color: 0xd9a441, lineColor: color.title } }}
    />
    <Label id="chapterLab" style="count" size={18} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TaskLeaderView: panel,
  TaskLeaderAnimeView: die,
  ChapterRollFrame: ask,
  ChapterRankFrame: ranking,
  ChapterRankItem: place,
  TaskGoPopUi: won,
  TaskGoItem: wonRow,
  ChapterMapPopUi: map,
  TaskMapItem: land,
  TaskMaprNodeItem: node,
};
