const {withPodfile} = require('expo/config-plugins');

const FLAG = "ENV['ONESIGNAL_DISABLE_LOCATION'] = 'true'\n";

/** The pushes' library could locate an iPhone. The store refuses an app that can and doesn't say what for. */
module.exports = function withoutLocation(config) {
  return withPodfile(config, project => {
    const {contents} = project.modResults;
    if (!contents.includes(FLAG)) project.modResults.contents = FLAG + contents;
    return project;
  });
};
