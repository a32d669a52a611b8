import { Button } from '@/components/Button';
import { Specimen } from '../Specimen';

export default function Base() {
  return (
    <Specimen name="Button">
      <Button title="Save" />
    </Specimen>
  );
}
