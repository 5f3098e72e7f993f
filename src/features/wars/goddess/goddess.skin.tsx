/*
 * Describes the looks of the goddess screens as plain data built from JSX, without behaviour. Each
 * look is stored under a name in skins at the end, and the ids inside it are the names by which
 * classes such as those in popups.ts reach their parts. Parts named by "is" or itemRenderer are
 * found by registered name; StageRow and GoddessWarEquipItem are registered in parts.ts.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { RaiseLook } from '#widgets/growth/looks/index';
import { Card, Laurels, OnShow, Popup, RedDot, Showcase } from '#widgets/look/index';

/**
 * Size of one cell, from which its insides are placed: the picture stands at x 52.5 and y 76, and
 * the label may be 97 wide. Four cells with gaps of 8 take 444 in the list of the view.
 */
const PIECE = { width: 105, height: 112 } as const;

/** Something that she wears, over its step and grade. */
const piece = (
  <Skin {...PIECE}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="subjectView" x={PIECE.width / 2} y={PIECE.height - 36} tall={62} broad={80} />
    <Group id="gradeGroup" left={1.5} right={1.5} bottom={1.5} height={28}>
      <Rectangle fill radius={8} round="bottom" color={0x17131a} fillAlpha={0.86} />
      <Label
        id="gradeLab"
        style="text"
        size={15}
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={PIECE.width - 8}
      />
    </Group>
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={22}
      height={22}
      horizontalCenter={0}
      bottom={4}
    />
    <Image id="wornImg" visible={false} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Bands from the top down: tabs, stages from 56 to 132, pieces from 144 to 256, skill from 268 to
 * 354, two buttons from 362 to 402. The foot is shared: waitLab and maxGradeTip lie over the place
 * of the offering buttons, so the view has to show one or the other.
 */
const view = (
  <Skin>
    <Group left={0} top={0} layout={columns({ gap: 8, align: 'middle' })}>
      <ToggleButton id="lastBtn" kind="choice" labelKey="goddess_war_3" minWidth={126} />
      <ToggleButton id="nextBtn" kind="choice" labelKey="goddess_war_2" minWidth={126} />
    </Group>
    <Group right={0} top={2} layout={columns({ gap: 6, align: 'middle' })}>
      <Button id="attrBtn" kind="pill" labelKey="beasts_attributes" />
    </Group>
    <Group left={0} right={0} top={56} height={76}>
      <Card fill />
      <Part is="StageRow" id="stageRow" left={16} top={6} />
      <Label id="levelLab" style="gold" size={18} left={14} bottom={9} />
      <Part is="LevelBar" id="culPro" left={110} right={12} bottom={9} />
    </Group>
    <List id="equipList" itemRenderer="GoddessWarEquipItem" left={0} top={144} layout={columns({ gap: 8 })} />
    <Card left={0} right={0} top={268} height={86} padding={[12, 0]}>
      <Part is="GrowthCell" id="skillBtn" left={0} verticalCenter={0} />
      <Group left={78} right={0} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="skillLab" style="gold" size={19} />
        <Label id="skillDescLab" style="quiet" size={16} width={334} maxLines={2} shrinks />
      </Group>
    </Card>
    <Group left={0} right={0} top={362} height={40} layout={columns({ gap: 8, align: 'middle' })}>
      <Button id="nextShowBtn" kind="pill" labelKey="goddess_war_1" />
      <Button id="showBtn" kind="pill" labelKey="goddess_show" />
    </Group>
    <Part is="CostLine" id="costLine" left={4} bottom={12} />
    <Part
      is="RaiseButton"
      id="upLvBtn"
      kind="plain"
      labelKey="goddess_offer"
      holds
      left={112}
      width={130}
      bottom={8}
    />
    <Part
      is="RaiseButton"
      id="oneKeyUpLvBtn"
      kind="main"
      labelKey="goddess_offer_all"
      left={252}
      right={0}
      bottom={2}
    />
    <Label
      id="waitLab"
      style="heading"
      size={20}
      textKey="goddess_waits_short"
      horizontalCenter={0}
      bottom={20}
    />
    <Laurels id="maxGradeTip" textKey="goddess_done" horizontalCenter={0} bottom={16} />
  </Skin>
);

/**
 * It has no title of its own here, as GoddessWarAttrView writes the title with the name of the
 * stage and fills attrdesc.
 */
const attributes = (
  <Popup family="realm" width={340}>
    <Card width={308} padding={[14, 12]}>
      <Label id="attrdesc" style="text" lineSpacing={5} />
    </Card>
  </Popup>
);

/**
 * GoddessWarNextShowPop shifts showGroup by the offset of each figure. The group keeps that shift
 * away from the popup's own frame.
 */
const next = (
  <Popup family="realm" titleKey="goddess_next">
    <Group id="showGroup">
      <Showcase family="realm" view="aurora-gate-lotus-goddess" width={388} height={300} />
    </Group>
  </Popup>
);

/**
 * Keys are the names of classes. The type takes any string as a key, so the compiler won't notice
 * a misspelt one.
 */
export const skins: Record<string, SkinData> = {
  GoddessWarView: view,
  GoddessWarEquipItem: piece,
  GoddessWarUpPopUI: RaiseLook({ titleKey: 'goddess_piece', family: 'realm', view: 'aurora-lotus-jewel' }),
  GoddessWarAttrView: attributes,
  GoddessWarNextShowPop: next,
};
