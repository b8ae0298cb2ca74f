/** @jest-environment ./jest.browser.js */
import {render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {Dialog} from './Dialog';

let mockPosition = 0;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({goBack() {}}),
  useRoute: () => ({params: {chatbot: mockPosition}}),
}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

test('a link that comes during a dialogue opens the other one whole', () => {
  const numbers = ['01', '02'];
  const partOf = (contentOf: (number: string) => unknown) =>
    numbers.map(dialogueNumber => ({dialogueNumber, content: contentOf(dialogueNumber), hash: ''}));
  const store = createLearnerStore({
    chatbot: {
      downloadedChatbots: numbers,
      chatbotTargetContent: partOf(number => ({line: {original: `line of ${number}`}})),
      chatbotMapping: partOf(() => [{id: 'line', order: 1, speaker: 0}]),
    },
  });
  const dialogue = () => (
    <Provider store={store}>
      <Dialog />
    </Provider>
  );
  const {rerender} = render(dialogue());
  screen.getByText('line of 01');
  mockPosition = 1;
  rerender(dialogue());
  screen.getByText('line of 02');
});
