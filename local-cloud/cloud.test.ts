import {once} from 'node:events';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {setTimeout} from 'node:timers/promises';
import {
  GoogleAuthProvider,
  linkWithCredential,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  updateProfile,
} from 'firebase/auth';
import {
  connectDatabaseEmulator,
  forceWebSockets,
  getDatabase,
  goOffline,
  onValue,
  ref,
} from 'firebase/database';
import {
  connectFirestoreEmulator,
  deleteField,
  doc,
  getDoc,
  getFirestore,
  runTransaction,
  setDoc,
  updateDoc,
} from 'firebase/firestore/lite';
import {connectFunctionsEmulator, getFunctions, httpsCallable} from 'firebase/functions';
import {
  connectStorageEmulator,
  ref as fileRef,
  getDownloadURL,
  getMetadata,
  getStorage,
  uploadBytesResumable,
} from 'firebase/storage';
import {WebSocket} from 'ws';
import {type RunningCloud, startCloud} from './cloud';
import {createDevice, type Device, temporaryFolder} from './testClient';

const dataFolder = temporaryFolder();
let cloud: RunningCloud;
let device: Device;
let other: Device;

beforeAll(async () => {
  forceWebSockets();
  cloud = await startCloud({port: 0, dataFolder});
  device = createDevice(cloud);
  other = createDevice(cloud);
  await device.signUp('ann@example.org');
  await other.signUp('bob@example.org');
});

afterAll(async () => {
  await device.close();
  await other.close();
  await cloud.close();
});

const providerToken = (claims: object) =>
  ['{"alg":"none"}', JSON.stringify(claims), '']
    .map(part => Buffer.from(part).toString('base64url'))
    .join('.');

async function readState() {
  const response = await fetch(`${device.url}/_cloud/state`);
  return (await response.json()) as {mails: {to: string; text: string}[]};
}

describe('sign-in', () => {
  test('refuses a wrong password and a taken address', async () => {
    const guest = createDevice(cloud);
    await expect(
      signInWithEmailAndPassword(guest.auth, 'ann@example.org', 'wrong1'),
    ).rejects.toMatchObject({code: 'auth/invalid-credential'});
    await expect(guest.signUp('Ann@example.org')).rejects.toMatchObject({
      code: 'auth/email-already-in-use',
    });
    await guest.close();
  });

  test('links a provider to an account, which then opens it', async () => {
    const credential = GoogleAuthProvider.credential(
      providerToken({sub: 'g1', email: 'ann@example.org', name: 'Ann'}),
    );
    const guest = createDevice(cloud);
    await expect(signInWithCredential(guest.auth, credential)).rejects.toMatchObject({
      code: 'auth/account-exists-with-different-credential',
    });
    const {user} = await signInWithEmailAndPassword(guest.auth, 'ann@example.org', 'secret1');
    await updateProfile(user, {displayName: 'Ann'});
    await linkWithCredential(user, credential);
    const again = await signInWithCredential(guest.auth, credential);
    expect(again.user.uid).toBe(device.auth.currentUser?.uid);
    expect(again.user.displayName).toBe('Ann');
    await guest.close();
  });

  test('a new password ends older sign-ins', async () => {
    const guest = createDevice(cloud);
    const user = await guest.signUp('carl@example.org');
    await sendPasswordResetEmail(guest.auth, 'carl@example.org');
    const {mails} = await readState();
    const code = /code=(\w+)/.exec(mails.findLast(({to}) => to === user.email)?.text ?? '')?.[1];
    const response = await fetch(
      `${guest.url}/identitytoolkit.googleapis.com/v1/accounts:resetPassword`,
      {method: 'POST', body: JSON.stringify({oobCode: code, newPassword: 'secret2'})},
    );
    expect(response.ok).toBe(true);
    await expect(user.getIdToken(true)).rejects.toMatchObject({code: 'auth/user-token-expired'});
    await signInWithEmailAndPassword(guest.auth, 'carl@example.org', 'secret2');
    await guest.close();
  });
});

test('documents: merged writes, deleted fields, transactions, and only the own ones', async () => {
  const store = getFirestore(device.app);
  connectFirestoreEmulator(store, '127.0.0.1', device.port);
  const uid = device.auth.currentUser?.uid;
  const own = doc(store, `analytics/${uid}`);
  await setDoc(own, {appsFlyer: {id: 'a', install: {first: true, cost: 1.5, tags: ['x', null]}}});
  await setDoc(own, {appsFlyer: {id: 'b'}}, {merge: true});
  await updateDoc(own, {'appsFlyer.install.cost': deleteField(), count: 1});
  await runTransaction(store, async transaction => {
    const count = (await transaction.get(own)).data()?.count;
    transaction.update(own, {count: count + 1});
  });
  expect((await getDoc(own)).data()).toEqual({
    appsFlyer: {id: 'b', install: {first: true, tags: ['x', null]}},
    count: 2,
  });
  const foreign = doc(store, `users/${other.auth.currentUser?.uid}`);
  await expect(getDoc(foreign)).rejects.toMatchObject({code: 'permission-denied'});
  await expect(setDoc(foreign, {profile: {}})).rejects.toMatchObject({code: 'permission-denied'});
});

