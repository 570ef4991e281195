/** The approval service's own words and numbers. */
export const ApprovalWorkflowTypes = {
  /** Which panel a value on a request's card opens. */
  APPROVAL_ROW_VALUE_TYPE: { USER_NAME: 'USER_NAME', MODULE_NAME: 'MODULE_NAME' },
  APPROVAL_ACTION_TYPE: { APPROVED: 'APPROVED', REJECTED: 'REJECTED', DECLINED: 'DECLINED', NA: 'NA' },
  APPROVAL_WORKFLOW_STATUS: { ACTIVE: 'ACTIVE', IN_ACTIVE: 'IN_ACTIVE' },
  /** `ILT` is a classroom module. */
  ENTITY_TYPE: {
    SELF_PACED_MODULE: 'SELF_PACED_MODULE',
    LIVE_MODULE: 'LIVE_MODULE',
    MOOC_MODULE: 'MOOC_MODULE',
    ILT: 'ILT',
  },
  MODULE_ENROLL_STATUS: {
    RAISED_REQUEST: 'RAISED_REQUEST',
    REQUEST_ALREADY_EXISTS: 'REQUEST_ALREADY_EXISTS',
    BYPASSED_REQUEST: 'BYPASSED_REQUEST',
  },
  /** Who raised a request: the learner, or a manager for a reportee. */
  MODULE_ENROLL_REQUEST_TYPE: { BOTH: 1, SELF: 2, PUSH: 3 },
} as const;

type Tables = typeof ApprovalWorkflowTypes;

export type ApprovalAction = keyof Tables['APPROVAL_ACTION_TYPE'];
export type ApprovalRowValueType = keyof Tables['APPROVAL_ROW_VALUE_TYPE'];
export type WorkflowEntityType = keyof Tables['ENTITY_TYPE'];
