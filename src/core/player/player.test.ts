/*
 * Plays server messages into a started game and checks what the player's state makes of them: the
 * values it keeps, the events it sends and the requests that go out. Before each test a new game
 * starts, and fakes stand in for tips, companion lines and goods, so that popups and texts end up
 * in plain arrays. Many tests pass a message number and a body to `game.receive`, then compare the
 * state or the events that `listen` has collected. Others work on a bare record, a role, a chat
 * line or the purchase requests.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Container } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BindingVo } from '../base/BindingVo.ts';
import { ChatVO } from './ChatVO.ts';
import { OtherPlayerVo } from './OtherPlayerVo.ts';
import { PlayerMsgProxy } from './PlayerMsgProxy.ts';
import { PlayerVO } from './PlayerVO.ts';
import { RoleVO } from './RoleVO.ts';

const MODEL = 30012;
const RECORD = 31002;
const VALUES = 30015;
const ATTRIBUTES = 31003;
const REALM = 31004;
const REBIRTH = 30013;
const GEAR = 31005;
const FASHIONS = 30003;
const MOUNTS = 30011;

let game: TestGame;
/**
 * The fakes below hold on to this array and the next, so they are emptied through `length` before
 * each test and not replaced.
 */
const told: string[] = [];
const shown: unknown[][] = [];
const line = (stempDict = {}) => ({ snumDict: {}, sgradeDict: {}, upDict: {}, stempDict });
/**
 * By master type: 31 takes the mounts, 24 the fashions. `beforeEach` doesn't reset these lines, so
 * what a message writes here is still there in the next test.
 */
const companions = {
  31: line({ 2: { tid: 31_002_000_001, name: 'Crane', p5: 'crane', attrid: 0 } }),
  24: line(),
} as Record<number, ReturnType<typeof line> | undefined>;
/**
 * The fake reads this variable anew at each call, so a test fills the bags by assigning another
 * list.
 */
let goods: { masterType: number }[] = [];

beforeEach(async () => {
  game = await startGame();
  told.length = shown.length = 0;
  goods = [];
  provide({
    msgtip: () => ({ show: (text: string) => told.push(text) }),
    activateTip: () => ({ show: (...values: unknown[]) => shown.push(values) }),
    imm: () => ({
      getImmInfoByType: (type: number) => companions[type],
      updateImmMaxUpLv: (grade: number) => 30 + grade,
    }),
    goods: () => ({
      getGoodsListByTypes: (types: number[]) => goods.filter(({ masterType }) => types.includes(masterType)),
    }),
  });
});

// The limit lies in a module that the tests share, and the test of the experience curve lowers it
// to 40.
afterEach(() => {
  MaxLevel.PLAYER_NORMAL_MAX_LEVEL = 1000;
});

/**
 * The answered array goes on filling after the call. Each entry is the event's name followed by
 * its values, in the order of dispatch across all the names, so tests can check that order too.
 */
function listen(...names: string[]): unknown[][] {
  const heard: unknown[][] = [];
  for (const name of names) DispatcherManager.addListener(name, (...values) => heard.push([name, ...values]));
  return heard;
}

