const {IOSConfig, withInfoPlist, withXcodeProject} = require('expo/config-plugins');
const {require: load} = require('tsx/cjs/api');

const fromCatalogue = path => load(`../src/catalogue/${path}`, module.filename);

/** iOS distinguishes between simplified and traditional Chinese. */
const getIosLanguage = code => (code === 'zh' ? 'zh-Hans' : code);

/** Escapes a text for the quotes of a `.strings` file. */
const escapeQuotes = text => text.replace(/["\\]/g, '\\$&').replaceAll('\n', '\\n');

/**
 * Adds the texts that an iPhone shows in its permission prompts, in all languages of the application. `permissionTexts`
 * contains a key of the message catalogue for each entry of `Info.plist`. Missing translations are in English.
 */
module.exports = (config, {permissionTexts}) => {
  const getExplanations = (code, format = text => text) => {
    const {englishMessageTables, findText} = fromCatalogue('index.ts');
    const tables = code === 'en' ? englishMessageTables : Object.values(fromCatalogue(`languages/${code}`));
    const entries = Object.entries(permissionTexts).map(([entry, key]) => {
      const text = findText(tables, key) ?? findText(englishMessageTables, key);
      if (!text) throw new Error(`The message catalogue has no "${key}", which explains ${entry}.`);
      return [entry, format(text)];
    });
    return Object.fromEntries(entries);
  };

  const withTranslations = withXcodeProject(config, async project => {
    const {languageCodes} = fromCatalogue('index.ts');
    const locales = languageCodes.map(code => [
      getIosLanguage(code),
      {ios: getExplanations(code, escapeQuotes)},
    ]);
    project.modResults = await IOSConfig.Locales.setLocalesAsync(
      {locales: Object.fromEntries(locales)},
      {projectRoot: project.modRequest.projectRoot, project: project.modResults},
    );
    return project;
  });

  return withInfoPlist(withTranslations, list => {
    const {languageCodes} = fromCatalogue('index.ts');
    Object.assign(list.modResults, getExplanations('en'), {
      CFBundleLocalizations: languageCodes.map(getIosLanguage),
    });
    return list;
  });
};
