import {DeviceInfoSingleton} from '@/backend/deviceInfoSingleton';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import {authCurrentUser} from '@/backend/firebase/currentUser';
import {toBase64} from '@/lib/base64';
import {SUPPORT_EMAIL_ADDRESS} from '@/platform/addresses';
import {readBytes} from '@/platform/storage/files';
import {type ErrorReportContext, errorReportBody, feedbackReportBody} from './reportBody';

type Attachment = {content: string; disposition: 'attachment'; filename: string; type: string};

/** The form has shown its thanks by then. */
const DONE_DELAY_MS = 50;

/** Sends one report to the support mailbox. `onDone` runs only when it has arrived. */
export async function handleEmail(
  subject: string,
  recipients: string[],
  body: string,
  from?: string | null,
  attachment?: Attachment[],
  onDone?: () => void,
): Promise<void> {
  try {
    await getHttpsCallableFunctionName('submitUserReport')({
      attachment,
      body,
      from,
      recipients,
      subject,
      to: recipients[0],
    });
  } catch (error) {
    BugTracker.notify(error);
    throw error;
  }
  if (onDone) setTimeout(onDone, DONE_DELAY_MS);
}

/** Fails when the report didn't arrive. */
export async function sendErrorReportEmail(
  text: string | undefined,
  context: ErrorReportContext,
  learner: {userID?: string},
  userName: string | undefined,
  screenshotPath: string,
  onDone?: () => void,
): Promise<void> {
  const device = await readDevice();
  const user = authCurrentUser();
  const time = Date.now();
  const body = errorReportBody({text, context, device, user, userName, userID: learner.userID});
  const attachment: Attachment[] = screenshotPath
    ? [
        {
          content: toBase64(await readBytes(screenshotPath)),
          disposition: 'attachment',
          filename: `error_report_${time}.jpeg`,
          type: 'image/jpeg',
        },
      ]
    : [];
  const subject = `[Vantu Application] User Report tracking ${time}`;
  await handleEmail(subject, [SUPPORT_EMAIL_ADDRESS], body, user?.email, attachment, onDone);
}

/** What a learner who gave few stars should be asked about; nobody waits for it. */
export async function sendImprovementsEmail(
  nativeLanguage: string,
  profileUserName: string,
  stateUserId: string,
): Promise<void> {
  const device = await readDevice().catch(() => null);
  if (!device) return;
  const user = authCurrentUser();
  const body = feedbackReportBody({device, user, nativeLanguage, profileUserName, stateUserId});
  const subject = `User Feedback Report ${Date.now()}`;
  handleEmail(subject, [SUPPORT_EMAIL_ADDRESS], body, user?.email).catch(() => {});
}

async function readDevice() {
  const service = DeviceInfoSingleton.getInstance();
  await service.initializeDeviceInfo();
  const device = service.getDeviceInfo();
  if (!device) throw new Error('The device could not be described');
  return device;
}
