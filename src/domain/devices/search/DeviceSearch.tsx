/** A page that finds devices by their serial numbers, one kind at a time. */
import {useState} from 'react';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceKinds';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {i18nt} from '@/foundation/i18n/i18n';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {FoundDevices, type FoundDevicesProps} from './FoundDevices';

type SearchProps = Omit<FoundDevicesProps, 'kind' | 'keyword' | 'onNothing'> & {
  /** The keys of the kinds to look in, as soon as they are known. */
  kinds: readonly string[] | undefined;
};

export function DeviceSearch({
  kinds,
  historyKey,
  placeholder,
  ...search
}: SearchProps & {historyKey: string; placeholder: string}) {
  // Outside the results, so that the next keyword is searched in the same kind first.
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

type ResultsProps = SearchProps & {
  keyword: string;
  kinds: readonly string[];
  activeIndex: number;
  onChange: (index: number) => void;
};

/** People know a number and not always what it belongs to, so the next kind is tried where one has nothing. */
function Results({kinds, activeIndex, onChange, ...search}: ResultsProps) {
  const [left, setLeft] = useState(kinds.length - 1);
  const kind = kinds[activeIndex];
  if (!kind) return <EmptyDeviceList text={i18nt('devicesearchpage_3')} />;

  const lookFurther = () => {
    setLeft(left - 1);
    onChange((activeIndex + 1) % kinds.length);
  };
  return (
    <>
      <ScrollTabBar
        data={kinds.map(parseDeviceTypeDesc)}
        activeIndex={activeIndex}
        onChange={index => {
          setLeft(0);
          onChange(index);
        }}
      />
      <FoundDevices {...search} kind={kind} onNothing={left > 0 ? lookFurther : undefined} />
    </>
  );
}
