import { Partners } from '@/core/tables/partners';

/** Runs `step` in the page each second, until it returns true. */
const poll = (step: string) => `
(function () {
  var timer = setInterval(function () { if (step()) clearInterval(timer); }, 1000);
  function step() {${step}}
})();`;

const UDEMY = `${poll(`
    var banner = document.getElementsByClassName('mobile-app-upsell-banner')[0];
    if (banner) banner.style.display = 'none';
    return !!banner;`)}
(function () {
  function keepToItsClass() {
    var block = document.getElementsByClassName('visible-xxs-block visible-xs-block')[0];
    if (!block) return;
    if (block.className === 'visible-xxs-block visible-xs-block') {
      block.style.setProperty('display', 'none', 'important');
    } else {
      block.style.display = '';
    }
  }
  keepToItsClass();
  setInterval(keepToItsClass, 1000);
})();`;

const LINKEDINLEARNING = poll(`
    var bar = document.getElementsByClassName('init-body__nav-bar--with-mobile-app-activation-banner')[0];
    var body = document.getElementsByClassName('init-body')[0];
    var banner = document.getElementsByClassName('mobile-app-activation-banner')[0];
    if (bar) bar.style.top = '0px';
    if (body) body.style.paddingTop = '56px';
    if (banner) banner.style.display = 'none';
    return !!banner;`);

/** Its buttons are too small for a finger. */
const ALCHEMY = poll(`
    var plays = document.getElementsByClassName('play_button_sm');
    if (!plays.length) return false;
    var panel = document.createElement('div');
    panel.style.cssText = 'position:fixed;bottom:0;left:0;width:100%;height:200px;overflow:auto;'
      + 'display:flex;flex-direction:column;align-items:center;background:#fff';
    Array.prototype.slice.call(document.getElementsByTagName('tr'), 1).forEach(function (row, index) {
      var button = document.createElement('button');
      var cell = row.cells[0];
      button.textContent = 'Tap to play - ' + (cell ? cell.textContent : '');
      button.style.cssText = 'flex-shrink:0;min-height:44px;margin:4px';
      button.onclick = function () {
        if (plays[index]) plays[index].click();
        panel.remove();
      };
      panel.appendChild(button);
    });
    document.body.appendChild(panel);
    return true;`);

const ROSETTASTONE = poll(`
    var shown = Array.prototype.filter.call(document.getElementsByClassName('launch_option'), function (option) {
      return getComputedStyle(option).display !== 'none';
    });
    shown.forEach(function (option) { if (option.children[0]) option.children[0].click(); });
    return shown.length > 0;`);

const scripts: Record<number, string | undefined> = {
  [Partners.UDEMY]: UDEMY,
  [Partners.LINKEDINLEARNING]: LINKEDINLEARNING,
  [Partners.ALCHEMY]: ALCHEMY,
  [Partners.ROSETTASTONE]: ROSETTASTONE,
};

/** What makes a partner's pages usable on a phone. */
export const scriptFor = (partnerId: number) => scripts[partnerId];

/** Their pages talk to an app of their own, which would else never hear them. */
export const postsToApp = (partnerId: number) =>
  partnerId === Partners.UDEMY || partnerId === Partners.LINKEDINLEARNING;
