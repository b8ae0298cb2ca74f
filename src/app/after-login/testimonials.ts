export type Testimonial = {id: number; title: string; desc: string; name: string};

const texts: readonly [title: string, desc: string, name: string][] = [
  [
    'Five minutes that stick',
    'I do one lesson with my morning coffee. After two months I could order, ask the way and thank people properly on holiday. My family was more surprised than I was.',
    'Ilse R.',
  ],
  [
    'Finally I can hear the tones',
    'Other courses told me that tones matter and then moved on. Here I hear every word slowly, say it, and hear it again until it sits. The exercises come back to what I got wrong, which is annoying and exactly what I need.',
    'Marcus T.',
  ],
  ['Simply good', 'Clear, friendly, no noise. My favourite app on the train.', 'Hana'],
  [
    'For my grandparents',
    'I grew up without the language of my grandparents. Last week I called them and we talked for ten minutes about the garden and the weather. There were mistakes, there was laughing, and my grandmother cried a little. Thank you for that.',
    'Daniela P.',
  ],
  [
    'The streak got me',
    'I am not a disciplined person. But losing a streak of 80 days because of one lazy evening? Never.',
    'Joel',
  ],
  [
    'Dialogues like real life',
    'The dialogues are what people actually say at a market or in a taxi, not sentences about purple cows. I used three of them on my first day abroad.',
    'Priya N.',
  ],
  [
    'Works without internet',
    'I work on a ship and download the whole course before we leave. Lessons, sounds, reviews, everything is there, and my progress arrives when we do.',
    'Anders L.',
  ],
  [
    'Explains what others skip',
    'The short grammar notes come at the moment when I ask myself why a sentence looks the way it does. The culture notes are my secret favourite: now I know when to take off my shoes and why nobody was pleased when I patted a child on the head.',
    'Chloe W.',
  ],
  ['My son asks for it', 'We learn together after dinner. He is faster than me.', 'Tomasz'],
  [
    'Writing by hand!',
    'I never thought that I would write another script with my finger on the bus. The strokes are shown, then you do it alone, and suddenly the signs in the restaurant make sense.',
    'Beatriz',
  ],
  [
    'Patient with me',
    'At seventy-one I need things repeated. Nobody sighs here. I repeat a lesson as often as I like, and the review brings back words before I have forgotten them again.',
    'Werner K.',
  ],
  [
    'From zero to small talk',
    'Started in spring with nothing, moved in autumn. My neighbours now greet me with more than a nod, and the lady at the bakery corrects my pronunciation for free.',
    'Sofia M.',
  ],
];

export const TESTIMONIALS: readonly Testimonial[] = texts.map(([title, desc, name], id) => ({
  id,
  title,
  desc,
  name,
}));
