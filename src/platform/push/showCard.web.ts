interface Card {
  title: string;
  body: string;
  picture?: string;
}

const TRAY_ID = 'notification-tray';

const TRAY = `position: fixed; z-index: 9999; top: 8px; left: 8px; right: 8px; max-width: 400px; margin: 0 auto;
  display: flex; flex-direction: column; gap: 8px; pointer-events: none`;
const CARD = `display: flex; align-items: flex-start; background: #fff; color: #13191d; border-radius: 12px;
  box-shadow: 0 2px 12px rgba(19, 25, 29, 0.3); font: 14px/1.4 NunitoSans-Regular, sans-serif; pointer-events: auto`;
const BUTTON =
  'border: 0; background: none; color: inherit; font: inherit; cursor: pointer; min-height: 44px';

function make(tag: string, style: string, text = '') {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.textContent = text;
  return element;
}

/** Draws a notification over the page. The answer takes it away; `onEnd` hears whether it was tapped or put aside. */
export function showCard({ title, body, picture }: Card, onEnd: (isOpened: boolean) => void) {
  let tray = document.getElementById(TRAY_ID);
  if (!tray) {
    tray = make('div', TRAY);
    tray.id = TRAY_ID;
    document.body.append(tray);
  }

  const card = make('div', CARD);
  card.dataset.testid = 'notification-card';
  const open = make(
    'button',
    `${BUTTON}; flex: 1; min-width: 0; padding: 10px 0 10px 16px; text-align: start`,
  );
  open.append(make('strong', 'display: block', title), make('span', 'overflow-wrap: anywhere', body));
  if (picture) {
    const image = make('img', 'display: block; max-width: 100%; margin-top: 8px; border-radius: 8px');
    (image as HTMLImageElement).src = picture;
    open.append(image);
  }
  open.onclick = () => onEnd(true);
  const dismiss = make('button', `${BUTTON}; width: 44px`, '×');
  dismiss.ariaLabel = 'Dismiss';
  dismiss.onclick = () => onEnd(false);
  card.append(open, dismiss);
  tray.prepend(card);
  return () => card.remove();
}
