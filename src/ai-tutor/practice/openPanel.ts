/** What lies over the practice, one at a time. The keyboard takes the place of the bar, the others are sheets. */
export type OpenPanel =
  'none' | 'keyboard' | 'progress' | 'settings' | 'history' | 'finish' | 'report';
