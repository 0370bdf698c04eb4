/**
 * The page on which `measureCharts.mjs` measures two charts with the same values of a day: the application's own chart,
 * and one by Chart.js.
 */
import {Chart} from 'chart.js/auto';
import {useEffect, useState} from 'react';
import {AppRegistry, View} from 'react-native';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {buildPlantOriginChartData} from '@/charts/data/buildPlantOriginChartData';
import type {ChartParameter} from '@/charts/data/chartData';
import {getSelectedParameterChartData} from '@/charts/data/getSelectedParameterChartData';
import {getParameterList} from '@/charts/data/processChartData';
import {PeriodType} from '@/foundation/enums/periodType';
import {formatInZone} from '@/foundation/units/dateTime';
import {VarType} from '@/foundation/units/units';

const SIZE = {width: 343, height: 200};
const MIDNIGHT = Date.UTC(2026, 5, 20, 23) / 1000;
const ZONE = 'Europe/London';
const keys = ['generationPower', 'usePower', 'wirePower', 'gridPower', 'buyPower', 'batteryPower'];

/** One record for every five minutes of a day. */
const records = Array.from({length: 288}, (_, index) => {
  const readings = keys.map((key, series) => [key, 3000 * Math.sin(index / 40 + series) + 90 * (index % 3)]);
  return {dateTime: MIDNIGHT + 300 * index, ...Object.fromEntries(readings)};
});

const parameterList = keys.map<ChartParameter>(key => ({
  key,
  title: key,
  unit: VarType.POWER,
  isSelected: true,
  enableInView: true,
}));
getParameterList(parameterList);

function drawOwn(show: (chart: ReturnType<typeof getSelectedParameterChartData>) => void) {
  const day = {periodType: PeriodType.Day, dayParameterList: parameterList, zeroClock: MIDNIGHT};
  const history = buildPlantOriginChartData({...day, chartDataList: records});
  show(getSelectedParameterChartData({...day, originChartData: history?.chartData, name: '0'}));
}

/** Returns whether a chart shows the values at the position of the finger. */
const isPointShown = () =>
  /\d\d:\d\d:\d\d/.test(document.body.innerText) ||
  Object.values(Chart.instances).some(chart => chart.getActiveElements().length > 0);

function drawLibrary() {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  Object.assign(canvas, SIZE);
  Object.assign(canvas.style, {position: 'absolute', left: 0, top: 0});
  new Chart(canvas, {
    type: 'line',
    data: {
      datasets: parameterList.map(({key, color}) => ({
        label: key,
        data: records.map(record => ({x: record.dateTime - MIDNIGHT, y: Number(record[key as 'dateTime'])})),
        borderColor: color,
        borderWidth: 1.5,
        pointRadius: 0,
      })),
    },
    options: {
      animation: false,
      responsive: false,
      parsing: false,
      interaction: {mode: 'index', intersect: false},
      plugins: {legend: {display: false}},
      scales: {x: {type: 'linear', min: 0, max: 86_400}},
    },
  });
}

function Page() {
  const [chartData, setChartData] = useState<ReturnType<typeof getSelectedParameterChartData>>();
  useEffect(() => {
    // The first date and the first number take long to format. Format them before the measurement, because the
    // application has also done so before it shows a chart.
    formatInZone(MIDNIGHT, ZONE, 'HH:mm');
    (0.5).toLocaleString();
    Object.assign(window, {drawOwn: () => drawOwn(setChartData), drawLibrary, isPointShown});
  }, []);
  return (
    <View style={SIZE}>
      {chartData && (
        <ChartWithPopup chartData={chartData} parameterList={parameterList} timezone={ZONE} style={SIZE} />
      )}
    </View>
  );
}

AppRegistry.registerComponent('charts', () => Page);
AppRegistry.runApplication('charts', {rootTag: document.getElementById('root')});
