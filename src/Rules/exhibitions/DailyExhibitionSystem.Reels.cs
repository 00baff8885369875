namespace Clankdown.Rules;

/// <content>Short reels that pay for the next exhibition.</content>
public sealed partial class DailyExhibitionSystem
{
    /// <summary>How many reels bring the next one forward; null: they cannot.</summary>
    public static int? ReelsBeforeFree =>
        GameVariables.Get("daily_exhibition_free_button")?.Trim() == "1"
        && int.TryParse(GameVariables.Get("watch_counter"), out int count) ? count : null;

    /// <summary>Reels that were seen for it so far.</summary>
    public static int ReelsSeen { get => CustomPlayerPref.GetInt("Watch_Counter"); set => CustomPlayerPref.SetInt("Watch_Counter", value); }

    /// <summary>A reel was seen to its end. True if that has brought the next exhibition forward.</summary>
    public bool TakeReel()
    {
        if (ReelsSeen < ReelsBeforeFree)
        {
            ReelsSeen++;
            return false;
        }
        IsNextFree = true;
        return PreponeExhibition();
    }

    public void ForgetReels()
    {
        IsNextFree = false;
        ReelsSeen = 0;
    }
}
