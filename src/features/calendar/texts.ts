import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'noData.noReminders': ['No reminders', 'कोई रिमाइंडर नहीं'],
  'calender.addMedicationsAndAppointmentsToGetReminders': [
    'Medicines, vaccinations and appointments show up here on their day.',
    'दवाएँ, टीके और अपॉइंटमेंट अपने दिन पर यहाँ दिखते हैं।',
  ],
  'calender.all': ['All reminders', 'सभी रिमाइंडर'],
  'calender.allDay': ['All day', 'दिन में'],
  'calender.appointments': ['Appointments', 'अपॉइंटमेंट'],
  'calender.calender': ['Calendar', 'कैलेंडर'],
  'calender.events': ['Events', 'इवेंट'],
  'calender.hideCompleted': ['Hide completed', 'जो हो गया, छिपाएँ'],
  'calender.medications': ['Medicines', 'दवाएँ'],
  'calender.noneOfThese': ['Nothing of this kind on this day.', 'इस दिन ऐसा कुछ नहीं है।'],
  'calender.nothingPlanned': ['Nothing planned for {babyName} on this day.', '{babyName} के लिए इस दिन कुछ तय नहीं है।'],
  'calender.ofBaby': ["{babyName}'s reminders", '{babyName} के रिमाइंडर'],
  'calender.plan': ['Plan something', 'कुछ तय करें'],
  'calender.show': ['Show', 'क्या दिखाएँ'],
  'calender.showAll': ['Show all reminders', 'सभी रिमाइंडर दिखाएँ'],
  'calender.todaysReminders': ["Today's reminders", 'आज के रिमाइंडर'],
  'calender.vaccinations': ['Vaccinations', 'टीके'],
  'calender.yourRemindersFor': ['Reminders for {date}', '{date} के रिमाइंडर'],
};
