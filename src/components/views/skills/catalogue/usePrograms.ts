import { useMemo } from 'react';

import { useFetch } from '@/components/lists/useFetch';
import { SkillService } from '@/components/views/skills/SkillService';
import { useWidgetData } from '@/components/widgets/useWidgetData';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { requestList } from '@/core/http/requestList';
import { useBusEvent } from '@/core/state/useBusEvent';
import { Program, type ProgramJson } from '@/models/skill/Program';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { orderedPrograms } from './programRules';

interface Options extends Partial<Pick<DashboardWidgetProps, 'logInfo'>> {
  limit?: number;
}

/** The learner's programmes. They don't wait for their scores: without these they stand by name. */
export function usePrograms({ logInfo, limit }: Options = {}) {
  const { showProgramScore = false, sortOrder } = ApplicationConfiguration.getProgramDetail() ?? {};
  const { LEARNER, STUDENT } = AppConfig.UserContexts;
  const context = AppConfig.getAppUser()?.isK12Segment() ? STUDENT : LEARNER;
  const serviceUrl = AppConfig.getApiUrl(Program.getProgramsMethodName(context) ?? '');

  const status = useWidgetData((signal) => requestList<ProgramJson>(serviceUrl, { signal }), {
    logInfo,
    serviceUrl,
  });
  useBusEvent('refreshSkillList', status.renew);
  const { data: scores } = useFetch(async (signal) =>
    showProgramScore || sortOrder === 'score' ? SkillService.getSkillScore(signal) : undefined,
  );

  // The same records for as long as the answers are the same: their tiles aren't drawn again.
  const programs = useMemo(
    () => orderedPrograms(status.data ?? [], scores ?? [], sortOrder, limit),
    [status.data, scores, sortOrder, limit],
  );
  return { status, programs, count: status.data?.length, showsScores: showProgramScore };
}
