import { localize } from '@/foundation/texts';

/** What a form offers. A record holds the `value` of a row, or its title where there is none. */
export interface Option {
  title: string;
  value?: string;
  /** Else the title shows as it is. */
  translationKey?: string;
}

/** The text of a stored value, as its row words it. */
export function optionText(options: Option[], value?: string) {
  const option = options.find((row) => (row.value ?? row.title) === value);
  return option && localize(option.translationKey ?? option.title);
}
