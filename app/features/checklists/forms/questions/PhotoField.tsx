import { ImageCapture } from './ImageCapture';
import type { FieldProps } from './props';
import { ShowImageList } from './ShowImageList';

export const PhotoField = ({ isFromReport, ...field }: FieldProps) =>
  isFromReport ? <ShowImageList {...field} /> : <ImageCapture {...field} />;
