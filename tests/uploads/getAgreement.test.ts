import type { SharedFile } from '../../app/core/actions'
import { t } from '../../app/core/texts/translation'
import { getAgreement } from '../../app/uploads/getAgreement'

const file = (approved: boolean, validFileType = true): SharedFile => ({
  url: 'file:///1',
  mimeType: 'image/jpeg',
  width: 1,
  height: 1,
  approved,
  validFileType,
})
const good = file(true)
const small = file(false)
const wrong = file(false, false)

const PHOTOS = 'Only photos can be uploaded at the moment.'

test.each([
  { files: [], mode: 'any', text: /^I make my photos/ },
  { files: [good, good], mode: 'any', text: /Files to upload: 2\. $/ },
  { files: [good, small], mode: 'any', text: /upload: 1\. 1 file can’t be uploaded\.$/ },
  { files: [good, small, small], mode: 'any', text: /upload: 1\. 2 files can’t be uploaded\.$/ },
  { files: [good, small, wrong], mode: 'photo', text: new RegExp(`upload: 1\\. ${PHOTOS}$`) },
  { files: [wrong, wrong], mode: 'photo', text: new RegExp(`^${PHOTOS}$`) },
  { files: [small, wrong], mode: 'photo', text: /^These files can’t be uploaded/ },
] as const)('of $files.length shared files in mode "$mode" it says $text', (row) => {
  expect(getAgreement(row.files, row.mode, t)).toMatch(row.text)
})
