namespace Clankdown.Compatibility;

/// <summary>What the post could be asked as well, and nobody asks.</summary>
public static class PostNames
{
    extension(FacebookLogin book)
    {
        public static string facebookId => FacebookLogin.instance.MySelf.id;
        public static string facebookPicURL => FacebookLogin.instance.MySelf.picURL;

        /// <summary>A book on the player's own machine has no key.</summary>
        public string? accessToken => null;
    }

    extension(Inbox inbox)
    {
        public static Inbox.Reward? GetReward(long rewardId) => Inbox.Instance.All.FirstOrDefault(reward => reward.RewardId == rewardId);
        public static int GetNewRewardCount() => Inbox.Instance.All.Count(reward => reward.GetRewardNewStatus());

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

    extension(NewsFeedScreen)
    {
        public static NewsFeedScreen? Instance => MainMenuContoller.Instance?.Screen<NewsFeedScreen>();
        public static int NewNewsCount => News.Unread;
        public static eRobotCardName GetRobotWTRStats(eRobotCardStats stats, List<eRobotCardName>? robotList, bool bIsOwned) =>
            Orders.GetRobotWTRStats(stats, robotList, bIsOwned);
        public static eBuffs GetBuffWTRQuantity(eRobotCardStats stats, List<eBuffs>? buffList) => Orders.GetBuffWTRQuantity(stats, buffList);
    }

    extension(Inbox.Reward it)
    {
        public int Priority => it.priority;
        public ref bool IsLocal => ref it.isLocal;
        public ref string? UniqueIdForDev => ref it.uniqueIdForDev;
        public long CreatedTimeStamp => it.createdTimeStamp;
        public long ExpiredTimeStamp => it.expiredTimeStamp;
        public Texture? TextureRewardImage => it.textureReward;
        public Texture? TextureNPCImage => it.textureNPCImage;

        public Texture? GetRewardImage() => QNImageUtil.LoadFromUrlIfExist(it.RewardImgUrl);
        public Texture? GetNPCIconImage() => QNImageUtil.LoadFromUrlIfExist(it.NpcImgUrl ?? "");
        public bool IsRewardImageDownloaded() => QNImageUtil.IsExist(it.RewardImgUrl);
        public bool IsNPCImageDownloaded() => QNImageUtil.IsExist(it.NpcImgUrl ?? "");
        public void DestroyTextures() => it.textureReward = it.textureNPCImage = null;
        public void RemoveRewardDataFromServerPref() => PluginsCloudPref.DeleteKeysContains($"{it.rewardId}");
    }

    extension(NewsFeedManager.NewsFeed it)
    {
        public bool IsThumbnailImageDownloaded() => File.Exists(it.GetFilePath(it.urlThumbnail));
        public bool IsBannerImageDownloaded() => File.Exists(it.GetFilePath(it.urlBanner));
        public bool IsPreviewImageDownloaded() => File.Exists(it.GetFilePath(it.urlPreview));
    }
}
