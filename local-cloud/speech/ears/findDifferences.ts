/** Rows of numbers. */
export type Matrix = Float64Array[];

/**
 * A matrix that keeps of a sound what tells words apart, and takes back what only tells voices apart.
 *
 * @param pairs the same moment of a word, in the mouths of two people
 * @param sounds of many words
 * @param size how many numbers are left of a sound
 */
export function findDifferences(
  pairs: readonly (readonly [Float32Array, Float32Array])[],
  sounds: readonly Float32Array[],
  size: number,
): Matrix {
  const ofVoices = scatterOf(
    pairs.map(([one, other]) => one.map((value, place) => value - (other[place] ?? 0))),
  );
  const even = inverseRoot(ofVoices);
  const ofWords = multiply(multiply(even, scatterOf(sounds)), transpose(even));
  return multiply(widest(ofWords, size), even);
}

/** How much the places vary, and how much each two of them vary together. */
function scatterOf(rows: readonly Float32Array[]): Matrix {
  const size = rows[0]?.length ?? 0;
  const scatter = Array.from({length: size}, () => new Float64Array(size));
  for (const row of rows) {
    for (const [place, value] of row.entries()) {
      const sums = scatter[place] ?? row;
      for (let other = 0; other < size; other++) {
        sums[other] = (sums[other] ?? 0) + (value * (row[other] ?? 0)) / rows.length;
      }
    }
  }
  return scatter;
}

/** After it, all that the scatter was taken from varies alike in every direction. */
function inverseRoot(scatter: Matrix): Matrix {
  const rows: Matrix = [];
  for (const place of scatter.keys()) {
    // Each place keeps only what those before it don't tell.
    let row = Float64Array.from(scatter, (_, at) => (at === place ? 1 : 0));
    for (const before of rows) row = without(row, before, product(before, scatter, row));
    const length = Math.sqrt(product(row, scatter, row));
    rows.push(row.map(value => value / length));
  }
  return rows;
}

const ROUNDS = 60;

/** The directions in which a scatter is widest. */
function widest(scatter: Matrix, size: number): Matrix {
  let rows = scatter.slice(0, size);
  for (let round = 0; round < ROUNDS; round++) {
    const upright: Matrix = [];
    for (let row of multiply(rows, scatter)) {
      for (const before of upright) row = without(row, before, dot(before, row));
      const length = Math.hypot(...row);
      upright.push(row.map(value => value / length));
    }
    rows = upright;
  }
  return rows;
}

export const multiply = (a: Matrix, b: Matrix): Matrix => {
  const columns = transpose(b);
  return a.map(row => Float64Array.from(columns, column => dot(row, column)));
};

export const transpose = (matrix: Matrix): Matrix =>
  Array.from(matrix[0] ?? [], (_, column) => Float64Array.from(matrix, row => row[column] ?? 0));

const product = (a: Float64Array, matrix: Matrix, b: Float64Array) =>
  matrix.reduce((sum, row, place) => sum + (a[place] ?? 0) * dot(row, b), 0);

function dot(a: Float64Array, b: Float64Array): number {
  let sum = 0;
  for (let place = 0; place < a.length; place++) sum += (a[place] ?? 0) * (b[place] ?? 0);
  return sum;
}

const without = (row: Float64Array, other: Float64Array, part: number) =>
  row.map((value, place) => value - part * (other[place] ?? 0));
