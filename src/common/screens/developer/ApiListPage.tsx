/*
 * Reads the stored environment once, marks it in a list and, on a different choice, saves the new
 * key and restarts the application. Each label joins the title of an environment with the name of
 * the current data centre from the store.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {restartApp} from '@/foundation/platform/restart';
import {getCurrentApi} from '@/foundation/storage/dataCenter';
import {saveDataAsync, Storage} from '@/foundation/storage/storage';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ChoiceList} from '@/ui/lists/ChoiceList';
import {getEnvironmentLabel} from './getEnvironmentLabel';

/** Lets testers select the environment. The application then restarts. */
export function ApiListPage() {
  const dataCenterKey = useAppSelector(state => state.dataCenter.key);
  const [current, setCurrent] = useState<string>();
  // Is -1 until the stored key is loaded, or if no entry has it; the list then shows no selection.
  const selectedIndex = ApiEnvConfig.API_LIST.findIndex(({key}) => key === current);

  useEffect(() => {
    getCurrentApi().then(setCurrent, (failure: unknown) =>
      console.error('The current environment could not be loaded.', failure),
    );
  }, []);

  const change = async ([index]: number[]) => {
    const key = index === undefined ? undefined : ApiEnvConfig.API_LIST[index]?.key;
    // A press on the current environment or an empty selection ends here, without a restart.
    if (!key || key === current) return;
    try {
      // Saving must finish before the restart, or the application could start with the old key. If
      // saving fails, no restart follows.
      await saveDataAsync(Storage.API, key);
      await restartApp();
    } catch (failure) {
      console.error('The environment could not be changed.', failure);
    }
  };

  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <ChoiceList
        options={ApiEnvConfig.API_LIST}
        onEntityToShow={({title}) => getEnvironmentLabel(title, dataCenterKey)}
        selectedOptions={selectedIndex < 0 ? [] : [selectedIndex]}
        onSelection={change}
      />
    </View>
  );
}
