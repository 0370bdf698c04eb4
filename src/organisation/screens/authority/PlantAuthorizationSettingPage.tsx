/*
 * Lets the user open or close the plant to third parties, and shows a choice before the service
 * has confirmed it. The loaded plant supplies the stored value, and `change` overrides it for as
 * long as it refers to that same plant object. A successful save reloads the plant, and a failed
 * one drops the override, so the switch falls back to the stored value. A plant without a value
 * for `authOpen` counts as closed.
 */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {openLink} from '@/common/phone/links';
import {CardPage} from '@/common/screens/CardPage';
import {getViewPlantByDeviceLibUrlByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_PLANT_BASE_INFO, UPDATE_PLANT_AUTH_LIMIT_STATE} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {SubText} from '@/ui/text/SubText';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SwitchRow} from '@/ui/widgets/SwitchRow';

/** A setting of the open plant: whether the distributors and manufacturers of its devices can view it. */
export function PlantAuthorizationSettingPage({navigation}: ScreenProps) {
  const plantId = useAppSelector(state => state.plantDetail.plantId);
  // Without a plant id there are no parameters for the query, and the page shows the loading or
  // retry view.
  const params = plantId ? {plantId, isShowLoading: false} : undefined;
  const {data: plant, hasFailed, reload} = useQuery(REQUEST_PLANT_BASE_INFO, params);
  const {save, isSaving} = useSave(UPDATE_PLANT_AUTH_LIMIT_STATE);
  /** The value that the user has just selected. It is shown until the plant is reloaded. */
  const [change, setChange] = useState<{of: PlantBasicInfo; authOpen: boolean}>();

  if (!plant || !plantId) return <LoadingOrRetry hasFailed={hasFailed} reload={reload} />;
  // Despite its name, `authOpen` is true if third parties cannot view the plant.
  const isClosed = change?.of === plant ? change.authOpen : (plant.authOpen ?? true);

  const toggle = () => {
    // Ignores presses during a save, so that two saves with opposite values cannot overlap.
    if (isSaving) return;
    // The service expects the inverted meaning. With `authOpen` true the switch is off, and a
    // press on it sends `authOpen: false`, which turns the switch on.
    const authOpen = !isClosed;
    // Remembers the plant object along with the value. Once the query delivers another object, the
    // comparison by identity fails and the loaded value is shown again, so nothing has to clear
    // the state after a success.
    setChange({of: plant, authOpen});
    save({plantId, authOpen}, ok => (ok ? reload() : setChange(undefined)));
  };
  const explain = () => void openLink({url: getViewPlantByDeviceLibUrlByLocal(), navigation, title: ''});

  return (
    <CardPage>
      <SettingCard>
        <SwitchRow title={i18nt(isClosed ? 'role23' : 'role22')} isOn={!isClosed} onChange={toggle} />
      </SettingCard>
      <SubText t13 color={ColorPalette.f777B88} style={styles.explanation}>
        {i18nt(isClosed ? 'role25' : 'role24')}
        {!isClosed && (
          <>
            {' '}
            <SubText t13 theme accessibilityRole="link" onPress={explain}>
              {i18nt('plant_detail390')}
            </SubText>
          </>
        )}
      </SubText>
    </CardPage>
  );
}

const styles = StyleSheet.create({
  explanation: {lineHeight: setFontSize(19), paddingHorizontal: spacing.s16},
});
