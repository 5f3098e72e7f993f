/*
 * Describes, as plain data, how the screens of a war between a red and a blue camp are laid out:
 * the lobby, the displays on the map and the popups. Small functions build the pieces that recur,
 * mostly once per camp, and the skins put them together. The record at the end files each skin
 * under a name, which a view class passes to its constructor or a list gives as its itemRenderer.
 * The ids are the other half of that contract: FairylandMapBar, for one, declares fields called
 * exactly like the ids in its skin. An id or a key can therefore only be renamed together with the
 * code that uses it.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import {
  CampGround,
  Card,
  CardGround,
  camps,
  color,
  DarkPlate,
  Frame,
  familyColor,
  MainAction,
  Popup,
  RowList,
} from '#widgets/look/index';

/**
 * Width the lobby's board is reckoned with, and that of the ranking board. The lobby's groups
 * stretch by left and right, but each camp takes its width from here.
 */
const WIDTH = 444;
const { red, blue } = camps;

// The lobby

/** One half of the board: whoever comes takes a light of it. */
const CAMP = 140;
/**
 * Each camp is 444 / 2 - 26 = 196 wide, so at a full width of 444 a gap of 52 stays between them.
 * The round plate in the middle measures 72 and thus covers 10 of either camp. The id of the seats
 * is put together from the side, giving redSeats and blueSeats, so the side's spelling is part of
 * what the view relies on.
 */
const camp = (side: 'red' | 'blue'): PartData => (
  <Group width={WIDTH / 2 - 26} height={CAMP} {...(side === 'red' ? { left: 0 } : { right: 0 })}>
    <CampGround camp={side} lineWidth={1.5} />
    <Label
      style="title"
      size={24}
      textColor={camps[side].light}
      textKey={`fairyland_${side}`}
      horizontalCenter={0}
      top={12}
    />
    <Part is="SeatRow" id={`${side}Seats`} width={124} height={46} horizontalCenter={0} bottom={22} />
  </Group>
);

/**
 * Only the shell with its title, tabs and scenery. What is played with sits in the lobby skin,
 * which feature.ts registers separately as the tab with index 0.
 */
const frame = (
  <Frame
    family="battle"
    titleKey="fairyland_title"
    height={756}
    tabs
    scene={{ view: 'peony-arch-willow-petals', hours: ['dawn', 'aurora'], relic: 'banners', height: 200 }}
  />
);

/**
 * The rows below the board are placed by sums on CAMP: the board ends at 58 + 140 = 198, the times
 * start at 206 and end at 234, and the reward card starts at 240. Raising CAMP moves them along,
 * while a change to the board's top of 58 has to be carried into the 66 and the 100 by hand. The
 * label with the count is drawn after both camps, so that its plate lies over their inner edges.
 */
const lobby = (
  <Skin>
    <Group left={0} right={0} top={0} height={44} layout={columns({ gap: 8, align: 'middle' })}>
      <ToggleButton id="battleBtn1" kind="choice" labelKey="fairysland24" minWidth={126} />
      <ToggleButton id="battleBtn2" kind="choice" labelKey="fairysland25" minWidth={126} />
    </Group>
    <Group right={0} top={0} height={44} layout={columns({ gap: 6, align: 'middle' })}>
      <Button id="scoreBtn" kind="pill" labelKey="462" />
      <Button id="helpBtn" kind="round" label="?" />
    </Group>
    <Group id="matchGroup" left={0} right={0} top={58} height={CAMP}>
      {camp('red')}
      {camp('blue')}
      <Group horizontalCenter={0} verticalCenter={0} width={72} height={72}>
        <DarkPlate radius={36} />
        <Label
          id="gatheredLab"
          style="number"
          size={22}
          textColor={color.title}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
    </Group>
    <Group left={0} right={0} top={CAMP + 66} height={28}>
      <Label id="timeLab" style="gold" left={4} top={2} />
      <Label id="elapsedLab" style="text" right={4} top={2} />
    </Group>
    <Group left={0} right={0} top={CAMP + 100} height={118}>
      <Card fill />
      <Label style="gold" textKey="fairyland_victory" left={14} top={10} />
      <Part is="PreviewList" id="rewardList" left={12} width={290} top={36} />
      <Image source="relic/chest.png" width={66} height={66} right={27} top={6} touchEnabled={false} />
      <Button id="rewardBtn" kind="small" labelKey="107" minWidth={96} right={12} bottom={8} />
    </Group>
    <Label id="countLab" style="text" horizontalCenter={0} bottom={68} />
    <MainAction id="startBtn" />
  </Skin>
);

