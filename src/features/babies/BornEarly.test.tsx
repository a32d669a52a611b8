import '@/shell/texts';
import type { Baby } from '@contract/babies';
import { render, screen } from '@testing-library/react-native';
import { BornEarly } from './BornEarly';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

test.each([
  [3, /^Mia came 7 weeks early\. Until the due date, don't compare/],
  [120, /compare with children who are 7 weeks younger/],
])(
  'a child who came seven weeks early %d days ago is compared with those of its age, once there are any',
  (days, text) => {
    const baby = { firstName: 'Mia', dob: daysAgo(days), isBornPreTerm: true, gaAtDelivery: 33 } as Baby;
    render(<BornEarly baby={baby} />);
    expect(screen.getByText(text)).toBeTruthy();
  },
);
