/** A Thai text as a woman says it, from that of a man. She asks with another polite word than she answers. */
export function saidByWoman(thai: string, isQuestion: boolean): string {
  const words = thai.split(' ');
  return words
    .map((word, index) => {
      if (word === 'ผม') return 'ฉัน';
      if (word !== 'ครับ') return word;
      const isAsking = isQuestion && index === words.length - 1;
      return isAsking || words[index - 1] === 'นะ' ? 'คะ' : 'ค่ะ';
    })
    .join(' ');
}
