import {LAST_UPDATE, operator} from './operator';
import type {LegalSection} from './types';

export const PRIVACY_POLICY_LIST: readonly LegalSection[] = [
  {
    title: 'Privacy Policy',
    text: `Last updated: ${LAST_UPDATE.english}

Vantu is an app for learning languages, run by ${operator.name} ("we"). This page tells you what we know about you when you use it, why we need it, and how you can have it deleted.

By using Vantu you agree that we handle your information as described here. Words that are explained in our Terms of Use mean the same on this page.`,
  },
  {
    title: 'Information we collect and what we use it for',
    text: `Your account: your e-mail address, the name that you give us and, if you add one, your photo. When you sign in with Google, Facebook or Apple, they tell us your name, your e-mail address and your photo. We never see your password with them.

Your learning: the languages that you speak and learn, your answers to our first questions, the lessons that you have finished, your points, streaks, achievements and saved words. With these you can go on learning on any device.

Your voice: when you do a speaking exercise, your recording is sent to a speech service that scores your pronunciation. When you practise with the AI tutor, your voice goes to the live room in which the tutor answers you. You decide whether the app may use the microphone.

Messages: we write to you by e-mail about offers and learning tips only if you have asked for it, and you can unsubscribe at any time. Reminders on your phone come only after you have allowed them.`,
  },
  {
    title: 'Log data',
    text: 'When something goes wrong in the app, we receive a report with what the app knows of you and your learning (your name, e-mail address, points, settings and the place in your course), the kind of your device, its system version, the version of the app, the steps that led to the error, and the time. We also count which screens and exercises are used, so that we know what to improve. Your password is part of none of these.',
  },
  {text: 'Cookies'},
  {
    text: "In a browser, Vantu keeps your progress and your settings in the browser's own storage, so that they are there when you come back. It does not use this storage to follow you on other sites. You can clear it in your browser; what your account holds stays safe with us.",
  },
  {
    title: 'Service providers',
    text: `Other companies do part of the work for us, and get only what they need for it:

Google Firebase: accounts, progress, files, settings of the app, statistics and crash reports
Bugsnag: error reports
Amplitude: statistics on how the app is used, and a replay of its screens without what you type
AppsFlyer: through which advertisement or link you came to Vantu
OneSignal: messages to your phone and e-mails that you have asked for
Microsoft Azure: scores of your pronunciation
LiveKit: live rooms of the AI tutor

They may not use your information for anything else.`,
  },
  {
    title: 'Signing in with other services',
    text: 'If you sign in with Google, Facebook or Apple, their own privacy policies apply to what happens on their pages. You can always use an e-mail address and a password instead.',
  },
  {text: 'Security'},
  {
    text: 'Everything that the app sends travels encrypted, and only those who need it for their work can see your information. No way of keeping data is perfectly safe, though. Choose a password that you use nowhere else.',
  },
  {
    title: 'Links to other sites',
    text: 'Vantu contains links to sites that are not ours. We have no influence on what they show or which information they collect. Please read their privacy policies.',
  },
  {
    title: "Children's privacy",
    text: 'Vantu is not meant for children under 13 without their parents. We do not knowingly collect information from them. If your child has made an account without your consent, write to us and we will delete it.',
  },
  {
    title: 'Changes to this policy',
    text: 'When we change this policy, the new text appears here with a new date. If the change is important, we tell you in the app before it takes effect.',
  },
  {
    title: 'Contact us',
    text: `You can ask us at any time what we know about you, and have it corrected or deleted. To delete your account with everything in it, use "Delete account" in your profile.

${operator.name}
${operator.officeAddress}
${operator.email}`,
  },
];
