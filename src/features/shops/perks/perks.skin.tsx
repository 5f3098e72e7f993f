/*
 * Describes how the perk screens look, as a table from screen name to skin. Most entries come from
 * two builders: place makes a full frame with a scene, and question makes a small popup under a
 * picture. Both leave the description and the gift controls to GiftParts, so these screens share
 * one set of parts. The download popup and the poster for other games are written out by hand,
 * because they have buttons of their own.
 */
import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartProps,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { GiftParts } from '#widgets/gifts/index';
import { Frame, Popup, Showcase } from '#widgets/look/index';

/**
 * Taken from the props of a Label, so a text key that the engine's labels do not accept fails to
 * compile here too.
 */
type Key = PartProps<'Label'>['textKey'];

/**
 * What place needs for one screen. It picks out title, name, note, more and named, and whatever
 * remains goes into the scene of the Frame. A field added here therefore ends up in the scene
 * unless place picks it out as well.
 */
interface Look {
  /** The place, and who or what is there. */
  view: string;
  /**
   * The entries below give either a relic or a beast, though the type does not demand it.
   */
  relic?: string;
  beast?: string;
  title: Key;
  /**
   * Handed to the scene as nameKey, so it belongs to the picture, while title heads the frame.
   */
  name: Key;
  /**
   * Becomes the descKey of GiftParts, the text that goes with the gifts.
   */
  note: Key;
  /**
   * Passed on to GiftParts. SubscribeFrame and MiniClientFrame188 set it, and their tests tap a
   * moreBtn, so dropping it there would break them.
   */
  more?: boolean;
  /**
   * Passed on to GiftParts unchanged, and left undefined by most screens.
   */
  named?: boolean;
}

/** Gifts that one goes to see: each has a place of its own. */
const place = ({ title, name, note, more, named, ...scene }: Look): SkinData => (
  <Frame
    family="clan"
    scene={{ ...scene, nameKey: name }}
    titleKey={title}
    layout={rows({ align: 'center' })}
  >
    <GiftParts descKey={note} more={more} named={named} />
  </Frame>
);

/**
 * Shared by the small popups, so that their texts are equally wide. The label of the download
 * popup takes 24 less, which makes 368.
 */
const WIDTH = 392;

/** Small questions, under the picture of what they are about. */
const question = (relic: string, title: Key, note: Key): SkinData => (
  <Popup family="clan" titleKey={title}>
    <Image source={`relic/${relic}.png`} width={104} height={104} />
    <GiftParts descKey={note} width={WIDTH} />
  </Popup>
);

/**
 * Does without GiftParts: it has its own label, a preview list with a fixed key and a sureBtn in
 * place of the usual gift button. Code that looks for getBtn will not find one in this markup.
 */
const client = (
  <Popup family="clan" titleKey="perk_client_title">
    <Image source="relic/mirror.png" width={104} height={104} />
    <Label textKey="perk_client_note" style="text" width={WIDTH - 24} textAlign="center" />
    <Part is="PreviewList" previewKey="3000_1" width={134} />
    <Button id="sureBtn" kind="main" labelKey="share9" width={260} />
  </Popup>
);

/** A poster over the whole screen. */
const moreGames = (
  <Skin>
    <Rectangle id="maskBg" fill color={0} fillAlpha={0.66} />
    <Group horizontalCenter={0} verticalCenter={0} layout={rows({ gap: 20, align: 'center' })}>
      <Showcase family="festival" view="dusk-gate-lantern-pagoda-games" width={440} height={400} />
      <Button id="goMoreGame" kind="main" labelKey="perk_more_go" width={280} />
    </Group>
  </Skin>
);

/**
 * The keys are the names by which screens are opened, and the record accepts any string, so the
 * compiler does not notice a misspelt one. Spellings such as Popui and PopUi differ between
 * entries and have to stay as they are. Two entries may look alike, as the two name checks do, and
 * still need a key each, because each belongs to a screen of its own.
 */
