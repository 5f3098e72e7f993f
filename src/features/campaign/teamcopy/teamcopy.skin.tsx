/*
 * Describes the looks of the six team copy views and gives them out by name. The ids are the link
 * to the code: a view's declared fields, such as enterBtn or seatList, carry the same names as the
 * parts here, so renaming one side alone leaves a field without its part. Parts given by “is” name
 * a widget instead of describing it.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Podium, Popup, ResultPanel } from '#widgets/look/index';

/** Those who have come furthest, what a wave brings, and the way there. */
const view = (
  <Skin>
    <Podium id="topList" top={16} />
    <Card left={0} right={0} top={298} height={48} padding={[14, 0]}>
      <Label id="recordLab" style="text" verticalCenter={0} />
      <Button id="rankBtn" kind="pill" labelKey="teamcopy10" right={0} verticalCenter={0} />
    </Card>
    <Part is="PreviewList" id="previewList" left={0} width={282} top={360} scaleX={0.8} scaleY={0.8} />
    <Part is="TriesView" id="triesView" right={0} top={360} />
    <Part is="TimeLabel" id="resetLab" style="quiet" right={0} top={404} />
    <Label id="privilegeLab" style="quiet" left={0} bottom={66} />
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <Button id="sweepBtn" kind="plain" labelKey="boss1" />
      <Button id="enterBtn" kind="main" labelKey="teamcopy4" />
    </Group>
  </Skin>
);

/**
 * The row has no fixed number of seats; TeamMatchFrame supplies three entries.
 */
const match = (
  <Popup titleKey="team_match" width={330}>
    <List id="seatList" itemRenderer="PlayerSeat" layout={columns({ gap: 8 })} />
    <Label style="quiet" textKey="team_together" width={300} textAlign="center" />
  </Popup>
);

const rank = (
  <Popup titleKey="renown14" width={468}>
    <Part is="RankBoard" id="board" width={436} height={480} />
    <Label style="quiet" textKey="teamcopy39" />
  </Popup>
);

/**
 * ResultsYmgFrame itself declares only headCell and mvpLab; the description and the rows aren't
 * among its own fields. The list scrolls once it is higher than 300.
 */
const results = (
  <ResultPanel>
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Part is="HeadCell" id="headCell" width={56} height={56} />
      <Label id="mvpLab" style="text" />
    </Group>
    <Label id="descLab" style="title" percentWidth={100} textAlign="center" />
    <Scroller id="rowScroller" maxHeight={300} horizontal="off">
      <List id="rowList" width={436} itemRenderer="ResultRow" layout={rows({ gap: 8, align: 'center' })} />
    </Scroller>
  </ResultPanel>
);

/**
 * Its fixed size lets TeamCopyPassView centre it at the top of the map.
 */
const pass = (
  <Skin width={250} height={36}>
    <Card fill>
      <Label id="passLab" style="count" size={17} horizontalCenter={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The group has no size and the label is centred on it, so the scaling from 3 down to 1 happens
 * around the number's middle. With a real width and height it would grow from the upper left
 * corner instead.
 */
const passNumber = (
  <Skin>
    <Group id="numberGroup" width={0} height={0}>
      <Label id="passLab" style="number" size={58} stroke={4} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * The keys must match the names the views pass to their base class, such as 'TeamCopyPassView'.
 */
export const skins: Record<string, SkinData> = {
  TeamCopyFrame: view,
  TeamMatchFrame: match,
  TeamCopyRankFrame: rank,
  ResultsYmgFrame: results,
  TeamCopyPassView: pass,
  CpCopyMapPassView: passNumber,
};
