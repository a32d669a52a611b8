import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { localize } from '@/foundation/texts';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { Sheet } from './Sheet';

interface FilterSheetProps<Filters> {
  visible: boolean;
  onClose: () => void;
  filters: Filters;
  onApply: (filters: Filters) => void;
  applyTitle: string;
  /** Once they are reset, others may be chosen. */
  staysOpen?: boolean;
  children: (filters: Filters, choose: (filters: Filters) => void) => ReactNode;
}

/** All filters side by side. Nothing counts before it is applied. */
export function FilterSheet<Filters extends object>(props: FilterSheetProps<Filters>) {
  const { visible, onClose, onApply, applyTitle, staysOpen, children } = props;
  const [chosen, choose] = useState<Filters>();
  const filters = chosen ?? props.filters;
  function close() {
    choose(undefined);
    onClose();
  }
  function reset() {
    const none = {} as Filters;
    onApply(none);
    if (staysOpen) choose(none);
    else close();
  }
  function apply() {
    onApply(filters);
    close();
  }
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={localize('memories.filters')}
      footer={
        <Footer style={styles.foot}>
          <RoundedButton
            look="outline"
            title={localize('memories.resetFilters')}
            onPress={reset}
            style={styles.reset}
          />
          <RoundedButton title={applyTitle} onPress={apply} style={styles.apply} />
        </Footer>
      }
    >
      {children(filters, choose)}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row' },
  reset: { flex: 1 },
  apply: { flex: 2 },
});
