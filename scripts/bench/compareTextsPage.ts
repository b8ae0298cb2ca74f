/*
 * Offers the text comparison benchmark to the page as window.measure.
 */
import {runTextComparisonBench} from '@/speaking/comparison/runTextComparisonBench';

Object.assign(window, {measure: runTextComparisonBench});
