import {randomUUID} from 'node:crypto';
import type {Account, Accounts} from '../accounts/accounts';
import type {Documents, JsonObject} from '../data/documents';

type DocumentPart = 'profile' | 'settings' | 'reminders';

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

  document(uid: string): Record<DocumentPart, JsonObject> {
    const parts = this.read(uid);
    return {
      profile: (parts.profile ?? {}) as JsonObject,
      settings: (parts.settings ?? {}) as JsonObject,
      reminders: (parts.reminders ?? {}) as JsonObject,
    };
  }

  change(uid: string, part: DocumentPart, fields: JsonObject): void {
    const document = this.document(uid);
    this.write(uid, {...document, [part]: {...document[part], ...fields}});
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
    const profile: JsonObject = {uuid: randomUUID(), name: displayName ?? '', usedLanguagesIds: []};
    this.write(uid, {profile, settings: {}, reminders: {}});
  }
}