describe('the record', () => {
  it('tells once that it is complete, and of each group of values that changed', () => {
    const heard = listen(GEvent.INIT_PLAYER_INFO, GEvent.LEVEL_CHANGE, GEvent.POINT_CHANGE, GEvent.GP_CHANGE);
    // Gold and jade belong to one group and bring one event together; `gp` already was 0 and
    // brings none. The word that the record is complete comes after the changes of this first
    // message.
    game.receive(RECORD, { grade: 5, gold: 10, fjade: 3, gp: 0 });
    game.receive(RECORD, { grade: 5, point: 7, gp: 9 });
    // An empty message changes nothing and doesn't announce the record a second time.
    game.receive(RECORD);
    expect(heard.flat()).toEqual([
      GEvent.LEVEL_CHANGE,
      GEvent.POINT_CHANGE,
      GEvent.INIT_PLAYER_INFO,
      GEvent.POINT_CHANGE,
      GEvent.GP_CHANGE,
    ]);
  });

  it('tells of names and titles that changed, after it has taken them', () => {
    const heard = listen(
      GEvent.WEAR_APPELL_CHANGE,
      GEvent.CP_PARTNER_UPINFO,
      GEvent.IMM_NAME_UPDATE,
      GEvent.PLAYER_MODEL_CHANGE,
    );
    // Reads the record while the event is running: 'Bao' would be missing from the list if the
    // event came before the fields were taken.
    DispatcherManager.addListener(GEvent.PLAYER_MODEL_CHANGE, () => heard.push([App.playerVo.petName]));
    game.receive(MODEL, { petName: 'Bao', fereName: 'Lan' });
    // A title of -1 brings the model event, but none about a worn title; the 3 that follows brings
    // both.
    game.receive(MODEL, { apid: -1 });
    game.receive(MODEL, { apid: 3, partnerName: 'Yun' });
    expect(heard.flat()).toEqual([
      GEvent.PLAYER_MODEL_CHANGE,
      'Bao',
      GEvent.IMM_NAME_UPDATE,
      GEvent.PLAYER_MODEL_CHANGE,
      'Bao',
      GEvent.PLAYER_MODEL_CHANGE,
      'Bao',
      GEvent.WEAR_APPELL_CHANGE,
      GEvent.CP_PARTNER_UPINFO,
    ]);
  });

  it('reads sensibly before the first message', () => {
    const { sex, chapter, isGM } = new PlayerVO();
    expect([sex, chapter, isGM]).toEqual([1, 1, false]);
  });
});

it('tells by how much the fighting power changed', () => {
  const heard = listen(GEvent.TOTAL_FIGHT_CHANGE);
  // The steps are 0 to 1000, 1000 to 1200, no change, and a fall to 0. The first two are told as
  // 1000 and 200; the repeated value and the zero bring no event.
  for (const cap of [1000, 1200, 1200, 0]) game.receive(ATTRIBUTES, { cap });
  expect(heard).toEqual([
    [GEvent.TOTAL_FIGHT_CHANGE, 1000],
    [GEvent.TOTAL_FIGHT_CHANGE, 200],
  ]);
});

describe('typed values', () => {
  it('keep the boxes of staged rewards apart from the record', () => {
    const heard = listen(GEvent.TALE_INFO_UPDATE, GEvent.STAGE_BOX_STATE_UPDATE, GEvent.SKILL_SP_UPDATE);
    // The keys lose their `seg_` and go to the manager: `seg_3_2` becomes `3_2`. The event names
    // the stage of each box, hence 3 twice.
    game.receive(VALUES, { mbc: 2, seg_3: 1, seg_3_2: 5, sp: 7 });
    expect(App.player.stageBoxState).toEqual({ 3: 1, '3_2': 5 });
    expect('seg_3' in App.playerVo).toBe(false);
    expect(heard).toEqual([
      [GEvent.SKILL_SP_UPDATE],
      [GEvent.STAGE_BOX_STATE_UPDATE, [3, 3]],
      [GEvent.TALE_INFO_UPDATE],
    ]);
  });

  it('tell of a fall to nothing, also where another feature holds the value', () => {
    const campaign = { taleNum: 2 };
    provide({ campaign: () => campaign });
    game.receive(VALUES, { sp: 7 });
    const heard = listen(GEvent.SKILL_SP_UPDATE, GEvent.TALE_INFO_UPDATE);
    // Zero has to count as a value here: a check for truth would leave `sp` at 7 and `taleNum` at
    // 2.
    game.receive(VALUES, { sp: 0, mbc: 0 });
    expect([heard.flat(), campaign.taleNum]).toEqual([[GEvent.SKILL_SP_UPDATE, GEvent.TALE_INFO_UPDATE], 0]);
  });
});

