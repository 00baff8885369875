namespace Clankdown.Game;

/// <summary>Formats a remaining time: "05:09:30", or "2d 05:09:30" if it is more than a day.</summary>
static class TimeLeft
{
    public static string Say(TimeSpan left)
    {
        string time = left.ToString(@"hh\:mm\:ss");
        return left.Days > 0 ? Texts.Say($"ui_days_left|{left.Days}|{time}") : time;
    }
}
