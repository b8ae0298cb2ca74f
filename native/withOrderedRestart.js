const {withMainActivity} = require('expo/config-plugins');

const START = 'class MainActivity : ReactActivity() {\n';

const END = `  override fun onDestroy() {
    super.onDestroy()
    reactDelegate?.onHostDestroy()
  }

`;

/**
 * For another text size or language Android ends the activity and starts the next one in the same moment. Expo
 * tells React Native of the end only after the start, which takes the navigation away from what is drawn anew.
 */
module.exports = function withOrderedRestart(config) {
  return withMainActivity(config, project => {
    const {contents} = project.modResults;
    // An Android project that is already there is changed once.
    if (contents.includes('onHostDestroy')) return project;
    if (!contents.includes(START)) throw new Error('The main activity begins in another way now');
    project.modResults.contents = contents.replace(START, START + END);
    return project;
  });
};
