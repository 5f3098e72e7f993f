import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import type { MyTeam, TeamDict } from '../state/records/teams.ts';

const { FunnyCopyMsgProxy: In } = Incoming;
const { FunnyCopyMsgProxy: Out } = Outgoing;

/** What players ask of the teams. */
export const FunnyOp = {
  FOUND: 1,
  JOIN: 2,
  LEAVE: 3,
  REFUSE: 6,
  /** The screen opens, and hears of the teams from now on until it closes. */
  OPEN: 7,
  CLOSE: 8,
  LIST: 9,
  INVITE: 10,
} as const;
export type FunnyOp = (typeof FunnyOp)[keyof typeof FunnyOp];

export interface TurnedCard {
  uid: number;
  award: Record<string, number>;
}

/** What has happened around the teams: each field tells of something else. */
export interface FunnyNews {
  /** The player's own; none when it is over. */
  myTeam?: MyTeam | null;
  /** All that look for members, and all invitations. */
  teams?: TeamDict;
  invites?: TeamDict;
  guests?: SeatPlayer[];
  /** The team sets off. */
  enter?: 1;
  /** A card that was turned, the player's or a team mate's. */
  card?: TurnedCard;
  /** The bags that a draw has hit. */
  won?: number[];
}

type Takers = { [Field in keyof FunnyNews]-?: (value: NonNullable<FunnyNews[Field]>) => void };

const tell = (...events: string[]) => {
  for (const event of events) DispatcherManager.dispatch(event);
};

const takers: Omit<Takers, 'myTeam' | 'won'> = {
  teams: (teams) => {
    App.campaign.funnyTeamListDict = teams;
    tell(GEvent.FUNNY_COPY_TEAM);
  },
  invites: (teams) => {
    App.campaign.funnyTeamInviteListDict = teams;
    tell(GEvent.FUNNY_COPY_INVITE_LIST);
  },
  guests: (guests) => {
    App.campaign.funnyCopyInfo.guests = guests;
    tell(GEvent.FUNNY_COPY_TEAM);
  },
  enter: () => tell(GEvent.FUNNY_COPY_ENTER),
  card: (card) => {
    if (card.uid === Number(App.playerVo.uid)) App.campaign.funnyCopyRollInfo.award = card.award;
    DispatcherManager.dispatch(GEvent.FUNNY_COPY_ROLL_END, card);
  },
};

declare module '#core/net/bodies' {
  interface Bodies {
    [In.funnyCopyNews]: FunnyNews;
    [In.funnyCopySelfTeam]: Partial<typeof App.campaign.funnyCopyInfo>;
    [In.funnyCopyChallengeInfo]: Partial<typeof App.campaign.funnyCopeChallengeInfo>;
  }
}

/** The team copy of an activity. */
export class FunnyCopyMsgProxy extends stateMessages({
  [In.funnyCopySelfTeam]: {
    record: () => App.campaign.funnyCopyInfo,
    event: { solo: GEvent.FUNNY_COPY_RANK_INFO, team: GEvent.FUNNY_COPY_RANK_INFO },
  },
  [In.funnyCopyChallengeInfo]: {
    record: () => App.campaign.funnyCopeChallengeInfo,
    event: GEvent.FUNNY_COPY_CHALLENGE_INFO,
  },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.funnyCopyNews, ({ myTeam, won, ...news }: FunnyNews) => {
      if (myTeam !== undefined) this.takeTeam(myTeam);
      if (won) DispatcherManager.dispatch(GEvent.FUNNY_COPY_LUCK_RETURN, won);
      for (const [field, value] of Object.entries(news))
        (takers[field as keyof typeof takers] as (value: unknown) => void)?.(value);
    });
  }

  /** The last value is a team, or a list of those whose invitations are refused. A guest stands in place of the map. */
  static readonly teamOperation = request<
    [op: FunnyOp, mapOrPlayer?: number | string, none?: null, team?: number | string | (number | string)[]]
  >(Out.teamOperation);
  static readonly rollOperation = request<[op: 1, card: 1]>(Out.rollOperation);
  static readonly teamBuyCount = request(Out.teamBuyCount);
  /** The fastest of a difficulty. */
  static readonly sendRankList = request<[hard: number]>(Out.sendRankList);

  private takeTeam(team: MyTeam | null): void {
    const { funnyCopyInfo: info } = App.campaign;
    if (team) info.myTeamInfo = team;
    else delete info.myTeamInfo;
    tell(team ? GEvent.FUNNY_COPY_SELF_TEAM : GEvent.FUNNY_COPY_EXIT, GEvent.FUNNY_COPY_TEAM);
  }
}
