import {icon} from '../theme/tokens';
import {Glyph} from './Glyph';

export const IcClose = ({color, size = icon.md}: {color: string; size?: number}) => (
  <Glyph name="close" color={color} size={size} />
);
