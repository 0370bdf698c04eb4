import type {ComponentType} from 'react';
import {shapes} from './shapes';
import {SwitchOff, SwitchOn} from './Switch';

type Shape = {
  /** An SVG path in a view box of 24 × 24. */
  path: string;
  /** The opacity of the fill, from 0 to 1. Without it, only the outline is visible. */
  fillOpacity?: number;
};

export type Drawing = Shape | {drawing: ComponentType<{size: number; color: string}>};

const outline = (path: string): Shape => ({path});
const tinted = (path: string): Shape => ({path, fillOpacity: 0.2});
const solid = (path: string): Shape => ({path, fillOpacity: 1});

// Drawings that "lucide" does not have: a bar chart without axes, which can be filled, and two temperature units.
const barChart =
  'M4 12h2.5a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-7a1 1 0 0 1 1-1z' +
  'M10.75 3h2.5a1 1 0 0 1 1 1v16a1 1 0 0 1-1 1h-2.5a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1z' +
  'M17.5 8H20a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1h-2.5a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1z';
const degree = 'M2.75 7a2.25 2.25 0 0 1 4.5 0a2.25 2.25 0 0 1-4.5 0z';
const degreesCelsius = `${degree}M20.5 8.5a6 6 0 1 0 0 7.5`;
const degreesFahrenheit = `${degree}M11.5 18.5V6H20M11.5 12H18`;

/**
 * The drawing of each icon name. Run `node scripts/icons.mjs` after adding an icon of the package "lucide", such as
 * `lucidePaths.Bell`.
 */
