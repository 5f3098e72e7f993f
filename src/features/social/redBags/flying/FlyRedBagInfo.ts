/** Who gives a flying red bag. */
export const Giver = { CELEBRITY: 1, NEWLYWEDS: 2 } as const;

/** A red bag that drifts over the map: that of a celebrity, or of two who marry. */
export class FlyRedBagInfo {
  redBagId = '';

  // The giver, and whom he marries
  name1 = '';
  name2 = '';
  head1 = 1;
  head2 = 1;
  sex1 = 1;
  sex2 = 2;
  hfrm1 = 1;
  hfrm2 = 1;

  /** How rich it is, and so how large, from 1 to 3. */
  level = 1;
  /** 1 when the player has caught it already. */
  get = 0;
  /** One of `Giver`. */
  type: number = Giver.CELEBRITY;
  /** For all (1), or for the people of the giver's family (4). */
  sontype = 1;
  /** The goods that it was made of; 0 when there were none. */
  itemId = 0;

  /** The messages name the bag by its `uid`. */
  set uid(id: string) {
    this.redBagId = String(id);
  }
}
