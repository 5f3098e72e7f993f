import { App } from '#core/App';

export interface TeamMember {
  uid: number | string;
  /** Leads the team. */
  iscap?: boolean | number;
  [field: string]: unknown;
}

/** The player's team for the bosses of the palace or of the season. */
export class MyTeamInfo {
  /** 0 without a team. */
  tid = 0;
  /** How many places are taken for a friend, where some members would give theirs up. */
  ct: number | undefined = undefined;
  private captain: number | string = 0;
  private members: TeamMember[] | null = null;

  get captainId(): number | string {
    return this.captain;
  }

  get ps(): TeamMember[] {
    return this.members ?? [];
  }

  /** Without a captain among them the last one stays. */
  set ps(members: TeamMember[] | null) {
    this.members = members;
    const captain = members?.find(({ iscap }) => iscap);
    if (captain) this.captain = captain.uid;
  }

  get psnum(): number {
    return this.ps.length;
  }

  get isCaptain(): boolean {
    return String(App.playerVo.uid) === String(this.captain);
  }

  reset(): void {
    this.tid = 0;
    this.ct = undefined;
    this.captain = 0;
    this.members = null;
  }
}
