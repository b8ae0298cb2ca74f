import {useState} from 'react';
import type {ModalProps} from 'react-native';
import {act, create, type ReactTestRenderer} from 'react-test-renderer';
import {Window, WindowHost} from '../sheets/Window';
import {InputFieldSearch} from './InputFieldSearch';
import {SwitchBase} from './SwitchBase';

// Windows take turns on iPhones, and the tests run what Android has.
jest.mock('@/platform/app/modal', () => ({
  Modal({visible, onShow, children}: Pick<ModalProps, 'visible' | 'onShow' | 'children'>) {
    // One that never comes is taken for refused, and goes again while a busy machine still runs the test.
    jest.requireActual('react').useEffect(onShow, []);
    return visible ? children : null;
  },
  doWindowsTakeTurns: true,
}));
jest.mock('../theme/theme', () => ({
  useTheme: () => ({colors: new Proxy({}, {get: () => ({})})}),
}));
jest.mock('../theme/viewStyles', () => ({useViewStyles: () => ({})}));
jest.mock('../typography/VUText', () => ({useResolvedFontFamily: () => ({})}));
jest.mock('../pictures/Glyph', () => ({Glyph: () => null}));

const mockPutBack = jest.fn();
jest.unmock('react-native/Libraries/Components/Switch/Switch');
jest.mock(
  'react-native/src/private/specs_DEPRECATED/components/AndroidSwitchNativeComponent',
  () => ({
    __esModule: true,
    default: 'NativeField',
    Commands: {setNativeValue: (_: unknown, value: boolean) => mockPutBack(value)},
  }),
);
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.mock('react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent', () => ({
  __esModule: true,
  default: 'NativeField',
  Commands: {setTextAndSelection: (...[, , text]: unknown[]) => mockPutBack(text)},
}));

function SwitchSheet() {
  const [isOn, setOn] = useState(false);
  return (
    <Window visible>
      <SwitchBase value={isOn} onValueChange={setOn} />
    </Window>
  );
}
function SearchSheet() {
  const [term, setTerm] = useState('');
  return (
    <Window visible>
      <InputFieldSearch searchTerm={term} setSearchTerm={setTerm} />
    </Window>
  );
}

test.each([
  ['a switch', SwitchSheet, {value: true}],
  ['a search', SearchSheet, {text: 'n', eventCount: 1}],
])('%s in a window is not given its old value back', async (_, Sheet, entered) => {
  mockPutBack.mockClear();
  const drawn: ReactTestRenderer[] = [];
  await act(async () => {
    const sheet = (
      <WindowHost>
        <Sheet />
      </WindowHost>
    );
    drawn.push(create(sheet, {createNodeMock: () => ({setNativeProps() {}})}));
  });
  const field = drawn[0]?.root.findByType('NativeField' as never);
  await act(async () => field?.props.onChange({nativeEvent: entered}));
  expect(field?.props.on ?? field?.props.text).toBe(Object.values(entered)[0]);
  expect(mockPutBack).not.toHaveBeenCalled();
  await act(async () => drawn[0]?.unmount());
});
