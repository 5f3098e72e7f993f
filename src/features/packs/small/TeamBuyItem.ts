/*
 * Shows a pack together with its team and the bonus that the team earns. The bonus is a bag of its
 * own in the same record, found by its place behind the pack. A change of data redraws the row,
 * and the heartbeat lets members appear as time passes.
 */
import { BagRow } from '#activities/BagRow';
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { type Guest, membersAt, TEAM, type Teams } from './activities.ts';

/** A pack, the team of those who have bought it, and what all of them get once it is full. */
export class TeamBuyItem extends BagRow {
  declare seatList: List;
  declare bonusList: List;
  declare bonusBtn: Button;
  declare teamLab: Label;
  private readonly seats = new ArrayCollection<Partial<Guest>>();

  override initEvent(): void {
    super.initEvent();
    this.seatList.dataProvider = this.seats;
    // Looks the bonus up at the tap, as the row may have got another pack since.
    this.bonusBtn.addEventListener(Events.TOUCH_TAP, () => this.bonus && claimBag(this, this.bonus));
    this.listen(KsEvent.HEARTBEAT, this.showTeam);
  }

  override dataChanged(): void {
    super.dataChanged();
    const { bonus, initFinish } = this;
    if (!initFinish || !bonus) return;
    this.bonusList.dataProvider = new ArrayCollection(bonus.getGoods());
    const isReady = bonus.status === BagStatus.CLAIMABLE;
    showPart(this.bonusBtn, isReady);
    showDot(this.bonusBtn, isReady);
    // Empties the seats so that showSeats() draws again even if the number of members is the same,
    // for instance when the bonus was just claimed.
    this.seats.removeAll();
    this.showTeam();
  }

  private get record() {
    return App.funny.findFunnyVoById(this.data?.activity ?? 0);
  }

  private get bonus(): FunnyBagData | undefined {
    // Packs have even places and their bonus the next odd one: pack 2 has bonus 3.
    return this.record?.bagList.find(({ sort }) => sort === (this.data?.sort ?? 0) + 1);
  }

  /** Others join while the player looks on. */
  private showTeam(): void {
    const { data: pack, record, bonus } = this;
    if (!pack || !record) return;
    const team = (record.actData.p5 as Teams | undefined)?.[pack.sort];
    const isFull = bonus?.status !== BagStatus.UNMET;
    // Until the bonus is reached, members join by the server's clock: 32 seconds after the start
    // there are 1 + floor(32 / 15) = 3. Afterwards the whole team is shown, whatever the time.
    const members = isFull ? team?.guests : team && membersAt(team, App.clock.serverSecond);
    this.showSeats(members ?? []);
  }

  private showSeats(members: readonly Guest[]): void {
    // The heartbeat comes often, so the list is left alone while the number of heads is unchanged.
    // Empty seats always draw.
    const isShown =
      this.seats.length && this.seats.source.filter(({ head }) => head).length === members.length;
    if (isShown) return;
    this.seats.replaceAll(Array.from({ length: TEAM }, (_, seat) => members[seat] ?? {}));
    const isDone = this.bonus?.status === BagStatus.DONE;
    this.teamLab.text = isDone
      ? Language.getString('activity_claimed')
      : Language.getString('team_bonus', members.length, TEAM);
  }
}
