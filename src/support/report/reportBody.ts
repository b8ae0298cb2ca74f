import type {ErrorReportPhrase} from '@/lib/errorReportIds';
import {GAME_TYPES} from '@/lib/gameTypes';
import type {DeviceInfo} from '@/platform/types';

export type ErrorReportContext = {
  chatbotNumber: string;
  currentGameAssetNames: readonly ErrorReportPhrase[];
  gameId: string;
  gameType?: string;
  lesson?: string;
  lessonName?: string | null;
  nativeLanguage: string;
  selectedOption: string;
  targetLanguage: string;
  unit?: string;
};

type ReportingUser = {uid?: string; displayName?: string | null; email?: string | null} | null;

/** Sessions that are no lessons of a unit; the report calls them by these names. */
const SESSION_LABELS: Readonly<Record<string, string>> = {
  [GAME_TYPES.CULTURE_NOTE]: 'culture note',
  [GAME_TYPES.EXAM]: 'exam game',
  [GAME_TYPES.GRAMMAR]: 'grammar note',
  [GAME_TYPES.SPEAKING]: 'speaking game',
  [GAME_TYPES.WRITING]: 'writing game',
};

const deviceLines = (device: DeviceInfo) => [
  `Manufacturer: ${device.manufacturer}`,
  `Brand: ${device.brand}`,
  `Model: ${device.model}`,
  `System: ${device.systemName}`,
  `System Version: ${device.systemVersion}`,
  `User Agent: ${device.userAgent}`,
];

const appLines = (device: DeviceInfo) => [
  `Bundle: ${device.bundleId}`,
  `Build: ${device.buildId}`,
  `Version: ${device.appVersion}`,
];

/** The support team's tools read these lines by their order, so a missing value leaves its line empty. */
export function errorReportBody({
  text = '',
  context,
  device,
  user,
  userName = '',
  userID = '',
}: {
  text?: string;
  context: ErrorReportContext;
  device: DeviceInfo;
  user: ReportingUser;
  userName?: string;
  userID?: string;
}): string {
  const {chatbotNumber, gameId, gameType = '', lesson, unit} = context;
  const sessionLabel = Object.hasOwn(SESSION_LABELS, gameType) ? SESSION_LABELS[gameType] : null;
  const labelled = (label: string, value?: string) => (value ? `${label}: ${value}` : '');
  const lessonPart = labelled('Lesson', lesson && (sessionLabel ?? lesson));
  return [
    `𝐑𝐞𝐩𝐨𝐫𝐭 𝐂𝐚𝐭𝐞𝐠𝐨𝐫𝐲: ${context.selectedOption}`,
    '',
    '',
    `    ${text}`,
    '',
    '',
    '',
    '𝐒𝐲𝐬𝐭𝐞𝐦 𝐈𝐧𝐟𝐨:',
    ...deviceLines(device),
    '',
    '𝐀𝐩𝐩𝐥𝐢𝐜𝐚𝐭𝐢𝐨𝐧 𝐈𝐧𝐟𝐨:',
    ...appLines(device),
    labelled('Target Language', context.targetLanguage),
    labelled('Native Language', context.nativeLanguage),
    labelled('Unit', unit) || (chatbotNumber && 'Game Type: Chatbot'),
    `${lessonPart}${chatbotNumber && `chatbot: ${chatbotNumber}`} `,
    sessionLabel ? '' : labelled('Card Type', gameId),
    `Display Name: ${user?.displayName ?? ''}`,
    `User Name: ${userName}`,
    `User ID: ${user?.uid ?? ''}`,
    `User ID (State): ${userID}`,
    ...(lesson
      ? context.currentGameAssetNames.map(({name, id}) => ` ${name}: ${id.join(',')}`)
      : []),
  ].join('\n');
}

export function feedbackReportBody({
  device,
  user,
  nativeLanguage,
  profileUserName,
  stateUserId,
}: {
  device: DeviceInfo;
  user: ReportingUser;
  nativeLanguage: string;
  profileUserName: string;
  stateUserId: string;
}): string {
  return [
    '',
    '',
    '',
    ' ',
    '---',
    'System Info:',
    ...deviceLines(device),
    '',
    'Application Info:',
    ...appLines(device),
    `NativeLanguage: ${nativeLanguage}`,
    `User ID: ${user?.uid ?? ''}`,
    `User ID (State): ${stateUserId}`,
    `Username in Firebase: ${user?.displayName ?? ''}`,
    `Username in Profile: ${profileUserName}`,
  ].join('\n');
}
