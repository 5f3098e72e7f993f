import { CpRingVO } from '#core/player/CpRingVO';

/** Who is married to whom, and their rings. */
export class CpManager {
  /** The player's own ring. */
  readonly ringInfo = new CpRingVO();
  private readonly otherRings = new Map<string, CpRingVO>();

  addOtherRingInfo(uid: number | string, ring: CpRingVO): void {
    this.otherRings.set(String(uid), ring);
  }

  getOtherRingInfo(uid: number | string): CpRingVO | undefined {
    return this.otherRings.get(String(uid));
  }
}
