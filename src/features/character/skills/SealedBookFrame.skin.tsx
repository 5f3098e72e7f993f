import { Frame } from '#widgets/look/index';

export default <Frame titleKey="skill_book" height={776} tabs />;
