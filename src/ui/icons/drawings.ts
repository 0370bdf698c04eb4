/** Which drawing stands for which icon name. Each drawing is imported by itself, to keep the others out of the bundle. */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import BatteryCharging from 'lucide-react-native/icons/battery-charging';
import Bell from 'lucide-react-native/icons/bell';
import BellRing from 'lucide-react-native/icons/bell-ring';
import Bluetooth from 'lucide-react-native/icons/bluetooth';
import BookOpen from 'lucide-react-native/icons/book-open';
import Building2 from 'lucide-react-native/icons/building-2';
import Cable from 'lucide-react-native/icons/cable';
import Calendar1 from 'lucide-react-native/icons/calendar-1';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CalendarRange from 'lucide-react-native/icons/calendar-range';
import Camera from 'lucide-react-native/icons/camera';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Circle from 'lucide-react-native/icons/circle';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleArrowUp from 'lucide-react-native/icons/circle-arrow-up';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleDashed from 'lucide-react-native/icons/circle-dashed';
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import CircleX from 'lucide-react-native/icons/circle-x';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Clock from 'lucide-react-native/icons/clock';
import Cloud from 'lucide-react-native/icons/cloud';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import Factory from 'lucide-react-native/icons/factory';
import Flashlight from 'lucide-react-native/icons/flashlight';
import FlashlightOff from 'lucide-react-native/icons/flashlight-off';
import FolderOpen from 'lucide-react-native/icons/folder-open';
import FolderPen from 'lucide-react-native/icons/folder-pen';
import Funnel from 'lucide-react-native/icons/funnel';
import Globe from 'lucide-react-native/icons/globe';
import HousePlug from 'lucide-react-native/icons/house-plug';
import Info from 'lucide-react-native/icons/info';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Link from 'lucide-react-native/icons/link';
import ListChecks from 'lucide-react-native/icons/list-checks';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import Map from 'lucide-react-native/icons/map';
import MapPin from 'lucide-react-native/icons/map-pin';
import MapPinned from 'lucide-react-native/icons/map-pinned';
import Minus from 'lucide-react-native/icons/minus';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Repeat from 'lucide-react-native/icons/repeat';
import Router from 'lucide-react-native/icons/router';
import Satellite from 'lucide-react-native/icons/satellite';
import Search from 'lucide-react-native/icons/search';
import Settings from 'lucide-react-native/icons/settings';
import Settings2 from 'lucide-react-native/icons/settings-2';
import Share2 from 'lucide-react-native/icons/share-2';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Sigma from 'lucide-react-native/icons/sigma';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import SolarPanel from 'lucide-react-native/icons/solar-panel';
import Square from 'lucide-react-native/icons/square';
import SquareCheckBig from 'lucide-react-native/icons/square-check-big';
import SquarePen from 'lucide-react-native/icons/square-pen';
import Star from 'lucide-react-native/icons/star';
import Trash2 from 'lucide-react-native/icons/trash-2';
import TreeDeciduous from 'lucide-react-native/icons/tree-deciduous';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Unlink from 'lucide-react-native/icons/unlink';
import Unplug from 'lucide-react-native/icons/unplug';
import UserRound from 'lucide-react-native/icons/user-round';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import UtilityPole from 'lucide-react-native/icons/utility-pole';
import Wifi from 'lucide-react-native/icons/wifi';
import WifiCog from 'lucide-react-native/icons/wifi-cog';
import WifiHigh from 'lucide-react-native/icons/wifi-high';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import WifiSync from 'lucide-react-native/icons/wifi-sync';
import type {ComponentType} from 'react';
import {BarChart} from './BarChart';
import {DegreesCelsius, DegreesFahrenheit} from './Degrees';
import type {DrawingProps} from './drawingProps';
import {SwitchOff, SwitchOn} from './Switch';

type Drawing = {
  drawing: ComponentType<DrawingProps>;
  /** How much of the colour fills the shape; an outline alone when it is missing. */
  fillOpacity?: number;
};

const outline = (drawing: ComponentType<DrawingProps>): Drawing => ({drawing});
const tinted = (drawing: ComponentType<DrawingProps>): Drawing => ({drawing, fillOpacity: 0.2});
const solid = (drawing: ComponentType<DrawingProps>): Drawing => ({drawing, fillOpacity: 1});

