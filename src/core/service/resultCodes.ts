/** The codes of the service's replies that a screen answers in a way of its own. */
export const ResultCode = {
  /** A password sign-in was refused in a way that needs a fresh page. */
  START_OVER: 304,
  SESSION_EXPIRED: 401,
  INPUT_MISSING: 10002,
  ADDRESS_TAKEN: 10003,
  TOO_MANY_CODES: 10010,
  UNKNOWN_USER: 10012,
  WRONG_CODE: 10013,
  CODE_EXPIRED: 10014,
  /** Removed from the community or the group, or not on the tenant's list. */
  NO_ACCESS: 10016,
  DEBATE_DELETED: 10018,
  ALREADY_EXISTS: 10023,
  NOT_A_MEMBER: 10030,
  NO_COMPANY_ACCOUNT: 10045,
  HAS_PHONE: 10046,
  UPGRADING: 10052,
  /** A post of little value; it may be published all the same. */
  THIN_POST: 10061,
  NO_AHA_LEFT: 10062,
  /** Not a refusal: the Aha was sent from the month's extra allowance. */
  EXTRA_AHA: 10063,
  SEMINAR_FULL: 10065,
  SEMINAR_OVER: 10066,
  INVITATIONS_USED_UP: 10067,
  FEISHU_TASK_DELETED: 10073,
  FEISHU_FIRST_SIGN_IN: 10075,
  TOPIC_DELETED: 10079,
  /** Others have posted in the topic: it stays. */
  TOPIC_IN_USE: 10080,
  UNDER_REVIEW: 10087,
  FAILED_REVIEW: 10088,
} as const
