namespace Clankdown.Compatibility;

/// <summary>Older operations on the post.</summary>
public static class PostOperations
{
    static readonly TimeSpan ImagesStay = TimeSpan.FromDays(15);

    extension(Inbox inbox)
    {
        public static void DestroyRewardListImages()
        {
            foreach (Inbox.Reward reward in Inbox.Instance.All)
                reward.DestroyTextures();
        }

        public void CollectAllRewards()
        {
            foreach (Inbox.Reward reward in inbox.All)
                reward.SetIsRewardCollected(true);
        }

        public static void DeleteInboxPrefData()
        {
            foreach (string flag in (string[])[Inbox.Reward.KEY_SUFFIX_IS_COLLECTED, Inbox.Reward.KEY_SUFFIX_IS_VISITED, Inbox.Reward.KEY_SUFFIX_IS_NEW])
                QNPlayerPref.DeleteAllKeyIfContains(flag);
        }
    }

    extension(InboxRewardScreen it)
    {
        public void Reposition()
        {
            it._rows.Reposition();
            it._scroll.ResetPosition();
        }
    }

    extension(NewsFeedManager)
    {
        public static void Initialize()
        {
            NewsFeedManager.GetUpdatedNewsFeedList(null);
            NewsFeedManager.DeleteNewsFeedImages();
        }

        /// <summary>Deletes pictures that nobody has looked at for long.</summary>
        public static void DeleteNewsFeedImages()
        {
            if (!Directory.Exists(NewsFeedManager.GetNewsFeedFolderPath()))
                return;

            foreach (string file in Directory.GetFiles(NewsFeedManager.GetNewsFeedFolderPath()))
                if (!Path.GetFileName(file).StartsWith(NewsFeedManager.ListFile, StringComparison.Ordinal)
                    && Clock.Wall.GetUtcNow() - File.GetLastAccessTimeUtc(file) > ImagesStay)
                    Util.DeleteFile(file);
        }
    }

    extension(NewsFeedManager.NewsFeed it)
    {
        public void DeleteImages()
        {
            foreach (string? url in (ReadOnlySpan<string?>)[it.urlThumbnail, it.urlBanner, it.urlPreview])
                Util.DeleteFile(it.GetFilePath(url));
        }

        public void SetIsNewFlag(bool value)
        {
            it.isNew = value;
            it.Keep(card => card.isNew = value);
        }
    }
}