export const drawings = {
  // Navigation and selection
  back: outline(shapes.ChevronLeft),
  arrow: outline(shapes.ArrowRight),
  'arrow-into': outline(shapes.ChevronRight),
  fold: outline(shapes.ChevronUp),
  unfold: outline(shapes.ChevronDown),
  more: outline(shapes.Ellipsis),
  'option-draw': outline(shapes.Check),
  'xiaoyan_check2-02': outline(shapes.CircleCheck),
  'xuanzhong-blue': outline(shapes.CircleCheck),
  prosperity: outline(shapes.CircleCheck),
  'frame-agree': outline(shapes.SquareCheckBig),
  'frame-disagree': outline(shapes.Square),
  'multiple-selected': solid(shapes.Circle),
  // Named after what a press does: `slide-off` is a switch that is on.
  'slide-off': {drawing: SwitchOn},
  'slide-on': {drawing: SwitchOff},

  // Search, editing and other actions
  seek: outline(shapes.Search),
  shaixuan: outline(shapes.Funnel),
  screening: outline(shapes.SlidersHorizontal),
  refresh: outline(shapes.RefreshCw),
  'switch-panel': outline(shapes.LayoutGrid),
  clock: outline(shapes.Clock),
  share: outline(shapes.Share2),
  start: outline(shapes.Play),
  delete: outline(shapes.CircleX),
  remove: outline(shapes.CircleX),
  'a-cleanup': outline(shapes.Trash2),
  shanchumoban: outline(shapes.CircleMinus),
  tianjiamoban: outline(shapes.CirclePlus),
  'create-station': outline(shapes.Plus),
  edit: outline(shapes.Pencil),
  edit1: outline(shapes.SquarePen),
  'edit-device': outline(shapes.Pencil),
  visible: outline(shapes.Eye),
  invisible: outline(shapes.EyeOff),
  follow: outline(shapes.Star),
  followed: solid(shapes.Star),
  'flashlight-on': outline(shapes.Flashlight),
  'flashlight-off': outline(shapes.FlashlightOff),

  // Help, messages and warnings
  'in-progress': outline(shapes.LoaderCircle),
  interpretation: outline(shapes.CircleQuestionMark),
  tixing: outline(shapes.CircleAlert),
  remind: outline(shapes.Info),
  reminder: outline(shapes.Bell),
  'alert-caution': outline(shapes.TriangleAlert),
  guanyu: outline(shapes.Info),
  shuoming: outline(shapes.BookOpen),

  // States of plants and devices
  'on-line': outline(shapes.Wifi),
  'off-line': outline(shapes.WifiOff),
  jiruzhong: outline(shapes.WifiSync),
  'a-Partiallyoffline': outline(shapes.WifiHigh),
  meiyoubaojing: outline(shapes.Bell),
  youbaojing: outline(shapes.BellRing),
  'equip-online': outline(shapes.Wifi),
  'equip-offline': outline(shapes.WifiOff),
  'equip-alarm': outline(shapes.TriangleAlert),
  weilianjie: outline(shapes.Unplug),
  weipeizhi: outline(shapes.CircleDashed),

  // Tabs: each icon is followed by its variant for the selected tab
  'case4-gray': outline(shapes.LayoutDashboard),
  'case4-blue': tinted(shapes.LayoutDashboard),
  'case-gray': outline(shapes.SolarPanel),
  'case1-blue': tinted(shapes.SolarPanel),
  'case2-gray': outline(shapes.Bell),
  'case2-blue': tinted(shapes.Bell),
  'case3-gray': outline(shapes.UserRound),
  'case3-blue': tinted(shapes.UserRound),
  Overview: outline(shapes.LayoutDashboard),
  'Overview-p': tinted(shapes.LayoutDashboard),
  Statistic: outline(barChart),
  'Statistic-p': tinted(barChart),
  Device: outline(shapes.Router),
  'Device-p': tinted(shapes.Router),
  Authorization: outline(shapes.ShieldCheck),
  'Authorization-p': tinted(shapes.ShieldCheck),

  // Energy flow and environmental benefits
  'configurate-photovoltaic': outline(shapes.SolarPanel),
  'configurate-battery': outline(shapes.BatteryCharging),
  'configurate-grid': outline(shapes.UtilityPole),
  'configurate-consumption': outline(shapes.HousePlug),
  'carbon-dioxide1': outline(shapes.Cloud),
  'tree-planting1': outline(shapes.TreeDeciduous),
  coal1: outline(shapes.Factory),
  zidingyicanshu: outline(shapes.ListChecks),
  // Energy of a day, a month, a year and the whole lifetime, in this order. The names do not match.
  Daily1: outline(shapes.Calendar1),
  Total1: outline(shapes.CalendarDays),
  Monthly1: outline(shapes.CalendarRange),
  Yearly1: outline(shapes.Sigma),

  // Devices and connections
  'add-datalogger1': outline(shapes.Router),
  canshuxiangqing: outline(shapes.ClipboardList),
  shebeigaojing: outline(shapes.BellRing),
  yuancheng: outline(shapes.Settings2),
  uyanchengkongzhi: outline(shapes.Settings2),
  lianjie: outline(shapes.Link),
  Unbind: outline(shapes.Unlink),
  Network: outline(shapes.WifiCog),
  gujianshengji: outline(shapes.CircleArrowUp),
  'wifi-configuration': outline(shapes.WifiCog),
  bendilianjie1: outline(shapes.Cable),
  devicecheck: outline(shapes.ClipboardCheck),

  // Users and settings
  'authorize-users1': outline(shapes.UserRoundPlus),
  'authorize-business-units1': outline(shapes.Building2),
  zhanghaoyuanquan: outline(shapes.CircleUserRound),
  qiehuanjiaose: outline(shapes.Repeat),
  qiehuanquyu: outline(shapes.MapPinned),
  surface1: outline(shapes.Globe),
  yuyanshezhi: outline(shapes.Globe),
  pianhaoshezhi: outline(shapes.Settings),
  celsius: outline(degreesCelsius),
  fahrenheit: outline(degreesFahrenheit),

  // Locations and maps
  didian: outline(shapes.MapPin),
  'infor-site': outline(shapes.MapPin),
  'infor-telephone': outline(shapes.Phone),
  'administrative-map': outline(shapes.Map),
  'satellite-map': outline(shapes.Satellite),
  'map-location': outline(shapes.LocateFixed),
  'map-magnify': outline(shapes.Plus),
  'map-reduce': outline(shapes.Minus),

  // Permissions of the phone
  'jurisdiction-location': outline(shapes.MapPin),
  'jurisdiction-camera': outline(shapes.Camera),
  'jurisdiction-read': outline(shapes.FolderOpen),
  'jurisdiction-write': outline(shapes.FolderPen),
  'jurisdiction-bluetooth': outline(shapes.Bluetooth),
  'jurisdiction-phone': outline(shapes.Phone),
} satisfies Record<string, Drawing>;
