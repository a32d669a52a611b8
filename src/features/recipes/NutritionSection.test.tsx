import '@/shell/texts';
import type { Nutrition } from '@contract/recipes';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { NutritionSection } from './NutritionSection';

const iron = { name: 'iron', value: 1.4, unit: 'mg', dv: 20 };
const nutrition = { servingWeight: '150 g', calories: 110, vitamins: [], minerals: [iron] } as unknown as Nutrition;

test('figures are those of one serving until somebody asks for more', () => {
  render(<NutritionSection nutrition={nutrition} />);
  screen.getByText('In one serving');
  screen.getByText('20%');
  fireEvent.press(screen.getByLabelText('Servings: more'));
  screen.getByText('In 2 servings');
  screen.getByText('40%');
});

test('for as many as it will be cooked for, once that is chosen', () => {
  render(<NutritionSection nutrition={nutrition} chosen={4} />);
  screen.getByText('In 4 servings');
  screen.getByText('80%');
});
