import { CustomText, type } from '@/components/words/CustomText';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import type { Post } from '../types';

export const HashTags = ({ tags }: Pick<Post, 'tags'>) =>
  tags?.length ? (
    <CustomText {...type.link} fontSize={type.quiet.fontSize}>
      {tags.map(({ name }) => `#${capitalizeFirstLetter(name)}`).join('  ')}
    </CustomText>
  ) : null;
