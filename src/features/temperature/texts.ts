import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'label.babyTempHighConsultDoctor': ['Please talk to a doctor about it now.', 'अभी डॉक्टर से बात करें।'],
  'label.temperatureIsHigh': ["{babyName}'s temperature is high", '{babyName} को तेज़ बुखार है'],
  'temperature.ofBaby': ["{babyName}'s temperature", '{babyName} का तापमान'],
  'temperature.type': ['Type it', 'लिखकर भरें'],
  'temperature.whatToDo': ['What to do with a fever', 'बुखार में क्या करें'],
};
