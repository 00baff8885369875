namespace Clankdown.Rules;

/// <content>When the challenge is open, by the game's date.</content>
public sealed partial class CChallenge
{
    const string Always = "NA";

    /// <summary>Dates in UTC; "NA": always open.</summary>
    public string m_sStartTime = Always, m_sEndTime = Always, m_sVisibilityTime = Always;

    /// <summary>The state when it was last checked.</summary>
    public eChallangeState m_state;

    bool IsUntimed => m_sStartTime == Always || m_sEndTime == Always || m_sVisibilityTime == Always;

    /// <summary>The time until it ends or, before that, until it begins. Also updates the state.</summary>
    public string GetRemainingTime()
    {
        if (!TryUpdateState())
            return "";

        return m_state switch
        {
            eChallangeState.EXPIRED => "00:00:00:00",
            eChallangeState.ACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sEndTime)),
            eChallangeState.INACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sStartTime)),
            _ => "",
        };
    }

    /// <summary>Whether it has closed by now.</summary>
    internal bool HasExpired()
    {
        TryUpdateState();
        return m_state == eChallangeState.EXPIRED;
    }

    public static string GetTimeFormat(TimeSpan t) =>
        t.Days != 0 ? $"{t.Days:D2}d:{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : t.Hours != 0 ? $"{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : $"{t.Minutes:D2}m:{t.Seconds:D2}s";

    /// <summary>Whether it is listed now: an announced one for everybody, an open one for those who own its robot.</summary>
    internal bool IsListed() =>
        TryUpdateState() && (m_state == eChallangeState.INACTIVE || m_state != eChallangeState.EXPIRED && CheckVisibility());

    /// <summary>Updates the state. False before the challenge is announced: then it has none.</summary>
    bool TryUpdateState()
    {
        if (IsUntimed)
            m_state = eChallangeState.ALWAYS_ACTIVE;
        else if (TimeUtility.IsItPast(m_sEndTime))
            m_state = eChallangeState.EXPIRED;
        else if (TimeUtility.IsCurrentlyRunning(m_sStartTime, m_sEndTime))
            m_state = eChallangeState.ACTIVE;
        else if (TimeUtility.isFutureChallengeVisible(m_sVisibilityTime))
            m_state = eChallangeState.INACTIVE;
        else
            return false;
        return true;
    }

    bool HasGoodDates(TableRow row) =>
        IsUntimed || Array.TrueForAll([m_sStartTime, m_sEndTime, m_sVisibilityTime], date =>
            DateTime.TryParse(date, out _) || row.Fail("date:", $"\"{date}\" is none (write 12-31-2026|18:00)"));

    static string DateOf(string field) => field.Replace('-', '/').Replace('|', ' ');
}
