import { useDispatch, useSelector } from 'react-redux';
import type { AppState } from '@/core/store';

export const useAppState = useSelector.withTypes<AppState>();
export { useDispatch };