it('takes realm and rebirths as far as a message tells of them', () => {
  // These objects are taken before the messages and compared after them, so the manager has to
  // change them in place.
  const { turnupInfo, revolveLifeInfo, playerAttrsInfo } = App.player;
  game.receive(REALM, { 1: '5', point_num: 20 });
  // A grade of 0 leaves the 5 standing, while the power in the same message is taken. The points,
  // which it doesn't mention, stay 20.
  game.receive(REALM, { 1: 0, cap: 900 });
  expect([turnupInfo, playerAttrsInfo.rgrade]).toEqual([
    { grade: 5, coinSum: 20, coinStatu: 0, cap: 900 },
    5,
  ]);
  game.receive(REBIRTH, { 1: 28, v1: 4, v2: 5 });
  // A progress of -1 leaves the old value, so the first condition stays at 4; 0 is a real value
  // and replaces the 5.
  game.receive(REBIRTH, { v1: -1, v2: 0 });
  expect(revolveLifeInfo).toMatchObject({ grade: 28, cond_prog_1: 4, cond_prog_2: 0, inited: true });
  expect([revolveLifeInfo.turnupNum, revolveLifeInfo.isPeak, revolveLifeInfo.isMax]).toEqual([
    10,
    true,
    false,
  ]);
});

describe('looks', () => {
  it('are welcomed when they are won, not when a log-in lists them', () => {
    game.receive(MOUNTS, { 2: 1, use: 2 });
    expect(shown).toEqual([]);
    // A look counts as new when the owned grade is missing or 0 and the message brings 1. Setting
    // it back lets the second mount be won again, this time after the log-in.
    App.player.mountInfo[2] = 0;
    const heard = listen(GEvent.MOUNT_UPDATE);
    // Of the third mount no template is known; the message counts all the same.
    game.receive(MOUNTS, { 2: 1, 3: 1, snum_2: 4, use: 0, mount_cap: 50 });
    expect(shown).toEqual([[31, 'Crane', 0, 'crane', 'mount']]);
    expect(App.player).toMatchObject({ mountInfo: { 2: 1, 3: 1, snum_2: 4 }, mountUse: 0, mount_cap: 50 });
    // Taking the mount off sets `mountUse` to 0, but the line keeps 2, the mount last used. The
    // pills stay in `mountInfo` as `snum_2` and reach the line under the bare sub type.
    expect(companions[31]).toMatchObject({ use: 2, snumDict: { 2: 4 }, sgradeDict: { 2: 1, 3: 1 } });
    expect(heard).toHaveLength(1);
  });

  it('come with a gift for newcomers, which holds the fight while it is open', async () => {
    class Gift extends Container {
      preData() {}
      show() {
        game.stage.addChild(this);
      }
    }
    // Has to be registered before the message comes: without a known popup nobody counts as a
    // newcomer, and no invitation is made.
    App.uiset.addPopUI('NewComerGetVipPopui', Gift);
    // The invitation waits for a free road, which includes standing on the map.
    vi.spyOn(App.player, 'isShowMap').mockReturnValue(true);
    game.receive(MOUNTS, { use: 0 });
    await game.until(() => game.stage.children.at(-1) instanceof Gift, 'the gift');
    expect(App.player.isNewFirst).toBe(true);
    // Leaving the stage is what lets the fight go on, however the popup was closed.
    game.stage.removeChild(game.stage.children.at(-1)!);
    expect(App.player.isNewFirst).toBe(false);
    game.receive(MOUNTS, { use: 0 });
    await game.advance(100);
    expect(App.player.isNewFirst).toBe(false);
  });

  it('wait for the records of their companion line', () => {
    const { 24: fashions } = companions;
    // Without a line the whole message is passed over, so `fashionUse` stays 0 although the body
    // says 1.
    companions[24] = undefined;
    game.receive(FASHIONS, { 1: 1, use: 1 });
    expect(App.player.fashionUse).toBe(0);
    // Put back because the table outlives this test.
    companions[24] = fashions;
    game.receive(FASHIONS, { 1: 2, scap_1: 90, use: 1 });
    expect(App.player).toMatchObject({ fashionInfo: { 1: 2, scap_1: 90 }, fashionUse: 1 });
  });

  it('can be taken off', () => {
    game.receive(GEAR, { 1: 3, use: 1 });
    // Only `use` is named, so the grade of 3 stays owned while nothing is worn.
    game.receive(GEAR, { use: 0 });
    expect(App.player).toMatchObject({ superEquipInfo: { 1: 3 }, superEquipUse: 0 });
  });
});

