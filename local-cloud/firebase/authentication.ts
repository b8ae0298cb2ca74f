/*
 * Registers the routes that answer account actions: sign-up, sign-in by password or provider,
 * profile changes, password reset, and the exchange of a refresh token for a new id token. A
 * handler returns a plain object, which `on` sends as JSON, or throws a refusal. Successful
 * sign-ins end in `signedIn`, which issues both tokens; actions on an existing session find their
 * account through `accountOf`. `sendOobCode` and `resetPassword` share a database table of reset
 * codes, whose entries go when their account is removed.
 */
import {randomBytes} from 'node:crypto';
import {z} from 'zod';
import {
  type Account,
  type Accounts,
  hashPassword,
  isPassword,
  type ProviderIdentity,
} from '../accounts/accounts';
import type {Mailbox} from '../accounts/mailbox';
import {decodeClaims, PROJECT_ID, TOKEN_SECONDS, type Tokens} from '../accounts/tokens';
import type {Database, Table} from '../data/database';
import {type CloudRequest, HttpError, type Reply, type Router, readJson} from '../http/router';

const PASSWORD = 'password';
/**
 * One hour: 60 * 60 * 1000 milliseconds.
 */
const CODE_VALID_MS = 3_600_000;

interface ResetCode {
  uid: string;
  /**
   * Milliseconds since the epoch; the code still works at exactly this moment.
   */
  validUntil: number;
}

interface Parts {
  database: Database;
  accounts: Accounts;
  tokens: Tokens;
  mailbox: Mailbox;
}