// On the map

const half = (side: 'red' | 'blue'): PartData => {
  // The two halves mirror each other: the caption keeps to the outer edge and the towers to the
  // inner one, where the clock is. For red that means left 10 for the caption and right 10 for the
  // towers, for blue the reverse. The bar spans the half in both cases and differs only in its
  // kind.
  const isRed = side === 'red';
  const place = isRed ? { left: 10 } : { right: 10 };
  const { light } = isRed ? red : blue;
  return (
    <Group {...(isRed ? { left: 0 } : { right: 0 })} width={188} height={62}>
      <Rectangle fill radius={10} color={isRed ? red.dark : blue.dark} fillAlpha={0.86} lineColor={light} />
      <Label id={`${side}Lab`} style="text" bold {...place} top={7} />
      <Group
        {...(isRed ? { right: 10 } : { left: 10 })}
        top={5}
        layout={columns({ gap: 4, align: 'middle' })}
      >
        <Image source="relic/tower.png" width={24} height={24} />
        <Label id={`${side}TowerLab`} style="number" size={20} />
      </Group>
      <ProgressBar id={`${side}Bar`} kind={isRed ? 'life' : 'thin'} left={10} right={10} bottom={9} />
    </Group>
  );
};

/**
 * The widths add up to the skin's 470: two halves of 188 leave 94 in the middle, and the clock's
 * plate of 82 stands there with 6 free on either side. Widening one of them makes the plate
 * overlap the halves.
 */
const rate = (
  <Skin width={470} height={62}>
    {half('red')}
    {half('blue')}
    <Group horizontalCenter={0} top={8} width={82} height={46}>
      <DarkPlate radius={10} />
      <Label
        id="timeLab"
        style="number"
        size={24}
        textColor={color.title}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
  </Skin>
);

/**
 * The list finds the skin and class of its rows by the string in itemRenderer, so this has to stay
 * equal to the key FairylandTowerItem at the end.
 */
const towers = (
  <Skin>
    <List id="towerList" itemRenderer="FairylandTowerItem" layout={rows({ gap: 6 })} />
  </Skin>
);

/**
 * Without a state the tower is drawn in neutral grey. The states red and blue replace just the
 * fill and the outline, so the width, the radius and the opacity given here hold for all three
 * looks.
 */
const tower = (
  <Skin width={58} height={64}>
    <Rectangle
      fill
      radius={10}
      color={0x26292e}
      fillAlpha={0.8}
      lineColor={color.cardLine}
      lineWidth={2}
      states={{
        red: { color: red.dark, lineColor: red.light },
        blue: { color: blue.dark, lineColor: blue.light },
      }}
    />
    <Image id="towerImg" source="relic/tower.png" width={42} height={42} horizontalCenter={0} top={4} />
    <ProgressBar id="proBar" kind="gold" left={5} right={5} bottom={4} />
  </Skin>
);

/**
 * One caption with its value at the opposite end. At 170 wide and 10 from the left it leaves 10
 * free in the panel of 190. The id becomes the field through which FairylandMapBar writes the
 * value.
 */
const line = (caption: 'teamcopy17' | 'harry29' | 'harry11', id: string): PartData => (
  <Group width={170} height={20}>
    <Label style="quiet" size={16} textKey={caption} left={0} />
    <Label id={id} style="text" size={16} right={0} />
  </Group>
);

