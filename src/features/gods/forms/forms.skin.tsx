/*
 * Describes the pages, rows and popups of the forms as plain data, without behaviour. The ids tie
 * them to the code: RozErAdPopui declares getBtn, skillBtn and fightView under the same names, and
 * the tests find parts by them too. Offsets are sums of a few shared constants, so a change to one
 * moves what stands below it on both pages. The strip at the bottom is one component that both
 * pages use.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import { Card, Laurels, MainAction, Popup, RowList, Showcase } from '#widgets/look/index';
import { FORM_LAND } from '../core/land.ts';

/**
 * Where the space under the lineup begins. The levels page puts the main skill right here, the
 * main page first its three buttons, 4 higher.
 */
const LINEUP = 100;
/**
 * Height of a skill and of a candidate; the pages add it to find the place of what follows such a
 * row.
 */
const ROW = 70;
/** Ways to what belongs to its skills. */
const WAYS = 44;
/**
 * Inner width of the popups, which are 28 wider and so measure 428. Candidates, scroller and
 * showcase fill it.
 */
const ROOM = 400;
/** The place of the one thing to do. */
const ACTION = 62;

/** The one thing to do with a form: it is taken or raised, or its god comes first. */
const Action = () => (
  <Group left={0} right={0} bottom={0} height={ACTION}>
    <Laurels id="noteLab" size={20} horizontalCenter={0} bottom={20} />
    <MainAction id="linkBtn" visible={false}>
      <Label id="conLab" style="text" width={126} maxLines={2} />
    </MainAction>
    <MainAction is="RaiseButton" id="upBtn" labelKey="public012">
      <Part is="CostLine" id="costItem" />
    </MainAction>
  </Group>
);

/**
 * The list of skills takes what is left: it starts at 100 + 44 + 70 + 6 = 220 and ends 66 above
 * the bottom, 4 clear of the strip with the action. goBtn lies over that strip, so it begins
 * hidden.
 */
const main = (
  <Skin>
    <SceneButtons land={FORM_LAND}>
      <Button id="attrBtn" kind="entry" labelKey="imm37" />
      <Part is="WarOrderButton" id="advanceBtn" warOrder={18} />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group left={0} right={0} top={LINEUP - 4} layout={columns({ gap: 8 })}>
      <Button id="masBtn" kind="small" percentWidth={34} />
      <Button id="skillBtn" kind="small" labelKey="forms_strike_all" percentWidth={33} />
      <Button id="helpBtn" kind="small" labelKey="forms_helpers" percentWidth={33} />
    </Group>
    <Part is="FlashSkillItem" id="majItem" left={0} right={0} top={LINEUP + WAYS} />
    <RowList
      id="skillGroup"
      itemRenderer="FlashSkillItem"
      gap={6}
      top={LINEUP + WAYS + ROW + 6}
      bottom={ACTION + 4}
      scrollerId="skillScroller"
    />
    <Button id="goBtn" kind="main" left={52} right={52} bottom={4} labelKey="forms_use" visible={false} />
    <Action />
  </Skin>
);

/**
 * From the top: the main skill from 100 to 170, now and next from 180 to 272, the card of helpers
 * from 282 to 406. The heights are fixed, so a taller part means moving those below it.
 */
const levels = (
  <Skin>
    <SceneButtons land={FORM_LAND}>
      <Button id="preBtn" kind="entry" labelKey="soul72" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Part is="FlashSkillItem" id="majItem" left={0} right={0} top={LINEUP} />
    <Part is="NowNext" id="nowNext" left={0} right={0} top={LINEUP + ROW + 10} height={92} />
    <Card left={0} right={0} top={LINEUP + ROW + 112} height={124} padding={[12, 8]}>
      <Label textKey="forms_helpers" style="gold" size={18} left={0} top={6} />
      <Button id="helpBtn" kind="small" labelKey="forms_choose" right={0} top={0} height={34} />
      <List
        id="helpList"
        itemRenderer="FlashUpHelpItem"
        layout={columns({ gap: 8 })}
        horizontalCenter={0}
        bottom={0}
      />
    </Card>
    <Action />
  </Skin>
);

const skill = (
  <Skin width={444} height={ROW}>
    <Card fill />
    <Part is="GrowthCell" id="cell" left={8} verticalCenter={0} />
    <Group left={84} right={12} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Label id="nameLab" style="heading" size={19} />
      <Label id="descLab" style="text" size={17} width={340} maxLines={1} />
    </Group>
    <Image id="majImg" source="icons/sign/claws.png" width={30} height={30} right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The box takes no touch itself, so a tap on it counts as a tap on the row.
 */
const candidate = (
  <Skin width={ROOM} height={ROW}>
    <Card fill />
    <Part is="GrowthCell" id="cell" left={8} verticalCenter={0} />
    <Label id="nameLab" style="heading" size={19} left={84} verticalCenter={0} />
    <CheckBox id="checkBox" right={14} verticalCenter={0} touchEnabled={false} />
  </Skin>
);

/**
 * The helpers stay in view while the candidates scroll: the scroller grows with its rows up to 330
 * and moves up and down only.
 */
const help = (
  <Popup titleKey="forms_helpers" width={ROOM + 28}>
    <List id="helpList" itemRenderer="FlashUpHelpItem" layout={columns({ gap: 5 })} />
    <Label id="powerLab" style="gold" size={18} />
    <Label textKey="forms_help_text" style="quiet" width={ROOM} textAlign="center" />
    <Scroller width={ROOM} maxHeight={330} horizontal="off">
      <List id="itemList" itemRenderer="FlashUpSeleItem" layout={rows({ gap: 6, align: 'justify' })} />
    </Scroller>
    <Button id="bestBtn" kind="main" width={260} labelKey="forms_help_best" />
  </Popup>
);

const back = (
  <Skin>
    <Image id="backImg" source="scene/backdrop_moon.jpg" fill alpha={0.6} touchEnabled={false} />
  </Skin>
);

/**
 * RozErAdPopui hides skillBtn and fightView if the form has no template; getBtn stays.
 */
const advert = (
  <Popup family="realm" titleKey="forms_praise" width={ROOM + 28}>
    <Showcase family="realm" view="frost-pagoda-rocks-praise" width={ROOM} height={250}>
      <Button id="skillBtn" kind="small" labelKey="forms_strike_all" left={10} top={10} />
    </Showcase>
    <Label textKey="forms_praise_text" style="text" size={19} />
    <Part is="PowerView" id="fightView" />
    <Button id="getBtn" kind="main" width={260} labelKey="forms_praise_go" />
  </Popup>
);

/**
 * The keys are looked up as strings: RozErAdPopui is what that popup hands to super,
 * FlashSkillItem what the list of skills names as its renderer. Renaming one side alone breaks the
 * link.
 */
export const skins: Record<string, SkinData> = {
  FlashMainView: main,
  FlashUpView: levels,
  FlashSkillItem: skill,
  FlashUpSeleItem: candidate,
  FlashHelpPopui: help,
  FlashBackView: back,
  RozErAdPopui: advert,
};
