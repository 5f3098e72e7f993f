/*
 * Presents the groups of bones as a page of sets, where bones are the members and a group rises
 * with them. `groupSet` tells the base page what the groups are, who belongs to them and how far
 * they have come, and the class adds the wording, the taps and the details of the chosen group.
 * Grades come from the group growth, powers from the tables that the messages fill.
 */
import { App } from '#core/App';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import type { Attributes } from '#core/growth/Growth';
import type { Reached } from '#core/growth/membersAbove';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { type PartSet, PartSetPage } from '#widgets/growth/sets/PartSetPage';
import { stageOf, tokenOf } from './bones.ts';
import { boneGroups, boneStages, groupBonus, groupMembers, membersOf } from './growth.ts';
import { boneCard } from './SoulBoneItem.ts';
import { SoulBoneStepView } from './SoulBoneStepView.ts';

const groupSet: PartSet = {
  ways: [boneStages],
  quiet: true,
  group: boneGroups,
  // A function, so the groups are read when the page asks rather than when this module loads.
  groups: () => partsOf(boneGroups),
  partsOf: membersOf,
  // Members are counted against the group's present grade, so the count starts afresh in meaning
  // whenever the group rises.
  reach: (group) => groupMembers(App.soulBone, group, boneGroups.grade(App.soulBone, group)),
  signOf(group) {
    const { tid = 0, qua } = templateOf(boneGroups, group) ?? {};
    return { icon: IconManager.getSoulBoneIcon(tid), quality: qua };
  },
  cardOf: boneCard,
};

/** The groups that bones make up. They rise with their bones, and strengthen them. */
export class SoulBoneGroupView extends PartSetPage {
  declare attrLab0: Label;
  declare attrLab1: Label;
  declare attrLab2: Label;
  declare maxGradeLab: Label;
  protected override readonly set = groupSet;

  override initEvent(): void {
    super.initEvent();
    // Bone grades are listened to here in addition to what the base page hears, so that the page
    // follows feeding too.
    this.listen(GEvent.SOUL_BONE_GRADE_INFO, this.update);
  }

  /** A bone that isn't there yet tells where it comes from. */
  protected override openPart(bone: number): void {
    const template = templateOf(boneStages, bone);
    if (stageOf(bone)) App.ui.popup(UIConst.SOUL_BONE, SoulBoneStepView, null, template);
    else App.goods.showGoodsDetailsTid(tokenOf(bone));
  }

  /**
   * A group at grade 0 gets a text without name or grade. From grade 1 on the text names the next
   * one: at grade 1 with 2 of 4 members it is filled with the name, 2, the colour, 2 and 4.
   */
  protected override conditionOf(group: number, { have, need, all }: Reached): string {
    const colour = all ? Color.B_S : Color.C_S;
    const grade = boneGroups.grade(App.soulBone, group);
    const { name = '' } = templateOf(boneGroups, group) ?? {};
    return grade
      ? Language.getString('soulbone14', name, grade + 1, colour, have, need)
      : Language.getString('soulbone13', colour, have, need);
  }

  protected override showGroup(group: number): void {
    const template = templateOf(boneGroups, group);
    if (!template) return;
    const grade = boneGroups.grade(App.soulBone, group);
    // Grade 0 previews what grade 1 gives; a missing entry becomes an empty object, whose values
    // count as 0 below.
    const given: Attributes = attributesAt(boneGroups, group, Math.max(grade, 1)) ?? {};
    // The names on the left follow the order of the fields on the right. `Number(value) || 0`
    // turns a missing or unreadable value into 0.
    const [damage, protection, power] = [given.souldam, given.soulproplus, given.p1].map(
      (value) => Number(value) || 0,
    );
    setScene(this, {
      name: Language.getString('soul63', template.name ?? '', grade),
      note: Language.getString(grade ? 'power_held' : 'power_preview'),
      value: grade ? (App.soulBone.soulBoneInfo.groupCapDic[group] ?? 0) : power,
      beast: String(template.p6 ?? ''),
    });
    // The bonus is shown for grade 1 as long as the group has none, in step with the other
    // previewed values.
    this.attrLab1.text = Language.getString('soulbone15', groupBonus(group, Math.max(grade, 1)));
    this.attrLab0.text = damage ? Language.getString('soulbone16', damage) : '';
    // The value is kept in tenths, so 25 shows as 2.5; at 0 the label is emptied, which also
    // clears what the last group left there.
    this.attrLab2.text = protection ? Language.getString('soulbone17', protection / 10) : '';
    const isTop = grade >= boneGroups.top(group);
    this.maxGradeLab.text = isTop ? Language.getString('store111') : '';
    showPart(this.maxGradeLab, isTop);
  }
}
