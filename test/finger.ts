/** The events of one finger that touches down at 0, 0, one for each place that it comes to. */
export function putFingerDown() {
  let last = { x: 0, y: 0 };
  let time = 0;
  return (x: number, y = 0) => {
    const touch = { touchActive: true, currentPageX: x, currentPageY: y, currentTimeStamp: ++time };
    const touchBank = [{ ...touch, previousPageX: last.x, previousPageY: last.y }];
    last = { x, y };
    return {
      nativeEvent: { touches: [touch], pageX: x, pageY: y, locationX: x, locationY: y },
      touchHistory: {
        touchBank,
        numberActiveTouches: 1,
        indexOfSingleActiveTouch: 0,
        mostRecentTimeStamp: time,
      },
    };
  };
}
