import type {ComponentType} from 'react';
import {lucidePaths} from './lucidePaths';
import {SwitchOffIcon, SwitchOnIcon} from './SwitchIcon';

type Shape = {
  /** An SVG path in a view box of 24 × 24. */
  path: string;
  /** The opacity of the fill, from 0 to 1. Without it, only the outline is visible. */
  fillOpacity?: number;
};

export type IconDrawing = Shape | {drawing: ComponentType<{size: number; color: string}>};

const outline = (path: string): Shape => ({path});
const tinted = (path: string): Shape => ({path, fillOpacity: 0.2});
const solid = (path: string): Shape => ({path, fillOpacity: 1});

// Drawings that the package "lucide" does not have: a bar chart without axes, which can be filled, and two temperature
// units.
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
export const iconDrawings = {
  // Navigation and selection
  back: outline(lucidePaths.ChevronLeft),
  arrow: outline(lucidePaths.ArrowRight),
  'arrow-into': outline(lucidePaths.ChevronRight),
  fold: outline(lucidePaths.ChevronUp),
  unfold: outline(lucidePaths.ChevronDown),
  more: outline(lucidePaths.Ellipsis),
  'option-draw': outline(lucidePaths.Check),
  'xiaoyan_check2-02': outline(lucidePaths.CircleCheck),
  'xuanzhong-blue': outline(lucidePaths.CircleCheck),
  prosperity: outline(lucidePaths.CircleCheck),
  'frame-agree': outline(lucidePaths.SquareCheckBig),
  'frame-disagree': outline(lucidePaths.Square),
  'multiple-selected': solid(lucidePaths.Circle),
  // Named after what a press does: `slide-off` is a switch that is on.
  'slide-off': {drawing: SwitchOnIcon},
  'slide-on': {drawing: SwitchOffIcon},

  // Search, editing and other actions
  seek: outline(lucidePaths.Search),
  shaixuan: outline(lucidePaths.Funnel),
  screening: outline(lucidePaths.SlidersHorizontal),
  refresh: outline(lucidePaths.RefreshCw),
  'switch-panel': outline(lucidePaths.LayoutGrid),
  clock: outline(lucidePaths.Clock),
  share: outline(lucidePaths.Share2),
  start: outline(lucidePaths.Play),
  delete: outline(lucidePaths.CircleX),
  remove: outline(lucidePaths.CircleX),
  'a-cleanup': outline(lucidePaths.Trash2),
  shanchumoban: outline(lucidePaths.CircleMinus),
  tianjiamoban: outline(lucidePaths.CirclePlus),
  'create-station': outline(lucidePaths.Plus),
  edit: outline(lucidePaths.Pencil),
  edit1: outline(lucidePaths.SquarePen),
  'edit-device': outline(lucidePaths.Pencil),
  visible: outline(lucidePaths.Eye),
  invisible: outline(lucidePaths.EyeOff),
  follow: outline(lucidePaths.Star),
  followed: solid(lucidePaths.Star),
  'flashlight-on': outline(lucidePaths.Flashlight),
  'flashlight-off': outline(lucidePaths.FlashlightOff),

  // Help, messages and warnings
  'in-progress': outline(lucidePaths.LoaderCircle),
  interpretation: outline(lucidePaths.CircleQuestionMark),
  tixing: outline(lucidePaths.CircleAlert),
  remind: outline(lucidePaths.Info),
  reminder: outline(lucidePaths.Bell),
  'alert-caution': outline(lucidePaths.TriangleAlert),
  guanyu: outline(lucidePaths.Info),
  shuoming: outline(lucidePaths.BookOpen),

  // States of plants and devices
  'on-line': outline(lucidePaths.Wifi),
  'off-line': outline(lucidePaths.WifiOff),
  jiruzhong: outline(lucidePaths.WifiSync),
  'a-Partiallyoffline': outline(lucidePaths.WifiHigh),
  meiyoubaojing: outline(lucidePaths.Bell),
  youbaojing: outline(lucidePaths.BellRing),
  'equip-online': outline(lucidePaths.Wifi),
  'equip-offline': outline(lucidePaths.WifiOff),
  'equip-alarm': outline(lucidePaths.TriangleAlert),
  weilianjie: outline(lucidePaths.Unplug),
  weipeizhi: outline(lucidePaths.CircleDashed),

  // Tabs: each icon is followed by its variant for the selected tab
  'case4-gray': outline(lucidePaths.LayoutDashboard),
  'case4-blue': tinted(lucidePaths.LayoutDashboard),
  'case-gray': outline(lucidePaths.SolarPanel),
  'case1-blue': tinted(lucidePaths.SolarPanel),
  'case2-gray': outline(lucidePaths.Bell),
  'case2-blue': tinted(lucidePaths.Bell),
  'case3-gray': outline(lucidePaths.UserRound),
  'case3-blue': tinted(lucidePaths.UserRound),
  Overview: outline(lucidePaths.LayoutDashboard),
  'Overview-p': tinted(lucidePaths.LayoutDashboard),
  Statistic: outline(barChart),
  'Statistic-p': tinted(barChart),
  Device: outline(lucidePaths.Router),
  'Device-p': tinted(lucidePaths.Router),
  Authorization: outline(lucidePaths.ShieldCheck),
  'Authorization-p': tinted(lucidePaths.ShieldCheck),

  // Energy flow and environmental benefits
  'configurate-photovoltaic': outline(lucidePaths.SolarPanel),
  'configurate-battery': outline(lucidePaths.BatteryCharging),
  'configurate-grid': outline(lucidePaths.UtilityPole),
  'configurate-consumption': outline(lucidePaths.HousePlug),
  'carbon-dioxide1': outline(lucidePaths.Cloud),
  'tree-planting1': outline(lucidePaths.TreeDeciduous),
  coal1: outline(lucidePaths.Factory),
  zidingyicanshu: outline(lucidePaths.ListChecks),
  // Energy of a day, a month, a year and the whole lifetime, in this order. Some names are misleading: `Total1` is the
  // icon for a month.
  Daily1: outline(lucidePaths.Calendar1),
  Total1: outline(lucidePaths.CalendarDays),
  Monthly1: outline(lucidePaths.CalendarRange),
  Yearly1: outline(lucidePaths.Sigma),

  // Devices and connections
  'add-datalogger1': outline(lucidePaths.Router),
  canshuxiangqing: outline(lucidePaths.ClipboardList),
  shebeigaojing: outline(lucidePaths.BellRing),
  yuancheng: outline(lucidePaths.Settings2),
  uyanchengkongzhi: outline(lucidePaths.Settings2),
  lianjie: outline(lucidePaths.Link),
  Unbind: outline(lucidePaths.Unlink),
  Network: outline(lucidePaths.WifiCog),
  gujianshengji: outline(lucidePaths.CircleArrowUp),
  'wifi-configuration': outline(lucidePaths.WifiCog),
  bendilianjie1: outline(lucidePaths.Cable),
  devicecheck: outline(lucidePaths.ClipboardCheck),

  // Users and settings
  'authorize-users1': outline(lucidePaths.UserRoundPlus),
  'authorize-business-units1': outline(lucidePaths.Building2),
  zhanghaoyuanquan: outline(lucidePaths.CircleUserRound),
  qiehuanjiaose: outline(lucidePaths.Repeat),
  qiehuanquyu: outline(lucidePaths.MapPinned),
  surface1: outline(lucidePaths.Globe),
  yuyanshezhi: outline(lucidePaths.Globe),
  pianhaoshezhi: outline(lucidePaths.Settings),
  celsius: outline(degreesCelsius),
  fahrenheit: outline(degreesFahrenheit),

  // Locations and maps
  didian: outline(lucidePaths.MapPin),
  'infor-site': outline(lucidePaths.MapPin),
  'infor-telephone': outline(lucidePaths.Phone),
  'administrative-map': outline(lucidePaths.Map),
  'satellite-map': outline(lucidePaths.Satellite),
  'map-location': outline(lucidePaths.LocateFixed),
  'map-magnify': outline(lucidePaths.Plus),
  'map-reduce': outline(lucidePaths.Minus),

  // Permissions of the phone
  'jurisdiction-location': outline(lucidePaths.MapPin),
  'jurisdiction-camera': outline(lucidePaths.Camera),
  'jurisdiction-read': outline(lucidePaths.FolderOpen),
  'jurisdiction-write': outline(lucidePaths.FolderPen),
  'jurisdiction-bluetooth': outline(lucidePaths.Bluetooth),
  'jurisdiction-phone': outline(lucidePaths.Phone),
} satisfies Record<string, IconDrawing>;
