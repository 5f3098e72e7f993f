import { Frame } from '#widgets/look/index';

export default <Frame titleKey="looks_title" height={760} tabs />;
