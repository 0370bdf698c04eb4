import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {AgreementPreview} from './AgreementPreview';
import {importApplication} from './importApplication';
import {isConsentNeeded, prepareApp, resetPreparation} from './prepareApp';

type ApplicationLayers = typeof import('./Application').Application;

/** On the first start, shows the agreement immediately, and loads nearly all other code while the user reads it. */
export function App() {
  const [needsConsent, setNeedsConsent] = useState(isConsentNeeded);
  const [Application, setApplication] = useState<ApplicationLayers>();

  useEffect(() => {
    void prepareApp().then(setNeedsConsent);
    return resetPreparation;
  }, []);
  // Runs after the first render, so that loading this code does not delay the agreement.
  useEffect(() => {
    if (needsConsent === undefined) return;
    void importApplication().then(module => setApplication(() => module.Application));
  }, [needsConsent]);

  return (
    <View style={styles.screen}>
      {Application ? <Application needsConsent={needsConsent} /> : needsConsent && <AgreementPreview />}
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1}});
