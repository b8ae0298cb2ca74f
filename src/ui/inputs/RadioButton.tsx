import {Glyph} from '../pictures/Glyph';
import {useTheme} from '../theme/theme';

export function RadioButton({selected}: {selected?: boolean}) {
  const {neutralsLight, primary} = useTheme().colors;
  return selected ? (
    <Glyph name="radio-checked" color={primary[500]} />
  ) : (
    <Glyph name="radio-unchecked" color={neutralsLight[200]} />
  );
}
