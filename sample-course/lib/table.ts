import {readFileSync} from 'node:fs';

export type Row<Column extends string> = Readonly<Record<Column, string>>;

/**
 * Reads a table as every spreadsheet saves it: a row of titles, and tabs between the cells. Empty
 * rows are for the eye only.
 */
export function readTable<Column extends string>(file: string): Row<Column>[] {
  const [titles = [], ...rows] = readFileSync(file, 'utf8')
    .split(/\r?\n/)
    .filter(line => line.trim())
    .map(line => line.split('\t').map(cell => cell.trim()));
  return rows.map(
    cells =>
      Object.fromEntries(titles.map((title, index) => [title, cells[index] ?? ''])) as Row<Column>,
  );
}
