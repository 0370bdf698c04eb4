/*
 * Loads the configuration of a meter, lets the user edit it and uploads it. The page shows the
 * stored data until the first edit, which puts a changed copy into state; from then on that copy
 * is the source for everything on the page. The chosen phase system decides which list of
 * transformers is shown and saved. Edits from the cards pass through `changeRow` and `change`, and
 * the save button checks the rows before the upload.
 */
import {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {useSaveButton} from '@/common/screens/useSaveButton';
import {
  hasDuplicatePosition,
  hasInvalidRatio,
  isKnownPhaseSystem,
  type MeterCtConfig,
  type MeterCtItem,
  type MeterFormData,
} from '@/device/meterConfig';
import {Constant} from '@/foundation/config/constant';
import {MeterSystemType} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import meterPicture from '@/resources/assets/meter.png';
import {REQUEST_METER_CONFIG_INFO, UPLOAD_METER_CONFIG_DATA} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {SubText} from '@/ui/text/SubText';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {CurrentTransformerCard} from './CurrentTransformerCard';

type MeterConfigParams = {plantId: PlantId; deviceId: DeviceId; deviceSn?: string};

type CtList = 'singlePhaseCtDataList' | 'threePhaseCtDataList';

/**
 * Maps the key of a phase system to the field of the configuration that holds its transformers. A
 * key that is not listed here has no rows.
 */
const listNames: Record<string, CtList> = {
  [MeterSystemType.SINGLE_PHASE.key]: 'singlePhaseCtDataList',
  [MeterSystemType.THREE_PHASE.key]: 'threePhaseCtDataList',
};

const showDuplicateMessage = () => showToast(i18nt('meter_configure5'));

/**
 * A form for the current transformers (CTs) of a meter: what they measure, in which direction and with which ratio.
 */
export function MeterConfigPage({navigation, route}: ScreenProps<MeterConfigParams>) {
  const {plantId, deviceId, deviceSn} = route.params;
  const stored = useQuery(REQUEST_METER_CONFIG_INFO, {plantId, deviceId});
  const upload = useSave(UPLOAD_METER_CONFIG_DATA);
  // Undefined until the first edit. After that it takes precedence over the query, so data that is
  // loaded later does not overwrite what the user has entered.
  const [editedModel, setEditedModel] = useState<MeterFormData>();
  const model = editedModel ?? stored.data;

  const systemType = model?.config.systemType ?? '';
  const listName = listNames[systemType];
  // An empty or unknown system type gives no list name, and so an empty array. Both lists stay in
  // the configuration, so switching from single-phase to three-phase and back brings the earlier
  // edits back.
  const rows = (listName && model?.config[listName]) ?? [];

  // Starts from the model of the current render. Two calls in the same handler would both start
  // from that model and the second would discard the first, so connected changes belong in one
  // `part`.
  const change = (part: Partial<MeterCtConfig>) =>
    model && setEditedModel({...model, config: {...model.config, ...part}});
  // Merges `part` into the row at `index` and keeps the other rows as they are. For example, a
  // change at index 1 of three rows copies the second row only.
  const changeRow = (index: number, part: Partial<MeterCtItem>) => {
    const next = rows.map((row, other) => (other === index ? {...row, ...part} : row));
    if (listName) change({[listName]: next});
    // A duplicate is stored anyway and just gives a message, so the user can swap two positions in
    // two steps. The check reads `next`, because `rows` still holds the values from before the
    // change. It is skipped when the key stays the same, as for a new direction or ratio; a part
    // without a position would count as a changed one.
    if (part.position?.key !== rows[index]?.position.key && hasDuplicatePosition(next))
      showDuplicateMessage();
  };

  const saveState = {isBusy: upload.isSaving, isActive: isKnownPhaseSystem(systemType)};
  // The checks run in order and the first one that fails ends the attempt, so the user sees one
  // message at a time.
  useSaveButton(navigation, saveState, () => {
    if (!isKnownPhaseSystem(systemType)) return;
    if (hasDuplicatePosition(rows)) return showDuplicateMessage();
    if (hasInvalidRatio(rows))
      return showToast(`${withColonAndSpace(i18nt('registry_8'))}${i18nt('plant_detail126')}`);
    // Only the rows of the chosen system are sent; edits in the other list are left out. If the
    // upload fails, the page stays open with the edits still in state.
    upload.save({plantId, deviceId, systemType, ctDataList: rows}, ok => ok && closePage(navigation, route));
  });

  // Loading or retry shows only while there is no model at all. The key of each card contains the
  // system type, so switching the system mounts new cards even where both lists use the same
  // names. Within one list the names must be unique.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      {!model ? (
        <LoadingOrRetry hasFailed={stored.hasFailed} reload={stored.reload} />
      ) : (
        <KeyboardAwareScroll contentContainerStyle={styles.content}>
          <DisabledArea isDisabled={upload.isSaving} style={styles.fields}>
            <View style={styles.card}>
              <View style={styles.meter}>
                <Image source={meterPicture} style={styles.picture} />
                <View style={styles.texts}>
                  <SubText t16 bold selectable>
                    {deviceSn || Constant.NO_DATA_SHOW}
                  </SubText>
                  <SubText t13 color={ColorPalette.f707487}>
                    {model.ctType.title}
                  </SubText>
                </View>
              </View>
              <HorizontalSeparator />
              <SubText t14 color={ColorPalette.f707487}>
                {i18nt('plant_detail121')}
              </SubText>
              <View role="radiogroup" aria-label={i18nt('plant_detail121')} style={styles.systems}>
                {model.systems.map(({key, title}) => (
                  <SubTouchableOpacity
                    key={key}
                    acceptsRapidPresses
                    accessibilityRole="radio"
                    aria-checked={key === systemType}
                    onPress={() => change({systemType: key})}
                    style={styles.system}
                  >
                    <RadioCircle chosen={key === systemType} bigSize={scaleSize(20)} />
                    <SubText t14 style={styles.title}>
                      {i18nt(title)}
                    </SubText>
                  </SubTouchableOpacity>
                ))}
              </View>
            </View>
            {rows.map((row, index) => (
              <CurrentTransformerCard
                key={`${systemType} ${row.name}`}
                item={row}
                onChange={changed => changeRow(index, changed)}
              />
            ))}
          </DisabledArea>
        </KeyboardAwareScroll>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: {padding: spacing.s16},
  fields: {rowGap: spacing.s12},
  card: {
    rowGap: spacing.s12,
    padding: spacing.s16,
    paddingBottom: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  meter: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12},
  picture: {width: scaleSize(48), height: scaleSize(48)},
  texts: {flex: 1, rowGap: spacing.s4},
  systems: {minHeight: touchTarget, flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.s24},
  system: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, minHeight: touchTarget},
  title: {flexShrink: 1},
});
