using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the post.</summary>
[EditorBrowsable(Never)]
public static class PostNames
{
    extension(FacebookLogin book)
    {
        [EditorBrowsable(Never)] public static string facebookId => FacebookLogin.instance.MySelf.id;
        [EditorBrowsable(Never)] public static string facebookPicURL => FacebookLogin.instance.MySelf.picURL;

        /// <summary>A book on the player's own machine has no key.</summary>
        [EditorBrowsable(Never)] public string? accessToken => null;
    }

    extension(Inbox inbox)
    {
        [EditorBrowsable(Never)] public static List<Inbox.Reward>? RefreshLocalInboxData(long currentTimeMillis) => Inbox.Instance.RefreshLocalInbox(currentTimeMillis);
        [EditorBrowsable(Never)] public static Inbox.Reward? GetReward(long rewardId) => Inbox.Instance.All.FirstOrDefault(reward => reward.RewardId == rewardId);
        [EditorBrowsable(Never)] public static int GetNewRewardCount() => Inbox.Instance.All.Count(reward => reward.GetRewardNewStatus());
    }

    extension(NewsFeedScreen)
    {
        [EditorBrowsable(Never)] public static NewsFeedScreen? Instance => MainMenuContoller.Instance?.Screen<NewsFeedScreen>();
        [EditorBrowsable(Never)] public static int NewNewsCount => News.Unread;
        [EditorBrowsable(Never)]
        public static eRobotCardName GetRobotWTRStats(eRobotCardStats stats, List<eRobotCardName>? robotList, bool bIsOwned) =>
            Orders.GetRobotWTRStats(stats, robotList, bIsOwned);
        [EditorBrowsable(Never)] public static eBuffs GetBuffWTRQuantity(eRobotCardStats stats, List<eBuffs>? buffList) => Orders.GetBuffWTRQuantity(stats, buffList);
    }

    extension(Inbox.Reward it)
    {
        [EditorBrowsable(Never)] public int Priority => it.priority;
        [EditorBrowsable(Never)] public ref bool IsLocal => ref it.isLocal;
        [EditorBrowsable(Never)] public ref string? UniqueIdForDev => ref it.uniqueIdForDev;
        [EditorBrowsable(Never)] public long CreatedTimeStamp => it.createdTimeStamp;
        [EditorBrowsable(Never)] public long ExpiredTimeStamp => it.expiredTimeStamp;
        [EditorBrowsable(Never)] public Texture? TextureRewardImage => it.textureReward;
        [EditorBrowsable(Never)] public Texture? TextureNPCImage => it.textureNPCImage;

        /// <summary>Whether the parcel is unread.</summary>
        [EditorBrowsable(Never)] public bool GetRewardNewStatus() => it.Has(Inbox.Reward.KEY_SUFFIX_IS_NEW, Inbox.Reward.Yes);

        [EditorBrowsable(Never)] public Texture? GetRewardImage() => QNImageUtil.LoadFromUrlIfExist(it.RewardImgUrl);
        [EditorBrowsable(Never)] public Texture? GetNPCIconImage() => QNImageUtil.LoadFromUrlIfExist(it.NpcImgUrl ?? "");
        [EditorBrowsable(Never)] public bool IsRewardImageDownloaded() => QNImageUtil.IsExist(it.RewardImgUrl);
        [EditorBrowsable(Never)] public bool IsNPCImageDownloaded() => QNImageUtil.IsExist(it.NpcImgUrl ?? "");
        [EditorBrowsable(Never)] public void DestroyTextures() => it.textureReward = it.textureNPCImage = null;
        [EditorBrowsable(Never)] public void RemoveRewardDataFromServerPref() => PluginsCloudPref.DeleteKeysContains($"{it.rewardId}");
    }

    extension(NewsFeedManager.NewsFeed it)
    {
        [EditorBrowsable(Never)] public bool IsThumbnailImageDownloaded() => File.Exists(it.GetFilePath(it.urlThumbnail));
        [EditorBrowsable(Never)] public bool IsBannerImageDownloaded() => File.Exists(it.GetFilePath(it.urlBanner));
        [EditorBrowsable(Never)] public bool IsPreviewImageDownloaded() => File.Exists(it.GetFilePath(it.urlPreview));
    }

    extension(InboxPanel it)
    {
        /// <summary>Milliseconds until the parcel can no longer be opened.</summary>
        [EditorBrowsable(Never)] public double TimeRemainig => it._remaining;
    }

    extension(NewsFeedScreen)
    {
        [EditorBrowsable(Never)] public static List<NewsFeedManager.NewsFeed>? NewsFeeds => NewsFeedScreen.newsFeedList;
        [EditorBrowsable(Never)] public static void ReleaseImages() => NewsFeedScreen.newsFeedList = null;
    }

    extension(FacebookLogin it)
    {
        [EditorBrowsable(Never)] public static ref Action? fbUserLoginFailed => ref App.State<FacebookLogin.Events>().Failed;
        [EditorBrowsable(Never)] public static ref Action? fbNetworkError => ref App.State<FacebookLogin.Events>().NoNetwork;
        [EditorBrowsable(Never)] public void Reautherize() => it.ReautherizeSuccess();
    }

    extension(Inbox it)
    {
        [EditorBrowsable(Never)] public void DeleteLocalRewardData() => Util.DeleteFile(it.filePathLocalInbox);
    }

    extension(Inbox.Reward it)
    {
        [EditorBrowsable(Never)] public bool IsRewardVisited() => it.Has(Inbox.Reward.KEY_SUFFIX_IS_VISITED, Inbox.Reward.No);
    }
}
