/** What narrows the plant list at present besides the status, in words, and how to take each back. */
import {i18nt} from '@/foundation/i18n/i18n';
import type {FilterOption} from '@/home/screens/filter/NormalCard';
import * as options from '@/home/screens/filter/plantFilterOptions';
import {initialPlantFilterResult, type PlantFilterResult} from '@/store/records/plantListDefaults';

/**
 * `without` holds just the fields to overwrite. Merge it into the filter it was computed from,
 * because a tag entry contains the complete remaining set and would undo later tag changes.
 */
export type ActiveFilter = {key: string; title: string; without: Partial<PlantFilterResult>};

/**
 * Returns an empty string for an unknown key, which lets the tag entries fall back to a general
 * text with `||`.
 */
const titleOf = <Key>(offered: FilterOption<Key>[], key: Key) =>
  offered.find(option => option.key === key)?.title ?? '';

/**
 * Expects at least one limit to be set, as the caller checks. With 5 and 10 the text is "5 ~ 10
 * kWp", with only a minimum of 5 it is "≥ 5 kWp".
 */
function capacityText({min, max}: PlantFilterResult['capacity']) {
  if (min && max) return `${min} ~ ${max} kWp`;
  return min ? `≥ ${min} kWp` : `≤ ${max} kWp`;
}

export function activeFilters(
  filter: PlantFilterResult,
  tags: FilterOption<string | number>[],
): ActiveFilter[] {
  const {from, capacity, regionList, isFollowed, tagSet, production, gridType, type} = filter;
  const none = initialPlantFilterResult();
  // Inactive conditions become false and keep the order fixed. Each selected tag gets an entry of
  // its own: with tags 1, 2 and 3, the entry for 2 leaves 1 and 3.
  const found: (ActiveFilter | false)[] = [
    from !== none.from && {
      key: 'from',
      title: titleOf(options.fromOptionList(), from),
      without: {from: none.from},
    },
    Boolean(capacity.min || capacity.max) && {
      key: 'capacity',
      title: capacityText(capacity),
      without: {capacity: none.capacity},
    },
    regionList.length > 0 && {
      key: 'region',
      title: regionList.at(-1)?.name ?? '',
      without: {regionList: none.regionList},
    },
    isFollowed && {key: 'followed', title: i18nt('PlantFilter_330_1_3'), without: {isFollowed: false}},
    ...[...tagSet].map(tag => ({
      key: `tag ${tag}`,
      // It may have been deleted since.
      title: titleOf(tags, tag) || i18nt('PlantFilter_330_1_21'),
      without: {tagSet: new Set([...tagSet].filter(other => other !== tag))},
    })),
    production !== none.production && {
      key: 'production',
      title: titleOf(options.productionOptionList(), production),
      without: {production: none.production},
    },
    gridType !== '' && {
      key: 'gridType',
      title: titleOf(options.gridTypeOptionList(), gridType),
      without: {gridType: ''},
    },
    type !== '' && {key: 'type', title: titleOf(options.typeOptionList(), type), without: {type: ''}},
  ];
  // Tests for false explicitly, which also narrows the element type to `ActiveFilter`.
  return found.filter(one => one !== false);
}
