/** Where a crash report comes from. */
export const TovrinErrorTypes = { AJAXCALLER: 'AjaxCaller', ONPRESS: 'OnPress', DEFAULT: 'Default' } as const;
export type TovrinErrorType = (typeof TovrinErrorTypes)[keyof typeof TovrinErrorTypes];