test.each([1000, 300_000])('files: a picture of %d bytes can be uploaded and seen', async size => {
  const files = getStorage(device.app);
  if (size === 1000) connectStorageEmulator(files, '127.0.0.1', device.port);
  const picture = fileRef(files, `vantu/images/profile/${device.auth.currentUser?.uid}`);
  const bytes = Buffer.alloc(size, 7);
  await uploadBytesResumable(picture, bytes, {contentType: 'image/png'});
  expect(await getMetadata(picture)).toMatchObject({size, contentType: 'image/png'});
  const response = await fetch(await getDownloadURL(picture));
  expect(bytes.equals(Buffer.from(await response.arrayBuffer()))).toBe(true);
  // Without the token of its address nobody gets it, at the server for China neither.
  const withoutToken = await fetch(`${device.url}/china/fetchContent`, {
    method: 'POST',
    body: JSON.stringify({url: `${device.url}/china/content?name=${picture.fullPath}`}),
  });
  expect(withoutToken.status).toBe(404);
  await expect(
    uploadBytesResumable(fileRef(files, 'vantu/images/profile/somebody'), bytes),
  ).rejects.toMatchObject({code: 'storage/unauthorized'});
});

test('functions and realtime values: new points arrive at the listening device', async () => {
  const functions = getFunctions(device.app);
  connectFunctionsEmulator(functions, '127.0.0.1', device.port);
  const realtime = getDatabase(device.app);
  connectDatabaseEmulator(realtime, '127.0.0.1', device.port);
  const now = new Date();
  const month = now.toLocaleString('en', {month: 'long'});
  const uid = device.auth.currentUser?.uid;
  const place = `${now.getFullYear()}/${month}/th/${now.getDate()}/allUsers/${uid}/bananas`;
  const points: number[] = [];
  let tell = () => {};
  const nextValue = () =>
    new Promise<void>(resolve => {
      tell = resolve;
    });
  const first = nextValue();
  const stop = onValue(ref(realtime, `/vantu/leaderBoard/daily/${place}`), snapshot => {
    points.push(snapshot.val());
    tell();
  });
  await first;
  const update = httpsCallable(functions, 'updateLeaderBoard');
  const record = {targetLanguage: 'th', userName: 'Ann'.repeat(100), photoURL: ''};
  const uidOfOther = other.auth.currentUser?.uid;
  for (const bananas of [
    {daily: 100, allTime: 900},
    {daily: 150, allTime: 1050},
  ]) {
    const changed = nextValue();
    await update({...record, uid: uidOfOther, bananas});
    await changed;
  }
  stop();
  goOffline(realtime);
  expect(points).toEqual([null, 100, 250]);
  const {data} = await httpsCallable(functions, 'fetchLeaderBoard')({targetLanguage: 'th'});
  const row = {uid, userName: `${'Ann'.repeat(66)}An`, photoURL: '', rank: 1};
  expect(data).toMatchObject({daily: [{...row, bananas: 250}], allTime: [{...row, bananas: 1050}]});
});

test('a deleted account leaves nothing behind', async () => {
  const guest = createDevice(cloud);
  const {uid} = await guest.signUp('dora@example.org');
  await guest.services.favorites.addToFavoriteWords('en', 'th', 'a0101000');
  const uploads = () => readdirSync(join(dataFolder, 'uploads'));
  const others = uploads();
  const files = getStorage(guest.app);
  connectStorageEmulator(files, '127.0.0.1', guest.port);
  const picture = fileRef(files, `vantu/images/profile/${uid}`);
  for (const bytes of ['first', 'second']) await uploadBytesResumable(picture, Buffer.from(bytes));
  const functions = getFunctions(guest.app);
  connectFunctionsEmulator(functions, '127.0.0.1', guest.port);
  const bananas = {daily: 10, allTime: 10};
  await httpsCallable(functions, 'updateLeaderBoard')({targetLanguage: 'th', bananas});
  await sendPasswordResetEmail(guest.auth, 'dora@example.org');
  const report = (...events: object[]) =>
    fetch(`${guest.url}/_events`, {method: 'POST', body: JSON.stringify(events)});
  await report({userId: uid}, {params: {email: 'dora@example.org'}}, {name: 'of_another'});
  expect(JSON.stringify(await readState())).toContain(uid);

  await httpsCallable(functions, 'removeUserGen2')();
  await report({name: 'screen_view', userId: uid});
  const journal = readFileSync(join(dataFolder, 'journal.jsonl'), 'utf8');
  for (const kept of [JSON.stringify(await readState()), journal]) {
    expect(kept).not.toMatch(new RegExp(`${uid}|dora@`));
    expect(kept).toContain('of_another');
  }
  while (uploads().length > others.length) await setTimeout(10);
  expect(uploads()).toEqual(others);
  await expect(guest.services.profile.getUserData()).rejects.toMatchObject({code: 'UNAUTHORIZED'});
  await guest.close();
});

test('pages from elsewhere get no answer, and nobody gets files from outside the content', async () => {
  const foreignPage = await fetch(`${device.url}/_cloud/state`, {
    headers: {origin: 'https://example.org'},
  });
  expect(foreignPage.status).toBe(403);
  for (const file of ['../../package.json', '/etc/passwd', 'data/../../content.test.ts']) {
    const address = `${device.url}/v0/b/vantu-local/o/${encodeURIComponent(file)}?alt=media`;
    expect((await fetch(address)).status).toBe(404);
  }
});

test.each(['/profile-service/v1/unknown', '/identitytoolkit.googleapis.com/v1/accounts:unknown'])(
  '%s is unknown, not a page of the app',
  async path => {
    expect((await fetch(`${cloud.url}${path}`, {method: 'POST'})).status).toBe(404);
  },
);

test('a broken frame ends its connection, not the cloud', async () => {
  const socket = new WebSocket(`${device.url}/.ws`);
  await once(socket, 'open');
  socket.send(Buffer.from([0xff]), {binary: false}); // no UTF-8
  await once(socket, 'close');
  expect((await fetch(`${device.url}/health`)).ok).toBe(true);
});