/**
 * The leader's panel opens to the left of the buttons: from x = -196 and with a width of 190 it
 * ends at -6, which leaves a gap of 6. It is kept out of the layout so that showing or hiding it
 * doesn't shift the column of buttons. Its heading and the button that toggles it share the key
 * fairyland_leader.
 */
const bar = (
  <Skin>
    <Group id="gradeGroup" x={-196} width={190} height={96} includeInLayout={false}>
      <CardGround radius={10} fillAlpha={0.84} lineColor={color.title} />
      <Group left={10} top={8} layout={rows({ gap: 4 })}>
        <Label style="gold" size={16} textKey="fairyland_leader" />
        {line('teamcopy17', 'nameLab')}
        {line('harry29', 'killLab')}
        {line('harry11', 'scoreLab')}
      </Group>
    </Group>
    <Group layout={rows({ gap: 2, align: 'right' })}>
      <Button id="skillBtn" kind="pill" labelKey="fairyland_skills" minWidth={96} />
      <Button id="invincibleBtn" kind="pill" labelKey="fairyland_leader" minWidth={96} />
      <Button id="statBtn" kind="pill" labelKey="fairyland_stats" minWidth={96} />
      <Button id="scoreBtn" kind="pill" labelKey="107" minWidth={96} />
    </Group>
  </Skin>
);

/**
 * FairylandPlayerView fills this list with two entries, and FairylandPlayerItem decides by the
 * position of a row what it shows.
 */
const players = (
  <Skin>
    <List id="playerList" itemRenderer="FairylandPlayerItem" layout={columns({ gap: 8 })} />
  </Skin>
);

/**
 * The button takes the strip above the fighter, who starts at 34. Both ids are fields of
 * FairylandPlayerItem.
 */
const player = (
  <Skin width={132} height={82}>
    <Button id="listBtn" kind="pill" left={0} right={0} top={0} />
    <Part is="FighterItem" id="fighterItem" top={34} />
  </Skin>
);

/**
 * Three columns of 48 with two gaps of 8 make 160, and with 15 at the left that leaves 15 at the
 * right of the 190. Downwards, four rows take 4 * 48 + 3 * 8 = 216 and end at 232 of 236, so
 * twelve heads fit on a plate.
 */
const heads = (id: 'redList' | 'blueList', { dark, light }: typeof red | typeof blue): PartData => (
  <Group width={190} height={236}>
    <Rectangle fill radius={12} color={dark} fillAlpha={0.9} lineColor={light} lineWidth={2} />
    <List
      id={id}
      itemRenderer="FairylandWaitItem"
      left={15}
      top={16}
      layout={tiles({ columns: 3, gap: 8, columnWidth: 48, rowHeight: 48 })}
    />
  </Group>
);

/**
 * Two plates of 190 and a gap of 28 give the width of 408. The plates end at 236 and the strip
 * with the time starts at 296 - 46 = 250, so a taller plate needs a taller skin.
 */
