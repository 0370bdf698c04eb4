/**
 * An iPhone asks in the language of its user, and says what for. The purposes are texts of the message catalogue;
 * what a language lacks is said in English.
 */
const {IOSConfig, withInfoPlist, withXcodeProject} = require('expo/config-plugins');
const {require: load} = require('tsx/cjs/api');

const fromCatalogue = path => load(`../src/catalogue/${path}`, module.filename);

/** An iPhone tells the two ways to write Chinese apart. */
const nameOnIphone = code => (code === 'zh' ? 'zh-Hans' : code);

/** A text as it stands between the quotes of a strings file. */
const quoted = text => text.replace(/["\\]/g, '\\$&').replaceAll('\n', '\\n');

/** `purposes` names the message for each entry of the property list. */
module.exports = (config, {purposes}) => {
  const explainIn = (code, write = text => text) => {
    const {english, textIn} = fromCatalogue('index.ts');
    const tables = code === 'en' ? english : Object.values(fromCatalogue(`languages/${code}`));
    const entries = Object.entries(purposes).map(([entry, key]) => {
      const text = textIn(tables, key) ?? textIn(english, key);
      if (!text) throw new Error(`The message catalogue has no "${key}", which explains ${entry}.`);
      return [entry, write(text)];
    });
    return Object.fromEntries(entries);
  };

  const withTranslations = withXcodeProject(config, async project => {
    const {languageCodes} = fromCatalogue('index.ts');
    const locales = languageCodes.map(code => [nameOnIphone(code), {ios: explainIn(code, quoted)}]);
    project.modResults = await IOSConfig.Locales.setLocalesAsync(
      {locales: Object.fromEntries(locales)},
      {projectRoot: project.modRequest.projectRoot, project: project.modResults},
    );
    return project;
  });

  return withInfoPlist(withTranslations, list => {
    const {languageCodes} = fromCatalogue('index.ts');
    Object.assign(list.modResults, explainIn('en'), {CFBundleLocalizations: languageCodes.map(nameOnIphone)});
    return list;
  });
};
