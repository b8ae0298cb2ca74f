import {LAST_UPDATE, operator} from './operator';
import type {LegalSection} from './types';

export const TERM_OF_USE_LIST: readonly LegalSection[] = [
  {
    title: 'Terms of Use',
    text: `Last updated: ${LAST_UPDATE.english}

These terms are an agreement between you and ${operator.name} ("we") about the use of the app Vantu. Please read them before you use it. If you do not agree with them, please do not use Vantu.`,
  },
  {
    title: 'What Vantu offers',
    text: 'Vantu teaches languages with short lessons, reviews, speaking exercises and a tutor that is a computer program. We keep improving it, so lessons and features may change, come and go. We cannot promise that you will reach a certain level, or pass an exam.',
  },
  {
    title: 'Your account',
    text: 'You need an account to learn with Vantu: it keeps your progress. Give us an e-mail address that is yours, keep your password to yourself, and tell us if somebody else has used your account. Each account is for one person.',
  },
  {
    title: 'Age',
    text: 'You must be at least 13 years old to make an account. If you are not of age where you live, ask your parents to read these terms and to agree to them.',
  },
  {text: 'Content'},
  {
    text: 'Texts, pictures, sounds and the program itself belong to us or to those who have let us use them. You may use them inside the app for your own learning, also offline.',
  },
  {
    text: 'You may not copy them out of the app, sell them, publish them, or use them to train or build another product, unless we have allowed it in writing.',
  },
  {
    title: 'What you give us',
    text: 'Your name, your photo, your recordings and your messages stay yours. You allow us to store and process them as far as this is needed to run Vantu for you. Do not send us anything that you have no right to send.',
  },
  {text: 'Conduct'},
  {
    text: 'Do not insult or threaten anybody, do not use a name or a photo that does so, do not cheat in leaderboards, do not try to get into accounts or systems that are not yours, and do not disturb the service for others.',
  },
  {
    title: 'The AI tutor',
    text: 'The tutor answers by itself and can be wrong. Do not rely on what it says in matters of health, law or money, and do not tell it secrets.',
  },
  {
    title: 'Other services',
    text: 'Some parts of Vantu need services of other companies, such as those for signing in or for speech. Their own terms apply to them, too. We are not responsible for sites to which the app only links.',
  },
  {text: 'Termination'},
  {
    text: 'You can stop at any time: "Delete account" in your profile deletes your account and your progress for good. We may close an account that breaks these terms. If we can, we warn you first.',
  },
  {
    title: 'Liability',
    text: 'We run Vantu with care, but we cannot promise that it is always available and free of errors. As far as the law allows, we are not liable for damage that results from its use. This does not limit our liability for wilful misconduct, gross negligence, or harm to life and health.',
  },
  {
    title: 'Changes to these terms',
    text: 'When we change these terms, the new text appears here with a new date, and we tell you in the app about important changes. If you go on using Vantu after that, the new terms apply.',
  },
  {
    title: 'Governing law',
    text: 'The law of the country in which we are based applies. If you are a consumer, you keep the protection that the law of your own country gives you.',
  },
  {
    title: 'If a part does not hold',
    text: 'Should a part of these terms be invalid, the other parts still apply.',
  },
  {
    title: 'Contact us',
    text: `${operator.name}
${operator.officeAddress}
${operator.email}`,
  },
];