const wait = (
  <Skin width={408} height={296}>
    <Group layout={columns({ gap: 28 })}>
      {heads('redList', red)}
      {heads('blueList', blue)}
    </Group>
    <Group left={40} right={40} bottom={0} height={46}>
      <DarkPlate radius={23} />
      <Label id="timeLab" style="title" size={22} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * The ring comes after the head so that it is drawn over it. Its fill is fully transparent, or it
 * would hide the head, and a radius of 24 on a side of 48 makes it a circle.
 */
const waiting = (
  <Skin width={48} height={48}>
    <Part is="HeadCell" id="headCell" fill />
    <Rectangle id="ownImg" fill radius={24} color={0} fillAlpha={0} lineColor={color.title} lineWidth={3} />
  </Skin>
);

/**
 * Red is the look without a state, and blue is a state that replaces both colours. A notice for
 * the blue camp therefore has to set that state, while one for red needs none.
 */
const notice = (
  <Skin width={380} height={72}>
    <CampGround
      camp="red"
      radius={36}
      lineWidth={2}
      states={{ blue: { color: blue.dark, lineColor: blue.light } }}
    />
    <Part is="HeadCell" id="headCell" width={56} height={56} left={10} verticalCenter={0} />
    <Label id="nameLab" style="title" size={22} left={80} top={10} />
    <Label id="descLab" style="text" left={80} top={40} />
  </Skin>
);

// Popups

const SCROLL = 420;

/**
 * The points start out as 0, whereas the jade label has no text until the popup's code sets one.
 * Rows are skins of the width SCROLL, and the popup adds 28 to it for its margins.
 */
const skills = (
  <Popup family="battle" width={SCROLL + 28} titleKey="fairysland27">
    <Label style="quiet" textKey="fairysland26" />
    <Group layout={columns({ gap: 10, align: 'middle' })}>
      <Image id="pointImg" width={30} height={30} />
      <Label id="pointLab" style="gold" text="0" />
      <Image id="jadeImg" width={30} height={30} />
      <Label id="jadeLab" style="gold" />
    </Group>
    <List id="castList" itemRenderer="FairylandSkillItem" layout={rows({ gap: 8 })} />
  </Popup>
);

/**
 * The name, the description, the price's picture and the button are ids to be filled for each row;
 * only the sizes and places are fixed here. The description wraps within 216, which keeps a long
 * text from running on under the button.
 */
const skill = (
  <Skin width={SCROLL} height={76}>
    <CardGround />
    <Image id="skillImg" width={52} height={52} left={12} verticalCenter={0} tint={familyColor.accent} />
    <Label id="nameLab" style="text" bold left={78} top={10} />
    <Label id="descLab" style="quiet" size={16} left={78} top={34} width={216} wordWrap />
    <Image id="costImg" width={28} height={28} right={100} verticalCenter={0} />
    <Button id="useBtn" kind="smallPrimary" right={10} verticalCenter={0} />
  </Skin>
);

/**
 * Left edges of the three number columns, shared by the heading and the rows so that captions and
 * values stay in line. The name before them starts at 58 and may take 140, so it ends at 198,
 * short of the score at 206.
 */
const HEAD = { score: 206, kill: 284, help: 352 } as const;

/**
 * One value used in both the table during the match and the one at its end, so a change here shows
 * in both.
 */
const heading = (
  <Group width={SCROLL} height={22}>
    <Label style="quiet" size={16} textKey="teamcopy17" left={62} />
    <Label style="quiet" size={16} textKey="harry11" left={HEAD.score} />
    <Label style="quiet" size={16} textKey="harry29" left={HEAD.kill} />
    <Label style="quiet" size={16} textKey="fairyland_helps" left={HEAD.help} />
  </Group>
);

/**
 * A row of either table. The children go in last, over the other parts; without them the row is
 * the plain one of the running match. Red is the look without a state and blue replaces the
 * colour. The name shrinks to stay on its one line.
 */
const standing = (children?: PartChildren) => (
  <Skin width={SCROLL} height={42}>
    <Rectangle fill radius={6} color={red.dark} fillAlpha={0.55} states={{ blue: { color: blue.dark } }} />
    <Image id="rankImg" width={32} height={32} left={12} verticalCenter={0} />
    <Label id="rankLab" style="number" size={20} left={20} verticalCenter={0} />
    <Label id="nameLab" style="text" left={58} verticalCenter={0} maxLines={1} shrinks maxWidth={140} />
    <Label id="scoreLab" style="gold" left={HEAD.score} verticalCenter={0} />
    <Label id="killLab" style="text" left={HEAD.kill} verticalCenter={0} />
    <Label id="helpLab" style="text" left={HEAD.help} verticalCenter={0} />
    {children}
  </Skin>
);

/**
 * The list is as wide as its rows and the heading. All three take SCROLL, as the columns would
 * otherwise drift apart.
 */
const standings = (
  <Popup family="battle" width={SCROLL + 28} titleKey="fairyland_stats">
    {heading}
    <RowList id="rankList" itemRenderer="FairylandAtkRankItem" gap={4} width={SCROLL} height={420} />
  </Popup>
);

const steps = (
  <Popup family="battle" width={SCROLL + 28}>
    <List id="scoreList" itemRenderer="FairylandScoreItem" layout={rows({ gap: 8 })} />
  </Popup>
);

/**
 * The state reached only changes the outline to mark a step. Nothing in the skin sets it, so the
 * row's code has to do that by this very name.
 */
const step = (
  <Skin width={SCROLL} height={112}>
    <CardGround states={{ reached: { lineColor: color.good, lineWidth: 2 } }} />
    <Label id="titleLab" style="text" left={14} top={8} />
    <Label id="descLab" style="quiet" right={14} top={8} />
    <Part is="PreviewList" id="rewardList" left={12} width={390} top={36} />
  </Skin>
);

/**
 * There is no closing cross, so the way on leads through sureBtn. The table is 250 high instead of
 * 420, since the result, both scores, the rewards and the button need room too.
 */
const over = (
  <Popup family="battle" width={SCROLL + 28} titleKey="fairyland_title" close={false}>
    <Label id="resultLab" style="title" size={26} states={{ won: { textColor: color.title } }} />
    <Group layout={columns({ gap: 22, align: 'middle' })}>
      <Label id="redLab" style="number" size={38} textColor={red.light} />
      <Label style="quiet" text=":" size={30} />
      <Label id="blueLab" style="number" size={38} textColor={blue.light} />
    </Group>
    {heading}
    <RowList id="rankList" itemRenderer="FairylandOverItem" gap={4} width={SCROLL} height={250} />
    <Part is="PreviewList" id="rewardList" width={SCROLL} />
    <Button id="sureBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * Both badges stand at the row's right end, told apart by their distance from it. With a width of
 * 26 the crown at 26 reaches from 368 to 394 of the 420, and the trophy at 2 from 392 to 418.
 */
const honour = (id: 'mvpImg' | 'hvpImg', source: string, right: number): PartData => (
  <Image id={id} source={source} width={26} height={26} right={right} verticalCenter={0} />
);

/**
 * The board takes the lobby's WIDTH of 444, not the 420 of the other tables, and the popup is
 * widened to match.
 */
const ranking = (
  <Popup family="battle" width={WIDTH + 28} titleKey="462">
    <Part is="RankBoard" id="board" width={WIDTH} height={520} />
    <Label style="quiet" textKey="fairyland_weekly" width={SCROLL} textAlign="center" />
  </Popup>
);

/**
 * Two lists under headings of their own: the upper one uses the common row ClaimRow, the lower one
 * a row belonging to this feature.
 */
const rewards = (
  <Popup family="battle" width={SCROLL + 48} titleKey="107">
    <Label style="gold" textKey="fairyland_week" />
    <List id="trackList" itemRenderer="ClaimRow" layout={rows({ gap: 6 })} />
    <Label style="gold" textKey="fairyland_today" />
    <List id="taskList" itemRenderer="FairylandRewardItem" layout={rows({ gap: 6 })} />
  </Popup>
);

/**
 * The keys are looked up as strings, so the compiler doesn't notice a misspelt one. The function
 * standing is called once for each of the two tables, and only the row of the final one gets the
 * badges.
 */
export const skins: Record<string, SkinData> = {
  FairylandFrame: frame,
  FairylandView: lobby,
  FairylandRateView: rate,
  FairylandTowerView: towers,
  FairylandTowerItem: tower,
  FairylandMapBar: bar,
  FairylandPlayerView: players,
  FairylandPlayerItem: player,
  FairylandWaitView: wait,
  FairylandWaitItem: waiting,
  FairylandTipsPopUi: notice,
  FairylandSkillPopUi: skills,
  FairylandSkillItem: skill,
  FairylandAtkRankPopUi: standings,
  FairylandAtkRankItem: standing(),
  FairylandScorePopUi: steps,
  FairylandScoreItem: step,
  FairylandOverPopUi: over,
  FairylandOverItem: standing([
    honour('mvpImg', 'icons/seat/crown.png', 26),
    honour('hvpImg', 'icons/seat/trophy.png', 2),
  ]),
  FairylandRankPopUi: ranking,
  FairylandRewardPopUi: rewards,
};
