import type { LingXiaoMemberVo } from './protocol.ts';

type Members = Record<string, LingXiaoMemberVo>;

/** The seats of the league, in their order. */
export class LingXiaoLeagueListVo {
  memberList: LingXiaoMemberVo[] = [];
  private held: Members = {};

  get mids(): Members {
    return this.held;
  }

  /** Others join those that are there; the list follows. */
  set mids(members: Members | null | undefined) {
    if (!members || members === this.held) return;
    Object.assign(this.held, members);
    this.memberList = Object.values(this.held);
  }
}
