import { BarChart, LineChart } from 'echarts/charts';
import {
  GridComponent,
  LegendComponent,
  MarkLineComponent,
  MarkPointComponent,
  ToolboxComponent,
  TooltipComponent,
} from 'echarts/components';
import { init, use } from 'echarts/core';
import { SVGRenderer } from 'echarts/renderers';
import { formatNumber } from '../../core/helpers/numbers';
import type { TeamChart } from '../../services/agent.provider';

use([
  BarChart,
  GridComponent,
  LegendComponent,
  LineChart,
  MarkLineComponent,
  MarkPointComponent,
  SVGRenderer,
  ToolboxComponent,
  TooltipComponent,
]);

/** In the order in which the series come, with the colour of each. */
const series = [
  ['充值', '--brand'],
  ['提现', '--gold'],
  ['代购', '--info'],
  ['返点', '--ok'],
  ['新增用户', '--text-3'],
] as const;

export type ChartKind = 'line' | 'bar';

/** There is little room for large amounts. */
function short(amount: number): string {
  const size = Math.abs(amount);
  return size < 10000 ? formatNumber(amount, 0, 0) : `${formatNumber(amount / 10000, 0, size < 1000000 ? 1 : 0)}万`;
}

/** Draws the days of a team, each series upon the one before. */
export function teamChartDrawer(area: HTMLElement) {
  const chart = init(area);
  const resized = new ResizeObserver(() => area.clientWidth && chart.resize());
  resized.observe(area);
  return {
    draw: (data: TeamChart, chosen: ChartKind | null) =>
      chart.setOption(chartOptions(data, chosen, (name) => getComputedStyle(area).getPropertyValue(name))),
    end: () => {
      resized.disconnect();
      chart.dispose();
    },
  };
}

function chartOptions({ date, data }: TeamChart, chosen: ChartKind | null, colour: (name: string) => string) {
  const kind = chosen ?? 'line';
  const status = (one: ChartKind) => (one === chosen ? 'emphasis' : 'normal');
  const [text, line] = [colour('--text-2'), colour('--line')];
  const small = { color: text, fontSize: 10 };
  return {
    animationDuration: 400,
    textStyle: { fontFamily: 'inherit' },
    color: series.map(([, name]) => colour(name)),
    grid: { left: 0, right: 16, top: 52, bottom: 0, containLabel: true },
    legend: { left: 0, top: 0, padding: [5, 0], itemWidth: 8, itemHeight: 8, itemGap: 5, icon: 'circle', textStyle: small },
    tooltip: { trigger: 'axis', confine: true, valueFormatter: (value: unknown) => formatNumber(value as number, 0, 3) },
    toolbox: {
      show: true,
      itemSize: 14,
      right: 0,
      top: 0,
      padding: 0,
      feature: {
        magicType: {
          type: ['line', 'bar'],
          title: { line: '折线图', bar: '柱状图' },
          iconStatus: { line: status('line'), bar: status('bar') },
        },
      },
    },
    xAxis: [{ type: 'category', boundaryGap: kind === 'bar', data: date, axisLabel: small, axisLine: { lineStyle: { color: line } } }],
    yAxis: [
      {
        type: 'value',
        name: '金额(元)',
        nameTextStyle: { color: text, fontSize: 12, align: 'left' },
        minInterval: 1,
        // Clear of the mark on the first day.
        axisLabel: { ...small, margin: 14, formatter: short },
        splitLine: { lineStyle: { color: line } },
      },
    ],
    series: series.map(([name], index) => ({
      name,
      type: kind,
      stack: '总量',
      areaStyle: { opacity: 0.25 },
      symbolSize: 4,
      data: data[index]?.data ?? [],
      markPoint: {
        // Where marks meet, each covers the one before with its amount.
        z: 5 + index,
        symbolSize: 40,
        // All marks of a single day would stand on one spot.
        symbolOffset: date.length === 1 ? [(index - 2) * 42, 0] : [0, 0],
        // Outlined, an amount that is wider than its mark can still be read to its ends.
        label: {
          fontSize: 8,
          color: '#fff',
          textBorderColor: 'inherit',
          textBorderWidth: 2,
          formatter: ({ value }: { value: number }) => short(value),
        },
        data: [
          { type: 'max', name: '最大值' },
          { type: 'min', name: '最小值' },
        ],
      },
      markLine: { symbol: 'none', label: { show: false }, data: [{ type: 'average', name: '平均值' }] },
    })),
  };
}
