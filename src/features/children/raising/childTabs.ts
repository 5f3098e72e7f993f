/** The pages of the nursery, each with the class of its view. */
export const childTabs = {
  birth: { id: 'ChildBornView', index: 0, button: 'bornBtn', label: 'children_birth' },
  look: { id: 'ChildUpGradeView', index: 1, button: 'upGradeBtn', label: 'children_look' },
  age: { id: 'ChildAgeView', index: 2, button: 'ageBtn', label: 'children_ages' },
  growth: { id: 'ChildGrowUpView', index: 3, button: 'growUpBtn', label: 'children_growth' },
  skills: { id: 'ChildSkillView', index: 4, button: 'skillBtn', label: 'children_skills' },
} as const;
