export {analytics} from './localAnalytics';
