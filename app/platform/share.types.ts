/** A page that anyone can open. */
export type SharedLink = { url: string; title?: string }

/** What became of a sheet that was opened: people may close it without choosing anything. */
export type Sharing = 'shared' | 'dismissed'

export type SharedFile = {
  /** As `saveFile` gave it. */
  address: string
  name: string
  title?: string
  type: 'image/jpeg' | 'video/mp4'
}

/** The apps that take a file without the system's sheet. */
export type ShareApp = 'plimo' | 'facebook_reels' | 'ig_feed' | 'ig_story'

export type Story = {
  /** The app's id at Facebook. */
  appId: string
  /** A picture that lies over the file. */
  stickerImage: string
  backgroundTopColor: string
  backgroundBottomColor: string
  attributionURL: string
}
