import {operator} from '@/account/legal/operator';
import {PRIVACY_POLICY_LIST} from '@/account/legal/privacyPolicy';
import {PRIVACY_POLICY_LIST_CHINESE} from '@/account/legal/privacyPolicyChinese';
import {TERM_OF_USE_LIST} from '@/account/legal/termsOfUse';
import {TERM_OF_USE_LIST_CHINESE} from '@/account/legal/termsOfUseChinese';
import type {LegalSection} from '@/account/legal/types';
import type {Router} from '../http/router';

interface Page {
  lang?: string;
  sections: readonly LegalSection[];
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
  '': {sections: [{title: 'Vantu', text: 'Learn a language in small steps, every day.'}]},
  'terms-of-use': {sections: TERM_OF_USE_LIST},
  'privacy-policy': {sections: PRIVACY_POLICY_LIST},
  zh: {lang: 'zh', sections: [{title: 'Vantu', text: '每天一小步，轻松学语言。'}]},
  'zh/contact': {
    lang: 'zh',
    sections: [{title: '联系我们', text: `请发送邮件至 ${operator.email}，我们会阅读每一封来信。`}],
  },
  'zh/terms-of-use': {lang: 'zh', sections: TERM_OF_USE_LIST_CHINESE},
  'zh/privacy-policy': {lang: 'zh', sections: PRIVACY_POLICY_LIST_CHINESE},
  blog: {
    sections: [
      {
        title: 'Blog',
        text: 'Five minutes a day beat an hour on Sunday: what we remember is what we repeat.',
      },
    ],
  },
  contact: {
    sections: [
      {
        title: 'Contact',
        text: `Write to us at ${operator.email}. We read every message.`,
      },
    ],
  },
};

/** The pages of the maker's site that the app opens. */
export function serveWebsite(router: Router): void {
  for (const [name, place] of Object.entries(ELSEWHERE)) {
    const text = `From here the website leads on to ${place}.`;
    PAGES[name] = {sections: [{title: 'Vantu', text}]};
  }
  for (const [name, page] of Object.entries(PAGES)) {
    router.on('GET', `/site/${name}`, () => ({
      bytes: Buffer.from(render(page)),
      headers: {'content-type': 'text/html; charset=utf-8'},
    }));
  }
}

function render({lang = 'en', sections}: Page): string {
  const [first, ...others] = sections;
  return `<!doctype html>
<html lang="${lang}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${first?.title}</title>
<style>
  body { color: #24292f; font: 17px/1.6 system-ui, sans-serif; margin: 0 auto; max-width: 640px; overflow-wrap: anywhere; padding: 24px; }
  h1 { font-size: 28px; line-height: 1.2; }
  h2 { font-size: 20px; line-height: 1.3; margin-top: 32px; }
  p { tab-size: 2; white-space: pre-wrap; }
</style>
${renderSection('h1', first)}
${others.map(section => renderSection('h2', section)).join('\n')}
</html>
`;
}

const renderSection = (heading: string, {title, text}: LegalSection = {}) =>
  [title && `<${heading}>${title}</${heading}>`, text && `<p>${text}</p>`]
    .filter(Boolean)
    .join('\n');
