import { texts as components } from '@/components/texts';
import { addTexts, texts as foundation, type Texts } from '@/foundation/texts';

const shell: Texts = {
  'shell.comesHere': ['{name} will be here.', '{name} यहाँ होगा।'],
};

/** One line a feature. */
export const tables: Texts[] = [foundation, components, shell];

for (const texts of tables) addTexts(texts);
