namespace Clankdown.Game;

/// <summary>Formats a remaining time: "05:09:30", or "2d 05:09:30" if it is more than a day.</summary>
static class TimeLeft
{
    public static string Say(TimeSpan left) => (left.Days > 0 ? $"{left.Days}d " : "") + left.ToString(@"hh\:mm\:ss", Globals.ci);
}
