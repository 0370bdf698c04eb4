/**
 * What has to be agreed to stands there first. The code behind it, which is nearly all of the application, is read
 * while the user reads.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FirstReading} from './FirstReading';
import {importApplication} from './importApplication';
import {forgetPreparation, isConsentNeeded, prepareApp} from './prepareApp';

type ApplicationLayers = typeof import('./Application').Application;

export function App() {
  const [needsConsent, setNeedsConsent] = useState(isConsentNeeded);
  const [Application, setApplication] = useState<ApplicationLayers>();

  useEffect(() => {
    void prepareApp().then(setNeedsConsent);
    return forgetPreparation;
  }, []);
  // An effect, because the text is drawn by then.
  useEffect(() => {
    if (needsConsent === undefined) return;
    void importApplication().then(found => setApplication(() => found.Application));
  }, [needsConsent]);

  return (
    <View style={styles.screen}>
      {Application ? <Application needsConsent={needsConsent} /> : needsConsent && <FirstReading />}
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1}});
