/*
 * Lays out the guides view, its popups and two item looks, and exports most of them by the name of
 * the class they belong to. Classes and skins meet through the ids: a part must keep the name
 * under which its class declares it. The layouts hold starting states and fixed measures; texts
 * that depend on grade or level are set by the classes.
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
import { RaiseLook, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import { Card, color, Lineup, MainAction, Popup, Showcase } from '#widgets/look/index';
import { platedCell } from '../core/platedCell.tsx';

/**
 * Height of the list at the top, taken from the cards in it so that the two can't drift apart.
 */
const LINE = SMALL_CARD.height;
const SKILL = 104;
/**
 * Top of the suit's heading. The card begins 14 below the list and is 104 high, so it ends at LINE
 * + 118; the heading at LINE + 146 leaves a gap of 28.
 */
const SUIT = LINE + SKILL + 42;

/**
 * Everything hangs from the top by LINE, SKILL and SUIT, so a change of one height moves what lies
 * below. Both lists use SoulGuideItem, but only the upper one gets the small card as its skin. The
 * cost line sits inside the main button's part, while the class shows and hides it by its own id.
 */
const guides = (
  <Skin>
    <Lineup right={0} height={LINE} itemRenderer="SoulGuideItem" itemRendererSkinName={smallCard} />
    <Card left={0} right={0} top={LINE + 14} height={SKILL}>
      <Part is="GrowthCell" id="skillIcon" left={2} verticalCenter={0} />
      <Group left={78} width={226} verticalCenter={0} layout={rows({ gap: 5 })}>
        <Label id="baseAttrLab" style="text" lineSpacing={4} />
        <Label id="sourceLab" style="quiet" size={15} maxLines={2} width={226} />
      </Group>
      <Group right={-8} verticalCenter={0} layout={columns({ gap: 0 })}>
        <Button id="showBtn" kind="entry" labelKey="looks_show" />
        <Button id="suitBtn" kind="entry" labelKey="ssuit3" />
        <Button id="upBtn" kind="entry" labelKey="guides_rise" />
      </Group>
    </Card>
    <Label id="suitNameLab" style="heading" size={20} horizontalCenter={0} top={SUIT} />
    <List
      id="memberList"
      itemRenderer="SoulGuideItem"
      horizontalCenter={0}
      top={SUIT + 34}
      layout={columns({ gap: 10 })}
    />
    <MainAction is="LookButton" id="activationBtn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * Width of the contents in the two wide popups; of their 432 it leaves 16 on each side.
 */
const WIDTH = 400;

/**
 * Three members of 130 make 390 and fit side by side into the 400 of the showcase without a gap.
 * Standing at its bottom, their 204 of 276 leave 72 at the top for name and power. The ground is
 * centred at 137 + 9 = 146, the same y at which the figure is placed. Grade and lock share one
 * spot above the name, so just one of them should be visible at a time.
 */
const MEMBER = { width: 130, height: 204 } as const;

/** Somebody in a land, without a ground of their own. */
const member = (
  <Skin {...MEMBER}>
    <Rectangle
      id="groundRect"
      width={92}
      height={18}
      radius={9}
      horizontalCenter={0}
      top={137}
      fillAlpha={0.75}
    />
    <Part is="SubjectView" id="subjectView" x={MEMBER.width / 2} y={146} tall={124} broad={124} />
    <Group left={3} right={3} bottom={8} height={40}>
      <Rectangle fill radius={8} color={0x141c2e} fillAlpha={0.88} lineColor={color.cardLine} />
      <Label id="nameLab" style="text" size={16} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group id="gradeGroup" horizontalCenter={0} bottom={42} height={22} minWidth={30}>
      <Rectangle fill radius={6} color={0x17131a} fillAlpha={0.9} lineColor={color.cardLine} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 6, right: 6 } })}>
        <Label id="gradeLab" style="button" size={17} />
      </Group>
    </Group>
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={24}
      height={24}
      horizontalCenter={0}
      bottom={42}
    />
    <Image id="wornImg" visible={false} />
    <Image id="redPointImg" visible={false} />
  </Skin>
);

