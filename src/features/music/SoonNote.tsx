import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';

/** Whoever finds the library is told why it is silent. */
export const SoonNote = () => <CustomText {...type.quiet}>{localize('musicLibrary.soon')}</CustomText>;
