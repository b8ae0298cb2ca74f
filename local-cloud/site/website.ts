import type {Router} from '../http/router';

interface Page {
  title: string;
  paragraphs: string[];
}

const ELSEWHERE = {
  app: 'the app in your store',
  'app-store': 'the App Store',
  'app-store-thai': 'the App Store',
  facebook: 'Facebook',
  instagram: 'Instagram',
  orlune: 'Orlune, live lessons with a tutor',
  reddit: 'Reddit',
  twitter: 'Twitter',
};

const PAGES: Record<string, Page> = {
  '': {
    title: 'Vantu',
    paragraphs: ['Learn a language in small steps, every day.'],
  },
  'terms-of-use': {
    title: 'Terms of use',
    paragraphs: [
      'Vantu is for learning languages. Use it kindly, and only with an account of your own.',
      'Lessons, sounds and pictures may be used inside the app. What you have learned is yours.',
      'You can stop at any time: the settings delete your account and everything kept with it.',
    ],
  },
  'privacy-policy': {
    title: 'Privacy policy',
    paragraphs: [
      'We keep what is needed to go on learning on every device: your name, your e-mail address, your settings and your progress.',
      'On this machine all of it stays in one folder of the project and is sent nowhere.',
      'When you delete your account, your data are deleted with it.',
    ],
  },
  blog: {
    title: 'Blog',
    paragraphs: ['Five minutes a day beat an hour on Sunday: what we remember is what we repeat.'],
  },
  contact: {
    title: 'Contact',
    paragraphs: [
      'Write to us from the app: Profile, Settings, Give feedback. We read every report.',
    ],
  },
};

/** The pages of the maker's site that the app opens. */
export function serveWebsite(router: Router): void {
  for (const [name, place] of Object.entries(ELSEWHERE)) {
    PAGES[name] = {title: 'Vantu', paragraphs: [`From here the website leads on to ${place}.`]};
  }
  for (const [name, page] of Object.entries(PAGES)) {
    router.on('GET', `/site/${name}`, () => ({
      bytes: Buffer.from(render(page)),
      headers: {'content-type': 'text/html; charset=utf-8'},
    }));
  }
}

function render({title, paragraphs}: Page): string {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { color: #24292f; font: 17px/1.6 system-ui, sans-serif; margin: 0 auto; max-width: 640px; padding: 24px; }
  h1 { font-size: 28px; line-height: 1.2; }
</style>
<h1>${title}</h1>
${paragraphs.map(paragraph => `<p>${paragraph}</p>`).join('\n')}
</html>
`;
}