describe('direct purchases', () => {
  // The price is the value of the first condition; the status decides which request goes out.
  const item = (value: number, status = 0) => ({ id: 40, status, conditionList: [{ value }] });

  it.each([
    ['a week card', item(18), [30106, { total_fee: 1800, subject: 7 }]],
    ['a bag', item(0.29), [30106, { total_fee: 29, subject: 5, levelId: 40 }]],
    ['what an envelope has paid for', item(6, 2), [30073, 2, 4, 40]],
    ['what is to be claimed', item(6, 1), [30190, 40]],
  ])('of %s', (_what, bag, request) => {
    TemplateManager.setConfigValue('TIME_CARD', '');
    PlayerMsgProxy.sendDirectCrash(bag);
    expect(game.sent).toEqual([request]);
  });

  it('turn into an envelope for the owner of the week card, and end at the limit of an age', () => {
    App.player.rechargeCardInfo.supremeCardVO = { isWeek: true };
    // The same bag as in the week card case above, but an owner sends the envelope request and
    // reads a text instead of paying again.
    PlayerMsgProxy.sendDirectCrash(item(18));
    expect([game.sent, told]).toEqual([[[30073, 2, 5]], [Language.getString('redbag49')]]);
    // The check refuses 6, since 6 is not below 6, and the purchase ends without a request.
    provide({ indulge: () => ({ checkPayorder: (amount: number) => amount < 6 }) });
    game.sent.length = 0;
    PlayerMsgProxy.sendDirectCrash(item(6));
    expect(game.sent).toEqual([]);
  });
});

describe('bags', () => {
  it('are full when the goods that share them fill their cells', () => {
    const { player } = App;
    goods = Array.from({ length: player.equipBagSize }, () => ({ masterType: 2 }));
    expect([player.checkBagFullByType(2), player.emptyEquipBagSize]).toEqual([true, 0]);
    goods = Array.from({ length: player.soulCrystalBagSize }, () => ({ masterType: 11 }));
    // Goods of type 11 fill the bag that is listed under 10. Type 11 has no entry of its own and
    // so finds room, and the equipment of the lines before is gone from the list.
    expect([10, 11, 2].map((type) => player.checkBagFullByType(type))).toEqual([true, false, false]);
  });

  it('tell that they are full, unless the caller asks the player itself', () => {
    const { player } = App;
    const room = (cells: number) => {
      goods = Array.from({ length: player.equipBagSize - cells }, () => ({ masterType: 2 }));
    };
    room(5);
    // Five free cells are enough for the plain call but too few for 10. That second call answers
    // true and still shows no text, as the empty `told` below proves.
    expect([player.isBagFull(), player.isBagFull(true, 10)]).toEqual([false, true]);
    room(0);
    expect(player.isBagFull(false)).toBe(true);
    expect(told).toEqual([]);
    expect(player.isBagFull()).toBe(true);
    expect(told).toEqual([Language.getString('equip_bag_full')]);
  });
});

it('finds the part of the experience curve that covers a level', () => {
  const temp = (grade: number) => [10_001_000_000 + grade, { tid: 10_001_000_000 + grade }];
  // The entry ending in 998 lies outside the curve; were it picked, the remainder below would be
  // 998.
  TemplateManager.set({
    upgradetemp: Object.fromEntries([...[5, 10, 50].map(temp), [10_001_001_998, { tid: 10_001_001_998 }]]),
  });
  MaxLevel.PLAYER_NORMAL_MAX_LEVEL = 40;
  // Below the first part, level 1 gets that of 5. Up to 39 the last part begun counts, so 39 gets
  // 10. From the normal limit of 40 on it is the one of 50, though 40 lies below it.
  const found = [1, 5, 9, 10, 39, 40, 900].map((level) => App.player.getOptimumTemp(level)!.tid % 1000);
  expect(found).toEqual([5, 5, 5, 10, 10, 50, 50]);
});

