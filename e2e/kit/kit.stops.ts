import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  { name: 'Pager', route: 'Gallery', params: { page: 'Pager' }, shows: ['Learn wherever you are'] },
  { name: 'Form', route: 'Gallery', params: { page: 'Forms' }, shows: ['First name'] },
  {
    name: 'Top tabs',
    route: 'Gallery',
    params: { page: 'TopTabNavigator' },
    steps: [{ press: 'Explore' }],
    shows: ['The page of Explore'],
  },
  {
    name: 'Empty list with a header',
    route: 'Gallery',
    params: { page: 'Lists' },
    steps: [{ press: 'Header' }, { press: 'Empty' }, { wait: 1000 }],
    shows: ['Nothing completed yet'],
  },
  { name: 'HTML', route: 'Gallery', params: { page: 'HtmlText' }, shows: ['The first two minutes'] },
];
