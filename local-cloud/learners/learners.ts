import {randomUUID} from 'node:crypto';
import type {ReminderSchedule, UserProfile, UserSettings} from '@/backend/sdk/wire';
import type {Account, Accounts} from '../accounts/accounts';
import type {Documents, JsonObject} from '../data/documents';

/** The three parts of the learner's document. */
interface Parts {
  profile: Partial<UserProfile>;
  settings: Partial<UserSettings>;
  reminders: Partial<ReminderSchedule>;
}

/** Each learner's documents, all under `users/<uid>`. */
export class Learners {
  constructor(
    private readonly documents: Documents,
    accounts: Accounts,
  ) {
    accounts.onCreated(account => this.welcome(account));
    accounts.onRemoved(uid => {
      documents.deleteAllUnder(`users/${uid}`);
      documents.deleteAllUnder(`analytics/${uid}`);
    });
  }

  document(uid: string): Parts {
    const {profile = {}, settings = {}, reminders = {}} = this.read(uid) as Partial<Parts>;
    return {profile, settings, reminders};
  }

  change<Part extends keyof Parts>(uid: string, part: Part, fields: Parts[Part]): void {
    const document = this.document(uid);
    this.write(uid, {...document, [part]: {...document[part], ...fields}} as unknown as JsonObject);
  }

  /** A record of the learner that no device listens to, or one of a language or language pair. */
  read(uid: string, ...path: string[]): JsonObject {
    return this.documents.read(['users', uid, ...path].join('/')) ?? {};
  }

  write(uid: string, data: JsonObject, ...path: string[]): void {
    this.documents.write(['users', uid, ...path].join('/'), data);
  }

  /**
   * Settings and reminders stay empty: what the learner chose on the device before signing up holds
   * until the device sends it.
   */
  private welcome({uid, displayName}: Account): void {
    this.change(uid, 'profile', {
      uuid: randomUUID(),
      name: displayName ?? '',
      usedLanguagesIds: [],
    });
  }
}
