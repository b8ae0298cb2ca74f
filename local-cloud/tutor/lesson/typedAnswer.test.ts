import {findTyped} from './typedAnswer';

const coffee = {th: 'ขอกาแฟหน่อย', ro: 'khɔ̌ɔ kaa-fɛɛ nɔ̀i', en: 'A coffee, please.'};
const thanks = {th: 'ขอบคุณมากค่ะ', ro: 'khɔ̀ɔp-khun mâak khâ', en: 'Thank you very much.'};
const thanksOfMan = {th: 'ขอบคุณมากครับ', ro: 'khɔ̀ɔp-khun mâak khráp', en: 'Thank you very much.'};
const two = {th: 'เอาน้ำสองแก้ว', ro: 'ao nám sɔ̌ɔng kɛ̂ɛo', en: 'Two glasses of water, please.'};
const near = {th: 'อยู่ใกล้ทะเล', ro: 'yùu klâi thá-lee', en: 'It is near the sea.'};

test.each([
  ['ขอกาแฟหน่อย', coffee],
  ['ผม ขอ กาแฟหน่อย นะ ครับ', coffee],
  ['ขอกาเเฟหนอย', coffee],
  ['kor gafae noi', coffee],
  ['khaw kaafae noi khrap', coffee],
  ['aw nam sawng kaew', two],
  ['ขอบคุณมาก ครับ', thanksOfMan],
  ['Khop khun mak kha!', thanks],
  ['เอานำ้ 2 แก้ว', two],
  ['เอาน้ำสามแก้ว', null],
  ['ao nam sam gaew', null],
  ['อยู่ไกลทะเล', null],
  ['ขอบคุณ', null],
  ['ขอชาหน่อย', null],
  ['sawatdee krap', null],
  ['I want a coffee', null],
  ['?', null],
])('"%s"', (text, phrase) => {
  expect(findTyped(text, [coffee, thanks, thanksOfMan, two, near])).toBe(phrase);
});
