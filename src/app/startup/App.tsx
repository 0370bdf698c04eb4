/**
 * What has to be agreed to stands there first. The code behind it, which is nearly all of the application, is read
 * while the user reads.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FirstReading} from './FirstReading';
import {importApplication} from './importApplication';
import {prepareApp, preparedFacts} from './prepareApp';

type ApplicationLayers = typeof import('./Application').Application;

export function App() {
  const [facts, setFacts] = useState(preparedFacts);
  const [Application, setApplication] = useState<ApplicationLayers>();
  const isPrepared = facts !== undefined;

  useEffect(() => {
    void prepareApp().then(setFacts);
  }, []);
  // An effect, because the text is drawn by then.
  useEffect(() => {
    if (isPrepared) void importApplication().then(found => setApplication(() => found.Application));
  }, [isPrepared]);

  return (
    <View style={styles.screen}>
      {Application && <Application beginsWithConsent={facts?.needsConsent} />}
      {!Application && facts?.needsConsent && <FirstReading />}
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1}});
