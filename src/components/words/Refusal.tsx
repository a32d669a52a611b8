import { tones } from '@/foundation/theme';
import { CustomText, type } from './CustomText';

/** Above the button that was pressed: why nothing has come of it yet. */
export const Refusal = ({ text }: { text?: string | false }) =>
  !!text && (
    <CustomText {...type.quiet} color={tones.danger} role="alert" style={{ textAlign: 'center' }}>
      {text}
    </CustomText>
  );
