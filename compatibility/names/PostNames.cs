/*
 * Keeps older member names for the inbox, its parcels, push messages, news and sliding rows
 * working, as extension members that pass calls on to the present types. What scripts note about a
 * parcel lives in Prefs under its number plus a suffix, so the readers and writers here meet
 * through those keys. CollectReward opens a parcel by having PostOrders carry out its contents,
 * and marks it afterwards. SetNewsFeeds filters a server's list and has Card turn it into today's
 * cards. Snapping runs step by step in Go, with the distance measured by Way.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the post, and the visitors' book.</summary>
public static class PostNames
{
    const float Step = 200;

    // what scripts save of a parcel; the game itself only saves whether it was collected
    const string Visited = "_isVisited", Expired = "_isExpired", New = "_isNew", Deleted = "_isDeleted";

    extension(Inbox inbox)
    {
        public static List<Inbox.Reward>? RefreshLocalInboxData(long currentTimeMillis) => Inbox.GetAllRewardList();
        public static Inbox.Reward? GetReward(long rewardId) => Inbox.Instance.All.FirstOrDefault(reward => reward.RewardId == rewardId);
        public static int GetNewRewardCount() => Inbox.Instance.All.Count(reward => reward.GetRewardNewStatus());
        public void DeleteLocalRewardData() => Prefs.Delete(Inbox.OwnKey);

        public static void DestroyRewardListImages()
        {
            foreach (Inbox.Reward reward in Inbox.Instance.All)
                reward.DestroyTextures();
        }

        // Marks parcels without having PostOrders follow their contents, as CollectReward does.
        public void CollectAllRewards()
        {
            foreach (Inbox.Reward reward in inbox.All)
                reward.SetIsRewardCollected(true);
        }

        // Expired and Deleted flags stay in place. With its New flag gone, a parcel that is not
        // collected counts as unread again, since GetRewardNewStatus takes a missing flag for Yes.
        public static void DeleteInboxPrefData()
        {
            foreach (Inbox.Reward reward in Inbox.Instance.All)
                foreach (string flag in (string[])[Inbox.Reward.KEY_SUFFIX_IS_COLLECTED, Visited, New])
                    Prefs.Delete(reward.rewardId + flag);
        }
    }

    extension(PushNotificationData it)
    {
        public string DataForDeveloper => it.pushData;
        // An extension cannot hold a field, so Attached keeps the value for this object; the
        // second argument is what a read gives before anything was set.
        public string channelName { get => Attached.Get(it, "Velmora"); set => Attached.Set(it, value); }
        public bool isLocalNotification { get => Attached.Get(it, true); set => Attached.Set(it, value); }
        public bool IsLocalNotification => it.isLocalNotification;
        public string ToJsonString() => QNJsonHelper.Serialize(it)!;
        public static PushNotificationData[]? ParseJson(string? text) => QNJsonHelper.Deserialize<PushNotificationData[]>(text);
    }

    extension(NewsFeedScreen it)
    {
        /// <summary>Executes the first possible action; false if there was none.</summary>
        public static bool ProcessData(IReadOnlyDictionary<string, object?>? data) => (OlderOrders.Last = PostOrders.Follow(data)) != null;

        public static bool IsRewardBased(IReadOnlyDictionary<string, object?>? data) => PostOrders.IsRewardBased(data);

        /// <summary>What ProcessData did last: action, value and item with ";" between them.</summary>
        public static string? GetData() => OlderOrders.Last is { } done ? $"{done.Action};{done.Value};{done.Item}" : null;

        /// <summary>Shows a server's news in place of the game's own.</summary>
        public static void SetNewsFeeds(List<NewsFeedManager.NewsFeed> newsFeeds)
        {
            OlderOrders.Allow();
            News.All.Clear();
            News.All.AddRange(newsFeeds.Where(card => card.canShow && !QNMoreGameManger.IsOtherGame(card)).Select(Card));
        }

        public void ClearAll() => News.All.Clear();

        public static NewsFeedScreen? Instance => MainMenuContoller.Instance?.Screen<NewsFeedScreen>();
        public static int NewNewsCount => News.Unread;
        public static eRobotCardName GetRobotWTRStats(eRobotCardStats stats, List<eRobotCardName>? robotList, bool bIsOwned) =>
            OlderOrders.GetRobotWTRStats(stats, robotList, bIsOwned);
        public static eBuffs GetBuffWTRQuantity(eRobotCardStats stats, List<eBuffs>? buffList) => OlderOrders.GetBuffWTRQuantity(stats, buffList);
        public static int NewsCount => News.Cards.Count;
        public static List<NewsCard> NewsFeeds => News.Cards;
        public static NewsCard? GetNewsFeed(int index) => News.Cards.ElementAtOrDefault(index);
        public static void ReleaseImages() { }
    }

    extension(Inbox.Reward it)
    {
        public long RewardId => it.rewardId;
        public string ToJsonString() => QNJsonHelper.Serialize(it)!;
        public string RewardImgUrl => it.rwdUrl ?? "";
        public string RewardImgName => it.rwdImgName ?? "";
        public string NpcName => it.npc_name ?? "";
        public string? NpcImgUrl { get => it.npc_icon_url; set => it.npc_icon_url = value; }
        public string NpcImgName => it.npc_icon ?? "";
        public int Priority => it.priority;
        // Hands out the field itself by reference, so assigning to IsLocal changes the parcel and
        // needs no setter.
        public ref bool IsLocal => ref it.isLocal;
        public ref string? UniqueIdForDev => ref it.uniqueIdForDev;
        public long CreatedTimeStamp => it.createdTimeStamp;
        public long ExpiredTimeStamp => it.expiredTimeStamp;
        public Texture? TextureRewardImage => it.GetRewardImage();
        public Texture? TextureNPCImage => it.GetNPCIconImage();
        public Texture? textureReward => it.GetRewardImage();
        public Texture? textureNPCImage => it.GetNPCIconImage();

        /// <summary>Whether the parcel is unread.</summary>
        public bool GetRewardNewStatus() => !it.IsRewardCollected() && Prefs.GetText(it.rewardId + New, Inbox.Reward.Yes) == Inbox.Reward.Yes;
        // Being collected settles it: such a parcel counts as visited, and in IsDeleted as
        // deleted, even if no flag was saved.
        public bool IsRewardVisited() => it.IsRewardCollected() || Prefs.GetText(it.rewardId + Visited) == Inbox.Reward.Yes;
        public bool IsDeleted() => it.IsRewardCollected() || Prefs.GetText(it.rewardId + Deleted) == Inbox.Reward.Yes;
        public void SetNewReward(bool value) => Prefs.Set(it.rewardId + New, value ? Inbox.Reward.Yes : Inbox.Reward.No);
        public void DeleteReward() => Prefs.Set(it.rewardId + Deleted, Inbox.Reward.Yes);
        // Keeps the two flags opposite: true saves Visited as Yes and New as No, false does the
        // reverse. SetNewReward alone leaves Visited as it was.
        public void SetIsRewardVisited(bool value)
        {
            Prefs.Set(it.rewardId + Visited, value ? Inbox.Reward.Yes : Inbox.Reward.No);
            it.SetNewReward(!value);
        }
        // For "41" this reads the key "41_isExpired" and looks for the text "True"; failing that,
        // it searches the inbox for parcel 41. A saved flag therefore still answers for a parcel
        // that has left the list.
        public static bool IsRewardExpired(string rewardIdText) => Prefs.GetText(rewardIdText + Expired) == bool.TrueString
            || Inbox.Instance.All.Any(reward => $"{reward.rewardId}" == rewardIdText && reward.IsExpired());
        public static string KEY_SUFFIX_IS_VISITED => Visited;
        public static string KEY_SUFFIX_IS_EXPIRED => Expired;
        public static string KEY_SUFFIX_IS_NEW => New;
        public Texture? GetRewardImage() => QNImageUtil.LoadFromUrlIfExist(it.RewardImgUrl);
        public Texture? GetNPCIconImage() => QNImageUtil.LoadFromUrlIfExist(it.NpcImgUrl ?? "");
        public bool IsRewardImageDownloaded() => QNImageUtil.IsExist(it.RewardImgUrl);
        public bool IsNPCImageDownloaded() => QNImageUtil.IsExist(it.NpcImgUrl ?? "");
        public void DestroyTextures() { }
        public void RemoveTextureFromLocalStorage()
        {
            QNImageUtil.DeleteImage(it.RewardImgUrl);
            QNImageUtil.DeleteImage(it.NpcImgUrl);
        }

        public void RemoveRewardDataFromServerPref() => PluginsCloudPref.DeleteKeysContains($"{it.rewardId}");
    }


    extension(InboxRewardScreen it)
    {
        public void Reposition()
        {
            ScrollView parcels = it.Node.Find<ScrollView>("Center/ScrollView");
            parcels.Node.Find<Grid>("Grid").Reposition();
            parcels.ResetPosition();
        }

        /// <summary>Asks a server for parcels, and shows them.</summary>
        public void InitializeInboxSystem() =>
            Inbox.RefreshServerInboxData(it.OnInboxSystemInitialized, shouldAssignImages: false, Texts.Language, Util.GetUnixMilliSeconds());

        // The list handed over is not read, as RefreshList takes no argument. After a failure the
        // screen stays as it is.
        public void OnInboxSystemInitialized(List<Inbox.Reward>? rewards, bool status)
        {
            if (status)
                it.RefreshList();
        }

        public void OnRewardListDownload(List<Inbox.Reward>? rewards) => it.RefreshList();

        /// <summary>Opens a parcel; false if it was empty, or opened before.</summary>
        public static bool CollectReward(Inbox.Reward reward)
        {
            // The collected check comes first, so the contents are not carried out a second time.
            // When Follow gives null the parcel stays uncollected and can be tried again.
            if (reward.IsRewardCollected() || PostOrders.Follow(JsonValues.Decode(reward.RewardData)) == null)
                return false;

            reward.SetIsRewardCollected(true);
            return true;
        }
    }

    /// <summary>What today's cards can do of it: lead to a page, or pay.</summary>
    static NewsCard Card(NewsFeedManager.NewsFeed card)
    {
        var orders = JsonValues.Decode(card.callOfAction ?? "");
        var place = orders?.PartOf("NAV");
        // Without a NAV part both page texts are empty, and without a REWARD part the card carries
        // null instead of orders.
        return new($"{card.feedId}", new("news", "#3E9A4A", card.feedName ?? "", ""), place?.TextOf("screen") ?? "", place?.TextOf("sub_section") ?? "",
            orders?.PartOf("REWARD") is { } reward ? Orders.Read(reward) : null);
    }

    extension(ScrollController row)
    {
        public IEnumerable<Wait> SnapToHorzontail(int index) => Go(row, index, Step);
        // Spreads the distance, measured at the call, evenly over the steps that fit in the time.
        // With a real step of 0.02, 0.5 seconds make 25 steps, so 1000 units become 40 each.
        // MathF.Max keeps the count at one or more: zero seconds give a step as long as the whole
        // way, and the row jumps.
        public IEnumerable<Wait> SnapToHorzontailInTime(int index, float seconds) =>
            Go(row, index, MathF.Abs(Way(row, index)) / MathF.Max(1, seconds / Clock.Real.Step));
    }

    /// <summary>Milliseconds until the parcel can no longer be opened.</summary>
    extension(InboxPanel it) { public double TimeRemainig => it.Parcel.TimeLeft?.TotalMilliseconds ?? 0; }

    static IEnumerable<Wait> Go(ScrollController row, int index, float step)
    {
        // From 1000 away with a step of 200, four moves leave 200, which is not more than the
        // step, and the loop ends. It relies on moving the node to change SRect.Moved, since Way
        // measures anew in each round.
        while (MathF.Abs(Way(row, index)) > step)
        {
            row.SRect.Node.Position += Vector3.UnitX * MathF.CopySign(step, Way(row, index));
            yield return Wait.Step;
        }
        // Covers the rest, at most one step, so the row ends on its place whatever rounding the
        // moves left.
        row.scrollToIndex(index, atOnce: true);
    }

    /// <summary>
    /// Signed way still to go: a row 700 wide shows index 2 at -1400, so from -700 the result is
    /// -700 and the row has to move left.
    /// </summary>
    static float Way(ScrollController row, int index) => -row.Width * index - row.SRect.Moved.X;
}

/// <summary>A carousel that is turned by drags, as all are.</summary>
public sealed class SnapController : ScrollController;
