/** The measures of the classic class's screen. The whiteboard has the room that they leave. */
export const LiveModuleViewDimensions = {
  headerHeight: 130,
  chatContainerHeight: 100,
  toolBarHeight: 60,
  whiteboardMargin: 16,
  headerTitleFlex: 0.6,
  avBoxFlex: 0.4,
  chatContainerMarginTop: 10,
  toolbarContainerMarginTop: 15,
} as const;
