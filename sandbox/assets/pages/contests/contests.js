const [, view, contestId] = location.hash.split('/');
const notice = document.querySelector('[role=status]');
const find = (selector) => document.querySelector(selector);
const write = (selector, text) => (find(selector).textContent = text);

function open(template) {
  document.body.className = template;
  document.body.replaceChildren(document.getElementById(template).content.cloneNode(true));
}

const lastDay = ({ endDate }) =>
  new Date(endDate).toLocaleDateString('en-GB', { day: 'numeric', month: 'long' });

function announce(contest, { user }) {
  open('alert');
  find('img').src = contest.imageUrl;
  write('h1', contest.name);
  write('#description', contest.description);
  write('#prize', contest.prize);
  write('#ends', `Until ${lastDay(contest)}. Good luck, ${user.userName.split(' ')[0]}!`);
}

function row({ name, description, count, goal }) {
  const item = document.createElement('li');
  const [title, text] = [document.createElement('strong'), document.createElement('p')];
  title.textContent = name;
  text.textContent = description;
  item.append(title, text);
  if (goal) {
    const progress = document.createElement('progress');
    Object.assign(progress, { value: count, max: goal, ariaLabel: `${count} of ${goal}` });
    item.className = count === goal ? 'earned' : '';
    item.append(progress);
  }
  return item;
}

function list(badges, contests) {
  open('details');
  write('h1', 'Your badges');
  const earned = badges.filter(({ count, goal }) => count === goal).length;
  write('#description', `You have earned ${earned} of ${badges.length}.`);
  find('ul').replaceChildren(
    ...badges.map(row),
    ...contests.map((contest) =>
      row({ ...contest, description: `${contest.description} Until ${lastDay(contest)}.` }),
    ),
  );
}

function detail(contest) {
  open('details');
  Object.assign(find('img'), { src: contest.imageUrl, hidden: false });
  write('h1', contest.name);
  write('#description', `${contest.description} Until ${lastDay(contest)}.`);
  find('ul').replaceChildren(row({ name: 'The prize', description: contest.prize }));
}

async function show(data) {
  const headers = { 'Access-Token': decodeURIComponent(data.accessToken) };
  const ask = async (what) =>
    (await fetch(`${data.contestApi}learner/${data.userId}/${what}`, { headers })).json();
  const contests = await ask('contests');
  const contest = contests.find((each) => String(each.contestId) === contestId);
  if (view === 'contest-alert') return announce(contest, data);
  if (contest) detail(contest);
  else list(await ask('badges'), contests);
  find('#rules').onclick = () =>
    window.tellApp({ type: 'Contest-Custom-Page-Url-Request', urlToLoad: 'rules', title: 'How it works' });
}

window.hearApp((message) => {
  if (message?.type !== 'Contest-admin-access-token') return;
  show(message.contestAdminData).catch(() => (notice.textContent = 'This contest could not be loaded.'));
});
addEventListener('hashchange', () => location.reload());

if (view === 'rules') open('rules-page');
else window.tellApp({ type: 'Contest-Listing-Request' });
