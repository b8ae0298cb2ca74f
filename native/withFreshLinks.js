const {withMainActivity} = require('expo/config-plugins');

const START = '    super.onCreate(null)\n  }\n';

/** `getInitialURL` of React Native gives the link of the activity's intent, whenever that came. */
const FRESH_START = `    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
${START}
  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
`;

/**
 * Android starts an app that it had ended, or that is opened from the list of recent apps, with the link
 * that had opened it days ago. And one that comes to a running app before its code has loaded would be lost.
 */
module.exports = function withFreshLinks(config) {
  return withMainActivity(config, project => {
    const {contents} = project.modResults;
    // An Android project that is already there is changed once.
    if (contents.includes('isFromHistory')) return project;
    if (!contents.includes(START)) throw new Error('The main activity starts in another way now');
    project.modResults.contents = contents.replace(START, () => FRESH_START);
    return project;
  });
};
