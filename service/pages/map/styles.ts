/*
 * Keeps the colours of each look as plain data, whose `town` part is the style that `drawTown`
 * takes.
 */
import type {LabelStyle} from './labels';
import type {TownStyle} from './town';

/**
 * `town.longStreets` needs four colours, widest street first, because `drawTown` looks them up by
 * rank in `STREET_DISTANCES`. `fields` and `houses` can have any length: each area picks one
 * colour by its position, and an empty list, as in `roadmap`, paints nothing.
 */
type Look = {sea: string; land: string; border: string; town: TownStyle; label: LabelStyle};

/** The colours of the road map and of the map that looks like a satellite image. */
export const mapStyles: Record<'roadmap' | 'hybrid', Look> = {
  roadmap: {
    sea: '#BFE1E6',
    land: '#F5F4F0',
    border: '#BDBAC6',
    town: {
      longStreets: ['#F6CF87', '#F9DDA2', '#FBE9BD', '#FBE9BD'],
      street: '#FFFFFF',
      kerb: '#DAD7CF',
      park: '#D5E9CB',
      fields: [],
      houses: ['#E6E2DA'],
    },
    label: {color: '#515561', edge: '#FFFFFFCC'},
  },
  hybrid: {
    sea: '#1F4454',
    land: '#66754F',
    border: '#C9CDB9',
    town: {
      longStreets: ['#DCCF9F', '#D6CBA6', '#CFC7AE', '#CFC7AE'],
      street: '#B5B1A4',
      kerb: '#55613F',
      park: '#4E6440',
      fields: ['#66754F', '#717C58', '#7C8160', '#5F7049'],
      houses: ['#A8735D', '#8F8D87', '#B8B3A8', '#80604F'],
    },
    label: {color: '#FFFFFF', edge: '#00000099'},
  },
};
