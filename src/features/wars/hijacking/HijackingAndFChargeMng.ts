import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';

const SWITCH = 1125;

/** Where the way to the hijacking shows: on the left bar, or as a promise on the screen of the realm. */
export class HijackingAndFChargeMng {
  private conf: number[] = [];

  /** Server day, realm grade and VIP grade. */
  get openConf(): readonly number[] {
    if (!this.conf.length)
      this.conf = parseNotation(
        TemplateManager.getConfigValue(ConfigConst.OVERCOME_DISASTER_OPEN),
        'numbers',
      );
    return this.conf;
  }

  show(): boolean {
    const [day, realm = 0] = this.openConf;
    if (day === undefined || !isopen(SWITCH)) return false;
    return (
      standing.vip() >= StaticData.HIJACKING || (DateUtil.getDayNumber() >= day && standing.realm() >= realm)
    );
  }

  showInTurnUpFrame(): boolean {
    const [day, realm = 0, vip = 0] = this.openConf;
    if (day === undefined || !isopen(SWITCH) || DateUtil.getDayNumber() < day) return false;
    return standing.realm() < realm && standing.vip() < vip;
  }
}
