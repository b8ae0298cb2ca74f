import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {z} from 'zod';
import {type Accounts, hashPassword} from '../accounts/accounts';
import type {Mailbox} from '../accounts/mailbox';
import type {Country} from '../content/chinaServer';
import type {Documents, Json, JsonObject} from '../data/documents';
import type {RealtimeTree} from '../firebase/realtimeTree';
import type {RemoteConfig} from '../firebase/remoteConfig';
import {type Router, readJson} from '../http/router';
import type {Learners} from '../learners/learners';
import type {Events} from './events';

interface Parts {
  accounts: Accounts;
  country: Country;
  documents: Documents;
  events: Events;
  learners: Learners;
  mailbox: Mailbox;
  realtime: RealtimeTree;
  remoteConfig: RemoteConfig;
}

const record = z.record(z.string(), z.json());

const seed = z.object({
  learners: z
    .array(
      z.object({
        email: z.email(),
        password: z.string().min(6),
        name: z.string().optional(),
        profile: record.optional(),
        settings: record.optional(),
        reminders: record.optional(),
        /** Further documents by their path below the learner, such as "languageProgress/th". */
        documents: z.record(z.string(), record).optional(),
      }),
    )
    .default([]),
  /** Nodes of the realtime database by path. */
  realtime: record.default({}),
  /** Where the devices seem to be, such as "CN". */
  country: z.string().length(2).optional(),
});

/** For people and tests: what the cloud knows, and a way to begin with something. */
export function serveConsole(router: Router, parts: Parts): void {
  const {accounts, country, documents, events, learners, mailbox, realtime, remoteConfig} = parts;

  for (const [path, page] of Object.entries({
    '/_cloud': 'overview.html',
    '/_cloud/choose-account': 'chooseAccount.html',
    '/_cloud/reset-password': 'resetPassword.html',
  })) {
    router.on('GET', path, () => ({
      bytes: readFileSync(join(__dirname, page)),
      headers: {'content-type': 'text/html; charset=utf-8'},
    }));
  }

  router.on('GET', '/_cloud/state', () => ({
    json: {
      learners: accounts.all().map(({password, ...account}) => account),
      documents: Object.fromEntries(documents.list().map(([path, {data}]) => [path, data])),
      realtime: realtime.written(),
      events: events.all(),
      mails: mailbox.all(),
      remoteValues: remoteConfig.values(),
    },
  }));

  router.on('POST', '/_cloud/seed', request => {
    const given = seed.parse(readJson(request));
    const created = given.learners.map(learner => {
      const email = learner.email.toLowerCase();
      const {uid} = accounts.create({
        email,
        displayName: learner.name,
        password: hashPassword(learner.password),
        identities: [{providerId: 'password', rawId: email, email}],
      });
      for (const part of ['profile', 'settings', 'reminders'] as const) {
        if (learner[part]) learners.change(uid, part, learner[part] as JsonObject);
      }
      for (const [path, data] of Object.entries(learner.documents ?? {})) {
        learners.write(uid, data as JsonObject, path);
      }
      return {uid, email};
    });
    for (const [path, value] of Object.entries(given.realtime)) realtime.set(path, value as Json);
    if (given.country) country.set(given.country);
    return {json: {learners: created}};
  });
}
