import { addTexts, type Texts } from '@/foundation/texts';

const shell: Texts = {
  'shell.comesHere': ['{name} will be here.', '{name} यहाँ होगा।'],
};

/** The texts of all features: one line a feature. */
for (const texts of [shell]) addTexts(texts);
