import { judgeAnswers, learnAnswers, tidyQuestions } from './learnAnswers';
import { judgeAlarm, learnAlarm } from './learnUrgency';

const [file] = process.argv.slice(2);
if (file?.endsWith('.json')) judgeAnswers(file);
else if (file) judgeAlarm(file);
else {
  await tidyQuestions();
  learnAlarm();
  await learnAnswers();
}
