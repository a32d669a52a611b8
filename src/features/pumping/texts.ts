import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'activity.title.pumped': ['Pumped', 'दूध निकाला'],
  'success.pumpingActivityAdded': ['Pumping saved', 'दूध निकालना दर्ज हुआ'],
  'babySchedule.lastPumped': ['Pumped', 'निकाला'],
  'babySchedule.total': ['Amount', 'मात्रा'],
  'dashBoard.pumping': ['Pumping for {babyName}', '{babyName} के लिए दूध निकालना'],
  'error.pumpingtimerErrormsg': [
    'A pumping timer is already running. Stop it first.',
    'दूध निकालने का टाइमर पहले से चल रहा है। पहले उसे रोकें।',
  ],
  'pumping.amountPumped': ['Pumped milk', 'निकला हुआ दूध'],
  'pumping.editPumpingLog': ['Edit pumping', 'दूध निकालने की एंट्री बदलें'],
  'pumping.enterAmountFromLeft': ['How much came from the left breast?', 'बाएँ स्तन से कितना दूध निकला?'],
  'pumping.enterAmountFromRight': ['How much came from the right breast?', 'दाएँ स्तन से कितना दूध निकला?'],
  'pumping.enterAmounts': ['Enter the amounts', 'मात्रा भरें'],
  'pumping.enterPumpingDurationForLeft': ['How long was it on each side?', 'हर तरफ़ कितनी देर लगी?'],
  'pumping.logPumping': ['Log pumping', 'दूध निकालना दर्ज करें'],
  'pumping.totalAmount': ['In all', 'कुल'],
};
