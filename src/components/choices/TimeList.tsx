import { type ComponentProps, useState } from 'react';
import { localize } from '@/foundation/texts';
import { type FormRow, FormRows } from '../layout/FormRows';
import { type ListItem, titleOf } from './ChoiceList';
import { OnMultiSelectModal, type OnMultiSelectModalProps } from './OnMultiSelectModal';
import { OnSelectModal, type OnSelectModalProps } from './OnSelectModal';

type Question<Props> = Omit<Props, 'visible' | 'onClose' | 'title'>;

export interface TimeListRow extends FormRow {
  /** The answer is one of a list. */
  one?: Question<OnSelectModalProps<any>>;
  /** The answer is several of a list. */
  several?: Question<OnMultiSelectModalProps<any>>;
}

interface TimeListProps extends Omit<ComponentProps<typeof FormRows>, 'rows'> {
  rows: readonly TimeListRow[];
}

const chosenOf = (items: readonly ListItem[] = [], value: unknown) => items.find((item) => item.value === value);

/** What a row says of its answer. */
function answer({ one, several }: TimeListRow): Partial<FormRow> {
  const chosen = one && chosenOf(one.items, one.value);
  return {
    value: chosen && titleOf(chosen),
    chips: several?.values.map((value) => titleOf(chosenOf(several.items, value) ?? { title: value })),
  };
}

/** The card of a form whose rows open their own lists. */
export function TimeList({ rows, ...card }: TimeListProps) {
  const [open, setOpen] = useState<string>();
  const sheetOf = ({ key, label }: TimeListRow) => ({
    key,
    title: label,
    visible: open === key,
    onClose: () => setOpen(undefined),
  });
  return (
    <>
      <FormRows
        {...card}
        rows={rows.map(({ one, several, ...row }) =>
          one || several
            ? {
                placeholder: localize('common.select'),
                onPress: () => setOpen(row.key),
                ...answer({ one, several, ...row }),
                ...row,
              }
            : row,
        )}
      />
      {rows.map((row) => {
        const { key, ...sheet } = sheetOf(row);
        if (row.one) return <OnSelectModal key={key} {...sheet} {...row.one} />;
        return row.several && <OnMultiSelectModal key={key} {...sheet} {...row.several} />;
      })}
    </>
  );
}
