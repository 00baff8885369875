namespace Clankdown.Rules;

/// <content>When the challenge is open, by the game's date.</content>
public sealed partial class CChallenge
{
    const string Always = "NA";

    /// <summary>Dates in UTC; "NA": always open.</summary>
    public string m_sStartTime = Always, m_sEndTime = Always, m_sVisibilityTime = Always;

    /// <summary>Null before it is announced.</summary>
    public eChallangeState? State =>
        IsUntimed ? eChallangeState.ALWAYS_ACTIVE
        : TimeUtility.IsItPast(m_sEndTime) ? eChallangeState.EXPIRED
        : TimeUtility.IsItPast(m_sStartTime) ? eChallangeState.ACTIVE
        : TimeUtility.IsItPast(m_sVisibilityTime) ? eChallangeState.INACTIVE
        : null;

    /// <summary>Whether it is listed now: an announced one for everybody, an open one for those who own its robot.</summary>
    internal bool IsListed => State is eChallangeState.INACTIVE || State is eChallangeState.ALWAYS_ACTIVE or eChallangeState.ACTIVE && CheckVisibility();

    bool IsUntimed => m_sStartTime == Always || m_sEndTime == Always || m_sVisibilityTime == Always;

    /// <summary>The time until it ends or, before that, until it begins.</summary>
    public string GetRemainingTime() => State switch
    {
        eChallangeState.EXPIRED => "00:00:00:00",
        eChallangeState.ACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sEndTime)),
        eChallangeState.INACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sStartTime)),
        _ => "",
    };

    public static string GetTimeFormat(TimeSpan t) =>
        t.Days != 0 ? $"{t.Days:D2}d:{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : t.Hours != 0 ? $"{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : $"{t.Minutes:D2}m:{t.Seconds:D2}s";

    bool HasGoodDates(TableRow row) =>
        IsUntimed || Array.TrueForAll([m_sStartTime, m_sEndTime, m_sVisibilityTime], date =>
            DateTime.TryParse(date, out _) || row.Fail("date:", $"\"{date}\" is none (write 12-31-2026|18:00)"));

    static string DateOf(string field) => field.Replace('-', '/').Replace('|', ' ');
}
