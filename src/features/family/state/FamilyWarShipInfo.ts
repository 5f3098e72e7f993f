/** The family's war ship. */
export class FamilyWarShipInfo {
  /** 0 while there is none. */
  grade = 0;

  clearInfo(): void {
    this.grade = 0;
  }
}
