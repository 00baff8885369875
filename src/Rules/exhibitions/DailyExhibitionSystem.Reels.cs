namespace Clankdown.Rules;

/// <content>Short reels that pay for the next exhibition.</content>
public sealed partial class DailyExhibitionSystem
{
    /// <summary>How many reels bring the next one forward; null: they cannot.</summary>
    public static int? ReelsBeforeFree =>
        PluginsManager.GetVariableValue("daily_exhibition_free_button")?.Trim() == "1"
        && int.TryParse(PluginsManager.GetVariableValue("watch_counter"), out int count) ? count : null;

    /// <summary>A reel was seen to its end. True if that has brought the next exhibition forward.</summary>
    public bool TakeReel()
    {
        if (Globals.WatchCounter < ReelsBeforeFree)
        {
            Globals.WatchCounter++;
            return false;
        }
        IsNextFree = true;
        return PreponeExhibition();
    }

    public void ForgetReels()
    {
        IsNextFree = false;
        Globals.WatchCounter = 0;
    }
}