/**
 * The order of the two toggles matches that in initView, where the second one means evolution. The
 * members use the same renderer as the main view, but with the skin above, so they appear as
 * figures standing in the scene. activationBtn has no label here because tellNeed chooses it by
 * grade.
 */
const suits = (
  <Popup titleKey="soul70" width={432}>
    <Lineup width={WIDTH} height={72} itemRenderer="SoulGuideSuitItem" />
    <Group layout={columns({ gap: 8 })}>
      <ToggleButton id="btn1" kind="choice" labelKey="ssuit3" minWidth={120} />
      <ToggleButton id="btn2" kind="choice" labelKey="soul71" minWidth={120} />
    </Group>
    <Showcase family="realm" view="dawn-moon-crystal-guides" width={WIDTH} height={276}>
      <Label id="nameLab" style="title" left={14} top={10} shadow={5} maxLines={1} shrinks maxWidth={376} />
      <Part is="PowerView" id="fightView" left={12} top={46} />
      <List
        id="memberList"
        itemRenderer="SoulGuideItem"
        itemRendererSkinName={member}
        horizontalCenter={0}
        bottom={0}
        layout={columns({ gap: 0 })}
      />
    </Showcase>
    <Part is="NowNext" id="nowNext" width={WIDTH} height={66} />
    <Label id="attrLab" style="gold" size={16} width={WIDTH} textAlign="center" lineSpacing={4} />
    <Label id="conLab" style="text" size={16} />
    <Part is="RaiseButton" id="activationBtn" kind="main" width={260} />
  </Popup>
);

/**
 * The skills and the text that stands in for them share the middle of one card; updateLine shows
 * the text only while the list is empty. The card's fixed height keeps the popup from changing
 * size with the first skill. upgradeBtn has its label here, since it reads the same at every
 * level.
 */
const rise = (
  <Popup titleKey="guides_rise" width={432}>
    <Lineup width={WIDTH} height={78} itemRenderer="SoulUpItem" />
    <Showcase family="realm" view="moon-stars-rise" width={WIDTH} height={200}>
      <Button id="previewBtn" kind="small" labelKey="soul72" left={10} top={10} />
    </Showcase>
    <Part is="NowNext" id="nowNext" width={WIDTH} height={66} />
    <Card width={WIDTH} height={124}>
      <List
        id="skillList"
        itemRenderer="SoulUpSkillItem"
        horizontalCenter={0}
        verticalCenter={0}
        layout={columns({ gap: 10 })}
      />
      <Label
        id="noSkillLab"
        style="quiet"
        textKey="guides_no_skill"
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Card>
    <Part is="CostLine" id="costLine" />
    <Part is="RaiseButton" id="upgradeBtn" kind="main" width={260} labelKey="store087" />
  </Popup>
);

/**
 * The name starts at 88 and may be 170 wide, so it ends at 258 at the latest and shrinks rather
 * than running into the percentage on the right. There is no button, as the popup only shows what
 * is to come.
 */
const preview = (
  <Popup titleKey="soul72">
    <Showcase family="realm" view="moon-stars-rise" width={392} height={220} />
    <Card width={392} height={86}>
      <Part is="GrowthCell" id="iconImg" left={8} verticalCenter={0} />
      <Label id="nameLab" style="heading" left={88} verticalCenter={0} maxLines={1} shrinks maxWidth={170} />
      <Group right={8} verticalCenter={0} layout={rows({ gap: 0, align: 'right' })}>
        <Label style="quiet" textKey="guides_growth" />
        <Label id="numView" style="number" size={34} />
      </Group>
    </Card>
  </Popup>
);

/**
 * The keys are class names and have to change along with them. The popup that raises a guide has
 * no layout of its own but fills in the shared RaiseLook.
 */
export const skins: Record<string, SkinData> = {
  SoulGuideView: guides,
  SoulGuideUpPopUi: RaiseLook({
    titleKey: 'store087',
    family: 'realm',
    view: 'dawn-moon-willow-guide',
    height: 210,
  }),
  SoulGuideSuitPopUi: suits,
  SoulUpView: rise,
  SoulUpItem: platedCell(true),
  SoulUpPreView: preview,
};
