/** An action that carries its value under a key of its own instead of `payload`. */
export const createFieldAction =
  <Value>() =>
  <Type extends string, Field extends string>(type: Type, field: Field) =>
    Object.assign(
      (value: Value) => ({type, [field]: value}) as {type: Type} & Record<Field, Value>,
      {type},
    );
