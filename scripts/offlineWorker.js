// A phone has the app's own files from the start. In a browser this worker keeps them, so that the
// app opens without a network there, too. `prepare.mjs` puts their list, FILES, before this text.
const CACHE = 'app-files';
const LONGEST_WAIT_MS = 3000;

addEventListener('install', event => {
  // Browsers that know this ask for the page at once, while the worker still starts.
  event.addRoutes?.({
    condition: {requestMode: 'navigate'},
    source: 'race-network-and-fetch-handler',
  });
  event.waitUntil(keepFiles());
});
addEventListener('activate', event => {
  event.waitUntil(clients.claim());
  // Only now, for the worker before this one can't open the new page. Nobody waits for it.
  void removeOldFiles();
});

addEventListener('fetch', event => {
  const {request} = event;
  const {origin, pathname} = new URL(request.url);
  if (request.method !== 'GET' || origin !== location.origin) return;
  if (request.mode === 'navigate') {
    event.respondWith(openApp(request));
  } else if (FILES.includes(pathname)) {
    event.respondWith(caches.match(pathname).then(kept => kept ?? fetch(request)));
  }
});

/** The newest app, where it can be reached. A bad network may not even refuse. */
async function openApp(request) {
  const newest = fetch(request);
  const tooLate = new Promise(resolve => setTimeout(resolve, LONGEST_WAIT_MS));
  const inTime = await Promise.race([newest.catch(() => {}), tooLate]);
  // What a server that is out of order answers is no app either.
  return inTime?.status < 500 ? inTime : ((await caches.match('/')) ?? newest);
}

async function keepFiles() {
  const cache = await caches.open(CACHE);
  // Asked for first, for a still newer page may need other files.
  const page = await fetch('/');
  if (!page.ok) throw new Error(`The page can't be had: ${page.status}`);
  const names = [...FILES];
  const keepRest = async () => {
    for (let name = names.shift(); name; name = names.shift()) await cache.add(name);
  };
  // A few at a time: a browser has six connections, and the app needs some itself.
  await Promise.all([keepRest(), keepRest(), keepRest(), keepRest()]);
  // Kept last: until all files of the new page are there, the old one must go on without a network.
  await cache.put('/', page);
  await skipWaiting();
}

async function removeOldFiles() {
  const cache = await caches.open(CACHE);
  for (const {url} of await cache.keys()) {
    const {pathname} = new URL(url);
    if (pathname !== '/' && !FILES.includes(pathname)) await cache.delete(url);
  }
}
