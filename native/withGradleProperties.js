const {withGradleProperties} = require('expo/config-plugins');

/** Values that Gradle and libraries read from the Android project. */
module.exports = function withOwnGradleProperties(config, values) {
  return withGradleProperties(config, project => {
    const others = project.modResults.filter(({key}) => !(key in values));
    const items = Object.entries(values).map(([key, value]) => ({type: 'property', key, value}));
    project.modResults = [...others, ...items];
    return project;
  });
};
