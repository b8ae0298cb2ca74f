import {findTyped} from './typedAnswer';

const coffee = {th: 'ขอกาแฟหน่อย', ro: 'khɔ̌ɔ kaa-fɛɛ nɔ̀i', en: 'A coffee, please.'};
const thanks = {th: 'ขอบคุณมาก', ro: 'khɔ̀ɔp-khun mâak', en: 'Thank you very much.'};

test.each([
  ['ขอกาแฟหน่อย', coffee],
  ['ขอ กาแฟหน่อยครับ', coffee],
  ['ขอกาแฟหนอย', coffee],
  ['kor gafae noi', coffee],
  ['Khop khun mak kha!', thanks],
  ['ขอบคุณ', null],
  ['ขอชาหน่อย', null],
  ['sawatdee krap', null],
  ['I want a coffee', null],
  ['?', null],
])('"%s"', (text, phrase) => {
  expect(findTyped(text, [coffee, thanks])).toBe(phrase);
});
