declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    /** The surveys of modules; otherwise those that stand alone. */
    StandaloneSurveyListView: { isModuleSurvey?: boolean } | undefined;
    PendingStandaloneSurveyList: undefined;
    CompletedStandaloneSurveyList: undefined;
  }
}

export {};