/** Sign-in as the Firebase client speaks it; a refusal is a code in `error.message`. */
export function serveAuthentication(router: Router, parts: Parts): void {
  const {accounts, tokens, mailbox} = parts;
  const resetCodes: Table<ResetCode> = parts.database.table('resetCodes');
  // The table is keyed by code, not by account, so the codes of a removed account have to be
  // searched for.
  accounts.onRemoved(uid => {
    for (const [code, reset] of resetCodes.entries())
      if (reset.uid === uid) resetCodes.delete(code);
  });
  // `never` as the body's type lets each handler declare its own shape. Nothing checks that shape
  // at run time, so a handler must test the fields it relies on.
  const on = (action: string, handler: (body: never, request: CloudRequest) => object) =>
    router.on('POST', `/identitytoolkit.googleapis.com/v1/accounts:${action}`, request => ({
      json: handler(readJson(request) as never, request),
    }));

  function signedIn(account: Account, provider: string) {
    // The answer is built from what `update` returns. The provider goes into both tokens, so that
    // a later refresh can issue an id token that names the same one.
    const {uid, email, displayName, photoUrl} = accounts.update(account.uid, {
      lastLoginAt: Date.now(),
    });
    return {
      localId: uid,
      email,
      displayName,
      photoUrl,
      idToken: tokens.idToken({uid, email, name: displayName}, provider),
      refreshToken: tokens.refreshToken(uid, provider),
      expiresIn: String(TOKEN_SECONDS),
    };
  }

  function accountOf(idToken: string | undefined): Account {
    const claims = tokens.readIdToken(idToken ?? '');
    if (!claims) throw refusal('INVALID_ID_TOKEN');
    // A token can outlive its account, so a readable one still needs this lookup.
    const account = accounts.get(claims.sub);
    if (!account) throw refusal('USER_NOT_FOUND');
    return account;
  }

  on('signUp', ({email, password}: Credentials) => {
    checkEmail(email);
    checkPassword(password);
    if (accounts.findByEmail(email)) throw refusal('EMAIL_EXISTS');
    const address = email.toLowerCase();
    const identity = {providerId: PASSWORD, rawId: address, email: address};
    const account = accounts.create({
      email,
      password: hashPassword(password),
      identities: [identity],
    });
    // By this the client knows that the learner is new.
    return {kind: 'identitytoolkit#SignupNewUserResponse', ...signedIn(account, PASSWORD)};
  });

  on('signInWithPassword', ({email, password}: Credentials) => {
    checkEmail(email);
    const account = accounts.findByEmail(email);
    // An unknown address and a wrong password get the same code, so this answer does not tell
    // which of them was wrong.
    if (!account || !isPassword(password ?? '', account.password)) {
      throw refusal('INVALID_LOGIN_CREDENTIALS');
    }
    return signedIn(account, PASSWORD);
  });

  on('lookup', ({idToken}: {idToken?: string}) => ({users: [describe(accountOf(idToken))]}));

  on(
    'update',
    (body: {idToken?: string; displayName?: string; photoUrl?: string} & Partial<Credentials>) => {
      const account = accountOf(body.idToken);
      // Collects only the fields that the request carries; an absent one is not touched. A weak
      // password throws before `update`, so the other changes of that request are not stored
      // either.
      const changes: Partial<Account> = {};
      // The client deletes a field by sending an empty text.
      if (body.displayName !== undefined) changes.displayName = body.displayName;
      if (body.photoUrl !== undefined) changes.photoUrl = body.photoUrl;
      if (body.password !== undefined) {
        checkPassword(body.password);
        changes.password = hashPassword(body.password);
      }
      return describe(accounts.update(account.uid, changes));
    },
  );

  on('delete', ({idToken}: {idToken?: string}) => {
    accounts.remove(accountOf(idToken).uid);
    return {};
  });

  on('sendOobCode', ({requestType, email}: {requestType?: string; email?: string}, {origin}) => {
    if (requestType !== 'PASSWORD_RESET') throw refusal('OPERATION_NOT_ALLOWED');
    checkEmail(email);
    const account = accounts.findByEmail(email);
    if (!account) throw refusal('EMAIL_NOT_FOUND');
    // 16 random bytes give 32 hex digits. The code is the table's key, so `resetPassword` finds
    // the account from it alone.
    const code = randomBytes(16).toString('hex');
    resetCodes.set(code, {uid: account.uid, validUntil: Date.now() + CODE_VALID_MS});
    mailbox.send({
      to: email,
      subject: 'Choose a new password for Vantu',
      text: `Open this address to choose a new password:\n${origin}/_cloud/reset-password?code=${code}`,
    });
    return {email};
  });

  on('resetPassword', ({oobCode = '', newPassword}: {oobCode?: string; newPassword?: string}) => {
    const reset = resetCodes.get(oobCode);
    // An unknown code and a code whose account is gone end in the same refusal; expiry is looked
    // at only after that.
    const account = reset && accounts.get(reset.uid);
    if (!account) throw refusal('INVALID_OOB_CODE');
    if (reset.validUntil < Date.now()) throw refusal('EXPIRED_OOB_CODE');
    // Without a password the client only asks whether the code is good.
    if (newPassword !== undefined) {
      checkPassword(newPassword);
      // Moving `validSince` to now ends older sessions: the token route refuses refresh tokens
      // issued before it. The code is deleted only here, so asking about it first leaves it
      // usable, but it sets a password only once.
      accounts.update(account.uid, {password: hashPassword(newPassword), validSince: Date.now()});
      resetCodes.delete(oobCode);
    }
    return {email: account.email, requestType: 'PASSWORD_RESET'};
  });

  // The cases are tried in order: link to the signed-in account, sign in the identity's owner, ask
  // for confirmation if the address is taken, and only then create an account.
  on('signInWithIdp', ({postBody, idToken}: {postBody?: string; idToken?: string}) => {
    const {identity, claims} = readProviderToken(postBody ?? '');
    const {providerId, rawId, email} = identity;
    const owner = accounts.findByIdentity(providerId, rawId);
    const answer = {providerId, federatedId: rawId, rawUserInfo: JSON.stringify(claims)};

    if (idToken) {
      const account = accountOf(idToken);
      // An identity belongs to one account at most. If it is already this account's own, nothing
      // is added, so linking twice leaves no duplicate.
      if (owner && owner.uid !== account.uid) throw refusal('FEDERATED_USER_ID_ALREADY_LINKED');
      if (!owner) {
        accounts.update(account.uid, {identities: [...account.identities, identity]});
      }
      return {...signedIn(account, providerId), ...answer, isNewUser: false};
    }
    // The owner was found by provider and rawId, so a changed email at the provider still leads to
    // the same account.
    if (owner) return {...signedIn(owner, providerId), ...answer, isNewUser: false};
    const sameEmail = email ? accounts.findByEmail(email) : undefined;
    if (sameEmail) {
      // Whoever has an account under this address must first show that it is theirs.
      const verifiedProvider = sameEmail.identities.map(known => known.providerId);
      // This answer carries no tokens: the client is not signed in yet, and learns which providers
      // the account already knows.
      return {...answer, needConfirmation: true, email, verifiedProvider};
    }
    const account = accounts.create({
      email,
      emailVerified: true,
      displayName: identity.displayName,
      photoUrl: identity.photoUrl,
      identities: [identity],
    });
    return {...signedIn(account, providerId), ...answer, isNewUser: true};
  });

  router.on('POST', '/securetoken.googleapis.com/v1/token', ({body}): Reply => {
    // This route's body is form-encoded, unlike the JSON of the others.
    const given = new URLSearchParams(body.toString()).get('refresh_token') ?? '';
    const refresh = tokens.readRefreshToken(given);
    if (!refresh) throw refusal('INVALID_REFRESH_TOKEN');
    const account = accounts.get(refresh.sub);
    if (!account) throw refusal('USER_NOT_FOUND');
    // A token issued at the very moment of `validSince` still passes; only older ones are refused.
    if (refresh.iat < account.validSince) throw refusal('TOKEN_EXPIRED');
    const {uid, email, displayName} = account;
    const token = tokens.idToken({uid, email, name: displayName}, refresh.provider);
    // The id token doubles as the access token, and the client gets back the refresh token that it
    // sent.
    return {
      json: {
        access_token: token,
        id_token: token,
        refresh_token: given,
        expires_in: String(TOKEN_SECONDS),
        token_type: 'Bearer',
        user_id: uid,
        project_id: PROJECT_ID,
      },
    };
  });
}

