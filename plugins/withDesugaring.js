const {withAppBuildGradle} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const ANDROID = `    ndkVersion rootProject.ext.ndkVersion
`;
const DEPENDENCIES = `    implementation("com.facebook.react:react-android")
`;

/** Makes newer Java functions available on older versions of Android, for packages that need them. */
module.exports = config =>
  withAppBuildGradle(config, gradle => {
    replaceText(
      gradle,
      ANDROID,
      `${ANDROID}    compileOptions {
        coreLibraryDesugaringEnabled true
    }
`,
    );
    return replaceText(
      gradle,
      DEPENDENCIES,
      `${DEPENDENCIES}    coreLibraryDesugaring("com.android.tools:desugar_jdk_libs:2.1.3")
`,
    );
  });
