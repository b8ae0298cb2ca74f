import {type ErrorReportContext, errorReportBody} from './reportBody';

const device = {
  appVersion: '9.3.0',
  brand: 'Acme',
  buildId: 'B12',
  buildNumber: '7',
  bundleId: 'org.vantu.universal',
  isEmulator: false,
  manufacturer: 'Acme Works',
  model: 'One',
  systemName: 'Android',
  systemVersion: '16',
  uniqueId: 'device-1',
  userAgent: 'Browser/1',
};
const context: ErrorReportContext = {
  chatbotNumber: '',
  currentGameAssetNames: [{name: 'Word ID', id: ['a0101000', 'a0101001']}],
  gameId: 'matching',
  gameType: 'lesson',
  lesson: '03',
  nativeLanguage: 'en',
  selectedOption: 'modal_error_other Other',
  targetLanguage: 'th',
  unit: '01',
};
const bodyOf = (changes: Partial<ErrorReportContext> = {}) =>
  errorReportBody({
    text: 'First line\nsecond line',
    context: {...context, ...changes},
    device,
    user: {uid: 'ann-uid', displayName: 'Ann'},
    userName: 'Annie',
    userID: 'ann-uid',
  });

test('a report names the problem, the device, the place and the words', () => {
  const lines = [
    '𝐑𝐞𝐩𝐨𝐫𝐭 𝐂𝐚𝐭𝐞𝐠𝐨𝐫𝐲: modal_error_other Other',
    '',
    '',
    '    First line',
    'second line',
    '',
    '',
    '',
    '𝐒𝐲𝐬𝐭𝐞𝐦 𝐈𝐧𝐟𝐨:',
    'Manufacturer: Acme Works',
    'Brand: Acme',
    'Model: One',
    'System: Android',
    'System Version: 16',
    'User Agent: Browser/1',
    '',
    '𝐀𝐩𝐩𝐥𝐢𝐜𝐚𝐭𝐢𝐨𝐧 𝐈𝐧𝐟𝐨:',
    'Bundle: org.vantu.universal',
    'Build: B12',
    'Version: 9.3.0',
    'Target Language: th',
    'Native Language: en',
    'Unit: 01',
    'Lesson: 03 ',
    'Card Type: matching',
    'Display Name: Ann',
    'User Name: Annie',
    'User ID: ann-uid',
    'User ID (State): ann-uid',
    ' Word ID: a0101000,a0101001',
  ];
  expect(bodyOf()).toBe(lines.join('\n'));
});

test.each<[string, Partial<ErrorReportContext>, [string, string, string]]>([
  ['an exam', {gameType: 'exam', lesson: '07'}, ['Unit: 01', 'Lesson: exam game ', '']],
  [
    'the tutor',
    {gameType: 'ai_tutor', lesson: 'u0001', chatbotNumber: 'N/A', gameId: 'ai_tutor_lesson'},
    ['Unit: 01', 'Lesson: u0001chatbot: N/A ', 'Card Type: ai_tutor_lesson'],
  ],
  [
    'a dialogue outside the course',
    {unit: undefined, lesson: undefined, chatbotNumber: '4', gameId: ''},
    ['Game Type: Chatbot', 'chatbot: 4 ', ''],
  ],
  ['no lesson', {lesson: undefined, gameId: ''}, ['Unit: 01', ' ', '']],
])('%s keeps the lines of the place', (_, changes, expected) => {
  const lines = bodyOf(changes).split('\n');
  expect(lines.slice(22, 25)).toEqual(expected);
  expect(lines.length).toBe(changes.lesson ? 30 : 29);
});
