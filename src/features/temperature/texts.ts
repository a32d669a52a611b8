import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'label.babyTempHighConsultDoctor': ['Please talk to a doctor about it now.', 'अभी डॉक्टर से बात करें।'],
  'label.temperatureIsHigh': ["{babyName}'s temperature is high", '{babyName} को तेज़ बुखार है'],
  'temperature.inUnit': ['Temperature in {unit}', 'तापमान, {unit} में'],
  'temperature.meanOfDay': ['Average of each day', 'हर दिन का औसत'],
  'temperature.normal': ['Normal', 'सामान्य'],
  'temperature.ofBaby': ["{babyName}'s temperature", '{babyName} का तापमान'],
  'temperature.timeOfDay': ['Time of day', 'दिन का समय'],
  'temperature.type': ['Type it', 'लिखकर भरें'],
  'temperature.veryHigh': ['Very high', 'बहुत तेज़'],
  'temperature.whatToDo': ['What to do with a fever', 'बुखार में क्या करें'],
};
