/*
 * Turns the filter of the plant list into a list of titled conditions that can be removed one by
 * one. Each field is compared with its initial or empty value, and those that differ yield an
 * entry with a title and the fields that reset it. Nothing is changed here: the caller merges
 * `clearedFields` into the filter and calls the function again for the new list.
 */
import {i18nt} from '@/foundation/i18n/i18n';
import type {FilterOption} from '@/home/screens/filter/NormalCard';
import * as options from '@/home/screens/filter/plantFilterOptions';
import {initialPlantFilterResult, type PlantFilterResult} from '@/store/records/plantListDefaults';

/** A condition of the current filter. Merging `clearedFields` into the filter removes the condition. */
export type ActiveFilter = {key: string; title: string; clearedFields: Partial<PlantFilterResult>};

/**
 * An unknown key gives an empty string rather than undefined, so the result can always be used as
 * a title.
 */
const findTitle = <Key>(offered: FilterOption<Key>[], key: Key) =>
  offered.find(option => option.key === key)?.title ?? '';

/**
 * The last branch assumes that a maximum exists, so call this only if at least one limit is set. A
 * maximum of 10 alone gives "≤ 10 kWp".
 */
function formatCapacity({min, max}: PlantFilterResult['capacity']) {
  if (min && max) return `${min} ~ ${max} kWp`;
  return min ? `≥ ${min} kWp` : `≤ ${max} kWp`;
}

/** Returns the conditions by which the plant list is currently filtered, except the status. */
export function getActiveFilters(
  filter: PlantFilterResult,
  tags: FilterOption<string | number>[],
): ActiveFilter[] {
  const {from, capacity, regionList, isFollowed, tagSet, production, gridType, type} = filter;
  const initialFilter = initialPlantFilterResult();
  // The order here is the order of the result. Tags are spread into single entries, each with a
  // new set that lacks just that tag, so the set in the filter is never modified.
  const conditions: (ActiveFilter | false)[] = [
    from !== initialFilter.from && {
      key: 'from',
      title: findTitle(options.fromOptionList(), from),
      clearedFields: {from: initialFilter.from},
    },
    Boolean(capacity.min || capacity.max) && {
      key: 'capacity',
      title: formatCapacity(capacity),
      clearedFields: {capacity: initialFilter.capacity},
    },
    regionList.length > 0 && {
      key: 'region',
      title: regionList.at(-1)?.name ?? '',
      clearedFields: {regionList: initialFilter.regionList},
    },
    isFollowed && {key: 'followed', title: i18nt('PlantFilter_330_1_3'), clearedFields: {isFollowed: false}},
    ...[...tagSet].map(tag => ({
      key: `tag ${tag}`,
      // The tag may have been deleted since it was selected.
      title: findTitle(tags, tag) || i18nt('PlantFilter_330_1_21'),
      clearedFields: {tagSet: new Set([...tagSet].filter(other => other !== tag))},
    })),
    production !== initialFilter.production && {
      key: 'production',
      title: findTitle(options.productionOptionList(), production),
      clearedFields: {production: initialFilter.production},
    },
    gridType !== '' && {
      key: 'gridType',
      title: findTitle(options.gridTypeOptionList(), gridType),
      clearedFields: {gridType: ''},
    },
    type !== '' && {key: 'type', title: findTitle(options.typeOptionList(), type), clearedFields: {type: ''}},
  ];
  // Removes the placeholders of inactive conditions; an unfiltered list gives an empty array.
  return conditions.filter(one => one !== false);
}
