import { AppText, type AppTextProps } from '@/components/text/AppText';
import type { MetricValue } from '@/models/people/KpiMetricsService';
import { CurrentTheme } from '@/theme/CurrentTheme';

type Props = Pick<AppTextProps, 'type' | 'numberOfLines' | 'maxFontSizeMultiplier'> & { kpi: MetricValue };

/** "Calls answered (%)". */
export const KpiName = ({ kpi: { metricName, metricUnit }, ...text }: Props) => (
  <AppText {...text} style={{ color: CurrentTheme.Theme.BLACK }}>
    {metricName}
    {metricUnit ? (
      <AppText
        type={text.type}
        maxFontSizeMultiplier={text.maxFontSizeMultiplier}
        trimSpaces={false}
        style={{ color: CurrentTheme.Theme.NEUTRALCOLOR }}
      >
        {` (${metricUnit})`}
      </AppText>
    ) : null}
  </AppText>
);
