import { useEffect, useState } from 'react';
import { MEASURES, toNumber, type UnitValue } from '@/components/entries/amounts';
import { CustomTextInputBoxModal } from '@/components/entries/CustomTextInputBoxModal';
import { LIMITS } from './birth';

interface MeasureSheetProps {
  measure: 'weight' | 'height';
  visible: boolean;
  onClose: () => void;
  value: UnitValue;
  onChange: (value: UnitValue) => void;
  /** Offers both units; otherwise it stays with the one of the value. */
  hasUnits?: boolean;
}

/** Asks for a weight or height at birth. Number and unit are taken over together, or not at all. */
export function MeasureSheet({ measure, visible, onClose, value, onChange, hasUnits = false }: MeasureSheetProps) {
  const [unitIndex, setUnitIndex] = useState(value.unitIndex);
  useEffect(() => {
    if (visible) setUnitIndex(value.unitIndex);
  }, [visible]);
  const { pair } = MEASURES[measure][unitIndex]!;
  const [first, second] = LIMITS[measure][unitIndex]!;
  return (
    <CustomTextInputBoxModal
      modalVisible={visible}
      modalTitle={`activity.${measure}`}
      closeModal={onClose}
      valType="float"
      showDoubleInput={pair}
      showView1OrView2First={measure === 'height' ? 2 : 1}
      toggleValues={MEASURES[measure].map(({ unit }) => ({ key: unit }))}
      selectedToggleValue={unitIndex}
      showToggleButtonSection={hasUnits}
      onTogglePress={setUnitIndex}
      selectedTitle={unitIndex === value.unitIndex ? toNumber(value, pair) : ''}
      maxFirstValueToCheck={first}
      maxSecondValueToCheck={second}
      keyboardType="numeric"
      saveClicked={(typed, other = '') => {
        onChange({ first: typed, second: other, unitIndex });
        onClose();
      }}
    />
  );
}
