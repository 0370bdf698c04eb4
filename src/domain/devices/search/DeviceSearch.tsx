import {useState} from 'react';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {i18nt} from '@/foundation/i18n/i18n';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {DeviceSearchList, type DeviceSearchListProps} from './DeviceSearchList';

type DeviceSearchProps = Omit<DeviceSearchListProps, 'kind' | 'keyword' | 'onEmpty'> & {
  /** The keys of the device types in which the user can search. Undefined while they are loading. */
  kinds: readonly string[] | undefined;
};

/** A page that searches for devices by serial number, in one device type at a time. */
export function DeviceSearch({
  kinds,
  historyKey,
  placeholder,
  ...search
}: DeviceSearchProps & {historyKey: string; placeholder: string}) {
  // Not stored in `Results`, so that the next search starts with the same device type.
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <SearchPage historyKey={historyKey} placeholder={placeholder}>
      {keyword =>
        kinds && (
          <Results
            {...search}
            keyword={keyword}
            kinds={kinds}
            activeIndex={activeIndex}
            onChange={setActiveIndex}
          />
        )
      }
    </SearchPage>
  );
}

type ResultsProps = DeviceSearchProps & {
  keyword: string;
  kinds: readonly string[];
  activeIndex: number;
  onChange: (index: number) => void;
};

/**
 * Shows the results for one device type, with tabs for the others. Users may not know the type of their device, so if
 * there are no results, the next type is searched automatically.
 */
function Results({kinds, activeIndex, onChange, ...search}: ResultsProps) {
  const [remainingTypes, setRemainingTypes] = useState(kinds.length - 1);
  const kind = kinds[activeIndex];
  if (!kind) return <EmptyDeviceList text={i18nt('devicesearchpage_3')} />;

  const searchNextType = () => {
    setRemainingTypes(remainingTypes - 1);
    onChange((activeIndex + 1) % kinds.length);
  };
  return (
    <>
      <ScrollTabBar
        data={kinds.map(parseDeviceTypeDesc)}
        activeIndex={activeIndex}
        onChange={index => {
          setRemainingTypes(0);
          onChange(index);
        }}
      />
      <DeviceSearchList {...search} kind={kind} onEmpty={remainingTypes > 0 ? searchNextType : undefined} />
    </>
  );
}
