import type { FunnyVo } from '#activities/FunnyVo';
import { goodsList } from '#core/data/goodsList';
import { heldCount } from '#core/goods/held';
import { hasBit } from '#core/hasBit';
import { instanceOf } from '#core/services';

/** Which gifts the gods who can be called have had. `App.callGod` */
export class CallGodManager {
  /** The gods by the key that their first condition names. */
  readonly allCallGod: Record<number, FunnyVo | undefined> = {};

  static get instance(): CallGodManager {
    return instanceOf(CallGodManager);
  }

  /** Gifts are counted from 1. */
  getMissionIsComplete(bits: number, mission: number): boolean {
    return hasBit(bits, mission - 1);
  }

  getAllMissionComplete(record?: FunnyVo | null): boolean {
    if (!record) return false;
    return missionsOf(record).every((_, index) => this.getMissionIsComplete(bitsOf(record), index + 1));
  }

  /** He has come. */
  getIsCultivate(record?: FunnyVo | null): boolean {
    return !!record && !!Number(record.p3);
  }

  /** He has had everything, and can be called now. */
  getIsCompleteBtn(record?: FunnyVo | null): boolean {
    return this.getAllMissionComplete(record) && !!Number(record?.p2);
  }

  setCallGodVo(record: FunnyVo): void {
    const [first] = record.bagList[0]?.conditionList ?? [];
    if (first) this.allCallGod[first.p1 ?? 0] = record;
  }

  /** One of the gifts that he still wants is in the bag. */
  getMissionComplete(record?: FunnyVo | null): boolean {
    if (!record) return false;
    return missionsOf(record).some((mission, index) => {
      const [goods] = goodsList(mission);
      const isOpen = !this.getMissionIsComplete(bitsOf(record), index + 1);
      return isOpen && !!goods && heldCount(goods.tid) >= goods.count;
    });
  }
}

const bitsOf = ({ p1 }: FunnyVo) => Number(p1) || 0;
/** "goods,count", one each. */
export const missionsOf = ({ p4 }: Pick<FunnyVo, 'p4'>): string[] => String(p4 ?? '').split('|');
