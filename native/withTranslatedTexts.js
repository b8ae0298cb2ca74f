const {withStringsXml} = require('expo/config-plugins');

/**
 * The Android project's texts that `locales` translate. A release build could fail over any other one
 * that has no translation, such as a key of a sign-in kit, so those are marked. It runs after the
 * plugins that stand behind it.
 */
module.exports = function withTranslatedTexts(config, texts) {
  return withStringsXml(config, project => {
    const {resources} = project.modResults;
    const others = (resources.string ?? []).filter(({$: {name}}) => !(name in texts));
    resources.string = [
      ...others.map(item => ({...item, $: {...item.$, translatable: 'false'}})),
      ...Object.entries(texts).map(([name, text]) => ({$: {name}, _: text})),
    ];
    return project;
  });
};
