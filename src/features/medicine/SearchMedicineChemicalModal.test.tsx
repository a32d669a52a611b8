import '@/shell/texts';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { SearchMedicineChemicalModal } from './SearchMedicineChemicalModal';

const syrup = {
  id: 'fevralin',
  name: 'Fevralin Syrup',
  medicineTypeString: 'Syrup',
  composition: 'Paracetamol 120 mg',
};

test('an allergy is named by a substance, by a medicine, or in one’s own words', async () => {
  fakeServer(({ path }) => [200, path.includes('composition') ? ['Paracetamol'] : { results: [syrup] }]);
  const pick = jest.fn();
  const take = jest.fn();
  render(
    <SearchMedicineChemicalModal
      modalVisible
      closeModal={() => {}}
      title="Which medicine?"
      selectedMedicine={pick}
      setMedicineData={take}
    />,
    onScreen(),
  );
  const find = async (row: RegExp) => {
    fireEvent.changeText(screen.getByRole('searchbox'), 'para');
    await waitFor(() => screen.getByRole('button', { name: row }));
    fireEvent.press(screen.getByRole('button', { name: row }));
  };
  await find(/^Paracetamol/);
  await find(/^Fevralin Syrup/);
  expect(pick.mock.calls.flat()).toEqual(['Paracetamol', syrup]);
  await find(/“para”/);
  expect(take).toHaveBeenCalledWith('para');
  await act(async () => fireEvent.changeText(screen.getByRole('searchbox'), 'pa'));
  screen.getByText('Type at least 3 letters');
});
