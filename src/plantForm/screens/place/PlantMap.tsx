/*
 * Connects the selected place with a web page that draws the map. A change of `place` from outside
 * is sent to the page by `call`, and a selection on the page comes back as a message and is merged
 * through `onChange`. The flag `isSelectedOnMap` prevents an echo: a place that came from the page
 * is not sent to it again. The page has to be loaded before it can be called, so `initializePage`
 * sends the current state once loading ends.
 */
import {type Dispatch, type SetStateAction, useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {parseMapTypeByLocationInfo} from '@/foundation/location/locality';
import {hasPosition} from '@/foundation/location/position';
import {useAppSelector} from '@/store/hooks';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {Spinner} from '@/ui/web/Spinner';
import {WebFrame} from '@/ui/web/WebFrame';
import type {WebFrameHandle} from '@/ui/web/webFrameProps';
import {canLoadPage} from './canLoadPage';
import {MapButton, ZoomButtons} from './MapButtons';
import {forwardMessagesScript, getMapPageUrl, parseMapMessage} from './mapPage';
import type {SelectedLocation} from './selectedLocation';
import {usePhonePosition} from './usePhonePosition';

type PlantMapProps = {
  place: SelectedLocation;
  /**
   * Has to accept an updater function. The callbacks below merge into the latest place, not into
   * the one of the render in which they were created.
   */
  onChange: Dispatch<SetStateAction<SelectedLocation>>;
  /** The ID of the plant's country. Selects the map provider if the country of the phone is unknown. */
  regionId?: AreaInfo['id'] | null;
};

/**
 * The map on which the user selects a location. The map is a web page of the service, and the buttons on top of it
 * belong to the application.
 */
export function PlantMap({place, onChange, regionId}: PlantMapProps) {
  const page = useRef<WebFrameHandle>(null);
  const {local, ...phonePosition} = useAppSelector(state => state.location);
  // Chosen once. If the location in the store changes later, the page is not replaced by that of
  // another provider while the user is working on the map.
  const [provider] = useState(() => parseMapTypeByLocationInfo(local, regionId));
  const [url, setUrl] = useState<string>();
  const [isLoaded, setLoaded] = useState(false);
  // Set if the check of the URL or the frame itself reports a failure. A press on the empty view
  // resets it, which runs the effect below again and so repeats the check.
  const [hasFailed, setFailed] = useState(false);
  const [mapType, setMapType] = useState<'roadmap' | 'hybrid'>('roadmap');
  // A position that was found by the phone is unknown to the page, so the flag is cleared and the
  // place is sent there.
  const {isLocating, locate} = usePhonePosition(place, found =>
    onChange(before => ({...before, ...found, isSelectedOnMap: false})),
  );

  useEffect(() => {
    if (hasFailed) return;
    // Becomes false when the component unmounts or the dependencies change. An answer that arrives
    // after that is dropped, so it cannot overwrite the state of a newer attempt.
    let isOpen = true;
    void getMapPageUrl(provider).then(async address => {
      const isThere = await canLoadPage(address);
      if (!isOpen) return;
      if (isThere) setUrl(address);
      else setFailed(true);
    });
    return () => {
      isOpen = false;
    };
  }, [provider, hasFailed]);

  // Sends the place to the page, latitude first. Without a position the call has no arguments.
  // With one it has four: a place at 48.1, 11.5 and an unknown phone position give 48.1, 11.5,
  // null, null.
  const showPlace = () => {
    // Missing coordinates become null instead of being left out, so that each argument keeps its
    // position.
    const phonePoint = [phonePosition.latitude ?? null, phonePosition.longitude ?? null];
    const points = hasPosition(place) ? [place.latitude, place.longitude, ...phonePoint] : [];
    page.current?.call('postChoosedLatLngToWeb', ...points);
    if (provider.TYPE === 'mapbox') page.current?.call('fitMarkers', []);
  };
  // Before loading has ended there is nothing to call, and `initializePage` shows the place then.
  // The effect below depends on `place` alone; as an effect event, this function still reads the
  // current `isLoaded`.
  const showChange = useEffectEvent(() => {
    if (isLoaded && !place.isSelectedOnMap) showPlace();
  });
  useEffect(() => showChange(), [place]);

  // Runs whenever the frame has finished loading. A newly loaded page knows neither the place nor
  // the map type, so both are sent again. The script comes first, so that messages which the page
  // sends in answer to the calls are already forwarded.
  const initializePage = () => {
    page.current?.run(forwardMessagesScript);
    showPlace();
    page.current?.call('setMapType', mapType);
    setLoaded(true);
  };

  // Messages without `isFromUrl` are ignored unparsed, and so is anything that `parseMapMessage`
  // does not recognise. Only the fields in the message change; the others keep their values.
  const handleMessage = (text: string, isFromUrl: boolean) => {
    const selected = isFromUrl && parseMapMessage(text);
    if (selected) onChange(before => ({...before, ...selected, isSelectedOnMap: true}));
  };

  // The state selects which button is shown and is sent again after a reload, while the call
  // changes the page that is open now. Both are needed to keep them the same.
  const switchMapType = () => {
    const other = mapType === 'roadmap' ? 'hybrid' : 'roadmap';
    setMapType(other);
    page.current?.call('setMapType', other);
  };

  return (
    <View style={styles.map}>
      {hasFailed && <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={() => setFailed(false)} />}
      {!hasFailed && !url && <Spinner />}
      {!hasFailed && url && (
        <WebFrame
          ref={page}
          url={url}
          title={i18nt('plant199')}
          hasSpinner
          isScrollable={false}
          onLoadEnd={initializePage}
          onError={() => setFailed(true)}
          onMessage={handleMessage}
        />
      )}
      <View style={styles.buttons}>
        {mapType === 'roadmap' ? (
          <MapButton
            icon="satellite-map"
            label={getAccessibilityLabel('satelliteMap')}
            onPress={switchMapType}
          />
        ) : (
          <MapButton
            icon="administrative-map"
            label={getAccessibilityLabel('roadMap')}
            onPress={switchMapType}
          />
        )}
        <MapButton
          icon="map-location"
          label={getAccessibilityLabel('ownPosition')}
          isBusy={isLocating}
          onPress={locate}
        />
        <ZoomButtons
          onZoomIn={() => page.current?.call('zoomIn')}
          onZoomOut={() => page.current?.call('zoomOut')}
        />
      </View>
    </View>
  );
}

/**
 * The button column lies over the right edge of the map. With `box-none` the column itself takes
 * no touches, so the map can still be moved between the buttons.
 */
const styles = StyleSheet.create({
  map: {flex: 1},
  buttons: {
    position: 'absolute',
    top: spacing.s16,
    right: spacing.s16,
    bottom: spacing.s16,
    rowGap: spacing.s12,
    pointerEvents: 'box-none',
  },
});
