import {toPayload} from './errorReport';

test('every engine shows where an error comes from', () => {
  const error = new Error('no');
  error.stack = [
    'Error: no',
    '    at load (http://localhost:9200/app.js:12:34)',
    '    at http://localhost:9200/app.js:5:6',
    '    at save (address at index.android.bundle:1:789)',
    'read@http://localhost:9200/app.js:7:8',
  ].join('\n');
  const report = {error, severity: 'error', isUnhandled: true} as const;
  const [event] = toPayload({...report, user: {}, breadcrumbs: [], metadata: {}}, 'key').events;
  const file = 'http://localhost:9200/app.js';
  expect(event?.exceptions[0]?.stacktrace).toEqual([
    {method: 'load', file, lineNumber: 12, columnNumber: 34},
    {method: 'anonymous', file, lineNumber: 5, columnNumber: 6},
    {method: 'save', file: 'index.android.bundle', lineNumber: 1, columnNumber: 789},
    {method: 'read', file, lineNumber: 7, columnNumber: 8},
  ]);
});