interface Credentials {
  email: string;
  password: string;
}

/**
 * The status is 400 for each refusal here; clients tell them apart by the message, which stands
 * both at the top and in the list.
 */
function refusal(message: string): HttpError {
  const errors = [{message, domain: 'global', reason: 'invalid'}];
  return new HttpError(400, {error: {code: 400, message, errors}});
}

function checkEmail(email: unknown): asserts email is string {
  // Anything but a string fails the schema too, which is what makes the assertion to `string`
  // hold.
  if (!z.email().safeParse(email).success) throw refusal('INVALID_EMAIL');
}

function checkPassword(password: unknown): asserts password is string {
  // `abcde` is refused, `abcdef` passes.
  if (typeof password !== 'string' || password.length < 6) {
    throw refusal('WEAK_PASSWORD : Password should be at least 6 characters');
  }
}

/**
 * Times leave as strings, but in two units: `createdAt` and `lastLoginAt` as they are stored,
 * `validSince` in whole seconds, so 1700000000999 becomes `1700000000`.
 */
function describe(account: Account) {
  return {
    localId: account.uid,
    email: account.email,
    emailVerified: account.emailVerified,
    displayName: account.displayName,
    photoUrl: account.photoUrl,
    // The client only asks whether there is one.
    passwordHash: account.password ? 'set' : undefined,
    providerUserInfo: account.identities.map(identity => ({
      ...identity,
      federatedId: identity.rawId,
    })),
    createdAt: String(account.createdAt),
    lastLoginAt: String(account.lastLoginAt),
    validSince: String(Math.floor(account.validSince / 1000)),
  };
}

/**
 * Loose, so that claims not named here survive parsing and reach the client in `rawUserInfo`.
 */
const providerClaims = z.looseObject({
  sub: z.string().min(1),
  email: z.email().optional(),
  name: z.string().optional(),
  picture: z.string().optional(),
});

/** The account chooser's tokens are unsigned: here everybody may be anybody. */
function readProviderToken(postBody: string) {
  const fields = new URLSearchParams(postBody);
  const token = fields.get('id_token') ?? fields.get('access_token') ?? '';
  // A failed parse leaves `claims` undefined instead of throwing; the check below turns that and a
  // missing provider into one refusal.
  const {data: claims} = providerClaims.safeParse(decodeClaims(token));
  const providerId = fields.get('providerId');
  if (!claims || !providerId) throw refusal('INVALID_IDP_RESPONSE : The token cannot be read');
  const identity: ProviderIdentity = {
    providerId,
    rawId: claims.sub,
    email: claims.email,
    displayName: claims.name,
    photoUrl: claims.picture,
  };
  return {identity, claims};
}
