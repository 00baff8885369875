namespace Clankdown.Rules;

/// <summary>A parcel in the inbox.</summary>
/// <param name="Id">It is saved by this name whether the parcel was opened.</param>
/// <param name="Title">The key of its text, as for <paramref name="Text"/>.</param>
/// <param name="Until">When it goes back; null: it waits for ever.</param>
public sealed record Parcel(string Id, string Title, string Text, Gift Contents, DateTime? Until = null)
{
    internal const string Yes = "yes";

    /// <summary>Raised with what the player has got.</summary>
    public static readonly Signal<Gift> Opened = new();

    public bool IsOpened => Prefs.GetText(Key) == Yes;

    /// <summary>Null if it waits for ever.</summary>
    public TimeSpan? TimeLeft => Until - GameDate.Now;

    internal string Key => $"{Id}_isCollected";

    /// <summary>Gives the contents to the player. False if it was opened before, or has gone back.</summary>
    public bool Open()
    {
        if (IsOpened || TimeLeft < TimeSpan.Zero)
            return false;

        Contents.Give(eProcessType.FREE);
        Prefs.Set(Key, Yes);
        Opened.Send(Contents);
        return true;
    }
}
