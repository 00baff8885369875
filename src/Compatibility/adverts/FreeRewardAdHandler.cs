namespace Clankdown.Compatibility;

/// <summary>Gold and energy for reels of older networks, which have none any more: the player is told so.</summary>
public sealed class FreeRewardAdHandler
{
    const string Usual = "adcolony,fuseboxx";
    const int UsualReels = 4;

    FreeRewardAdHandler() => Initilize();

    public static FreeRewardAdHandler Instance => Single<FreeRewardAdHandler>.It ??= new();

    /// <summary>Reels a player may see.</summary>
    public int maxVideoAds { get; private set; }

    /// <summary>Networks, in the order in which they are asked.</summary>
    public string[] serverAdSeq { get; private set; } = [];

    public static FreeRewardAdHandler Init() => Instance;
    public static FreeRewardAdHandler? GetInstance() => Single<FreeRewardAdHandler>.It;

    public void Initilize()
    {
        maxVideoAds = Util.ConvertStringToInt(PluginsManager.GetVariableValue("max_videoads"), UsualReels);
        serverAdSeq = (PluginsManager.GetVariableValue("ad_waterfall") ?? Usual).Trim().ToLowerInvariant().Split(',');
    }

    public IEnumerable<Wait> Initilize_Delay(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Initilize();
    }

    public static void ShowAdForGold() => PopUpController.Instance.Note("no_video_text", Texts.Of("no_video_availiable_text"));
    public static void ShowAdForEnergyCores() => ShowAdForGold();
}
