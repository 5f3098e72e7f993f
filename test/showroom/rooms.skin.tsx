/*
 * Describes sample frames in the looks of several families, with long German texts. `room` gives a
 * frame its family, scene, height and one main button, and puts the body it is handed before that
 * button. `list` builds a body that several can share: a scrolled virtual list which leaves 70
 * free at the bottom, with an `Empty` beside it. `skins` gathers the frames under ids that
 * `rooms.ts` uses as frame names. The class there finds the parts by ids such as `bodyList`,
 * `topList` or `track`, and passes over those that a frame lacks.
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
  type PartChildren,
  type PartProps,
  ProgressBar,
  rows,
  Scroller,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  Empty,
  type FamilyName,
  Frame,
  Gallery,
  InputField,
  MainAction,
  PaidBar,
  Ring,
  Road,
  type SceneLook,
  Wheel,
} from '#widgets/look/index';

/** A frame with one body, higher than most, and with one thing to do. */
const room = (family: FamilyName, scene: SceneLook, height: number, children: PartChildren): SkinData => (
  <Frame family={family} scene={scene} height={height} tabs>
    {children}
    <MainAction id="actBtn" label="Auf Stufe 125 schmieden">
      <Image source="relic/emerald.png" width={40} height={40} />
      <Label style="number" text="36" />
    </MainAction>
  </Frame>
);

/** In the family, of which the shop has its own boards. */
const list = (itemRenderer: PartProps<'List'>['itemRenderer']) => (
  <Group fill bottom={70}>
    <Scroller fill horizontal="off">
      <List id="bodyList" itemRenderer={itemRenderer} layout={rows({ virtual: true })} />
    </Scroller>
    <Empty />
  </Group>
);

/** Whatever can be pressed, filled in or read. */
const pieces = (
  <Frame family="clan" scene={{ view: 'gate-lantern', relic: 'lantern' }} height={776} tabs>
    <Card left={0} right={0} top={0} height={186}>
      <Label text="Geschenkcode eingeben" style="heading" />
      <InputField
        id="codeInput"
        prompt="Buchstaben und Ziffern"
        maxChars={12}
        place={{ left: 0, right: 0, top: 42 }}
      />
      <CheckBox label="Das Geschenk mit der Post schicken" top={88} />
      <Button kind="small" label="Schicken" right={0} bottom={0} />
    </Card>
    <Group left={0} right={0} top={198} layout={rows({ gap: 12 })}>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Button kind="primary" label="Beginnen" />
        <Button kind="gold" label="Kaufen" />
        <Button label="Lieber nicht" />
      </Group>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Button kind="primary" label="Noch nicht" enabled={false} />
        <Button kind="smallPrimary" label="Abholen" />
        <Button kind="small" label="Hin" />
        <Button kind="round" label="?" />
      </Group>
      <CheckBox label="Angekreuzt" selected />
      <ProgressBar width={444} value={64} />
      <ProgressBar width={444} kind="thin" value={100} />
      <ProgressBar width={444} kind="life" value={38} />
      <ProgressBar width={444} kind="gold" value={2} />
      <ProgressBar width={444} kind="family" value={50} />
    </Group>
  </Frame>
);

/**
 * A key is at once the name of the skin, the id of a frame and, where there is a `bodyList`, the
 * key of its data in `bodies`. So a new frame with a `bodyList` needs an entry there, or filling
 * it throws; `ShowWheel` and `ShowShop` have none and need none. No key may end in `Empty`, since
 * `rooms.ts` adds that ending for the twin without data and cuts it off again to find the skin.
 * `ShowRealm` has no children because its `bodyList` comes with the scene, through `road`.
 */
export const skins: Record<string, SkinData> = {
  ShowPieces: pieces,
  ShowForge: room(
    'forge',
    { view: 'pagoda', relic: 'sword-smithing' },
    750,
    <Group fill>
      <Ring id="bodyList">
        <Part is="SubjectView" id="ownView" tall={196} x={222} y={266} />
      </Ring>
      <Part is="NowNext" id="nowNext" left={0} right={0} bottom={76} />
    </Group>,
  ),
  ShowCompanions: room(
    'companions',
    { view: 'willow-pavilion', beast: 'phoenix' },
    780,
    <Gallery id="bodyList" bottom={70} />,
  ),
  ShowRealm: room('realm', { view: 'pagoda', road: { id: 'bodyList' } }, 740, []),
  ShowRoad: room(
    'battle',
    { view: 'gate', beast: 'tiger', height: 140 },
    800,
    <Road family="battle" view="gate" id="bodyList" top={0} height={506} />,
  ),
  ShowBattle: room('battle', { view: 'gate', podium: { id: 'topList' } }, 780, list('RankRow')),
  ShowClan: room('clan', { view: 'pavilion-pine', relic: 'love-letter' }, 720, list('ClaimRow')),
  ShowWheel: room(
    'festival',
    { view: 'pine-lantern', relic: 'firework' },
    800,
    <Wheel horizontalCenter={0} />,
  ),
  ShowShop: room(
    'shop',
    { view: 'pine', beast: 'panda' },
    760,
    <Part is="ShopShelf" id="shelf" fill bottom={70} />,
  ),
  ShowFestival: room(
    'festival',
    { view: 'gate', beast: 'rabbit' },
    650,
    <Group fill>
      <Part is="RewardTrack" id="track" left={0} right={0} top={0} />
      <PaidBar bottom={70}>
        <Image source="goods_json.cell_lock_png" width={22} height={22} />
        <Label style="heading" size={21} text="Blütenpass der Gönner" />
        <Group />
        <Group />
      </PaidBar>
    </Group>,
  ),
};
