/*
 * Takes the state message of the great looks into `App.skinManager` and names the event that
 * belongs to each field. The message is typed as a partial manager, so it may carry just some
 * fields. Several fields share an event, since the same views show them together.
 */
import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.ImmortalMsgProxy.nineRankInfo]: Partial<typeof App.skinManager>;
  }
}

/** News of the great looks: what came says what has changed. */
export class SkinMsgProxy extends stateMessages({
  [Incoming.ImmortalMsgProxy.nineRankInfo]: {
    // Read through a function, because this argument is evaluated while the module loads.
    record: () => App.skinManager,
    event: {
      ksgrade: GEvent.DEMON_KNIFE_SKILL,
      knifeTalentDic: GEvent.DEMON_KNIFE_TALENT,
      weaponSetDic: GEvent.DEMON_KNIFE_TALENT,
      ewgrade: GEvent.EVIL_WING_SKILL,
      wingTalentDic: GEvent.EVIL_WING_TALENT,
      wingSetDic: GEvent.EVIL_WING_TALENT,
      tenmountSkillGrade: GEvent.TENMOUNT_SKILL_INFO,
      mountsnum1: GEvent.TENMOUNT_DAN_INFO,
      mountsnum2: GEvent.TENMOUNT_DAN_INFO,
      tenMountCampinfo: GEvent.TENMOUNT_CAMP_INFO,
      nineRankDic: GEvent.NINE_RANK_INFO,
      tenMountkRankDic: GEvent.TENMOUNT_RANK_INFO,
      mediansDic: GEvent.NINE_WORSHIP_INFO,
      nineWcount: GEvent.NINE_WORSHIP_INFO,
      nineHavedWorship: GEvent.NINE_WORSHIP_INFO,
      nineWc: GEvent.NINE_WORSHIP_INFO,
    },
  },
}) {}
