/*
 * Shows one of two parts by the player's position: the conditions for graduating with a button to
 * a pupil, the list of graduates to anyone else. Everything shown is read afresh from
 * App.apprentice in initData, which runs again on news of the relation, the scores or the VIP
 * grade. The button sends the request and changes nothing here itself; the new state comes back
 * through those events.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { type Member, Position } from './ApprenticeVo.ts';
import { Op } from './protocol.ts';
import './parts.ts';

/** Where pupils set out: for the pupil what it takes, for the mentor the rewards for those who have. */
export class ApprenticeShipGraduteView extends BaseUI {
  declare graduteGroup: DisplayObject;
  declare graduteList: List;
  declare studentGroup: DisplayObject;
  declare growthLab: Label;
  declare vipLab: Label;
  declare graduateBtn: Button;
  readonly isShort = true;
  private readonly graduates = new ArrayCollection<Member>();

  override initView(): void {
    // The list is bound once to this collection. Later updates replace its contents, so the
    // collection itself must stay the same object.
    this.graduteList.dataProvider = this.graduates;
  }

  override initEvent(): void {
    this.graduateBtn.addEventListener(Events.TOUCH_TAP, this.__graduateHandler, this);
    this.listen(
      [GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_SCORE, GEvent.VIP_INFO_UPDATE],
      this.initData,
    );
  }

  override initData(): void {
    const { apprenticeVo, graduation, mayGraduate } = App.apprentice;
    const { position, gradutelist, ds, myteacherinfo } = apprenticeVo;
    const isPupil = position === Position.PUPIL;
    showPart(this.studentGroup, isPupil);
    // Whoever is not a pupil gets this part, so a player without any relation sees it too.
    showPart(this.graduteGroup, !isPupil);
    this.graduates.replaceAll([...gradutelist]);
    this.growthLab.text = Language.getString('mentor_enough_growth', ds, graduation);
    // The player's own grade stands against the mentor's, which counts as 0 while no mentor is
    // known.
    this.vipLab.text = Language.getString('mentor_enough_vip', standing.vip(), myteacherinfo?.vip ?? 0);
    this.graduateBtn.enabled = mayGraduate;
    showDot(this.graduateBtn, mayGraduate);
    setScene(this, {
      name: Language.getString('mentor_gate_name'),
      note: Language.getString(isPupil ? 'mentor_gate_pupil' : 'mentor_gate'),
      relic: 'hat',
    });
  }

  private __graduateHandler(): void {
    const request = () => ApprenticeshipMsgProxy.sendTeacherPupil(Op.GRADUATE);
    sendOnce(this.graduateBtn, request, GEvent.APPRENTICE_SHIP_INFO);
  }
}