export const skins: Record<string, SkinData> = {
  PcGiftFrame: place({
    view: 'pavilion-willow-desk',
    beast: 'panda',
    title: 'perk_pc_title',
    name: 'perk_pc_name',
    note: 'perk_pc_note',
  }),
  QQPKFrame: place({
    view: 'dusk-gate-rock-contest',
    relic: 'trophy',
    title: 'perk_pk_title',
    name: 'perk_pk_name',
    note: 'perk_pk_note',
    more: true,
  }),
  QQVipFrame: place({
    view: 'dawn-pagoda-gate-guest',
    relic: 'crown',
    title: 'perk_vip_title',
    name: 'perk_vip_name',
    note: 'perk_vip_note',
  }),
  QQYellowFrame: place({
    view: 'aurora-crystal-pine-yellow',
    relic: 'topaz',
    title: 'perk_yellow_title',
    name: 'perk_yellow_name',
    note: 'perk_yellow_note',
  }),
  XinYueVipFrame: place({
    view: 'dusk-stupa-willow-club',
    relic: 'moon',
    title: 'perk_xinyue_title',
    name: 'perk_xinyue_name',
    note: 'perk_xinyue_note',
    more: true,
  }),
  CollectionFrame: place({
    view: 'dawn-willow-bush-near',
    beast: 'fox',
    title: 'perk_collect_title',
    name: 'perk_collect_name',
    note: 'perk_collect_note',
  }),
  MiniClientFrame188: place({
    view: 'rain-pavilion-bamboo-app',
    beast: 'koi',
    title: 'perk_app_title',
    name: 'perk_app_name',
    note: 'perk_app_note',
    more: true,
  }),
  QQMiniJumpFrame: place({
    view: 'mist-pine-rock-doorway',
    relic: 'gate',
    title: 'perk_doorway_title',
    name: 'perk_doorway_name',
    note: 'perk_doorway_note',
    more: true,
  }),
  QQMiniGuideFrame: place({
    view: 'mist-rock-peaks-top',
    beast: 'crane',
    title: 'perk_guide_title',
    name: 'perk_guide_name',
    note: 'perk_guide_note',
  }),
  VideoDownloadFrame: place({
    view: 'dusk-lantern-pavilion-film',
    relic: 'masks',
    title: 'videodown_1',
    name: 'perk_video_name',
    note: 'videodown_2',
    more: true,
    named: true,
  }),
  VideoAppFrame: place({
    view: 'dusk-lantern-willow-stage',
    relic: 'drum',
    title: 'perk_video_app_title',
    name: 'perk_video_app_name',
    note: 'perk_video_app_note',
    more: true,
  }),
  ColorSignFrame: place({
    view: 'gate-broadleaf-colours',
    relic: 'banner',
    title: 'perk_sign_title',
    name: 'perk_sign_name',
    note: 'perk_sign_note',
  }),
  WanbaJumpFrame: place({
    view: 'dawn-gate-pine-arrival',
    beast: 'horse',
    title: 'perk_jump_title',
    name: 'perk_jump_name',
    note: 'perk_jump_note',
  }),
  WxCollectionFrame: place({
    view: 'pine-bush-stones-found',
    beast: 'rabbit',
    title: 'perk_list_title',
    name: 'perk_list_name',
    note: 'perk_list_note',
  }),
  FloatWinFrame: place({
    view: 'aurora-pavilion-float',
    relic: 'cloud',
    title: 'perk_float_title',
    name: 'perk_float_name',
    note: 'perk_float_note',
  }),
  CertificationFrame: place({
    view: 'frost-gate-stupa-name',
    relic: 'plaque',
    title: 'awyauthen1',
    name: 'perk_name_name',
    note: 'perk_name_note',
    more: true,
    named: true,
  }),
  SubscribeFrame: place({
    view: 'dawn-pagoda-willow-news',
    relic: 'bell',
    title: 'perk_news_title',
    name: 'perk_news_name',
    note: 'perk_news_note',
    more: true,
  }),
  WxFirstShareFrame: place({
    view: 'frost-pavilion-lantern-friends',
    relic: 'speech',
    title: 'perk_share_title',
    name: 'perk_share_name',
    note: 'perk_share_note',
  }),

  Authen4399Popui: question('plaque', 'awyauthen1', 'perk_name_note'),
  AwyAuthenPopui: question('plaque', 'awyauthen1', 'perk_name_note'),
  TelAuthenPopui: question('phone', 'authen2', 'perk_phone_note'),
  SubscribePopui: question('bell', 'sub1', 'perk_news_note'),
  WxFirstSharePopUi: question('cups', 'perk_two_title', 'perk_two_note'),
  DownloadPopUi: client,
  TxAwardFrame: moreGames,
};
