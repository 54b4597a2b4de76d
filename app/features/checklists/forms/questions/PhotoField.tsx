import { ImageCapture } from './ImageCapture';
import type { FieldProps } from './props';
import { ShowImageList } from './ShowImageList';

export const PhotoField = (field: FieldProps) =>
  field.isFromReport ? <ShowImageList {...field} /> : <ImageCapture {...field} />;
