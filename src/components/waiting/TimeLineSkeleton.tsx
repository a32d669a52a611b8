import { memo } from 'react';
import { RfH, RfW, tones } from '@/foundation/theme';
import { Card } from '../layout/Card';
import { Bones } from './Bones';

const row = { flexDirection: 'row', alignItems: 'center', gap: RfW(12) } as const;
const picture = { width: 40, height: 40, borderRadius: 14 };

/** A day's records while they load. */
export const TimeLineSkeleton = memo(function TimeLineSkeleton({
  isLoading,
  color = tones.bone,
}: {
  isLoading: boolean;
  color?: string;
}) {
  return (
    <Card>
      {isLoading && (
        <Bones
          boneColor={color}
          style={{ gap: RfH(18) }}
          bones={['62%', '48%', '70%', '54%', '66%'].map((width) => ({
            ...row,
            children: [picture, { width: width as `${number}%`, height: 16 }],
          }))}
        />
      )}
    </Card>
  );
});
