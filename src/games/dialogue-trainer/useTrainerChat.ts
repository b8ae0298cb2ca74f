import {useRef, useState} from 'react';
import type {ChatbotLine} from '@/content/dialogue-trainer/selectors';
import {useOnMount} from '@/lib/useOnMount';
import {constructCurrentOptions} from './constructCurrentOptions';

const orderOf = ({order = 0}: ChatbotLine) => order;

/**
 * The course of a dialogue. The other side speaks line after line, each when the one before it was
 * heard; then the learner chooses what to say.
 */
export function useTrainerChat(
  lines: readonly ChatbotLine[],
  playFileSound: (line: ChatbotLine) => Promise<unknown>,
) {
  const [conversation, setConversation] = useState<readonly ChatbotLine[]>([]);
  /** Another try, or a closed screen, ends the chain of lines that still waits for its sound. */
  const run = useRef(0);

  const lastLine = conversation.at(-1);
  const nextLineAfter = (line: ChatbotLine) => lines.find(next => orderOf(next) > orderOf(line));
  const nextLine = lastLine ? nextLineAfter(lastLine) : lines[0];
  const currentLines = lines.filter(
    line => !line.isBot && nextLine && orderOf(line) === orderOf(nextLine),
  );

  /** Adds a line, and then what the other side says until it is the learner's turn. */
  async function addMessage(line: ChatbotLine): Promise<void> {
    const mine = run.current;
    let next: ChatbotLine | undefined = line;
    do {
      const added: ChatbotLine = next;
      setConversation(shown => [...shown, added]);
      await playFileSound(added);
      next = nextLineAfter(added);
    } while (next?.isBot && mine === run.current);
  }
  function start() {
    run.current += 1;
    setConversation([]);
    const [first] = lines;
    if (first?.isBot) void addMessage(first);
  }

  useOnMount(() => {
    start();
    return () => {
      run.current += 1;
    };
  });

  return {
    conversation,
    options: constructCurrentOptions(currentLines),
    isFinished: !!lastLine && !nextLine,
    completedPercentage: lastLine ? (100 / lines.length) * (lastLine.index + 1) : 0,
    addMessage,
    restart: start,
  };
}
