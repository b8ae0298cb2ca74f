const {withGradleProperties} = require('expo/config-plugins');

/** Values that libraries read from the Android project. */
module.exports = function withOwnGradleProperties(config, values) {
  return withGradleProperties(config, project => {
    const items = Object.entries(values).map(([key, value]) => ({type: 'property', key, value}));
    project.modResults.push(...items);
    return project;
  });
};
