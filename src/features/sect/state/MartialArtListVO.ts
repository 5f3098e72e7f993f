import { Duty, Seat, type SectMember } from './protocol.ts';

type Members = Record<string, SectMember | null | undefined>;

/** The player's sect, with its members. */
export class MartialArtListVO {
  fid = 0;
  /** How the seat of the head stands, and until which second. */
  status: number = Seat.VACANT;
  dutytime = 0;
  /** The player's place in the fight for it; 0 without one. */
  myrank = 0;
  /** Boxes of spoils that are still to be shared out. */
  assetc = 0;
  /** The sect that won the last war; 0 before there was one. */
  win = 0;
  fgrade = 1;
  bact: Record<string, unknown> = {};
  filog: unknown[] = [];
  avatars: Record<string, unknown> = {};
  iffirst = 0;
  private members: Members = {};
  private duties: Record<string, number> = {};
  private disciples: number[] = [];
  private rewarded: Record<string, unknown> = {};
  private list: SectMember[] = [];
  private isSorted = true;

  get mids(): Members {
    return this.members;
  }

  /** Who is new joins those who are known. */
  set mids(members: Members) {
    if (members === this.members || !Object.keys(members ?? {}).length) return;
    Object.assign(this.members, members);
    this.list = Object.values(this.members).flatMap((member) => member ?? []);
    for (const member of this.list) member.dutyId = 0;
    this.appoint();
  }

  /** Who holds which office. */
  get dumap(): Record<string, number> {
    return this.duties;
  }

  set dumap(duties: Record<string, number> | null | undefined) {
    this.duties = duties ?? {};
    this.appoint();
  }

  get memberList(): SectMember[] {
    if (!this.isSorted) this.list.sort((one, other) => this.onsoft(one, other));
    this.isSorted = true;
    return this.list;
  }

  get chairmanVo(): SectMember | null {
    return this.memberOf(this.duties[Duty.HEAD]) ?? null;
  }

  get elite(): number[] {
    return this.disciples;
  }

  set elite(elite: number[] | null | undefined) {
    this.disciples = elite ?? [];
  }

  /** Who has a box of the spoils already. */
  get assetu(): Record<string, unknown> {
    return this.rewarded;
  }

  set assetu(members: Record<string, unknown> | null | undefined) {
    this.rewarded = members ?? {};
  }

  /** Offices first, in their order; then the strongest. */
  onsoft(one: SectMember, other: SectMember): number {
    const [a, b] = [one.dutyId ?? 0, other.dutyId ?? 0];
    if (a && b) return a - b;
    return a || b ? b - a : other.cap - one.cap;
  }

  private appoint(): void {
    this.isSorted = false;
    for (const [duty, uid] of Object.entries(this.duties)) {
      const member = this.memberOf(uid);
      if (member) member.dutyId = Number(duty);
    }
  }

  private memberOf(uid: number | undefined): SectMember | undefined {
    return this.list.find((member) => String(member.uid) === String(uid));
  }
}