it('counts weekdays from Monday, as the server does', () => {
  const days = ['2027-03-01T00:00:01', '2027-03-07T23:59:59'].map((date) => {
    // The message carries seconds. At +08:00 the first moment is early Monday while it is still
    // Sunday in UTC, so counting by UTC would answer 7 instead of 1.
    game.receive(28, { t: Date.parse(`${date}+08:00`) / 1000 });
    return App.player.week;
  });
  expect(days).toEqual([1, 7]);
});

describe('records of others', () => {
  it('name the art of a look by the sex that it is drawn for', () => {
    const role = new RoleVO();
    const boy = StaticData.SEX_BOY;
    // An empty mount falls back to the default art, an empty wing to no art at all.
    expect([role.m, role.wing, role.speed]).toEqual([
      GConfig.AVATAR_DEFAULT + boy,
      '',
      StaticData.ROLE_SPEED,
    ]);
    // `Object.assign` runs the setters: `uid` fills `id` as well, and `fairyRb` writes `camp`. The
    // body ends in the figure's own sex, weapon and wing in the boy's.
    Object.assign(role, { uid: 7, sex: 2, b: 'silk', w: 'sword', wing: 'swan', fairyRb: 2 });
    const { id, model, w, wing, camp } = role;
    expect([id, model, w, wing, camp]).toEqual([7, 'silk2', `sword${boy}`, `swan${boy}`, 2]);
  });

  it('add up what the server answers', () => {
    const other = new OtherPlayerVo();
    other.take({ player: { name: 'Yun' }, intime: 5 });
    // The second answer leaves the name alone, and its time counts just for the parts it brings;
    // `offspring` is filed as `child`.
    other.take({ offspring: { age: 3 }, godwillstage: [4], intime: 9 });
    expect([other.basicInfo.name, other.childInfo, other.godwillInfo]).toEqual(['Yun', { age: 3 }, [4]]);
    expect(other.updateTime).toEqual({ player: 5, child: 9, godwillstage: 9 });
  });

  it('leave nothing of a chat line behind', () => {
    const chat = Object.assign(new ChatVO(), { text: 'Hello', read: true, extra: 1 });
    chat.params.push(1);
    chat.reset();
    expect(chat).toEqual(new ChatVO());
    // `toEqual` overlooks keys that are undefined, so this makes sure that the foreign field is
    // deleted and not merely blanked.
    expect('extra' in chat).toBe(false);
  });
});

it('works out anew what follows from a registered field', () => {
  class Card extends BindingVo {
    /**
     * `declare` emits no field; a real one could overwrite what `init` has registered.
     */
    declare grade: number;
    declare isTop: boolean;

    protected override init(): void {
      this.grade = 0;
      this.register('grade');
    }

    protected override updateStatus(): void {
      this.isTop = this.grade >= 3;
    }
  }
  const card = new Card();
  Object.assign(card, { grade: 3 });
  // The spread copies own enumerable properties, so a registered field has to remain one.
  expect([card.isTop, { ...card }.grade]).toEqual([true, 3]);
});

it('holds what the sample world tells at the log-in', async () => {
  // Starts a second game over the one from `beforeEach`; `App` is read afterwards to get the new
  // services.
  const world = await startGame({ startAs: { chapter: 30, level: 12, vip: 4 } });
  const { playerVo, player } = App;
  expect(playerVo).toMatchObject({
    uid: world.player.id,
    chapter: 30,
    grade: 12,
    vipGrade: 4,
    currentHead: 1,
  });
  expect(player.totalCap).toBeGreaterThan(0);
  expect(world.warnings).toEqual([]);
});
