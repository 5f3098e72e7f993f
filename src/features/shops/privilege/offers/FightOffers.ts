import { App } from '#core/App';
import { contributions } from '#core/contributions';

/** A fight that holders of a privilege card are offered as soon as it can be won, and taken to. */
export interface FightOffer {
  /** Its id in the lists of what the player has ticked. The text of the question ends with it: `privilege_desc3_5`. */
  id: number;
  /** The lowest is offered first. */
  order: number;
  test: () => boolean;
  go: () => void;
  /** The player doesn't want to. */
  decline?: () => void;
}

declare module '#core/contributions' {
  interface Feature {
    fightOffers?: FightOffer[];
  }
}

/** The list with the fights. The others are ticked, too, but offer nothing. */
export const FIGHTS = 3;

/** Looks from time to time for a fight to offer. */
export class FightOffers {
  /** The fight offered last; 0 for none. */
  privilegeId = 0;
  /** The server's second of the next look, and the seconds between two. */
  privilegeTime = 0;
  configTime = 60;
  /** Fights that the player doesn't want. He is asked again when they come anew. */
  private readonly declined = new Set<number>();

  /** Call it again and again: it takes its own time. */
  updatePrivilege(list = FIGHTS): void {
    App.supreme.updateExpSilver();
    const ticked = App.privilege.privilegeCheckDict[`selectList_${list}`];
    if (!ticked) return;
    const now = App.clock.serverSecond;
    // After a long pause the wait begins anew.
    if (this.privilegeTime + this.configTime < now) this.privilegeTime = now + this.configTime;
    if (this.privilegeTime > now) return;
    this.privilegeTime = now + this.configTime;
    this.privilegeId = 0;
    if (list !== FIGHTS) return;
    const due = fights().filter(({ id, test }) => ticked[id] && test());
    for (const id of this.declined) if (!due.some((one) => one.id === id)) this.declined.delete(id);
    const offer = due.find(({ id }) => !this.declined.has(id));
    if (!offer || !App.scene.isCanSwitc(false) || !this.checkFrame()) return;
    this.privilegeId = offer.id;
    void App.ui.popupByName(null, 'PrivilegePopUi', `privilege_desc${list}_${offer.id}`, offer.id);
  }

  /** Nobody is asked while looking at something else, or called out of another fight. */
  checkFrame(): boolean {
    return !App.ui.existUI && App.player.isShowMap();
  }

  /** Takes the player to the fight. Answers false where the map can't be left now. */
  openPrivilegeFrame(id: number): boolean {
    if (!App.scene.isCanSwitc()) return false;
    fights()
      .find((offer) => offer.id === id)
      ?.go();
    // He came from the road. A page that opens afterwards would keep the next fight from whoever is away.
    App.ui.forgetWayBack();
    return true;
  }

  /** Whether there is such a fight in this game. */
  offersFight(id: number): boolean {
    return fights().some((offer) => offer.id === id);
  }

  decline(id: number): void {
    this.declined.add(id);
    this.postpone(id);
  }

  /** The player is busy. He is asked again. */
  postpone(id: number): void {
    fights()
      .find((offer) => offer.id === id)
      ?.decline?.();
  }
}

const fights = () => contributions('fightOffers').sort((a, b) => a.order - b.order);
