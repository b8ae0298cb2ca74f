import {findTyped} from './typedAnswer';

const coffee = {th: 'ขอกาแฟหน่อย', ro: 'khɔ̌ɔ kaa-fɛɛ nɔ̀i', en: 'A coffee, please.'};
const thanks = {th: 'ขอบคุณมากค่ะ', ro: 'khɔ̀ɔp-khun mâak khâ', en: 'Thank you very much.'};
const thanksOfMan = {th: 'ขอบคุณมากครับ', ro: 'khɔ̀ɔp-khun mâak khráp', en: 'Thank you very much.'};
const two = {th: 'เอาน้ำสองแก้ว', ro: 'ao nám sɔ̌ɔng kɛ̂ɛo', en: 'Two glasses of water, please.'};
const near = {th: 'อยู่ใกล้ทะเล', ro: 'yùu klâi thá-lee', en: 'It is near the sea.'};
const straight = {th: 'ตรงไป', ro: 'trong-pai', en: 'Straight ahead.'};
const headache = {th: 'ปวดหัวมาก', ro: 'pùat hǔa mâak', en: 'My head hurts a lot.'};
const happy = {th: 'ดีใจมาก', ro: 'dii-jai mâak', en: 'I am very happy.'};
const price = {th: 'ราคาเท่าไรคะ', ro: 'raa-khaa thâo-rai khá', en: 'How much is it?'};
const no = {th: 'ไม่', ro: 'mâi', en: 'No.'};
const notWanted = {th: 'ไม่รับ', ro: 'mâi ráp', en: 'I do not want it.'};
const six = {th: 'หกโมงเย็น', ro: 'hòk moong yen', en: 'At six in the evening.'};
const sweet = {th: 'หวานไหมคะ', ro: 'wǎan mái khá', en: 'Is it sweet?'};
const ready = {th: 'พร้อมค่ะ', ro: 'phrɔ́ɔm khâ', en: 'I am ready.'};
const fever = {th: 'มีไข้และปวดหัว', ro: 'mii khâi lɛ́ pùat hǔa', en: 'I have a fever and a headache.'};
const phrases = [
  coffee,
  thanks,
  thanksOfMan,
  two,
  near,
  straight,
  headache,
  happy,
  price,
  six,
  sweet,
  notWanted,
  no,
  ready,
  fever,
];

test.each([
  ['ขอกาแฟหน่อย', coffee],
  ['ผม ขอ กาแฟหน่อย นะ ครับ', coffee],
  ['ขอกาเเฟหนอย', coffee],
  ['kor gafae noi', coffee],
  ['khaw kaafae noi khrap', coffee],
  ['aw nam sawng kaew', two],
  ['ขอบคุณมาก ครับ', thanksOfMan],
  ['Khop khun mak kha!', thanks],
  ['khor ka fae noi khrap', coffee],
  ['dtrong bpai krub', straight],
  ['bpuat hua mak', headache],
  ['di chai mak mak na krap', happy],
  ['ra kha tao rai kha', price],
  ['เอานำ้ 2 แก้ว', two],
  ['ao nam 2 kaew', two],
  ['6 mohng yen krahp', six],
  ['kap kun mak krap', thanksOfMan],
  ['หวานมั้ยค่ะ', sweet],
  ['ราคาเท่าไหร่คะ', price],
  ['เอาน้ำสองแก้วแหละครับ', two],
  ['ไม่ครับ', no],
  ['mai krap', no],
  ['promka', ready],
  ['mi khai lae puat hua krap', fever],
  ['my ka', null],
  ['me', null],
  ['9 mong yen krap', null],
  ['เอาน้ำสามแก้ว', null],
  ['ao nam sam gaew', null],
  ['mai puat hua mak', null],
  ['อยู่ไกลทะเล', null],
  ['ขอบคุณ', null],
  ['ขอชาหน่อย', null],
  ['sawatdee krap', null],
  ['I want a coffee', null],
  ['?', null],
])('"%s"', (text, phrase) => {
  expect(findTyped(text, phrases)).toBe(phrase);
});

test.each([
  ['สวัสดีครับ ขอกาแฟหน่อยครับ', 'sà-wàt-dii, khɔ̌ɔ kaa-fɛɛ nɔ̀i'],
  ['sawadee krap khor kafae noi krap khob khun krap', 'sà-wàt-dii, khɔ̌ɔ kaa-fɛɛ nɔ̀i, khɔ̀ɔp-khun'],
  ['เอาน้ำสามแก้วครับ ขอบคุณครับ', undefined],
])('"%s" is read with its greeting and thanks', (text, reading) => {
  expect(findTyped(text, phrases)?.ro).toBe(reading);
});