export const drawings = {
  // Moving and choosing
  back: outline(ChevronLeft),
  arrow: outline(ArrowRight),
  'arrow-into': outline(ChevronRight),
  fold: outline(ChevronUp),
  unfold: outline(ChevronDown),
  more: outline(Ellipsis),
  'option-draw': outline(Check),
  'xiaoyan_check2-02': outline(CircleCheck),
  'xuanzhong-blue': outline(CircleCheck),
  prosperity: outline(CircleCheck),
  'frame-agree': outline(SquareCheckBig),
  'frame-disagree': outline(Square),
  'multiple-selected': solid(Circle),
  'slide-off': outline(SwitchOn),
  'slide-on': outline(SwitchOff),

  // Finding and changing
  seek: outline(Search),
  shaixuan: outline(Funnel),
  screening: outline(SlidersHorizontal),
  refresh: outline(RefreshCw),
  'switch-panel': outline(LayoutGrid),
  clock: outline(Clock),
  share: outline(Share2),
  start: outline(Play),
  delete: outline(CircleX),
  remove: outline(CircleX),
  'a-cleanup': outline(Trash2),
  shanchumoban: outline(CircleMinus),
  tianjiamoban: outline(CirclePlus),
  'create-station': outline(Plus),
  edit: outline(Pencil),
  edit1: outline(SquarePen),
  'edit-device': outline(Pencil),
  visible: outline(Eye),
  invisible: outline(EyeOff),
  follow: outline(Star),
  followed: solid(Star),
  'flashlight-on': outline(Flashlight),
  'flashlight-off': outline(FlashlightOff),

  // Explaining and warning
  'in-progress': outline(LoaderCircle),
  interpretation: outline(CircleQuestionMark),
  tixing: outline(CircleAlert),
  remind: outline(Info),
  reminder: outline(Bell),
  'alert-caution': outline(TriangleAlert),
  guanyu: outline(Info),
  shuoming: outline(BookOpen),

  // States of plants and devices
  'on-line': outline(Wifi),
  'off-line': outline(WifiOff),
  jiruzhong: outline(WifiSync),
  'a-Partiallyoffline': outline(WifiHigh),
  meiyoubaojing: outline(Bell),
  youbaojing: outline(BellRing),
  'equip-online': outline(Wifi),
  'equip-offline': outline(WifiOff),
  'equip-alarm': outline(TriangleAlert),
  weilianjie: outline(Unplug),
  weipeizhi: outline(CircleDashed),

  // Tabs; the second drawing of a pair is the chosen one
  'case4-gray': outline(LayoutDashboard),
  'case4-blue': tinted(LayoutDashboard),
  'case-gray': outline(SolarPanel),
  'case1-blue': tinted(SolarPanel),
  'case2-gray': outline(Bell),
  'case2-blue': tinted(Bell),
  'case3-gray': outline(UserRound),
  'case3-blue': tinted(UserRound),
  Overview: outline(LayoutDashboard),
  'Overview-p': tinted(LayoutDashboard),
  Statistic: outline(BarChart),
  'Statistic-p': tinted(BarChart),
  Device: outline(Router),
  'Device-p': tinted(Router),
  Authorization: outline(ShieldCheck),
  'Authorization-p': tinted(ShieldCheck),

  // Plants and what they save
  'configurate-photovoltaic': outline(SolarPanel),
  'configurate-battery': outline(BatteryCharging),
  'configurate-grid': outline(UtilityPole),
  'configurate-consumption': outline(HousePlug),
  'carbon-dioxide1': outline(Cloud),
  'tree-planting1': outline(TreeDeciduous),
  coal1: outline(Factory),
  zidingyicanshu: outline(ListChecks),
  // Beside what a day, a month, a year and all years have brought
  Daily1: outline(Calendar1),
  Total1: outline(CalendarDays),
  Monthly1: outline(CalendarRange),
  Yearly1: outline(Sigma),

  // Devices and their connection
  'add-datalogger1': outline(Router),
  canshuxiangqing: outline(ClipboardList),
  shebeigaojing: outline(BellRing),
  yuancheng: outline(Settings2),
  uyanchengkongzhi: outline(Settings2),
  lianjie: outline(Link),
  Unbind: outline(Unlink),
  Network: outline(WifiCog),
  gujianshengji: outline(CircleArrowUp),
  'wifi-configuration': outline(WifiCog),
  bendilianjie1: outline(Cable),
  devicecheck: outline(ClipboardCheck),

  // People and preferences
  'authorize-users1': outline(UserRoundPlus),
  'authorize-business-units1': outline(Building2),
  zhanghaoyuanquan: outline(CircleUserRound),
  qiehuanjiaose: outline(Repeat),
  qiehuanquyu: outline(MapPinned),
  surface1: outline(Globe),
  yuyanshezhi: outline(Globe),
  pianhaoshezhi: outline(Settings),
  celsius: outline(DegreesCelsius),
  fahrenheit: outline(DegreesFahrenheit),

  // Places and maps
  didian: outline(MapPin),
  'infor-site': outline(MapPin),
  'infor-telephone': outline(Phone),
  'administrative-map': outline(Map),
  'satellite-map': outline(Satellite),
  'map-location': outline(LocateFixed),
  'map-magnify': outline(Plus),
  'map-reduce': outline(Minus),

  // What the application may use on the phone
  'jurisdiction-location': outline(MapPin),
  'jurisdiction-camera': outline(Camera),
  'jurisdiction-read': outline(FolderOpen),
  'jurisdiction-write': outline(FolderPen),
  'jurisdiction-bluetooth': outline(Bluetooth),
  'jurisdiction-phone': outline(Phone),
} satisfies Record<string, Drawing>;
