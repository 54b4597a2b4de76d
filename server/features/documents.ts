/*
 * Keeps sample and uploaded files in memory, bytes and media type together, under a path that
 * doubles as the `url` of attachments. An upload adds an entry to the shared map and answers with
 * its path; a download looks up the same map by path. Nothing is written to disk, so an upload
 * lives only as long as this state does.
 */
import { readFileSync } from 'node:fs';
import { extname } from 'node:path';
import { FileAnswer, refuseWith } from '../core/answer';
import { isUpload } from '../core/body';
import { type Route, route } from '../core/router';
import { state } from '../core/state';

type Document = { bytes: Uint8Array; type: string };

const sample = (name: string, type: string): Document => ({
  bytes: readFileSync(new URL(`../files/${name}`, import.meta.url)),
  type,
});

/** Stored documents by their path, the `url` of attachments. */
export const documents = state(
  (): Record<string, Document> => ({
    'samples/counter.png': sample('counter.png', 'image/png'),
    'samples/store front.jpg': sample('storeFront.jpg', 'image/jpeg'),
    'samples/hygiene guide.pdf': sample('hygieneGuide.pdf', 'application/pdf'),
    'samples/incentive policy.pdf': sample('incentivePolicy.pdf', 'application/pdf'),
    'samples/opening.mp4': sample('opening.mp4', 'video/mp4'),
    'samples/notice.jpeg': sample('storeFront.jpg', 'image/jpeg'),
  }),
);

/** One attachment of each type. */
export const sampleAttachments = [
  { url: 'samples/counter.png', fileType: 'PNG' },
  { url: 'samples/store front.jpg', fileType: 'JPG' },
  { url: 'samples/hygiene guide.pdf', fileType: 'PDF' },
  { url: 'samples/opening.mp4', fileType: 'MP4' },
  { url: 'samples/notice.jpeg', fileType: 'JPEG' },
];

const TYPE_CODES: Record<string, string> = {
  'image/png': 'PNG',
  'image/jpeg': 'JPG',
  'application/pdf': 'PDF',
  'video/mp4': 'MP4',
};

export const documentRoutes: Route[] = [
  route('gateway', 'GET', '/document-service/v1/files/getFile/{path...}', ({ params }) => {
    const document = documents[params.path];
    if (!document) return refuseWith(404, 404, 'Document not found');
    return new FileAnswer(document.bytes, document.type);
  }),
  route('gateway', 'POST', '/document-service/v1/files/upload', ({ employee, body }) => {
    const file = body.files;
    if (!isUpload(file)) return refuseWith(400, 400, 'The form carries no file named "files"');
    // The number of stored documents is part of the path, so a second upload of the same file name
    // does not replace the first, as long as no entries are removed. With only the six samples
    // present, employee 10020 uploading `a.png` gets `10020/6/a.png`.
    const filePath = `${employee.employeeCode}/${Object.keys(documents).length}/${file.name}`;
    documents[filePath] = { bytes: file.bytes, type: file.type };
    // Media types outside the table fall back to the extension: `notes.txt` gives `TXT`. A known
    // type wins over the name, so `a.jpeg` sent as `image/jpeg` gives `JPG`.
    const fileType = TYPE_CODES[file.type] ?? extname(file.name).slice(1).toUpperCase();
    return [{ filePath, fileType }];
  }),
];
