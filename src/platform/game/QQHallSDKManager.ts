import { App } from '#core/App';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { Image, type TextField } from '#engine';
import { QQHallMsgProxy } from './QQHallMsgProxy.ts';

/** A player's blue diamond at the QQ game hall. */
export interface BlueInfo {
  bluegrade: number;
  /** 1 by the month, 2 by the year, 3 the luxurious kind. */
  bluetype: number;
  validtime?: number;
}

const NONE: BlueInfo = { bluegrade: 0, bluetype: 0 };
const SIZE = 18;
const GAP = 4;

/** The QQ game hall: its members' rewards, and the badge beside their names. */
export class QQHallSDKManager {
  readonly blueInfo: BlueInfo = { ...NONE, validtime: 0 };
  /** Rewards taken, as the server counts them. */
  rvBit = 0;
  gvBit = 0;
  avBit = 0;
  growBit = 0;

  private readonly badges = new WeakMap<TextField, Image>();

  /** Gives a name its badge. It follows the name until `disposeBlueGroup`. */
  initBlueGroup(label: TextField, info: BlueInfo = NONE, _flag?: boolean): void {
    if (!App.tavrelSDK.isQQHall() || !label?.parent) return;
    if (!this.badges.has(label)) {
      const badge = new Image();
      badge.touchEnabled = false;
      badge.width = badge.height = SIZE;
      this.badges.set(label, badge);
      label.parent.addChild(badge);
    }
    this.updateBlueGroup(label, info);
  }

  updateBlueGroup(label: TextField, info?: BlueInfo): void {
    const badge = this.badges.get(label);
    if (!badge) return;
    const { bluegrade, bluetype } = info ?? NONE;
    badge.source = bluegrade ? `qqhall_json.blue_${bluetype}_${bluegrade}_png` : null;
    badge.x = label.x + label.textWidth + GAP;
    badge.y = label.y + (label.height - SIZE) / 2;
  }

  disposeBlueGroup(label: TextField): void {
    this.badges.get(label)?.dispose();
    this.badges.delete(label);
  }

  getBlueDiamondAward(kind: number, index?: number): void {
    if (typeof index === 'number') QQHallMsgProxy.getBlueDiamondAward(kind, index);
    else QQHallMsgProxy.getBlueDiamondAward(kind);
  }

  getQQhallGrowAward(index: number): void {
    QQHallMsgProxy.getQQhallGrowAward(null, index);
  }

  buyBlueDiamond(): void {
    App.tavrelSDK.openURL(OpenUrlConst.BLUE_DIAMOND_URL);
  }
}
