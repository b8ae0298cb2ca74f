/** What a layer of a network multiplies with, for each output one row, and adds to the sums. */
export interface Weights {
  rows: Float32Array[];
  offsets: Float32Array | undefined;
}

type Fields = Map<number, (number | Buffer)[]>;

/** Reads the layers of an ONNX file, which is written in Protocol Buffers. */
export function readWeights(file: Buffer): Weights[] {
  const graph = readFields(bytesIn(readFields(file), 7));
  const tensors = new Map(
    all(graph, 5)
      .map(readFields)
      .map(tensor => [bytesIn(tensor, 8).toString(), tensor]),
  );
  const layers = all(graph, 1)
    .map(readFields)
    .filter(node => bytesIn(node, 4).equals(CONVOLUTION));
  return layers.map(layer => {
    const [, kernel, offsets] = all(layer, 1).map(name => tensors.get(name.toString()));
    if (!kernel) throw new Error('A layer without weights');
    return {rows: rowsOf(kernel), offsets: offsets && valuesOf(offsets)};
  });
}

const CONVOLUTION = Buffer.from('Conv');

/** The file goes by input, moment and band; `network.ts` by moment, band and input. */
function rowsOf(kernel: Fields): Float32Array[] {
  const values = valuesOf(kernel);
  const [outputs = 1, inputs = 1, moments = 1, bands = 1] = (kernel.get(1) ?? []).flatMap(sizes =>
    typeof sizes === 'number' ? sizes : [...sizes],
  );
  const places = moments * bands;
  return Array.from({length: outputs}, (_, output) =>
    Float32Array.from({length: places * inputs}, (_, at) => {
      const [place, input] = [Math.floor(at / inputs), at % inputs];
      return values[(output * inputs + input) * places + place] ?? 0;
    }),
  );
}

function valuesOf(tensor: Fields): Float32Array {
  const bytes = bytesIn(tensor, 9);
  return Float32Array.from({length: bytes.length / 4}, (_, place) => bytes.readFloatLE(4 * place));
}

const all = (fields: Fields, field: number) =>
  (fields.get(field) ?? []).filter(value => Buffer.isBuffer(value));

function bytesIn(fields: Fields, field: number): Buffer {
  const [bytes] = all(fields, field);
  if (!bytes) throw new Error(`No field ${field}: not the expected network`);
  return bytes;
}

function readFields(message: Buffer): Fields {
  const fields: Fields = new Map();
  let at = 0;
  const readNumber = () => {
    let number = 0;
    for (let scale = 1; ; scale *= 128) {
      const byte = message.readUInt8(at++);
      number += (byte % 128) * scale;
      if (byte < 128) return number;
    }
  };
  const readBytes = (length: number) => {
    at += length;
    return message.subarray(at - length, at);
  };
  while (at < message.length) {
    const key = readNumber();
    const [field, kind] = [key >> 3, key % 8];
    const value =
      kind === 0 ? readNumber() : readBytes(kind === 2 ? readNumber() : kind === 5 ? 4 : 8);
    fields.set(field, [...(fields.get(field) ?? []), value]);
  }
  return fields;
}
