/*
 * Offers a table of functions behind one route, which picks the function by the last part of the
 * path. The route first looks for the function, then for the signed-in learner, and only then
 * reads the body and calls. Functions that take data check it with a zod schema, and the route
 * turns a failed check into a 400. What a function returns is sent as `result`.
 */
import {z} from 'zod';
import type {Accounts} from '../accounts/accounts';
import type {Mailbox} from '../accounts/mailbox';
import type {Tokens} from '../accounts/tokens';
import type {CourseContent} from '../content/courseContent';
import {type CloudRequest, HttpError, type Router, readJson} from '../http/router';
import {languageCode} from '../learners/languageCode';
import type {Leaderboard} from '../learners/leaderboard';
import type {Learners} from '../learners/learners';
import type {TutorRooms} from '../tutor/tutorRooms';

/** @param origin where the app reaches the cloud */
type Callable = (data: unknown, uid: string, origin: string) => unknown;

interface Parts {
  accounts: Accounts;
  content: CourseContent;
  leaderboard: Leaderboard;
  learners: Learners;
  mailbox: Mailbox;
  tokens: Tokens;
  tutorRooms: TutorRooms;
}

/**
 * Negative points are refused, so no request can lower a score through these fields.
 */
const points = z.number().min(0);
const LONGEST_NAME = 200;

/** The functions that the app calls by name; all of them ask for a signed-in learner. */
function createCallables(parts: Parts): Record<string, Callable> {
  const {accounts, content, leaderboard, learners, mailbox, tokens, tutorRooms} = parts;
  return {
    fetchAzureKeys: (_, uid) => {
      const {VANTU_SPEECH_KEY: apiKey, VANTU_SPEECH_REGION: region} = process.env;
      // The environment's key counts only together with its region; otherwise the learner gets a
      // token issued here, and `apiKey` is null.
      if (apiKey && region) return {apiKey, region};
      const {token, expiresAt} = tokens.speechToken(uid);
      return {
        apiKey: null,
        region: 'local',
        authorizationToken: token,
        authorizationTokenExpiresAtUnixMs: expiresAt,
      };
    },

    generateAITutorLiveKitToken: (data, uid, origin) => {
      const {lessonId} = z.object({lessonId: z.string()}).parse(data);
      const invitation = tutorRooms.invite(uid, lessonId);
      // Without an invitation for this lesson the request ends in a 404.
      if (!invitation) throw refusal(404, 'NOT_FOUND', `The tutor has no lesson ${lessonId}`);
      return {...invitation, serverUrl: origin.replace('http', 'ws')};
    },

    // The data is ignored: the account removed is the caller's own.
    removeUserGen2: (_, uid) => accounts.remove(uid),

    sendConfirmationEmail: (data, uid) => {
      // Both fields may be null or missing. An empty name is greeted as `there`, like a missing
      // one.
      const {name, subscribed} = z
        .object({name: z.string().nullish(), subscribed: z.boolean().nullish()})
        .parse(data);
      // The empty object lets one check cover both an account that is gone and one without an
      // address.
      const {email} = accounts.get(uid) ?? {};
      if (!email) throw refusal(400, 'FAILED_PRECONDITION', 'The account has no address');
      mailbox.send({
        to: email,
        subject: 'Welcome to Vantu',
        text: subscribed
          ? `Hello ${name || 'there'}, please confirm that you want to hear from us.`
          : `Hello ${name || 'there'}, your account is ready.`,
      });
    },

    updateMarketingEmailSubscription: (data, uid) => {
      const {enabled} = z.object({enabled: z.boolean()}).parse(data);
      // The uid comes from the sign-in and not from the data, so a learner changes only their own
      // setting.
      learners.write(uid, {subscribed: enabled}, 'private', 'mailing');
    },

    fetchLeaderBoard: (data, uid) => {
      const {targetLanguage} = z.object({targetLanguage: languageCode}).parse(data);
      return leaderboard.lists(targetLanguage, uid);
    },

    updateLeaderBoard: (data, uid) => {
      const {targetLanguage, userName, photoURL, bananas} = z
        .object({
          bananas: z.object({allTime: points, daily: points}),
          photoURL: z.string().max(2000).nullish(),
          targetLanguage: languageCode,
          userName: z.string().nullish(),
        })
        .parse(data);
      // The uid is the caller's, whatever the request says. The name is cut by code points rather
      // than by string index, so an emoji at the 200th place is not split into halves.
      leaderboard.add(
        {
          uid,
          language: targetLanguage,
          userName: [...(userName ?? '')].slice(0, LONGEST_NAME).join(''),
          photoURL: photoURL ?? '',
        },
        bananas,
      );
    },

    synthesizeTextGen2: data => {
      // A text of more than 5000 characters fails the schema before any translation starts.
      const {text, targetLanguageCode, nativeLanguageCode} = z
        .object({
          text: z.string().max(5000),
          targetLanguageCode: languageCode,
          nativeLanguageCode: languageCode,
        })
        .parse(data);
      return content.translateWords(text, {target: targetLanguageCode, native: nativeLanguageCode});
    },

    submitUserReport: data => {
      // Whoever the request names: the app must not be a way to send mails to anybody.
      const to = process.env.VANTU_SUPPORT_EMAIL || 'support@vantu.example';
      // `z.object` drops keys that it does not name, so a recipient given in the data gets no
      // further than this.
      const {subject, body, attachment} = z
        .object({
          subject: z.string(),
          body: z.string(),
          attachment: z.array(z.object({filename: z.string(), content: z.string()})).nullish(),
        })
        .parse(data);
      mailbox.send({to, subject, text: body, attachment: attachment?.[0]?.content});
    },
  };
}

export function serveFunctions(
  router: Router,
  parts: Parts,
  learnerOf: (request: CloudRequest) => string | null,
): void {
  const callables = createCallables(parts);
  router.on('POST', '/{project}/us-central1/{name}', request => {
    const {name = ''} = request.params;
    // Without `hasOwn` a name such as `toString` would find an inherited method and call it.
    const callable = Object.hasOwn(callables, name) ? callables[name] : undefined;
    if (!callable) throw refusal(404, 'NOT_FOUND', `No function is called ${name}`);
    const uid = learnerOf(request);
    if (!uid) throw refusal(401, 'UNAUTHENTICATED', 'Sign in first');
    try {
      const {data} = readJson(request) as {data?: unknown};
      // Functions without a return value answer null, because JSON would leave out an undefined
      // `result` altogether.
      return {json: {result: callable(data ?? {}, uid, request.origin) ?? null}};
    } catch (error) {
      // Refusals thrown by the functions themselves pass through with their own status.
      if (!(error instanceof z.ZodError)) throw error;
      throw refusal(400, 'INVALID_ARGUMENT', z.prettifyError(error));
    }
  });
}

/**
 * The number goes out as the HTTP status only; the body carries the status in words.
 */
function refusal(code: number, status: string, message: string): HttpError {
  return new HttpError(code, {error: {status, message}});
}
